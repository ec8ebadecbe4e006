using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Light or shade with an outline of its own, as windows and trees throw it onto the ground.</summary>
/// <param name="Outline">Convex, clockwise where x points right and z up.</param>
/// <param name="Tint">What it does to the colours that it falls on.</param>
internal sealed record Patch(Vector2[] Outline, Vector3 Tint)
{
    public Vector2 Low { get; } = Outline.Aggregate(Vector2.Min);
    public Vector2 High { get; } = Outline.Aggregate(Vector2.Max);

    public bool Holds(Vector2 spot) => Meshes.Outline.Holds(Outline, spot);

    public static Patch Round(Vector2 at, float radius, Vector3 tint, float turn = 0, int corners = 8) =>
        new([.. Enumerable.Range(0, corners).Select(i => at + radius * Towards(turn + i * MathF.Tau / corners))], tint);

    /// <summary>A straight strip that may grow wider or narrower.</summary>
    public static Patch Band(Vector2 from, Vector2 to, float halfWidth, Vector3 tint, float? halfEnd = null)
    {
        var way = Vector2.Normalize(to - from);
        Vector2 right = new Vector2(way.Y, -way.X) * halfWidth, end = right / halfWidth * (halfEnd ?? halfWidth);
        return new([from - right, to - end, to + end, from + right], tint);
    }

    /// <summary>The shade of a row of trees that nobody sees.</summary>
    public static IEnumerable<Patch> Leaves(Vector2 from, Vector2 to, int seed)
    {
        const float Apart = .75f, Stray = 1.9f;
        int many = (int)(Vector2.Distance(from, to) / Apart);
        for (int i = 0; i < many; i++)
        {
            var stray = new Vector2(Noise.Hash(i, seed, 1) - .5f, Noise.Hash(i, seed, 2) - .5f) * Stray;
            yield return Round(Vector2.Lerp(from, to, i / (float)many) + stray, .7f + .65f * Noise.Hash(i, seed, 3), new(.74f, .78f, .9f), i);
        }
    }

    private static Vector2 Towards(float angle) => new(MathF.Sin(angle), MathF.Cos(angle));
}
