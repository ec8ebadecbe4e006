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
        c.Gradient(Circle(0, 0, Radius), Colour.Hex("FFFBE6"), tint, -Radius, Radius);
        foreach (var (x, y, size) in craters) c.Fill(Circle(x, y, size), tint * .88f);
    }), .. Enumerable.Range(0, Last + 1).Select(static phase => new IconDrawing("moon" + phase, Vector3.One, (c, tint) =>
    {
        float bend = float.Lerp(New, -1, (float)phase / Last);
        if (phase < Last) c.Fill(Circle(0, 0, Radius).And(p => p.Y - bend * MathF.Sqrt(MathF.Max(0, Radius * Radius - p.X * p.X))), tint);
    }))];
}
