/*
 * Finds the nearest box that a ray enters. Volumes put themselves in a shared list while enabled,
 * and Cast walks that list, skips the layers that weren't asked for and lets Meets test each
 * remaining box. Meets works in the box's own space, where its sides are parallel to the axes.
 */
using System.Numerics;

namespace Host;

public readonly record struct RayHit(Volume Volume, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>A box that rays can meet. Nothing pushes anything: there are no rigid bodies.</summary>
public sealed class Volume : Component
{
    private static readonly List<Volume> all = [];

    [Set] private Vector3 center, size = Vector3.One;

    public Vector3 Center { get => center; set => center = value; }
    public Vector3 Size { get => size; set => size = value; }

    public static bool Cast(Ray ray, out RayHit hit, float within = float.PositiveInfinity, int layers = -1)
    {
        hit = default;
        float best = within;
        bool found = false;
        // A hit exactly at the limit counts, and of two equally near boxes the later in the list
        // wins.
        foreach (var v in all)
            if ((1 << v.SceneObject.Layer & layers) != 0 && v.Meets(ray, out float d, out var normal) && d <= best)
                (best, hit, found) = (d, new(v, ray.At(d), normal, d), true);
        return found;
    }

    private bool Meets(Ray ray, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        if (!Matrix4x4.Invert(Transform.ToWorld, out var inverse)) return false;
        var from = Vector3.Transform(ray.From, inverse) - center;
        // Not normalized after the change of space, so distances along it still hold for the world
        // ray that Cast passes to At.
        var way = Vector3.TransformNormal(ray.Direction, inverse);
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        int side = 0;
        for (int i = 0; i < 3; i++)
        {
            float half = size[i] / 2;
            // Parallel to this pair of sides the division below would fail; the ray misses unless
            // it runs between them.
            if (MathF.Abs(way[i]) < 1e-9f)
            {
                if (MathF.Abs(from[i]) > half) return false;
                continue;
            }
            // Where the ray crosses both sides: from -5, way 1 and half 1 give 4 and 6. The latest
            // entry and the earliest exit over the three axes bound the part inside.
            float a = (-half - from[i]) / way[i], b = (half - from[i]) / way[i];
            if (a > b) (a, b) = (b, a);
            if (a > enter) (enter, side) = (a, i);
            leave = MathF.Min(leave, b);
        }
        // A ray that starts inside doesn't meet the box from within.
        if (enter > leave || enter < 0) return false;
        distance = enter;
        var local = Vector3.Zero;
        // The normal faces against the ray, on the axis entered last.
        local[side] = -MathF.Sign(way[side]);
        normal = Vector3.Normalize(Transform.Direction(local));
        return true;
    }

    protected override void OnEnabled() => all.Add(this);
    protected override void OnDisabled() => all.Remove(this);

    internal static void Clear() => all.Clear();
}
