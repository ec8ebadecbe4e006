using System.Numerics;

namespace Art.Meshes;

/// <summary>Flat outlines for <see cref="GeometryBuilder.Plate"/> and <see cref="GeometryBuilder.Tint"/>.</summary>
public static class Outline
{
    public static Vector2[] Star(int points, float outer, float inner) => Round(points * 2, i => i % 2 == 0 ? outer : inner);

    public static Vector2[] Circle(int corners, float radius) => Round(corners, _ => radius);

    /// <summary>The four-point star that returns on armour, shields, coins and sparks.</summary>
    public static Vector2[] Spark(float size) => Star(4, size, size * .4f);

    public static Vector2[] Scaled(Vector2[] outline, float by) => Array.ConvertAll(outline, p => p * by);

    /// <summary>Whether a convex outline, clockwise where x points right and y up, has a spot inside.</summary>
    public static bool Holds(ReadOnlySpan<Vector2> outline, Vector2 spot)
    {
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 way = outline[(i + 1) % outline.Length] - outline[i], from = spot - outline[i];
            if (way.Y * from.X < way.X * from.Y) return false;
        }
        return true;
    }

    /// <summary>An outline with its corners rounded off.</summary>
    public static Vector2[] Smooth(Vector2[] outline, int corners)
    {
        Vector2[] round = [.. outline, outline[0]];
        return [.. Enumerable.Range(0, corners).Select(i => Spline.At(round, i / (float)corners))];
    }

    /// <summary>The right half, from top to bottom, and its mirror image.</summary>
    public static Vector2[] Mirrored(params Vector2[] right)
    {
        var result = new List<Vector2>(right);
        for (int i = right.Length - 1; i >= 0; i--)
            if (right[i].X != 0) result.Add(new(-right[i].X, right[i].Y));
        return [.. result];
    }

    private static Vector2[] Round(int corners, Func<int, float> radius)
    {
        var result = new Vector2[corners];
        for (int i = 0; i < corners; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / corners);
            result[i] = new Vector2(sin, cos) * radius(i);
        }
        return result;
    }
}
