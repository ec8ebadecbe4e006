using System.Numerics;
using Host;

/// <summary>One leg of a flight: its ends, its own fitted copy of the path, and how far along it the flight is.</summary>
public partial struct SplineMoverInfo
{
    public Vector3 startPos_, curPos_, endPos_;

    /// <summary>The point of the target's body to which the aim belongs.</summary>
    public Vector3 endBipPos_;
    public float floorYPos_;
    public Vector3 lastHeading_, spStartPos_, spForward_;
    public Quaternion spForwardQuat_;
    public float spNomalTime_, spProcessTime_;
    public QelSpline? spline_;

    public readonly Vector3 BipOffset => endPos_ - endBipPos_;
    public readonly Vector3 EndHeading => endPos_ - curPos_;
    public readonly float SplineNomalTime => spNomalTime_;
    public readonly float RemainingTime => SplineMoveTime - spProcessTime_;
    public readonly bool IsEndSplineMove => spNomalTime_ >= 1;
    public readonly float SplineMoveTime => Path.splineMoveTime_;

    private readonly QelSpline Path => spline_ ?? throw new InvalidOperationException("No path has been laid.");

    public void SetSplineData(QelSpline template, QelSplineMoveData move, Vector3 spStartPos, Vector3 endPos)
    {
        endPos_ = endPos;
        Begin(template, spStartPos, (endPos - spStartPos).Normalized()).SetSplineJob(this, move);
    }

    /// <summary>The path keeps the size and the time with which it was drawn.</summary>
    public void SetSplineDataNoRatio(QelSpline template, Vector3 spStartPos, Vector3 forward) =>
        Begin(template, spStartPos, forward).SetSplineJobNoRatio();

    /// <summary>After the end has moved.</summary>
    public void ResetSpline()
    {
        Face((endPos_ - spStartPos_).Normalized());
        Path.ResetSplineJob(this);
        lastHeading_ = SplineStartDirection();
    }

    public readonly Vector3 SplineStartDirection() => ConvertOffset(Path.GetPoint(0.03f) - Path.GetPoint(0)).Normalized();

    public Vector3 NewSplinePosition(float deltaTime)
    {
        Advance(deltaTime);
        return GetSplinePosition();
    }

    /// <summary>Goes on along the path and says how far its point has moved.</summary>
    public Vector3 NewSplineOffset(float deltaTime)
    {
        var before = Path.GetPoint(spNomalTime_);
        Advance(deltaTime);
        return ConvertOffset(Path.GetPoint(spNomalTime_) - before);
    }

    public readonly Vector3 GetSplinePosition() => ConvertPosition(Path.GetPoint(spNomalTime_));
    public readonly int GetCurSplineIndex() => Path.GetPointIndex(spNomalTime_);
    public readonly List<QelSubProjectileEvent> GetSplineEventData(int index) => Path.GetEventData(index);
    public readonly Vector3 ConvertPosition(Vector3 local) => spStartPos_ + ConvertOffset(local);
    public readonly Vector3 ConvertOffset(Vector3 local) => Vector3.Transform(local, spForwardQuat_);

    private QelSpline Begin(QelSpline template, Vector3 start, Vector3 forward)
    {
        (spNomalTime_, spProcessTime_, spStartPos_) = (0, 0, start);
        Face(forward);
        (spline_ ??= new()).Copy(template);
        return spline_;
    }

    private void Face(Vector3 forward) => (spForward_, spForwardQuat_) = (forward, Angles.LookRotation(forward));

    private void Advance(float deltaTime)
    {
        spProcessTime_ += deltaTime;
        spNomalTime_ = MathF.Min(spNomalTime_ + Path.NormalizeSplineDeltaTime(deltaTime), 1);
    }
}
