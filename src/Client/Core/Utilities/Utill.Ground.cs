/*
 * Geometry for units on the ground, turning towards a target by a limited angle, and finding a
 * camera by name. The triangle test rests on the side test, and the SmoothLookAt for scene objects
 * applies the result of the one that only calculates.
 */
using System.Numerics;
using Host;

/// <remarks>Where sides, triangles and lines are meant, only x and z count: all units stand on the ground.</remarks>
public static partial class Utill
{
    /// <summary>
    /// Inside means on the same side of all three edges, so the corners may run either way round.
    /// For (0,0), (4,0), (0,4) the point (1,1) gives 4, 8, 4 and is inside; (5,1) gives 4, -8 and
    /// is outside.
    /// </summary>
    public static bool PointInTriangle(Vector3 point, Vector3 t1, Vector3 t2, Vector3 t3)
    {
        bool first = CheckPointSide(point, t1, t2) < 0;
        return first == CheckPointSide(point, t2, t3) < 0 && first == CheckPointSide(point, t3, t1) < 0;
    }

    /// <summary>The sign says on which side of the line the point is.</summary>
    public static float CheckPointSide(Vector3 point, Vector3 line1, Vector3 line2) =>
        (point.X - line2.X) * (line1.Z - line2.Z) - (line1.X - line2.X) * (point.Z - line2.Z);

    public static Quaternion SmoothLookAt(Vector3 curPos, Quaternion curRot, Vector3 lookAtPos, float maxDegreesDelta)
    {
        var wanted = Angles.LookRotation(lookAtPos - curPos);
        // Opposite quaternions are the same rotation, hence Abs; Min keeps a rounding error above
        // 1 from making Acos return NaN. At 90 degrees apart and a limit of 30, Slerp goes a third
        // of the way.
        float between = 2 * MathF.Acos(Math.Min(MathF.Abs(Quaternion.Dot(curRot, wanted)), 1)) / Angles.Degree;
        return between <= maxDegreesDelta ? wanted : Quaternion.Slerp(curRot, wanted, maxDegreesDelta / between);
    }

    public static void SmoothLookAt(SceneObject target, SceneObject lookAt, float maxDegreesDelta)
    {
        var place = target.Transform;
        place.Rotation = SmoothLookAt(place.Position, place.Rotation, lookAt.Transform.Position, maxDegreesDelta);
    }

    public static Camera? GetCamera(string name)
    {
        foreach (var camera in Camera.All)
            if (camera.Name == name) return camera;
        return null;
    }

    /// <summary>
    /// Normalizing a zero vector would give NaN, so equal points give zero.
    /// </summary>
    private static Vector3 Direction(Vector3 from, Vector3 to) => from == to ? Vector3.Zero : Vector3.Normalize(to - from);
}
