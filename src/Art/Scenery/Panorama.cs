using System.Numerics;
using Art.Painting;

namespace Art.Scenery;

/// <summary>Clouds and mountain ridges that close the horizon.</summary>
internal static class Panorama
{
    public static ImageData Paint(int width, int height, Vector3 haze, int seed, bool clouds = true, bool peaks = true)
    {
        var canvas = new Canvas(width, height);
        if (clouds) for (int i = 0; i < 15; i++) Cloud(canvas, i / 15f, haze, seed * 100 + i);
        if (peaks) for (int i = 0; i < 4; i++) Ridge(canvas, i, haze, seed);
        FadeAbove(canvas);
        return canvas.ToImage();
    }

    /// <summary>What the upper edge cuts through would go on as a streak up to the top of the sky.</summary>
    private static void FadeAbove(Canvas canvas)
    {
        int rows = canvas.Height / 8;
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < canvas.Width; x++)
                canvas[x, y] *= Curve.Smooth(1, rows, y);
    }

    /// <summary>A clear night: many small stars, and a few that are seen from afar.</summary>
    public static ImageData Stars(int width, int height, Vector3 colour)
    {
        var canvas = new Canvas(width, height);
        for (int i = 0; i < 260; i++)
        {
            int x = (int)(Noise.Hash(i, 1) * (width - 4)) + 2, y = (int)(Noise.Hash(i, 2) * height * .8f) + 2;
            float bright = Noise.Hash(i, 3);
            canvas[x, y] = Canvas.Over(colour, .35f + .65f * bright);
            if (bright < .75f) continue;
            foreach (var (dx, dy) in (ReadOnlySpan<(int, int)>)[(-1, 0), (1, 0), (0, -1), (0, 1)]) canvas[x + dx, y + dy] = Canvas.Over(colour, .6f);
        }
        return canvas.ToImage();
    }

    /// <summary>A heap of lit balls with a flat underside.</summary>
    /// <param name="near">0 lies low and hazy, 1 stands high and clear.</param>
    private static void Cloud(Canvas canvas, float near, Vector3 haze, int seed)
    {
        const int Balls = 46;
        float x = Noise.Hash(seed) * canvas.Width, y = canvas.Height * float.Lerp(.66f, .20f, near) - 10, size = float.Lerp(.45f, 1.5f, near) * canvas.Width / 1536;
        var balls = new (float X, float Y, float Radius)[Balls];
        for (int i = 0; i < Balls; i++)
        {
            float px = (Noise.Hash(seed, i, 1) * 2 - 1) * 175, rise = 1 - px * px / (190 * 190);
            balls[i] = (px, -Noise.Hash(seed, i, 2) * 72 * rise, 22 + 26 * rise * Noise.Hash(seed, i, 3));
        }
        Array.Sort(balls, (a, b) => a.Y.CompareTo(b.Y));
        foreach ((float px, float py, float radius) in balls) Ball(canvas, x + px * size, y + py * size, radius * size, near, haze, y, size);
    }

    private static void Ball(Canvas canvas, float cx, float cy, float radius, float near, Vector3 haze, float floor, float size)
    {
        // At night they have only what light the air has.
        float day = Curve.Smooth(.25f, .6f, Vector3.Dot(haze, new(.3f, .6f, .1f)));
        Vector3 shade = Vector3.Lerp(haze, Colour.Hex("B9BEE6"), float.Lerp(.1f, 1, day)), light = Vector3.Lerp(haze, Colour.Hex("FFF9EE"), float.Lerp(.3f, 1, day));
        for (int y = Math.Max(0, (int)(cy - radius)); y < Math.Min(canvas.Height, cy + radius); y++)
        {
            float flat = Curve.Smooth(floor + 16 * size, floor - 6 * size, y);
            if (flat <= 0) break;
            for (int x = (int)(cx - radius); x < cx + radius; x++)
            {
                float dx = (x - cx) / radius, dy = (y - cy) / radius, inside = 1 - dx * dx - dy * dy;
                if (inside <= 0) continue;
                float facing = MathF.Sqrt(inside), lit = Curve.Smooth(-.55f, .85f, -dx * .35f - dy * .75f + facing * .2f);
                float alpha = Curve.Smooth(0, .3f, facing) * .9f * flat * float.Lerp(.55f, .95f, near);
                ref Vector4 pixel = ref canvas[(x % canvas.Width + canvas.Width) % canvas.Width, y];
                pixel = Canvas.Over(Vector3.Lerp(haze, Vector3.Lerp(shade, light, lit), float.Lerp(.55f, 1, near)), alpha) + pixel * (1 - alpha);
            }
        }
    }

    /// <summary>A mountain ridge, lit on its left slopes; the two farthest carry snow.</summary>
    private static void Ridge(Canvas canvas, int layer, Vector3 haze, int seed)
    {
        int height = canvas.Height;
        Vector3 rock = Vector3.Lerp(Colour.Hex("8FA6D8"), Colour.Hex("6F9BB0"), layer / 3f), sunny = Vector3.Lerp(rock, Colour.Hex("FFEFD8"), .42f);
        Vector3 snow = Colour.Hex("D5DCF6");
        float size = 1536f / canvas.Width;
        for (int x = 0; x < canvas.Width; x++)
        {
            float top = Crest(x), slope = Crest(x + 5) - Crest(x - 5);
            for (int y = Math.Max(0, (int)top - 1); y < height; y++)
            {
                float alpha = Curve.Saturate(y - top + .5f), depth = (y - top) / (height * .30f);
                float down = y - top, spur = Spurs(x * size, down * size, layer);
                float lit = Curve.Smooth(-5, 5, slope + spur * 11);
                Vector3 colour = Vector3.Lerp(rock * .96f, sunny, lit);
                if (layer < 2) colour = Vector3.Lerp(colour, Vector3.Lerp(snow, Vector3.One, lit), Curve.Smooth(.30f, .16f, depth + spur * .16f));
                colour = Vector3.Lerp(colour, haze, Curve.Saturate(.34f - layer * .05f + depth * .75f));
                ref Vector4 pixel = ref canvas[x, y];
                pixel = Canvas.Over(colour, alpha) + pixel * (1 - alpha);
            }
        }

        // Ridges that fan out downwards: light on one side, shade on the other.
        static float Spurs(float x, float down, int layer)
        {
            float lean = x + down * .55f * MathF.Sin(x * .021f + layer), coarse = Noise.Value(lean * .045f, down * .012f, 3 + layer) - .5f;
            return coarse + .5f * (Noise.Value(lean * .13f + down * .05f, down * .03f, 5 + layer) - .5f);
        }

        float Crest(float x)
        {
            float sum = 0, strength = 1, frequency = (2.2f + layer * 1.3f) / canvas.Width;
            for (int octave = 0; octave < 5; octave++)
            {
                sum += strength * (1 - MathF.Abs(Noise.Value(x * frequency, octave * 9.1f + seed, layer) * 2 - 1));
                strength *= .46f;
                frequency *= 2.1f;
            }
            return height * (.80f + layer * .045f) - height * (.34f - layer * .07f) * (sum / 1.9f - .28f);
        }
    }
}
