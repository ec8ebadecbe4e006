using System.Numerics;

namespace Host;

/// <summary>
/// Where units can walk: a convex polygon on the ground plane with a mask, minus round obstacles.
/// A map without a ground of its own is one wide square.
/// </summary>
public sealed class WalkGround(IEnumerable<Vector2> outline, float height = 0, int mask = 1)
{
    public static readonly WalkGround Wide = new([new(-500, -500), new(500, -500), new(500, 500), new(-500, 500)], mask: -1);

    private static readonly List<WalkGround> all = [], wideAlone = [Wide];

    private readonly Vector2[] corners = [.. outline];

    /// <summary>Corners in counter-clockwise order seen from above with x right and z up.</summary>
    public IReadOnlyList<Vector2> Corners => corners;
    public float Height => height;
    public int Mask => mask;

    public static IReadOnlyList<WalkGround> All => all;
    public static void Add(WalkGround ground) => all.Add(ground);
    public static void Remove(WalkGround ground) => all.Remove(ground);
    public static void Clear() => all.Clear();

    /// <summary>The nearest point to stand on, if one lies within the distance.</summary>
    public static bool Nearest(Vector3 point, out Vector3 found, float within = float.PositiveInfinity, int mask = -1)
    {
        found = point;
        float best = float.PositiveInfinity;
        foreach (var ground in Grounds)
        {
            if ((ground.Mask & mask) == 0) continue;
            var p = ground.Clamp(point);
            float d = Vector3.Distance(p, point);
            if (d < best) (best, found) = (d, p);
        }
        return best <= within && best < float.PositiveInfinity;
    }

    /// <summary>Walks straight on; true when an edge stops the way, with the point where it does.</summary>
    public static bool Blocked(Vector3 from, Vector3 to, out Vector3 stop, int mask = -1)
    {
        stop = to;
        if (Nearest(to, out var end, mask: mask) && Flat(end - to) < 1e-4f) { stop = end; return false; }
        Nearest(from, out var start, mask: mask);
        float inside = 0, outside = 1;
        for (int i = 0; i < 24; i++)
        {
            float middle = (inside + outside) / 2;
            var p = Vector3.Lerp(start, to, middle);
            Nearest(p, out var on, mask: mask);
            if (Flat(on - p) < 1e-4f) inside = middle; else outside = middle;
        }
        Nearest(Vector3.Lerp(start, to, inside), out stop, mask: mask);
        return true;
    }

    /// <summary>The nearest point of an edge.</summary>
    public static Vector3 NearestEdge(Vector3 point, int mask = -1)
    {
        var found = point;
        float best = float.PositiveInfinity;
        foreach (var ground in Grounds)
        {
            if ((ground.Mask & mask) == 0) continue;
            var p = ground.OnEdge(new(point.X, point.Z));
            float d = Vector2.Distance(p, new(point.X, point.Z));
            if (d < best) (best, found) = (d, new(p.X, ground.Height, p.Y));
        }
        return found;
    }

    private static List<WalkGround> Grounds => all.Count == 0 ? wideAlone : all;

    private static float Flat(Vector3 v) => MathF.Sqrt(v.X * v.X + v.Z * v.Z);

    private Vector3 Clamp(Vector3 point)
    {
        var p = new Vector2(point.X, point.Z);
        if (!Holds(p)) p = OnEdge(p);
        return new(p.X, height, p.Y);
    }

    private bool Holds(Vector2 p)
    {
        for (int i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[i + 1 < corners.Length ? i + 1 : 0]);
            if ((b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X) < 0) return false;
        }
        return true;
    }

    private Vector2 OnEdge(Vector2 p)
    {
        var found = p;
        float best = float.PositiveInfinity;
        for (int i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            var way = b - a;
            float t = Math.Clamp(Vector2.Dot(p - a, way) / MathF.Max(way.LengthSquared(), 1e-9f), 0, 1);
            var q = a + way * t;
            float d = Vector2.DistanceSquared(q, p);
            if (d < best) (best, found) = (d, q);
        }
        return found;
    }
}
