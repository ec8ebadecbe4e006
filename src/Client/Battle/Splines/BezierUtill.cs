using System.Numerics;

/// <summary>Points and slopes of Bézier curves; outside 0 to 1 the curve goes on.</summary>
public static partial class BezierUtill
{
    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        float u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }
}
