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

    public void EnforceMode(int i, int item)
    {
        if (!isSafeRange(i) || isFirst(i) || isLast(i) || GetControlPointMode(i) == Mode.Free) return;
        var point = splinePoints_[i];
        var (kept, other) = item is Prev or Center ? (Prev, Next) : (Next, Prev);
        var opposite = point.centerControll_ - point[kept];
        if (point.mode_ == Mode.Aligned) opposite = opposite.Normalized() * Vector3.Distance(point.centerControll_, point[other]);
        point[other] = point.centerControll_ + opposite;
    }

    /// <summary>Measures the path in advance, which saves each flight at that speed the work.</summary>
    public float ResetApproximateLengthEditor(float speed)
    {
        SetLength(Vector3.Distance(this[0, Center], GetLastPoint()), Measure(stepsPerPoint: 30), speed);
        return splineDist_;
    }
}
