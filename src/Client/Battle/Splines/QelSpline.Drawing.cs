using System.Numerics;
using Host;
using Mode = QelSplinePoint.BezierControlPointMode;

// What paths are drawn with. A battle uses none of it.
public sealed partial class QelSpline
{
    /// <summary>A point that is moved takes its handles along; a handle moves the other one as the point's mode says.</summary>
    public Vector3 this[int i, int item]
    {
        get => splinePoints_[i][item];
        set
        {
            var point = splinePoints_[i];
            if (item == Center) point.Shift(value - point.centerControll_);
            else point[item] = value;
            if (item != Random) EnforceMode(i, item);
        }
    }

    public Mode GetControlPointMode(int i) => splinePoints_[i].mode_;

    public void SetControlPointMode(int i, Mode mode)
    {
        splinePoints_[i].mode_ = mode;
        EnforceMode(i, Center);
    }

    public void EnforceMode(int i, int item)
    {
        if (!isSafeRange(i) || isFirst(i) || isLast(i) || GetControlPointMode(i) == Mode.Free) return;
        var point = splinePoints_[i];
        var (kept, other) = item is Prev or Center ? (Prev, Next) : (Next, Prev);
        var opposite = point.centerControll_ - point[kept];
        if (point.mode_ == Mode.Aligned) opposite = opposite.Normalized() * Vector3.Distance(point.centerControll_, point[other]);
        point[other] = point.centerControll_ + opposite;
    }

    public void AddCurveLast(float distToLast)
    {
        var last = splinePoints_[^1];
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
            AddCurveLastEditor(1);
            return;
        }
        Vector3 middle = GetNextMiddlePoint(i, 0.5f), handle = 0.1f * GetNextMiddlePointVelocity(i, 0.5f);
        splinePoints_.Insert(i + 1, new(middle - handle, middle, middle + handle));
    }

    public void RemoveCurve(int i)
    {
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
        for (int i = Math.Max(start, 0); i < Math.Min(end, SplineCount); i++) action(splinePoints_[i]);
    }

    /// <summary>Fits the path as a flight to that end would, but without chance.</summary>
    public void ResetSplineEditor(Vector3 end, float speed, bool OnlyAutoRatioMax)
    {
        Shape(RatioType(end.Length(), OnlyAutoRatioMax), end.Length() / AutoRatioMax);
        ResetApproximateLengthEditor(speed);
    }

    /// <summary>Measures the path in advance, which saves each flight at that speed the work.</summary>
    public float ResetApproximateLengthEditor(float speed)
    {
        SetLength(Vector3.Distance(this[0, Center], GetLastPoint()), Measure(stepsPerPoint: 30), speed);
        return splineDist_;
    }

    /// <summary>Shakes the points and turns them into the frame of these axes.</summary>
    public void ResetSplineEditorRandom(Vector3 forward, Vector3 right, Vector3 up)
    {
        foreach (var point in splinePoints_)
        {
            point.Shift(Shaken(point.random_));
            for (int item = Prev; item <= Next; item++) point[item] = right * point[item].X + up * point[item].Y + forward * point[item].Z;
        }
    }
}
