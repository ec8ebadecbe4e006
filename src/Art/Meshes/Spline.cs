using System.Numerics;

namespace Art.Meshes;

/// <summary>A smooth curve through evenly spaced points; t runs from 0 to 1 over the whole curve.</summary>
public static class Spline
{
    public static Vector3 At(Vector3[] p, float t)
    {
        (int i, float f) = Locate(p.Length, t);
        Vector3 a = p[Math.Max(i - 1, 0)], b = p[i], c = p[i + 1], d = p[Math.Min(i + 2, p.Length - 1)];
        return .5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * (f * f) + (3 * b - a - 3 * c + d) * (f * f * f));
    }

    public static Vector2 At(Vector2[] p, float t)
    {
        (int i, float f) = Locate(p.Length, t);
        Vector2 a = p[Math.Max(i - 1, 0)], b = p[i], c = p[i + 1], d = p[Math.Min(i + 2, p.Length - 1)];
        return .5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * (f * f) + (3 * b - a - 3 * c + d) * (f * f * f));
    }

    public static float At(float[] p, float t)
    {
        (int i, float f) = Locate(p.Length, t);
        float a = p[Math.Max(i - 1, 0)], b = p[i], c = p[i + 1], d = p[Math.Min(i + 2, p.Length - 1)];
        return .5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (3 * b - a - 3 * c + d) * f * f * f);
    }

    /// <summary>A point on the straight lines that join the points.</summary>
    public static Vector2 Straight(Vector2[] p, float t)
    {
        (int i, float f) = Locate(p.Length, t);
        return Vector2.Lerp(p[i], p[i + 1], f);
    }

    private static (int Index, float Fraction) Locate(int points, float t)
    {
        float f = t * (points - 1);
        int i = Math.Clamp((int)f, 0, points - 2);
        return (i, f - i);
    }
}
