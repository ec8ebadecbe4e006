using System.Numerics;

namespace Art.Scenery;

/// <summary>Light or shade with an outline of its own, as windows and trees throw it onto the ground.</summary>
/// <param name="Outline">Convex, clockwise where x points right and z up.</param>
/// <param name="Tint">What it does to the colours that it falls on.</param>
internal sealed record Patch(Vector2[] Outline, Vector3 Tint)
{
    private const float Soft = .12f;

    /// <summary>The same outline where all of its light has arrived.</summary>
    public Vector2[] Core { get; } = Shrink(Outline);

    /// <summary>0 outside, 1 in the core.</summary>
    public float At(Vector2 spot)
    {
        float inside = Soft;
        for (int i = 0; i < Outline.Length && inside > 0; i++) inside = MathF.Min(inside, Depth(Outline, i, spot));
        return MathF.Max(inside, 0) / Soft;
    }

    public static Patch Round(Vector2 at, float radius, Vector3 tint, float turn = 0, int corners = 8) =>
        new([.. Enumerable.Range(0, corners).Select(i => at + radius * Towards(turn + i * MathF.Tau / corners))], tint);

    /// <summary>The shade of trees that nobody sees, in the corners of a fight's picture.</summary>
    /// <param name="side">1 where fights are seen from low z, -1 from high z.</param>
    public static IEnumerable<Patch> Leaves(Vector2 clearing, int side, Vector3 tint, int seed)
    {
        const int Many = 24;
        for (int i = 0; i < Many; i++)
        {
            float along = i / (float)Many;
            var (from, to) = i % 3 == 0 ? (new Vector2(-6.4f, -2), new Vector2(-7.4f, 8)) : (new(4.2f, -5.2f), new(11.4f, 2.6f));
            var stray = new Vector2(Noise.Hash(i, seed, 1), Noise.Hash(i, seed, 2)) - new Vector2(.5f);
            yield return Round(clearing + (Vector2.Lerp(from, to, along) + stray * 2) * side, .7f + .7f * Noise.Hash(i, seed, 3), tint, i);
        }
    }

    /// <summary>Whether it may lie on a square or on what juts out of it.</summary>
    public bool Touches(Vector2 corner, float size)
    {
        const float Margin = 2;
        var (low, high) = (Outline.Aggregate(Vector2.Min), Outline.Aggregate(Vector2.Max));
        return low.X < corner.X + size + Margin && high.X > corner.X - Margin && low.Y < corner.Y + size + Margin && high.Y > corner.Y - Margin;
    }

    private static Vector2 Towards(float angle) => new(MathF.Sin(angle), MathF.Cos(angle));

    private static float Depth(Vector2[] outline, int edge, Vector2 spot)
    {
        var way = Vector2.Normalize(outline[(edge + 1) % outline.Length] - outline[edge]);
        var from = spot - outline[edge];
        return way.Y * from.X - way.X * from.Y;
    }

    private static Vector2[] Shrink(Vector2[] outline)
    {
        var core = new Vector2[outline.Length];
        for (int i = 0; i < core.Length; i++)
        {
            Vector2 before = outline[(i + core.Length - 1) % core.Length], at = outline[i], after = outline[(i + 1) % core.Length];
            Vector2 first = Vector2.Normalize(at - before), second = Vector2.Normalize(after - at);
            var middle = second - first;
            core[i] = at + middle * (Soft / (first.X * -middle.Y + first.Y * middle.X));
        }
        return core;
    }
}
