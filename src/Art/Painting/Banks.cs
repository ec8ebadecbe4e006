using System.Numerics;

namespace Art.Painting;

/// <summary>What lies lower than the road of a map.</summary>
/// <param name="Gloss">How brightly its ripples shine.</param>
/// <param name="IsAir">Whether one looks down through clouds instead of at a liquid.</param>
internal sealed record Lowland(string Deep, string Light, string Bank, float Gloss, bool IsAir = false);

/// <summary>
/// Gives the flat ground of a map its heights. The road runs on a ledge that winds along with it: nearer than the road the ground breaks
/// off to the lowland.
/// </summary>
/// <param name="road">From left to right, in the canvas's own measure.</param>
/// <param name="foot">How far below the road its stops still need ground.</param>
internal sealed class Banks(IReadOnlyList<Vector2> road, float foot, Lowland land)
{
    /// <summary>How much of the road's surroundings is as low as the road itself, to each side.</summary>
    private const int Level = 42;

    /// <summary>The height of the banks.</summary>
    private const float Fall = 21;

    private readonly Vector3 deep = Colour.Hex(land.Deep), light = Colour.Hex(land.Light), bank = Colour.Hex(land.Bank);

    public void Paint(Canvas canvas)
    {
        float[] shore = Shore(Heights());
        Parallel.For(0, canvas.Height, y =>
        {
            for (int x = 0; x < canvas.Width; x++)
            {
                var at = canvas.At(x, y);
                float below = at.Y - shore[x];
                if (below < -1) continue;
                ref var pixel = ref canvas[x, y];
                pixel = Vector4.Lerp(pixel, new(Below(at, below), 1), Curve.Saturate(below + .5f));
            }
        });
    }

    /// <summary>The colour of a bank between its upper edge and its foot.</summary>
    private Vector3 Face(float x, float down)
    {
        float layers = Noise.Fractal(x * .09f, down * 1.6f, 2, 6) - .5f;
        return Colour.Lighter(bank, .4f * Curve.Smooth(.16f, .06f, down)) * (1.1f - .4f * down + .3f * layers);
    }

    private Vector3 Below(Vector2 at, float below)
    {
        float away = below - Fall;
        if (away < -.5f) return Face(at.X, below / Fall);
        var depth = land.IsAir ? Air(at, away) : Liquid(at, away);
        // The page's lower bars stand out from the dark there.
        depth = Vector3.Lerp(depth, deep * .3f + Palette.Ink * .5f, .62f * Curve.Smooth(150, 290, at.Y) * Curve.Smooth(0, 30, away));
        return Vector3.Lerp(Face(at.X, 1), depth, Curve.Saturate(away + .5f));
    }

    private Vector3 Air(Vector2 at, float away)
    {
        float cloud = Noise.Fractal(at.X * .013f, at.Y * .03f, 4, 12);
        return Vector3.Lerp(deep * .86f, light, Curve.Smooth(.34f, .68f, cloud) * Curve.Smooth(-10, 40, away));
    }

    /// <summary>Ripples are long and flat, and each bank lies mirrored before itself.</summary>
    private Vector3 Liquid(Vector2 at, float away)
    {
        float ripple = Noise.Fractal(at.X * .018f, at.Y * .11f, 3, 4), gleam = Curve.Smooth(.6f, .68f, ripple) * land.Gloss;
        var liquid = Vector3.Lerp(deep, light, Curve.Smooth(0, 70, away) * .55f + .45f * Curve.Smooth(.35f, .62f, ripple));
        // Slow currents, and more depth towards the eye.
        float current = Curve.Smooth(.42f, .6f, Noise.Fractal(at.X * .005f, at.Y * .022f, 2, 9));
        liquid = Vector3.Lerp(liquid, deep * .9f, .45f * current + .3f * Curve.Smooth(90, 300, away));
        var foam = Colour.Lighter(light, .6f);
        return Vector3.Lerp(liquid, foam, MathF.Max(gleam * .7f, .75f * Curve.Smooth(4, 1.5f, away + Rough(at.X * 2.3f) * .4f)));
    }

    private static float Rough(float x) => 9 * (Noise.Fractal(x * .03f, .5f, 3, 3) - .5f);

    /// <summary>Where the ground ends in each column: below the lowest stop nearby, rounded off.</summary>
    private float[] Shore(float[] heights)
    {
        const int Soft = 26;
        float[] lowest = [.. heights.Select((_, i) => Around(heights, i, Level).Max())];
        return [.. lowest.Select((_, i) => Around(lowest, i, Soft).Average() + foot + 12 + Rough(i - Landscapes.Width / 2f))];
    }

    private static IEnumerable<float> Around(float[] line, int at, int reach) =>
        new ArraySegment<float>(line, Math.Max(0, at - reach), Math.Min(line.Length, at + reach + 1) - Math.Max(0, at - reach));

    /// <summary>Where the road is in each column.</summary>
    private float[] Heights()
    {
        var heights = new float[Landscapes.Width];
        int next = 1;
        for (int i = 0; i < heights.Length; i++)
        {
            float x = i + .5f - Landscapes.Width / 2f;
            while (next + 1 < road.Count && road[next].X < x) next++;
            var (a, b) = (road[next - 1], road[next]);
            heights[i] = float.Lerp(a.Y, b.Y, Curve.Saturate((x - a.X) / MathF.Max(1, b.X - a.X)));
        }
        return heights;
    }
}
