using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Light with an outline of its own, as windows throw it onto the ground, or where the ground is wet.</summary>
/// <param name="Outline">Convex, clockwise where x points right and z up.</param>
/// <param name="Tint">What it does to the colours that it falls on.</param>
internal sealed record Patch(Vector2[] Outline, Vector3 Tint)
{
    public Vector2 Low { get; } = Outline.Aggregate(Vector2.Min);
    public Vector2 High { get; } = Outline.Aggregate(Vector2.Max);

    public bool Holds(Vector2 spot) =>
        spot.X > Low.X && spot.Y > Low.Y && spot.X < High.X && spot.Y < High.Y && Meshes.Outline.Holds(Outline, spot);

    public static Patch Round(Vector2 at, float radius, Vector3 tint, float turn = 0, int corners = 10) =>
        new([.. Enumerable.Range(0, corners).Select(i => at + radius * Towards(turn + i * MathF.Tau / corners))], tint);

    /// <summary>A straight strip that may grow wider or narrower.</summary>
    public static Patch Band(Vector2 from, Vector2 to, float halfWidth, Vector3 tint, float? halfEnd = null)
    {
        var way = Vector2.Normalize(to - from);
        Vector2 right = new Vector2(way.Y, -way.X) * halfWidth, end = right / halfWidth * (halfEnd ?? halfWidth);
        return new([from - right, to - end, to + end, from + right], tint);
    }

    /// <summary>The light of a window on the floor before it, pane by pane.</summary>
    public static IEnumerable<Patch> Window(Vector2 at, Vector3 tint)
    {
        const float Wide = .95f, Long = 3.6f, Bar = .16f, Slant = -.42f;
        for (int pane = 0; pane < 4; pane++)
        {
            int row = pane / 2;
            float far = at.Y - row * (Long + Bar), near = far - Long, left = at.X + (pane % 2 - 1) * (Wide + Bar) + Bar / 2;
            Vector2[] outline = [Slanted(left, near), Slanted(left, far), Slanted(left + Wide, far), Slanted(left + Wide, near)];
            yield return new(outline, Vector3.Lerp(tint, Vector3.One, row * .35f));
        }

        Vector2 Slanted(float x, float z) => new(x + (at.Y - z) * Slant, z);
    }

    private static Vector2 Towards(float angle) => new(MathF.Sin(angle), MathF.Cos(angle));
}
