using System.Numerics;

namespace Art.Scenery;

/// <summary>The plan of every battlefield: three clearings on a flat path along x, the middle one at the origin, and hills all round.</summary>
public static class Strip
{
    public const float Spacing = 30;

    private const float PathBegin = -58, PathEnd = 46, PathHalfWidth = 3;

    /// <summary>Corners of all that is built, in x and z.</summary>
    public static readonly Vector2 Low = new(-96, -48), High = new(80, 48);

    public static ReadOnlySpan<float> Clearings => [-Spacing, 0, Spacing];

    /// <summary>Along x from the middle of the nearest clearing.</summary>
    public static float FromClearing(float x) => x - Math.Clamp(MathF.Round(x / Spacing), -1, 1) * Spacing;

    /// <summary>How far a spot lies outside the ground that units walk on; negative on it.</summary>
    public static float Outside(float x, float z)
    {
        float along = MathF.Abs(FromClearing(x)), across = MathF.Abs(z);
        float clearing = MathF.Max(MathF.Max(along - 10, across - 6), (along + across - 13) * .707f);
        return MathF.Min(clearing, MathF.Max(across - PathHalfWidth, MathF.Max(PathBegin - x, x - PathEnd)));
    }
}
