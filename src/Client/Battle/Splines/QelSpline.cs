using System.Numerics;

/// <summary>
/// A chain of cubic curves in a frame whose z points from the launch to the aim. A time from 0 to 1 covers its pieces
/// evenly. A template's path never changes; each flight fits a copy to its distance.
/// </summary>
public sealed partial class QelSpline
{
    public const int Prev = QelSplinePoint.Prev, Center = QelSplinePoint.Center, Next = QelSplinePoint.Next, Random = QelSplinePoint.Random;

    public readonly List<QelSplinePoint> splinePoints_ =
    [
        new(new(0, 0, -0.2f), Vector3.Zero, new(0, 0, 0.2f)),
        new(new(0, 0, 4.3f), new(0, 0, 5), new(0, 0, 5.7f)),
    ];

    /// <summary>The straight distance from start to end, and the length along the path.</summary>
    public float sToEndDist_ = 5, splineDist_ = 5;

    /// <summary>The speed for which the time was worked out.</summary>
    public float splineSpeed_ = 10;
    public float splineMoveTime_ = 0.5f, splineMoveVelocity_ = 2;
    public Vector3 applyRatio_;
    public string name_ = "(Clone)";

    public int SplineCount => splinePoints_.Count;
    public int SplineLast => splinePoints_.Count - 1;

    public bool isFirst(int i) => i == 0;
    public bool isLast(int i) => i == SplineLast;
    public bool isSafeRange(int i) => i >= 0 && i < SplineCount;

    public Vector3 GetPoint(float t) => GetPoint(t, out _, out _);

    /// <param name="duration">How far the time lies within that piece.</param>
    public Vector3 GetPoint(float t, out int index, out float duration)
    {
        (index, duration) = Locate(t);
        return GetNextMiddlePoint(index, duration);
    }

    public int GetPointIndex(float t) => Locate(t).Index;

    public Vector3 GetNextMiddlePoint(int i, float t) =>
        isSafeRange(i + 1) ? BezierUtill.GetPoint(this[i, Center], this[i, Next], this[i + 1, Prev], this[i + 1, Center], t) : Vector3.Zero;

    public float NormalizeSplineDeltaTime(float deltaTime) => splineMoveVelocity_ * deltaTime;

    public Vector3 GetLastPoint() => splinePoints_[^1].centerControll_;

    public List<QelSubProjectileEvent> GetEventData(int i) => splinePoints_[i].event_;

    /// <summary>Takes over another path; the events stay shared with it.</summary>
    public void Copy(QelSpline source)
    {
        while (SplineCount < source.SplineCount) splinePoints_.Add(new());
        splinePoints_.RemoveRange(source.SplineCount, SplineCount - source.SplineCount);
        for (int i = 0; i < SplineCount; i++)
        {
            var (from, to) = (source.splinePoints_[i], splinePoints_[i]);
            for (int item = Prev; item <= Random; item++) to[item] = from[item];
            (to.mode_, to.effectOn_, to.event_) = (from.mode_, true, from.event_);
        }
        (name_, sToEndDist_, splineDist_) = (source.name_, source.sToEndDist_, source.splineDist_);
        (splineSpeed_, splineMoveTime_, splineMoveVelocity_) = (source.splineSpeed_, source.splineMoveTime_, source.splineMoveVelocity_);
    }

    private (int Index, float Within) Locate(float t)
    {
        if (t >= 1) return (SplineCount - 2, 1);
        float place = Math.Clamp(t, 0, 1) * SplineLast;
        return ((int)place, place - (int)place);
    }
}
