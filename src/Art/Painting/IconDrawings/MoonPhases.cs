using System.Numerics;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>The part of a moon that lies in the dark, in white: "moon0" leaves a thin crescent below, "moon20" nothing dark at all.</summary>
internal static class MoonPhases
{
    private const int Last = 20;
    private const float Radius = 31, New = .78f;

    public static readonly IconDrawing[] All = [.. Enumerable.Range(0, Last + 1).Select(static phase => new IconDrawing("moon" + phase, Vector3.One, (c, tint) =>
    {
        float bend = float.Lerp(New, -1, (float)phase / Last);
        if (phase < Last) c.Fill(Circle(0, 0, Radius).And(p => p.Y - bend * MathF.Sqrt(MathF.Max(0, Radius * Radius - p.X * p.X))), tint);
    }))];
}
