using System.Collections.Frozen;
using System.Numerics;

namespace Art.Painting;

/// <summary>Small pictures that effects and decorations are made of. They are white and take the colour they are drawn with.</summary>
public static class Particles
{
    private static readonly FrozenDictionary<string, Func<Canvas>> toned = Bursts.All().ToFrozenDictionary();

    private static readonly FrozenDictionary<string, Func<Canvas>> particles = new Dictionary<string, Func<Canvas>>(toned)
    {
        ["glow"] = () => Light(128, 128, p => MathF.Pow(Curve.Saturate(1 - p.Length() / 63), 2)),
        ["blob"] = () => new Canvas(128, 128).Each(p => new(0, 0, 0, Curve.Smooth(1, .25f, p.Length() / 63))),
        ["hole"] = () => Light(64, 64, p => Curve.Smooth(.72f, .95f, p.Length() / 32)),
        ["rays"] = () => Light(512, 512, p => (.35f + .65f * Curve.Smooth(-.25f, .25f, MathF.Sin(MathF.Atan2(p.Y, p.X) * 12))) * MathF.Pow(Curve.Saturate(1 - p.Length() / 250), .9f)),
        ["ring"] = () => Light(256, 256, Ring),
        ["hoop"] = () => Light(256, 256, static p => Curve.Bell(p.Length() / 127, .92f, .022f)),
        ["streak"] = () => Light(256, 64, Streak),
        ["spike"] = () => Light(256, 64, Spike),
        ["spark"] = Spark,
        ["flame"] = () => Light(96, 160, static p => Flame(p, 0)),
        ["slash"] = () => Light(256, 256, Slash),
        ["petal"] = () => new Canvas(40, 24).Gradient(Shapes.Circle(0, -14, 22).And(Shapes.Circle(0, 14, 22)), Vector3.One, new(.86f, .80f, .88f), -8, 8),
        ["rune"] = RuneCircle,
        ["runes"] = RuneLine,
        ["cloud"] = Scenery.Panorama.Cloud,
        ["smoke"] = () => Light(96, 96, Smoke),
        ["beam"] = () => Light(64, 256, p => MathF.Pow(Curve.Saturate(1 - MathF.Abs(p.X) / 30), 1.8f) * Curve.Smooth(128, 70, MathF.Abs(p.Y))),
        ["shock"] = () => Light(256, 256, p => MathF.Pow(Curve.Saturate(1 - MathF.Abs(p.Length() - 112 - 6 * Noise.Value(MathF.Atan2(p.Y, p.X) * 9 + 40, 3)) / 14), 1.5f)),
        ["crack"] = Crack,
        ["star"] = () => new Canvas(64, 64).Glow(Shapes.Star(0, 0, 5, 20, 10, 2), Vector3.One, 9, .35f).Fill(Shapes.Star(0, 0, 5, 20, 10, 2), Vector3.One),
        ["heart"] = () => new Canvas(64, 64).Gradient(Shapes.Union(Shapes.Circle(-9, -7, 11), Shapes.Circle(9, -7, 11), Shapes.Polygon(2, -16, 0, 16, 0, 0, 20)), Vector3.One, new(.84f, .74f, .80f), -14, 20),
        ["leaf"] = () => new Canvas(48, 32).Gradient(Shapes.Circle(0, -16, 27).And(Shapes.Circle(0, 16, 27)), Vector3.One, new(.74f, .80f, .66f), -9, 9).Fill(Shapes.Line(-19, 0, 19, 0, .7f), new(.62f, .70f, .52f)),
        ["arrow"] = () => Sign(Shapes.Polygon(1, 0, -24, 20, 0, 8, 0, 8, 22, -8, 22, -8, 0, -20, 0)),
        ["zed"] = () => Sign(Shapes.Union(Shapes.Line(-15, -17, 15, -17, 4), Shapes.Line(15, -17, -15, 17, 4), Shapes.Line(-15, 17, 15, 17, 4))),
        ["barred"] = () => Sign(Shapes.Union(Shapes.Circle(0, 0, 21).Edge(3.5f), Shapes.Line(-14, -14, 14, 14, 3.5f))),
        ["shout"] = () => Sign(Shapes.Union(Shapes.Line(0, -19, 0, 5, 7.5f, 4.5f), Shapes.Circle(0, 20, 5.5f))),
        ["vein"] = () => Sign(Shapes.Union([.. Enumerable.Range(0, 4).Select(static i => Shapes.Arc(21, 21, 14, 3.6f, 170, 280).Turn(i * 90))])),
        ["snow"] = Snowflake,
        ["flames"] = () => Light(192, 320, p => Flame(new((p.X + 96) % 48 * 2 - 48, (p.Y + 160) % 80 * 2 - 80), (int)((p.X + 96) / 48) + (int)((p.Y + 160) / 80) * 4)),
        ["fall"] = () => Light(64, 128, Fall),
        ["shard"] = () => new Canvas(32, 64).Gradient(Shapes.Polygon(0, 0, -29, 9, -6, 4, 28, -7, 10, -10, -10), Vector3.One, new(.62f, .68f, .82f), -28, 28).Fill(Shapes.Polygon(0, 0, -29, -10, -10, -7, 10, 0, 0), Vector3.One, .7f),
        ["splinter"] = () => new Canvas(96, 32).Gradient(Shapes.Polygon(0, 46, 0, -18, -11, -44, 0, -18, 11), Vector3.One, new(.56f, .68f, .86f), -9, 9).Fill(Shapes.Polygon(0, 46, 0, -18, -11, -12, 0), Vector3.One, .8f),
        ["cross"] = () => Bead(Shapes.Union(Shapes.Box(0, 0, 19, 6.5f, 2), Shapes.Box(0, 0, 6.5f, 19, 2))),
        ["skull"] = () => Sign(Shapes.Union(Shapes.Circle(0, -5, 18), Shapes.Box(0, 14, 9, 8, 3)).Without(Shapes.Union(Shapes.Circle(-8, -3, 5.5f), Shapes.Circle(8, -3, 5.5f), Shapes.Box(0, 18, 1.2f, 6)))),
        ["dart"] = Dart,
        ["tome"] = SkillMotifs.Tome,
        ["title"] = TitleSign.Paint,
        ["storybook"] = TitleSign.PaintBook,
        ["crest"] = SkillMotifs.Crest,
        ["bell"] = SkillMotifs.Bell,
        ["inkwell"] = SkillMotifs.Inkwell,
        ["splash"] = SkillMotifs.Splash,
        ["wave"] = UltimateMotifs.Wave,
        ["swell"] = () => new Canvas(512, 300).Each(UltimateMotifs.Swell),
        ["lantern"] = UltimateMotifs.Lantern,
        ["letter"] = UltimateMotifs.Letter,
        ["candles"] = UltimateMotifs.Candles,
        ["hive"] = UltimateMotifs.Hive,
        ["roofs"] = UltimateMotifs.Roofs,
        ["blaze"] = Blaze,
        ["tear"] = Tear,
        ["bee"] = Bee,
        ["bird"] = static () => new Canvas(64, 32).Fill(Shapes.Union(Shapes.Line(-26, -8, -12, -3, 1.5f, 3.4f), Shapes.Line(-12, -3, 0, 6, 3.4f, 4),
            Shapes.Line(26, -8, 12, -3, 1.5f, 3.4f), Shapes.Line(12, -3, 0, 6, 3.4f, 4)), Vector3.One),
        ["greatbee"] = SkillMotifs.Bee,
        ["impact"] = Impact,
        ["note"] = () => Sign(Shapes.Union(Shapes.Ellipse(-8, 14, 9, 6.5f, -20), Shapes.Line(-.5f, 12, -.5f, -20, 2.2f), Shapes.Polygon(1, 0, -21, 15, -11, 12, -1, 0, -11))),
        ["pebble"] = () => new Canvas(48, 48).Fill(Shapes.Polygon(3, -17, 2, -10, -13, 7, -15, 18, -2, 13, 12, -5, 15), new(.34f))
            .Fill(Shapes.Polygon(1, -15, 1, -9, -12, 6, -14, 10, -3, -3, 4), Vector3.One).Fill(Shapes.Polygon(1, 10, -3, 16, -1, 11, 10, -3, 12, -3, 4), new(.6f)),
        ["cog"] = () => Sign(Shapes.Union([Shapes.Circle(0, 0, 16), .. Enumerable.Range(0, 8).Select(static i => Shapes.Box(0, -18, 4, 5, 1).Turn(i * 45))])
            .Without(Shapes.Circle(0, 0, 6))),
        ["page"] = () => Bead(Shapes.Box(0, 0, 17, 22, 2)).Fill(Shapes.Union([.. Enumerable.Range(0, 5).Select(static i => Shapes.Line(-11, i * 7 - 14, 11 - i % 2 * 5, i * 7 - 14, 1))]), new(.58f, .5f, .5f)),
        ["coin"] = () => new Canvas(56, 56).Fill(Shapes.Circle(0, 0, 25), new(.48f, .22f, .04f)).Gradient(Shapes.Circle(0, 0, 22), new(1, .90f, .44f), new(.96f, .62f, .12f), -22, 22)
            .Fill(Shapes.Circle(0, 0, 16).Edge(1.6f), new(.78f, .44f, .06f)).Fill(Shapes.Star(0, 0, 5, 10, 5, 1), new(1, .97f, .76f)),
        ["pointer"] = Pointer,
        ["rock"] = () => new Canvas(160, 160).Each(static p => Rock(p, 1)),
        ["stone"] = () => new Canvas(160, 160).Each(static p => Rock(p, 0)),
        ["drop"] = () => Bead(Shapes.Circle(0, 0, 17)).Fill(Shapes.Ellipse(-6, -7, 4.5f, 3, -35), Vector3.One),
        ["bolt"] = Bolt,
        ["dome"] = () => Light(512, 512, Dome),
        ["bubble"] = () => new Canvas(48, 48).Fill(Shapes.Circle(0, 0, 20), Vector3.One, .14f).InnerGlow(Shapes.Circle(0, 0, 20), Vector3.One, 5, .8f).Fill(Shapes.Ellipse(-7, -8, 5, 3, -35), Vector3.One, .9f),
    }.ToFrozenDictionary();

    public static IReadOnlyCollection<string> Names => particles.Keys;

    /// <summary>Whether it is painted in tones: red is white, green the colour that it is drawn with, blue a deeper one of it.</summary>
    public static bool IsToned(string name) => toned.ContainsKey(name);

    public static ImageData Paint(string name) => particles[name]().ToImage();

    private static Canvas Light(int width, int height, Func<Vector2, float> strength) => new Canvas(width, height).Each(p => Vector4.One * Curve.Saturate(strength(p)));

    /// <summary>A shell that one sees through: a bright rim, and a gleam on its upper left.</summary>
    private static float Dome(Vector2 p)
    {
        float far = p.Length() / 250, gleam = Curve.Bell((p - new Vector2(30, 36)).Length() / 250, .84f, .035f);
        float side = Curve.Saturate(-(p.X + p.Y) / 260);
        return Curve.Smooth(1, .985f, far) * Curve.Saturate(.10f + .55f * MathF.Pow(far, 7) + Curve.Bell(far, .965f, .02f) + .5f * gleam * side);
    }

    /// <summary>With a dark rim, so that it can be read before any ground.</summary>
    private static Canvas Sign(Shape shape, int width = 64, int height = 64) => new Canvas(width, height).Fill(p => shape(p) - 2.5f, new(.2f)).Fill(shape, Vector3.One);

    /// <summary>Round and lit from above, with a rim of its own colour: it belongs to the world, not to its signs.</summary>
    private static Canvas Bead(Shape shape) => new Canvas(64, 64).Fill(p => shape(p) - 1.5f, new(.46f, .46f, .52f)).Gradient(shape, Vector3.One, new(.74f, .76f, .84f), -18, 20);

    /// <summary>A line that begins slim and grows towards its head, which fills the last square. Its dark rim sets it off from any ground.</summary>
    private static Canvas Pointer()
    {
        Shape head = Shapes.Polygon(1, 124, 0, 74, -21, 84, 0, 74, 21);
        return new Canvas(256, 64).Each(static p =>
        {
            float share = Curve.Saturate((p.X + 128) / 210), there = float.Lerp(.85f, .95f, share) * Curve.Smooth(-128, -110, p.X) * Curve.Smooth(90, 84, p.X);
            float beside = MathF.Abs(p.Y) - float.Lerp(2.8f, 5.5f, share);
            float core = there * Curve.Smooth(1, -1, beside), rim = .4f * there * Curve.Smooth(3, .5f, beside) * (1 - core);
            return new Vector4(core + .15f * rim, core + .12f * rim, core + .2f * rim, core + rim);
        }).Fill(p => head(p) - 2.5f, new(.15f), .5f).Fill(head, Vector3.One);
    }

    /// <summary>A broken rock in the light of the sky.</summary>
    /// <param name="heat">How much it glows from below and in its cracks.</param>
    private static Vector4 Rock(Vector2 p, float heat)
    {
        const int Faces = 26, Fine = 3;
        Vector4 sum = default;
        for (int i = 0; i < Fine * Fine; i++) sum += Seen((p + new Vector2(i % Fine - 1, i / Fine - 1) / Fine) / 66, heat);
        return sum / (Fine * Fine);

        static Vector4 Seen(Vector2 at, float heat)
        {
            (float near, float next, float far, Vector3 face) = (9, 9, -9, default);
            for (int i = 0; i < Faces; i++)
            {
                // Spread evenly over a ball, each at a distance of its own.
                float height = 1 - (2 * i + 1f) / Faces, round = MathF.Sqrt(1 - height * height), turn = i * 2.4f + Noise.Hash(i, 71);
                var normal = new Vector3(round * MathF.Cos(turn), height, round * MathF.Sin(turn));
                float hit = (.82f + .14f * Noise.Hash(i, 72) - normal.X * at.X - normal.Y * at.Y) / normal.Z;
                if (normal.Z < 0) far = MathF.Max(far, hit);
                else if (hit < near) (next, near, face) = (near, hit, normal);
                else next = MathF.Min(next, hit);
            }
            if (near < far) return default;
            float sky = Curve.Saturate(.5f + .5f * Vector3.Dot(face, Vector3.Normalize(new(-.5f, -.8f, .5f))));
            float crack = Curve.Smooth(.075f, .015f, next - near) * Curve.Smooth(.2f, .45f, Noise.Fractal(at.X * 2.4f + 8, at.Y * 2.4f + 8, 3, 5));
            float ember = .75f * Curve.Smooth(-.1f, 1, face.Y) + crack * Curve.Smooth(-1.1f, .2f, at.Y), grain = .86f + .28f * Noise.Fractal(at.X * 9 + 30, at.Y * 9 + 30, 3, 7);
            var colour = Vector3.Lerp(new(.2f, .13f, .14f), new(.66f, .55f, .5f), sky * sky) * grain + heat * (ember * new Vector3(.95f, .36f, .08f) + crack * new Vector3(.2f, .3f, .08f));
            return new(Vector3.Min(colour, Vector3.One), 1);
        }
    }

    /// <summary>An arrow that flies to the right: a pale head, a wooden shaft, and two feathers.</summary>
    private static Canvas Dart()
    {
        Shape shaft = Shapes.Line(-50, 0, 34, 0, 3), head = Shapes.Polygon(1, 60, 0, 24, -15, 32, 0, 24, 15);
        Shape feathers = Shapes.Polygon(1, -22, 0, -36, -15, -60, -15, -48, 0, -60, 15, -36, 15);
        return new Canvas(128, 40).Fill(p => Shapes.Union(shaft, head, feathers)(p) - 2.5f, new(.16f, .12f, .2f))
            .Fill(feathers, new(1, .86f, .42f)).Fill(shaft, new(.72f, .46f, .26f)).Fill(head, Vector3.One);
    }

    /// <summary>Where something strikes hard: a soft heart that throws out rays of all lengths, which grow deeper in colour towards their points.</summary>
    private static Canvas Impact()
    {
        const int Rays = 15;
        return new Canvas(256, 256).Each(static p =>
        {
            float far = p.Length() / 126, around = MathF.Atan2(p.Y, p.X) / MathF.Tau + .5f, ray = 0;
            for (int i = 0; i < Rays; i++)
            {
                float length = .5f + .5f * Noise.Hash(i, 31), beside = MathF.Abs(around - (i + .6f * Noise.Hash(i, 32)) / Rays);
                beside = MathF.Min(beside, 1 - beside) * MathF.Tau * far;
                float left = 1 - far / length;
                if (left > 0) ray = MathF.Max(ray, Curve.Smooth(1, .55f, beside / (.13f * left + .004f)) * MathF.Min(1, left * 2.4f));
            }
            float strength = MathF.Max(ray, Curve.Smooth(.44f, .16f, far));
            var colour = Vector3.Lerp(Vector3.One, new(.92f, .66f, .6f), Curve.Smooth(.22f, .8f, far));
            return new Vector4(colour * strength, strength);
        });
    }

    /// <summary>A flame with a bright heart and a rim, so that it is read as fire before any clothes.</summary>
    private static Canvas Blaze() => new Canvas(96, 160).Each(static p =>
    {
        float heat = Flame(p, 3), seen = Curve.Smooth(.02f, .42f, heat);
        return new(Vector3.Lerp(new(.96f, .38f, .26f), Vector3.One, Curve.Smooth(.3f, .85f, heat)) * seen, seen);
    });

    /// <summary>A drop that flies to the right.</summary>
    private static Canvas Tear()
    {
        Shape drop = Shapes.Union(Shapes.Circle(16, 0, 14), Shapes.Polygon(1, -42, 0, 9, -12.6f, 9, 12.6f));
        return new Canvas(96, 40).Fill(p => drop(p) - 1.2f, new(.42f, .5f, .72f)).Gradient(drop, Vector3.One, new(.52f, .62f, .86f), -8, 14)
            .InnerGlow(drop, Vector3.One, 4, .35f).Fill(Shapes.Ellipse(19, -5, 6, 3, 15), Vector3.One);
    }

    private static Canvas Bee()
    {
        Shape body = Shapes.Ellipse(0, 8, 20, 13, 0);
        Shape wings = Shapes.Union(Shapes.Ellipse(-7, -12, 7, 12, -20), Shapes.Ellipse(8, -12, 7, 12, 20));
        return new Canvas(64, 64).Fill(p => Shapes.Union(body, wings)(p) - 2.5f, new(.2f, .14f, .12f)).Fill(wings, new(.86f, .95f, 1))
            .Fill(body, new(1, .78f, .2f)).Fill(body.And(Shapes.Union(Shapes.Box(-5, 8, 3, 14), Shapes.Box(6, 8, 3, 14))), new(.24f, .16f, .12f));
    }

    private static float Ring(Vector2 p)
    {
        float d = p.Length() / 127;
        return (Curve.Bell(d, .86f, .05f) + .5f * Curve.Bell(d, .70f, .14f) * (d < .86f ? 1 : 0)) * Curve.Smooth(1, .95f, d);
    }

    private static float Streak(Vector2 p)
    {
        float x = p.X / 127, y = MathF.Abs(p.Y / 30), half = MathF.Max(MathF.Sqrt(Curve.Saturate(1 - x * x)), .01f);
        return MathF.Pow(Curve.Saturate(1 - y / half), 1.6f) * Curve.Smooth(1, .3f, MathF.Abs(x));
    }

    /// <summary>Broad where it begins, on the left, and pointed where it ends.</summary>
    private static float Spike(Vector2 p)
    {
        float x = p.X / 127, half = float.Lerp(.04f, .95f, (1 - x) / 2) * Curve.Smooth(-1, -.8f, x);
        return MathF.Pow(Curve.Saturate(1 - MathF.Abs(p.Y / 30) / MathF.Max(half, .01f)), 1.2f);
    }

    private static Canvas Spark()
    {
        var canvas = new Canvas(64, 64);
        Shape star = Shapes.Star(0, 0, 4, 30, 4.5f);
        return canvas.Each(p => Vector4.One * Curve.Saturate(canvas.Cover(star(p) + .8f) + .7f * MathF.Pow(Curve.Saturate(1 - p.Length() / 16), 2)));
    }

    /// <summary>Threads of water whose upper end fits their lower one.</summary>
    private static float Fall(Vector2 p)
    {
        float thread = Noise.Value(p.X * .35f + 20, 3);
        return (.45f + .3f * thread + .25f * MathF.Sin((p.Y / 128 + thread * 3) * MathF.Tau)) * Curve.Smooth(31, 20, MathF.Abs(p.X));
    }

    /// <param name="moment">Sixteen of them follow each other in a round.</param>
    private static float Flame(Vector2 p, int moment)
    {
        float y = p.Y / 78;
        float half = 40 * MathF.Pow(Curve.Saturate(1 - MathF.Pow(MathF.Max(0, -y * .5f + .5f), 1.5f)), .8f) * Curve.Smooth(1, .55f, y);
        float x = p.X + 5.4f * MathF.Sin(p.Y * .06f + moment * MathF.Tau / 16) * (1 - y), ragged = Noise.Fractal(x * .05f + 4, p.Y * .035f + moment * .3f, 3, 5) - .45f;
        return Curve.Smooth(1.05f, .1f, MathF.Abs(x) / MathF.Max(half, .5f) + ragged * .8f) * Curve.Smooth(-1, -.75f, y) * Curve.Smooth(1, .8f, y);
    }

    /// <summary>A crescent, brightest at its outer edge.</summary>
    private static float Slash(Vector2 p)
    {
        float outer = (p - new Vector2(-14, 0)).Length(), inner = (p - new Vector2(-46, 8)).Length(), angle = MathF.Atan2(p.Y, p.X + 14) / Curve.Degree;
        float crescent = Curve.Smooth(112, 106, outer) * Curve.Smooth(96, 122, inner);
        return crescent * Curve.Smooth(-100, 10, angle) * Curve.Smooth(88, 50, angle) * float.Lerp(.55f, 1.2f, Curve.Smooth(84, 110, outer));
    }

    private static float Smoke(Vector2 p)
    {
        float ragged = Noise.Fractal(p.X * .05f + 9, p.Y * .05f + 4, 4, 11) - .45f;
        return .85f * Curve.Smooth(1, .15f, p.Length() / 46 + ragged * .9f) * Curve.Smooth(47, 36, p.Length());
    }

    /// <summary>Jagged lines from the middle outwards, for broken ground.</summary>
    private static Canvas Crack()
    {
        var canvas = new Canvas(256, 256);
        for (int i = 0; i < 9; i++)
        {
            float angle = (i + Noise.Hash(i, 61) * .6f) * MathF.Tau / 9, reach = 60 + 58 * Noise.Hash(i, 62);
            Vector2 at = default;
            for (int k = 1; k <= 5; k++)
            {
                (float sin, float cos) = MathF.SinCos(angle + (Noise.Hash(i, k, 63) - .5f) * .7f);
                Vector2 next = at + new Vector2(cos, sin) * reach / 5;
                canvas.Fill(Shapes.Line(at.X, at.Y, next.X, next.Y, 5.5f - k, 4.5f - k * .9f), Vector3.One);
                at = next;
            }
        }
        return canvas;
    }

    /// <summary>Lightning from top to bottom, with two branches.</summary>
    private static Canvas Bolt()
    {
        Vector2[] way = [new(6, -126), new(-14, -84), new(10, -58), new(-8, -20), new(16, 8), new(-6, 46), new(10, 72), new(0, 124)];
        var parts = way.Zip(way.Skip(1), static (a, b) => Shapes.Line(a.X, a.Y, b.X, b.Y, 4.2f)).ToList();
        parts.AddRange([Shapes.Line(10, -58, 30, -30, 2.6f, .6f), Shapes.Line(-6, 46, -30, 74, 2.6f, .6f)]);
        Shape bolt = Shapes.Union([.. parts]);
        return new Canvas(80, 256).Glow(bolt, Vector3.One, 12, .5f).Fill(bolt, Vector3.One);
    }

    private static Canvas Snowflake()
    {
        var canvas = new Canvas(48, 48);
        for (int i = 0; i < 6; i++)
            canvas.Fill(Shapes.Union(Shapes.Line(0, 0, 0, -20, 1.5f), Shapes.Line(0, -12, -6, -17, 1.2f), Shapes.Line(0, -12, 6, -17, 1.2f)).Turn(i * 60), Vector3.One);
        return canvas;
    }

    /// <summary>Five signs as they are cut into a blade.</summary>
    private static Canvas RuneLine()
    {
        ReadOnlySpan<(float X, float Y, float ToX, float ToY)> cuts =
        [
            (-124, -20, -124, 20), (-124, -19, -110, -10), (-124, -6, -110, 3), (-62, -20, -62, 20), (-62, -2, -75, -18), (-62, -2, -49, -18),
            (0, -19, 13, 0), (13, 0, 0, 19), (0, 19, -13, 0), (-13, 0, 0, -19), (54, -20, 54, 20), (54, -20, 70, -10), (70, -10, 54, 0), (54, 0, 70, 20),
            (124, -20, 124, 20), (124, -20, 111, -7), (124, -20, 137, -7),
        ];
        var canvas = new Canvas(320, 64);
        foreach (var (x, y, toX, toY) in cuts) canvas.Glow(Shapes.Line(x, y, toX, toY, 3), Vector3.One, 7, .3f);
        foreach (var (x, y, toX, toY) in cuts) canvas.Fill(Shapes.Line(x, y, toX, toY, 3), Vector3.One);
        return canvas;
    }

    private static Canvas RuneCircle()
    {
        var canvas = new Canvas(512, 512, 2);
        Line(Shapes.Circle(0, 0, 116), 1.1f);
        Line(Shapes.Circle(0, 0, 108), .5f);
        Line(Shapes.Circle(0, 0, 78), .8f);
        Line(Shapes.Circle(0, 0, 36), .8f);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 4);
            Line(Shapes.Circle(sin * 39, cos * 39, 39), .45f, .75f);
        }
        for (int i = 0; i < 12; i++)
        {
            (float x, float y) = MathF.SinCos(i * MathF.PI / 6);
            (x, y) = (x * 93, y * 93);
            Line((i % 4) switch
            {
                0 => Shapes.Star(x, y, 4, 9, 3),
                1 => Shapes.Circle(x, y, 5),
                2 => Shapes.Polygon(0, x, y - 8, x + 7, y + 5, x - 7, y + 5),
                _ => Shapes.Box(x, y, 5, 5),
            }, .7f);
        }
        return canvas;

        void Line(Shape shape, float thickness, float strength = 1) => canvas.Around(shape.Edge(0), 9, 0, (p, d) =>
            Vector4.One * ((canvas.Cover(d - thickness) + MathF.Exp(-d * .45f) * .22f) * strength * Curve.Smooth(127, 120, p.Length())));
    }
}
