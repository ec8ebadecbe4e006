using System.Numerics;

/// <summary>A point of a path with its two handles.</summary>
public sealed class QelSplinePoint
{
    /// <summary>What moving one handle does to the other.</summary>
    public enum BezierControlPointMode { Free, Aligned, Mirrored }

    public const int Prev = 0, Center = 1, Next = 2, Random = 3;

    public Vector3 preControll_, centerControll_, nextControll_;

    /// <summary>How far a flight may shift the point along each axis, both ways together.</summary>
    public Vector3 random_;
    public BezierControlPointMode mode_;
    public bool effectOn_ = true;
    public List<QelSubProjectileEvent> event_ = [];

    public QelSplinePoint() { }

    public QelSplinePoint(Vector3 prev, Vector3 center, Vector3 next) =>
        (preControll_, centerControll_, nextControll_) = (prev, center, next);

    public Vector3 this[int item]
    {
        get => item switch { Prev => preControll_, Center => centerControll_, Next => nextControll_, Random => random_, _ => Vector3.Zero };
        set
        {
            switch (item)
            {
                case Prev: preControll_ = value; break;
                case Center: centerControll_ = value; break;
                case Next: nextControll_ = value; break;
                case Random: random_ = value; break;
            }
        }
    }

    internal void Shift(Vector3 by) =>
        (preControll_, centerControll_, nextControll_) = (preControll_ + by, centerControll_ + by, nextControll_ + by);

    internal void Stretch(Vector3 by) =>
        (preControll_, centerControll_, nextControll_) = (preControll_ * by, centerControll_ * by, nextControll_ * by);
}

/// <summary>Further projectiles that a flight sets off when it passes a point of its path.</summary>
public sealed class QelSubProjectileEvent
{
    public string prefabName_ = "";
    public Vector3 offSet_, rotation_;
    public float scale_ = 1;

    /// <summary>They fly at the same target; otherwise they are dealt out over the whole side.</summary>
    public bool fixTarget_ = true;
    public int count_ = 1;
    public float deleyProjectile_ = 0.1f;
    public bool removeOwner_;
}
