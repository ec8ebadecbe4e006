using System.Numerics;

namespace Art.Painting;

/// <summary>
/// What bursts where a blow lands, painted in three tones instead of colours: red is white, green the colour in which the picture is
/// drawn, and blue a deeper one of it. So the same picture has depth in any colour. Some are a row of moments.
/// </summary>
internal static class Bursts
{
    /// <summary>How many moments water, fire and dust have.</summary>
    public const int Moments = 6;

    private const int Size = 208;
    private static readonly Vector3 sun = Vector3.Normalize(new(-.45f, -.75f, .5f));

    // How far a burst has come at each moment: it is fast at first.
    private static readonly float[] ages = [.13f, .2f, .28f, .4f, .58f, .8f];

    public static IEnumerable<KeyValuePair<string, Func<Canvas>>> All()
    {
        for (int i = 0; i < Moments; i++)
        {
            float age = ages[i];
            yield return new($"gush{i}", () => Gush(age));
            yield return new($"burn{i}", () => Burn(age));
            yield return new($"dust{i}", () => Dust(age));
        }
        yield return new("flare", Flare);
        yield return new("slice", Slice);
        yield return new("arc", Arc);
        yield return new("smear", Smear);
        yield return new("pillar", Pillar);
        yield return new("bead", static () => Wet(48, 48, static p => p.Length() - 17, 13));
        yield return new("spill", static () => Wet(112, 48, Spill, 12));
        yield return new("chunk", Chunk);
        yield return new("gem", Gem);
        yield return new("ripple", Ripple);
        yield return new("twinkle", Twinkle);
    }

    /// <summary>What is left in the air behind something fast: a thick stroke of a brush from the left of the picture to its middle, which
    /// tears into strands.</summary>
    private static Canvas Smear() => new Canvas(416, 112).Each(static p =>
    {
        float along = (14 - p.X) / 216;
        if (along is <= 0 or >= 1) return default;
        float half = 50 * MathF.Pow(1 - along, .5f) * MathF.Sqrt(1 - MathF.Pow(1 - MathF.Min(along / .2f, 1), 2)), aside = MathF.Abs(p.Y);
        float torn = Noise.Fractal(along * 1.6f + 5, p.Y * .13f + 7, 2, 23), strand = Curve.Smooth(.1f, -.08f, along - 1.35f * torn);
        float edge = Curve.Smooth(half, half - 4, aside), line = Curve.Smooth(half - 9, half - 3, aside);
        float light = Curve.Smooth(.62f, .1f, aside / MathF.Max(half, 1)) * Curve.Smooth(.85f, .1f, along);
        return Tone(light, line * .8f, edge * strand * Curve.Smooth(1, .7f, along));
    });

    private static Vector4 Tone(float light, float deep, float alpha)
    {
        light = Curve.Saturate(light);
        deep = Curve.Saturate(deep) * (1 - light);
        return new Vector4(light, 1 - light - deep, deep, 1) * Curve.Saturate(alpha);
    }

    /// <summary>A clear body in the light: a dark line around it, a bright rim inside, a sheen above, and deeper colour below.</summary>
    /// <param name="round">How far from its edge it is flat.</param>
    private static Canvas Wet(int width, int height, Shape body, float round, float clear = .3f, Func<Vector2, float>? foam = null)
    {
        var canvas = new Canvas(width, height);
        var far = new float[width * height];
        for (int i = 0; i < far.Length; i++) far[i] = body(canvas.At(i % width, i / width));
        for (int y = 1; y < height - 1; y++)
        {
            for (int x = 1; x < width - 1; x++)
            {
                int i = y * width + x;
                float d = far[i];
                if (d > 1.6f) continue;
                var slope = new Vector2(far[i + 1] - far[i - 1], far[i + width] - far[i - width]) / 2;
                float depth = Curve.Saturate(-d / round), lean = 1 - depth;
                float lit = Vector3.Dot(Vector3.Normalize(new(slope * lean, .3f + .7f * depth)), sun);
                float line = Curve.Smooth(-2.2f, -.6f, d), rim = Curve.Bell(d, -3.6f, 1.4f);
                float light = .85f * Curve.Smooth(.8f, .97f, lit) * lean + rim * (.35f + .6f * Curve.Smooth(-.2f, .6f, lit));
                if (foam != null) light = MathF.Max(light, foam(canvas.At(x, y)) * (1 - line));
                float deep = MathF.Max(line, .8f * Curve.Smooth(.45f, -.35f, lit) * lean);
                // What flies out of the picture ends softly.
                float inside = Curve.Smooth(0, 12, MathF.Min(MathF.Min(x, width - 1 - x), MathF.Min(y, height - 1 - y)));
                float alpha = float.Lerp(1, 1 - clear, Curve.Smooth(.15f, .8f, depth)) * Curve.Smooth(1.2f, -.4f, d);
                canvas[x, y] = Tone(light * (1 - line), deep, MathF.Max(alpha, light * (1 - line)) * (width < Size ? 1 : inside));
            }
        }
        return canvas;
    }

    private static float Join(float a, float b, float soft)
    {
        float h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft / 4;
    }

    /// <summary>Water that is thrown up in tongues, with a crown of foam; then it tears into drops, which fall.</summary>
    private static Canvas Gush(float age)
    {
        const int Tongues = 11, Links = 4, Foot = 52;
        float reach = 118 * (1 - MathF.Exp(-6.4f * age)), fall = 92 * age * age, spent = Curve.Smooth(.34f, .95f, age);
        var links = new (Vector2 At, float Radius)[Tongues * (Links + 1)];
        var drops = new Vector3[Tongues * 2];
        for (int i = 0; i < Tongues; i++)
        {
            float aside = (i + .5f) / Tongues * 2 - 1 + .1f * (Noise.Hash(i, 41) - .5f), bend = .45f * aside + .5f * (Noise.Hash(i, 43) - .5f);
            float fast = (i % 2 == 0 ? .84f : .56f) + .2f * Noise.Hash(i, 42), turn = aside * 1.42f;
            for (int k = 0; k <= Links; k++) links[i * (Links + 1) + k] = (On(k / (float)Links), float.Lerp(17, 3.2f, MathF.Pow(k / (float)Links, .62f)) * (1 - .8f * spent));
            for (int k = 0; k < 2; k++)
            {
                float size = (3 + 4.4f * Noise.Hash(i, k, 44)) * (1 - .45f * age);
                drops[i * 2 + k] = new(On(1.14f + .2f * k + .12f * Noise.Hash(i, k, 45)), size);
            }

            Vector2 On(float along)
            {
                var (sin, cos) = MathF.SinCos(turn + bend * along * along * .6f);
                return new Vector2(sin * .92f, -cos * 1.22f) * (fast * along * reach) + new Vector2(0, Foot + fall * along * along * .8f);
            }
        }
        return Wet(Size, Size, Body, 13, .2f, Foam);

        float Body(Vector2 p)
        {
            float d = new Vector2(p.X * .62f, p.Y - Foot).Length() - 25 * (1 - spent);
            for (int i = 0; i < links.Length; i++)
            {
                if (i % (Links + 1) == 0) continue;
                var ((from, wide), (at, slim)) = (links[i - 1], links[i]);
                var way = at - from;
                float t = Curve.Saturate(Vector2.Dot(p - from, way) / MathF.Max(way.LengthSquared(), .01f));
                d = Join(d, (p - from - way * t).Length() - float.Lerp(wide, slim, t), 12);
            }
            foreach (var drop in drops) d = Join(d, (p - new Vector2(drop.X, drop.Y)).Length() - drop.Z, 3);
            return d;
        }

        float Foam(Vector2 p)
        {
            float near = new Vector2(p.X * .62f, (p.Y - Foot - 4) * 1.1f).Length() / 46, lace = Noise.Fractal(p.X * .085f + 9, p.Y * .085f + 3, 3, 17);
            return .95f * Curve.Smooth(.5f, .6f, lace + .3f * (1 - near)) * Curve.Smooth(1.25f, .7f, near);
        }
    }

    /// <summary>Fire that bursts and licks up: white in its heart, deep at its tips, with holes as it burns out.</summary>
    private static Canvas Burn(float age)
    {
        float reach = 46 + 50 * (1 - MathF.Exp(-4 * age)), rise = 34 * age;
        return new Canvas(Size, Size).Each(p =>
        {
            p.Y -= 20;
            float up = MathF.Max(-p.Y, 0) / 100;
            var at = new Vector2(p.X * (1 + .7f * up) + 9 * MathF.Sin(p.Y * .05f + age * 9), p.Y * float.Lerp(.74f, 1.5f, Curve.Smooth(-16, 34, p.Y)) + rise * .4f);
            float turn = MathF.Atan2(at.Y, at.X), licks = MathF.Pow(MathF.Abs(MathF.Sin(turn * 4.5f + 1.1f * MathF.Sin(turn * 2 + age * 3))), 1.5f);
            float ragged = Noise.Fractal(at.X * .035f + 7, at.Y * .035f + age * 5 + 3, 4, 23) - .46f;
            float heat = 1 - at.Length() / (reach * (.72f + .34f * licks * Curve.Smooth(40, -20, p.Y))) + 1.1f * ragged;
            heat -= Curve.Smooth(.4f, .9f, age) * (.5f + 1.4f * ragged);
            float edge = Curve.Smooth(0, .06f, heat);
            return edge <= 0 ? default : Tone(Curve.Smooth(.42f, .78f, heat), Curve.Smooth(.3f, .08f, heat), edge * float.Lerp(.86f, 1, Curve.Smooth(0, .3f, heat)));
        });
    }

    /// <summary>Dust that billows up from the ground, lit from above.</summary>
    private static Canvas Dust(float age)
    {
        const int Balls = 21;
        float reach = 92 * (1 - MathF.Exp(-3.6f * age));
        var balls = new Vector3[Balls];
        for (int i = 0; i < Balls; i++)
        {
            float turn = (i + Noise.Hash(i, 51)) / Balls * MathF.PI, far = i % 3 == 0 ? .4f : .74f + .26f * Noise.Hash(i, 52);
            balls[i] = new(-MathF.Cos(turn) * far * reach, 44 - MathF.Sin(turn) * far * reach * .78f, (12 + 12 * Noise.Hash(i, 54)) * (.75f + .6f * age));
        }
        return new Canvas(Size, Size).Each(p =>
        {
            float top = 0, sum = 0, light = 0, ragged = 7 * (Noise.Fractal(p.X * .08f + 5, p.Y * .08f + 2, 4, 29) - .45f);
            foreach (var ball in balls)
            {
                var from = new Vector2(p.X - ball.X, p.Y - ball.Y) / (ball.Z + ragged);
                float left = 1 - from.LengthSquared();
                if (left <= 0) continue;
                float high = MathF.Sqrt(left) * ball.Z, weight = MathF.Exp(high * .3f) - 1;
                (top, sum, light) = (MathF.Max(top, high), sum + weight, light + weight * Vector3.Dot(new(from, MathF.Sqrt(left)), sun));
            }
            if (top <= 0) return default;
            light /= sum;
            float whole = Curve.Smooth(84, 44, p.Y);
            return Tone(.9f * Curve.Smooth(.4f, .95f, light), Curve.Smooth(.45f, -.3f, light), Curve.Smooth(0, 6, top) * Curve.Smooth(1, .4f, age) * .95f * whole);
        });
    }

    /// <summary>The flash of a blow: a white heart in a coloured star of uneven rays, with a deep edge.</summary>
    private static Canvas Flare()
    {
        const int Rays = 11;
        return new Canvas(256, 256).Each(static p =>
        {
            float far = p.Length() / 126, turn = MathF.Atan2(p.Y, p.X) / MathF.Tau + .5f, inside = .34f - far;
            for (int i = 0; i < Rays; i++)
            {
                float long_ = i % 2 == 0 ? .82f + .17f * Noise.Hash(i, 61) : .45f + .16f * Noise.Hash(i, 61);
                float beside = MathF.Abs(turn - (i + .35f * Noise.Hash(i, 62)) / Rays);
                beside = MathF.Min(beside, 1 - beside) * MathF.Tau * far;
                inside = MathF.Max(inside, .21f * MathF.Pow(MathF.Max(1 - far / long_, 0), 1.25f) - beside);
            }
            float glow = .4f * MathF.Pow(Curve.Saturate(1 - far / .8f), 2);
            if (inside <= 0) return Tone(0, .2f, glow);
            float solid = Curve.Smooth(0, .012f, inside);
            float light = Curve.Smooth(.035f, .085f, inside);
            return Tone(light, Curve.Smooth(.034f, .012f, inside), MathF.Max(solid, glow));
        });
    }

    /// <summary>What a blade leaves in the air: a crescent with a white edge ahead, coloured behind it, and torn at its back.</summary>
    private static Canvas Slice() => new Canvas(320, 120).Each(static p =>
    {
        float x = p.X / 156, broad = 58 * MathF.Pow(MathF.Max(1 - x * x, 0), .85f);
        if (broad < .6f) return default;
        float inside = (p.Y + 52 - 84 * x * x) / broad;
        float threads = .34f * Noise.Fractal(p.X * .018f + 6, inside * 7, 3, 37);
        float alpha = Curve.Smooth(-.02f, .03f, inside) * Curve.Smooth(1, .5f, inside + threads) * Curve.Smooth(1, .9f, MathF.Abs(x));
        float light = MathF.Max(Curve.Smooth(.24f, .1f, inside), .7f * Curve.Smooth(.12f, .02f, MathF.Abs(inside - .42f - .08f * x)));
        return Tone(light, Curve.Smooth(.4f, .8f, inside), alpha);
    });

    /// <summary>A blade's way around the middle, clockwise from above: a hair where it begins, and broad with a white edge where it ends, on the
    /// right.</summary>
    private static Canvas Arc() => new Canvas(288, 288).Each(static p =>
    {
        float angle = MathF.Atan2(p.Y, p.X) / Curve.Degree, way = Curve.Saturate((angle + 140) / 140);
        float depth = (138 - p.Length()) / (5 + 62 * way * Curve.Smooth(34, -14, angle));
        if (depth is < 0 or > 1) return default;
        float threads = .4f * Noise.Fractal(angle * .035f + 9, depth * 6, 3, 47);
        float alpha = Curve.Smooth(0, .05f, depth) * Curve.Smooth(1, .5f, depth + threads) * Curve.Smooth(0, .5f, way) * Curve.Smooth(34, 22, angle);
        float light = MathF.Max(Curve.Smooth(.26f, .1f, depth), .6f * Curve.Bell(depth, .42f, .05f));
        return Tone(light, Curve.Smooth(.4f, .8f, depth), alpha);
    });

    /// <summary>Light that comes down from above: white within, gold around it, and soft at both ends.</summary>
    private static Canvas Pillar() => new Canvas(128, 256).Each(static p =>
    {
        float wide = 1 + .35f * Curve.Smooth(60, 128, p.Y), x = MathF.Abs(p.X) / (58 * wide);
        float ends = Curve.Smooth(-128, -30, p.Y) * Curve.Smooth(128, 96, p.Y);
        float beams = .75f + .25f * MathF.Sin(p.X * .42f + 2 * MathF.Sin(p.X * .11f));
        float body = Curve.Smooth(1, .5f, x) * beams;
        return Tone(Curve.Smooth(.42f, .16f, x), Curve.Smooth(.6f, 1, x) * .6f, ends * MathF.Max(body * .72f, Curve.Smooth(.4f, .2f, x)));
    });

    private static float Spill(Vector2 p)
    {
        // A drop that flies to the right.
        float t = Curve.Saturate((p.X + 46) / 72);
        return (p - new Vector2(t * 72 - 46, 0)).Length() - float.Lerp(1.2f, 17, t * t);
    }

    /// <summary>A piece of stone with three faces.</summary>
    private static Canvas Chunk()
    {
        Shape whole = Shapes.Polygon(2, -24, -4, -10, -22, 12, -20, 25, -2, 16, 18, -8, 22);
        Shape top = Shapes.Polygon(0, -24, -4, -10, -22, 12, -20, 6, -4, -8, 4), side = Shapes.Polygon(0, 6, -4, 12, -20, 25, -2, 16, 18);
        return new Canvas(64, 64).Around(whole, 0, 0, (p, d) =>
        {
            float grain = .22f * Noise.Fractal(p.X * .12f + 4, p.Y * .12f + 4, 3, 41);
            float line = Curve.Smooth(-2, -.6f, d), cover = Curve.Smooth(.6f, -.6f, d);
            return top(p) < 0 ? Tone((.78f - grain) * (1 - line), line, cover) : side(p) < 0 ? Tone(0, MathF.Max(line, .3f + grain), cover) : Tone(0, MathF.Max(line, .75f + grain), cover);
        });
    }

    /// <summary>A splinter of ice or of light with bright faces, which flies to the right.</summary>
    private static Canvas Gem()
    {
        Shape whole = Shapes.Polygon(1, 58, 0, 6, -15, -50, -5, -50, 5, 6, 15), upper = Shapes.Polygon(0, 58, 0, 6, -15, -50, -5, -20, 0);
        return new Canvas(128, 48).Around(whole, 8, 20, (p, d) =>
        {
            if (d > 0) return Tone(0, 0, .4f * MathF.Pow(Curve.Saturate(1 - d / 8), 2) + Curve.Smooth(1, 0, d));
            float rim = Curve.Smooth(-2.4f, -.8f, d);
            return upper(p) < 0 ? Tone(.85f, 0, .96f) : Tone(rim * .6f, .55f * (1 - rim), .92f);
        });
    }

    /// <summary>A ring that runs over the ground: a bright crest with a deep foot, broken here and there.</summary>
    private static Canvas Ripple() => new Canvas(256, 256).Each(static p =>
    {
        float far = p.Length(), turn = MathF.Atan2(p.Y, p.X), edge = 112 + 5 * MathF.Sin(turn * 7) * Noise.Value(turn * 3 + 20, 1, 43);
        float crest = Curve.Bell(far, edge, 5), foot = Curve.Bell(far, edge - 12, 13), second = Curve.Bell(far, edge * .62f, 3.4f) * .55f;
        return Tone(crest, .6f * foot, MathF.Max(crest, MathF.Max(.55f * foot, second)) * (.7f + .3f * Noise.Value(turn * 4 + 30, 2, 44)));
    });

    /// <summary>A star of four long points with a white heart in a coloured glow.</summary>
    private static Canvas Twinkle() => new Canvas(160, 160).Each(static p =>
    {
        var q = Vector2.Abs(p) / 78;
        float arms = MathF.Pow(q.X, .52f) + MathF.Pow(q.Y, .52f), far = q.Length();
        float heart = Curve.Smooth(1.02f, .86f, arms), glow = MathF.Pow(Curve.Saturate(1 - far), 2.2f);
        return Tone(Curve.Smooth(.98f, .78f, arms), .3f * (1 - heart), MathF.Max(heart, .75f * glow));
    });
}
