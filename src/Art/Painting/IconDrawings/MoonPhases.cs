using System.Numerics;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>The part of a moon that lies in the dark, in white: "moon0" leaves a thin crescent below, "moon20" nothing dark at all. "moonlit" is the moon itself.</summary>
internal static class MoonPhases
{
    private const int Last = 20;
    private const float Radius = 31, New = .78f;

    private static readonly (float X, float Y, float Size)[] craters = [(-11, -13, 6.5f), (13, -5, 4), (-4, 11, 5), (16, 14, 3), (-20, 4, 3), (5, -21, 2.6f)];

    public static readonly IconDrawing[] All = [new("moonlit", Colour.Hex("FFF0BC"), static (c, tint) =>
    {
        c.Around(Circle(0, 0, Radius), 0, Radius, (p, d) =>
        {
            float sea = Noise.Fractal(p.X * .055f + 4, p.Y * .055f + 9, 4, 6), towardsEye = MathF.Sqrt(MathF.Max(0, 1 - p.LengthSquared() / (Radius * Radius)));
            Vector3 colour = Vector3.Lerp(tint * new Vector3(.97f, .92f, .90f), Colour.Hex("FFFDF0"), Curve.Smooth(.34f, .56f, sea));
            foreach (var (x, y, size) in craters)
            {
                Vector2 away = new(p.X - x, p.Y - y);
                float from = away.Length() / size;
                if (from > 1.6f) continue;
                // Light from above falls on the lower wall.
                float wall = Curve.Bell(from, 1, .26f) * Vector2.Dot(away, new(.3f, .95f)) / (size * MathF.Max(from, .1f));
                colour *= 1 - .16f * (1 - Curve.Smooth(.7f, 1.1f, from)) + .13f * wall;
            }
            return Canvas.Over(colour * Vector3.Lerp(new(.74f, .66f, .72f), Vector3.One, Curve.Smooth(0, .62f, towardsEye)), c.Cover(d));
        });
    }), .. Enumerable.Range(0, Last + 1).Select(static phase => new IconDrawing("moon" + phase, Vector3.One, (c, tint) =>
    {
        float bend = float.Lerp(New, -1, (float)phase / Last);
        if (phase >= Last) return;
        // The light ends softly.
        c.Around(Circle(0, 0, Radius), 0, Radius, (p, d) =>
            Canvas.Over(tint, c.Cover(d) * Curve.Smooth(1.6f, -1.6f, p.Y - bend * MathF.Sqrt(MathF.Max(0, Radius * Radius - p.X * p.X)))));
    }))];
}
