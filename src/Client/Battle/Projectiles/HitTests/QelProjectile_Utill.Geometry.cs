using System.Numerics;
using Host;

public static partial class QelProjectile_Utill
{
    // Longer steps, and those that would take more samples, are tested with rays.
    private const float LongestSweep = 10;
    private const int MostSamples = 29;

    private static readonly Vector3[] rayOffsets = [Vector3.Zero, Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX];

    /// <summary>Whether a projectile meets a box on its way from the middle of its own to a new position.</summary>
    public static bool HitTest(in Bounds target, in Bounds projectile, Vector3 newPos, out Vector3 hitPos)
    {
        float targetRadius = RadiusOf(target),
            ownRadius = RadiusOf(projectile),
            touch = targetRadius * targetRadius + ownRadius * ownRadius;
        var back = projectile.Center - newPos;
        hitPos = newPos;
        if (back.LengthSquared() < 2 * targetRadius * targetRadius) return Vector3.DistanceSquared(newPos, target.Center) < touch;

        float length = back.Length(), spacing = 2 * targetRadius + ownRadius;
        back /= length;
        if (length <= LongestSweep)
        {
            int needed = (int)MathF.Ceiling(length / spacing);
            bool covered = needed <= MostSamples;
            for (int k = Math.Min(needed, MostSamples); k >= (covered ? -1 : 0); k--)
            {
                hitPos = newPos + k * spacing * back;
                if (Vector3.DistanceSquared(hitPos, target.Center) < touch) return true;
            }
            if (covered) return false;
        }
        hitPos = target.Center;
        return RayCircleIntersect(newPos, ownRadius, length, back, target);
    }

    /// <summary>Five parallel rays stand for a ball that flies so far.</summary>
    public static bool RayCircleIntersect(Vector3 from, float radius, float distance, Vector3 way, in Bounds box)
    {
        foreach (var offset in rayOffsets)
            if (IsRayIntersect(from + offset * radius, way, box, radius + distance)) return true;
        return false;
    }

    public static bool IsRayIntersect(Vector3 from, Vector3 way, in Bounds box, float distance) =>
        RayIntersect(from, way, box) is > 0 and var t && t < distance;

    /// <summary>How far along the ray the box begins; below 0 when the ray misses it or starts inside.</summary>
    public static float RayIntersect(Vector3 from, Vector3 way, in Bounds box)
    {
        Vector3 a = (box.Min - from) / way, b = (box.Max - from) / way, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        float enter = MathF.Max(near.X, MathF.Max(near.Y, near.Z)), leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
        return enter > leave || leave < 0 ? -1 : enter;
    }

    private static float RadiusOf(in Bounds box) =>
        MathF.Min(box.Extents.X, MathF.Min(box.Extents.Y, box.Extents.Z)) is > 0.01f and var radius ? radius : 0.01f;
}
