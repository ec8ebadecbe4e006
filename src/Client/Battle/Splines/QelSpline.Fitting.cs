using System.Numerics;
using Host;

public sealed partial class QelSpline
{
    /// <summary>Paths are drawn for this distance. Over a shorter one their bends shrink.</summary>
    public const float AutoRatioMax = 5;

    /// <summary>Below this distance a path is straight.</summary>
    public const float AutoRatioMin = 3;

    // A shot at a point that is no distance away still needs a length and a time.
    private const float ShortestShot = 0.001f;

    private enum eRatiotype { None, SetLine, InnerRatio, OutRatio }

    /// <summary>Fits the path to the mover's way and works out how long the flight takes.</summary>
    public void SetSplineJob(in SplineMoverInfo mover, QelSplineMoveData move)
    {
        float distance = DistanceOf(mover), ratio = distance / AutoRatioMax;
        Shape(RatioType(distance, move.NotShortlyLine), ratio);
        Jitter();
        bool measured = splineSpeed_ != 0 && splineSpeed_ == move.speed_;
        SetLength(distance, measured ? splineDist_ * (distance / sToEndDist_) : Measure(stepsPerPoint: 20), move.speed_);
        applyRatio_ = Scale(ratio);
    }

    /// <summary>Stretches the path to an end that has moved. The flight keeps its time.</summary>
    public void ResetSplineJob(in SplineMoverInfo mover)
    {
        var change = Scale(DistanceOf(mover) / AutoRatioMax) / applyRatio_;
        foreach (var point in splinePoints_) point.Stretch(change);
    }

    /// <summary>For a flight that keeps the path as it was drawn.</summary>
    public void SetSplineJobNoRatio() => Jitter();

    private static float DistanceOf(in SplineMoverInfo mover) =>
        MathF.Max(Vector3.Distance(mover.spStartPos_, mover.endPos_), ShortestShot);

    private static eRatiotype RatioType(float distance, bool keepsBends) =>
        keepsBends || distance >= AutoRatioMax ? eRatiotype.OutRatio : distance < AutoRatioMin ? eRatiotype.SetLine : eRatiotype.InnerRatio;

    private static Vector3 Scale(float ratio) => new(MathF.Min(ratio, 1), MathF.Min(ratio, 1), ratio);

    private void Shape(eRatiotype type, float ratio)
    {
        if (type == eRatiotype.SetLine)
        {
            SetLineEditor(ratio);
            return;
        }
        var scale = Scale(ratio);
        bool inner = type == eRatiotype.InnerRatio;
        if (inner) splinePoints_[0].nextControll_ *= ratio;
        for (int i = inner ? 1 : 0; i < SplineCount; i++) ApplyRatioEditor(splinePoints_[i], scale.X, scale.Y, scale.Z);
    }

    /// <summary>Makes the path straight; each point keeps its share of the way.</summary>
    public void SetLineEditor(float ratio)
    {
        Vector3 first = this[0, Center], last = GetLastPoint(), way = (last * ratio - first).Normalized();
        float length = Vector3.Distance(first, last) * ratio;
        splinePoints_[0].nextControll_ = first + way * (Vector3.Distance(first, this[0, Next]) * ratio);
        for (int i = 1; i < SplineCount; i++)
        {
            var point = splinePoints_[i];
            var center = point.centerControll_;
            float behind = Vector3.Distance(center, first), ahead = Vector3.Distance(center, last);
            point.centerControll_ = first + behind / (behind + ahead) * length * way;
            point.preControll_ = point.centerControll_ - way * (Vector3.Distance(center, point.preControll_) * ratio);
            point.nextControll_ = point.centerControll_ + way * (Vector3.Distance(center, point.nextControll_) * ratio);
        }
    }

    public QelSplinePoint ApplyRatioEditor(QelSplinePoint point, float x, float y, float z)
    {
        point.Stretch(new(x, y, z));
        point.random_ *= new Vector3(x, y, z);
        return point;
    }

    private void Jitter()
    {
        foreach (var point in splinePoints_)
            if (point.random_ != Vector3.Zero) point.Shift(Shaken(point.random_));
    }

    private static Vector3 Shaken(Vector3 amplitude) =>
        new Vector3(Dice.Rules.Value - 0.5f, Dice.Rules.Value - 0.5f, Dice.Rules.Value - 0.5f) * amplitude;

    private float Measure(int stepsPerPoint)
    {
        int steps = stepsPerPoint * SplineCount;
        float length = 0;
        var last = GetPoint(0);
        for (int i = 1; i <= steps; i++)
        {
            var next = GetPoint(i / (float)steps);
            length += Vector3.Distance(last, next);
            last = next;
        }
        return length;
    }

    private void SetLength(float distance, float length, float speed)
    {
        (sToEndDist_, splineDist_, splineSpeed_) = (distance, length, speed);
        splineMoveTime_ = length / speed;
        splineMoveVelocity_ = 1 / splineMoveTime_;
    }
}
