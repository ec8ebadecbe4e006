using System.Numerics;
using Host;

/// <remarks>Where sides, triangles and lines are meant, only x and z count: all units stand on the ground.</remarks>
public static partial class Utill
{
    public static bool PointInTriangle(Vector3 point, Vector3 t1, Vector3 t2, Vector3 t3)
    {
        bool first = CheckPointSide(point, t1, t2) < 0;
        return first == CheckPointSide(point, t2, t3) < 0 && first == CheckPointSide(point, t3, t1) < 0;
    }

    /// <summary>The sign says on which side of the line the point is.</summary>
    public static float CheckPointSide(Vector3 point, Vector3 line1, Vector3 line2) =>
        (point.X - line2.X) * (line1.Z - line2.Z) - (line1.X - line2.X) * (point.Z - line2.Z);

    public static float Det(Vector3 origin, Vector3 direction, Vector3 point) =>
        direction.Z * (point.X - origin.X) - direction.X * (point.Z - origin.Z);

    /// <summary>To the nearest point between the two ends.</summary>
    public static float DistancePointToLine(Vector3 point, Vector3 lineA, Vector3 lineB)
    {
        Vector2 p = new(point.X, point.Z), a = new(lineA.X, lineA.Z), way = new Vector2(lineB.X, lineB.Z) - a;
        float length = way.LengthSquared();
        float share = length == 0 ? 0 : Math.Clamp(Vector2.Dot(p - a, way) / length, 0, 1);
        return Vector2.Distance(p, a + way * share);
    }

    public static Vector3 GetLookAtDirection(Vector3 at, Vector3 eye) => Direction(eye, at);

    /// <summary>So far from the first point, in the direction of the second turned by an angle.</summary>
    public static Vector3 GetRotateVector(Vector3 fromPos, Vector3 toPos, float angle, float dist) =>
        fromPos + Vector3.Transform(Direction(fromPos, toPos), Angles.ToRotation(0, angle, 0)) * dist;

    public static Vector3 RotateAround(Vector3 center, Vector3 axis, float angle, float dist, out Quaternion rotation)
    {
        rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle * Angles.Degree);
        return center + Vector3.Transform(new Vector3(-dist, 0, 0), rotation);
    }

    public static Quaternion SmoothLookAt(Vector3 curPos, Quaternion curRot, Vector3 lookAtPos, float maxDegreesDelta)
    {
        var wanted = Angles.LookRotation(lookAtPos - curPos);
        float between = 2 * MathF.Acos(Math.Min(MathF.Abs(Quaternion.Dot(curRot, wanted)), 1)) / Angles.Degree;
        return between <= maxDegreesDelta ? wanted : Quaternion.Slerp(curRot, wanted, maxDegreesDelta / between);
    }

    public static void SmoothLookAt(SceneObject target, SceneObject lookAt, float maxDegreesDelta)
    {
        var place = target.Transform;
        place.Rotation = SmoothLookAt(place.Position, place.Rotation, lookAt.Transform.Position, maxDegreesDelta);
    }

    /// <summary>A point on the way from start to end that goes around the target.</summary>
    public static Vector3 RotateAroundA2B(Vector3 target, Vector3 start, Vector3 end, float ratio, float yDownValue)
    {
        target.Y = float.Lerp(target.Y, start.Y, yDownValue);
        float distance = float.Lerp(Vector3.Distance(target, start), Vector3.Distance(target, end), ratio);
        var way = Quaternion.Slerp(Angles.LookRotation(start - target), Angles.LookRotation(end - target), ratio);
        return target + Vector3.Transform(Vector3.UnitZ, way) * distance;
    }

    public static Camera? GetCamera(string name)
    {
        foreach (var camera in Camera.All)
            if (camera.Name == name) return camera;
        return null;
    }

    private static Vector3 Direction(Vector3 from, Vector3 to) => from == to ? Vector3.Zero : Vector3.Normalize(to - from);
}
