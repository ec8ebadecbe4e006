/*
 * Gives the start position and the path as 21 converted points, or null when there is no spline.
 */
using System.Numerics;

public partial struct SplineMoverInfo
{
    public readonly Vector3 SplineStartPos => spStartPos_;
    public readonly Vector3[]? ToSplineArray() => spline_ is null ? null : Array.ConvertAll(spline_.ToSplineArray(20), ConvertPosition);
}
