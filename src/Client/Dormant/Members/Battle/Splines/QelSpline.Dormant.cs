/*
 * Edits and samples a path of Bezier points, each with a centre and a handle on either side.
 * Editing methods change the shared point list directly, so indexes behind an inserted or removed
 * point shift. Sampling maps a position on the whole path to a segment and a place within it
 * through Locate, then evaluates that segment from the handles of its two end points.
 */
using System.Numerics;
using Host;
using Mode = QelSplinePoint.BezierControlPointMode;

public partial class QelSpline
{
    /// <summary>
    /// The mode is stored first, since EnforceMode then adjusts the handles around the centre.
    /// </summary>
    public void SetControlPointMode(int i, Mode mode)
    {
        splinePoints_[i].mode_ = mode;
        EnforceMode(i, Center);
    }

    public void AddCurveLast(float distToLast)
    {
        var last = splinePoints_[^1];
        // The old end gets an outgoing handle that mirrors its incoming one. With a centre at X 10
        // and an incoming handle at 8, the outgoing one lands on 12; going 5 further along X, the
        // new point has its centre at 15 and handles at 13 and 17.
        var handle = last.centerControll_ - last.preControll_;
        last.nextControll_ = last.centerControll_ + handle;
        var way = GetDirection(1);
        var center = last.centerControll_ + way * distToLast;
        splinePoints_.Add(new(center - way * handle.Length(), center, center + way * handle.Length()));
    }

    public void AddCurveLastEditor(float distToLast) => AddCurveLast(distToLast);

    /// <summary>Adds a point half-way to the next one, or behind the last.</summary>
    public void AddCurveNext(int i)
    {
        if (!isSafeRange(i)) return;
        if (isLast(i))
        {
            // The last point has no next one to meet half-way, so the path grows by a length of 1.
            AddCurveLastEditor(1);
            return;
        }
        // Both values are read before the insert, which changes what follows i. The handle is a
        // tenth of the derivative: a derivative of length 9 puts the handles 0.9 from the middle.
        Vector3 middle = GetNextMiddlePoint(i, 0.5f), handle = 0.1f * GetNextMiddlePointVelocity(i, 0.5f);
        splinePoints_.Insert(i + 1, new(middle - handle, middle, middle + handle));
    }

    public void RemoveCurve(int i)
    {
        // An index outside the path is ignored.
        if (isSafeRange(i)) splinePoints_.RemoveAt(i);
    }

    public QelSubProjectileEvent AddEventData(int i)
    {
        var added = new QelSubProjectileEvent();
        GetEventData(i).Add(added);
        return added;
    }

    public void RemoveEventData(int i, QelSubProjectileEvent removed) => GetEventData(i).Remove(removed);
    public void Foreach_SplinePoints(Action<QelSplinePoint> action) => splinePoints_.ForEach(action);

    public void Foreach_SplinePoints(int start, int end, Action<QelSplinePoint> action)
    {
        // The end is exclusive and both bounds are clamped: with a SplineCount of 5, a range from
        // -2 to 9 visits 0 to 4.
        for (int i = Math.Max(start, 0); i < Math.Min(end, SplineCount); i++) action(splinePoints_[i]);
    }

    /// <summary>Fits the path as a flight to that end would, but without chance.</summary>
    public void ResetSplineEditor(Vector3 end, float speed, bool OnlyAutoRatioMax)
    {
        // Of the end, its distance from the origin counts here, not its direction.
        Shape(RatioType(end.Length(), OnlyAutoRatioMax), end.Length() / AutoRatioMax);
        ResetApproximateLengthEditor(speed);
    }

    /// <summary>Shakes the points and turns them into the frame of these axes.</summary>
    public void ResetSplineEditorRandom(Vector3 forward, Vector3 right, Vector3 up)
    {
        foreach (var point in splinePoints_)
        {
            // The shift comes before the turn, so the random offset is still in the path's own
            // axes, where X is right, Y up and Z forward.
            point.Shift(Shaken(point.random_));
            for (int item = Prev; item <= Next; item++) point[item] = right * point[item].X + up * point[item].Y + forward * point[item].Z;
        }
    }

    public Vector3 GetVelocity(float t)
    {
        var (index, within) = Locate(t);
        return GetNextMiddlePointVelocity(index, within);
    }

    public Vector3 GetDirection(float t) => GetVelocity(t).Normalized();

    /// <summary>
    /// Zero when there is no next point, as a segment needs two ends.
    /// </summary>
    public Vector3 GetNextMiddlePointVelocity(int i, float t) =>
        isSafeRange(i + 1)
            ? BezierUtill.GetFirstDerivative(this[i, Center], this[i, Next], this[i + 1, Prev], this[i + 1, Center], t)
            : Vector3.Zero;

    /// <summary>
    /// Gives count + 1 points, both ends included. The last one uses exactly 1, which also spares a
    /// count of 0 from dividing by zero.
    /// </summary>
    public Vector3[] ToSplineArray(int count) =>
        [.. Enumerable.Range(0, count + 1).Select(k => GetPoint(k == count ? 1 : k / (float)count))];
}
