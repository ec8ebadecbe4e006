/*
 * Turns a model towards wanted angles and keeps track of its zoom. ReSetHero takes over a model
 * with its starting angles and limits; after that, drags and zooms change only the angles, and Aim
 * turns these into the wanted rotations. The UpdateRotate task, running while the component is
 * enabled, eases the pivots towards them. Tilt goes to transformForAngleX_, turning to the model
 * itself. ZoomIn and ZoomOut pass the zoom on to the current SHeroInfoView.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>Lets the player turn a model and tilt it, look at it nearer or whole, and touch it.</summary>
public partial class HeroPoseRotation : Component
{
    private const float Nearly = 0.1f; // degrees
    private const float MostTurn = 10; // degrees for one movement of the finger

    private Transform? model_;
    private KnightObject? knightObject_;
    private float curAngleX_, curAngleY_, curAngleXMin_, curAngleXMax_;
    private Quaternion destRotationX_, destRotationY_;
    private eZoomType currentZoomType_ = eZoomType.eZoomIn;
    /// <summary>
    /// Equal to zoomTime_ means that no zoom is running.
    /// </summary>
    private float zoomTimeScale_ = 1, zoomProcessTime_ = 1;

    /// <summary>Degrees for each pixel.</summary>
    [Set] private float speed_ = 2;
    [Set] private float smooth_ = 5;

    /// <summary>How far the model can be tilted from how it stands.</summary>
    [Set] private float angleXMin_ = -30, angleXMax_ = 30;

    /// <summary>Degrees by which a tilt stays within its limits once the finger lets go.</summary>
    [Set] private float SpringAngle = 8;
    [Set] private Transform transformForAngleX_ = null!;
    [Set] private float zoomTime_ = 1;

    private Transform? transformForAngleY_;

    /// <summary>The book shows its page of skills.</summary>
    public bool selectedSkillTab_;

    public static HeroPoseRotation? instance_ { get; private set; }

    public Transform TransformForAngleX { get => transformForAngleX_; set => transformForAngleX_ = value; }

    /// <summary>
    /// A static field would outlive the world it was set in.
    /// </summary>
    static HeroPoseRotation() => World.OnReset(static () => instance_ = null);

    protected override void OnEnabled()
    {
        instance_ = this;
        StartTask(UpdateRotate());
    }

    protected override void OnDisabled()
    {
        StopAllTasks();
        instance_ = null;
    }

    public static void forceZoomIn()
    {
        if (instance_ != null) instance_.ZoomIn();
    }

    public static void forceZoomOut()
    {
        if (instance_ != null) instance_.ZoomOut();
    }

    /// <summary>Somebody else stands here now, or nobody.</summary>
    public void ReSetHero(Transform? model)
    {
        var stage = SHeroInfoView.Current;
        // Must come before StartAngle, which chooses by the zoom type. Without a stage the former
        // values stay.
        if (stage != null) (zoomTimeScale_, currentZoomType_) = (stage.ZoomTimeScale, stage.StartZoomType);
        zoomProcessTime_ = zoomTime_;
        model_ = transformForAngleY_ = model;
        if (model == null) return;
        knightObject_ = model.GetComponent<KnightObject>()!;
        var data = knightObject_.modelData!;
        // The limits move along with the starting tilt: at 10 degrees they are -20 and 40.
        curAngleX_ = data.detailInitAngleX_;
        (curAngleXMin_, curAngleXMax_) = (angleXMin_ + curAngleX_, angleXMax_ + curAngleX_);
        curAngleY_ = StartAngle(data);
        Aim();
        // Set at once, so that a new model doesn't swing round from the pose of the one before.
        model.LocalRotation = destRotationY_;
        transformForAngleX_.LocalRotation = destRotationX_;
        PrepareHeadLook(data);
    }

    private float StartAngle(ModelData data) => currentZoomType_ == eZoomType.eZoomIn ? data.detailInitZoomAngleY_ : data.detailInitAngleY_;

    private void Aim() =>
        (destRotationX_, destRotationY_) = (Angles.ToRotation(new(curAngleX_, 0, 0)), Angles.ToRotation(new(0, curAngleY_, 0)));

    private IEnumerator UpdateRotate()
    {
        while (true)
        {
            if (model_ != null && transformForAngleY_ != null)
            {
                Follow(transformForAngleY_!, destRotationY_);
                Follow(transformForAngleX_, destRotationX_);
            }
            yield return null;
        }
    }

    private void Follow(Transform pivot, Quaternion wanted)
    {
        var now = pivot.LocalRotation;
        // q and -q are the same rotation, hence Abs; the clamp keeps a rounding error above 1 from
        // making Acos return NaN.
        float apart = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(now, wanted)), 0, 1)) / Angles.Degree;
        // Each frame covers a share of what is left, 0.1 of it at 0.02 seconds and a smooth_ of 5.
        // That alone would hardly arrive, so the last bit is a jump.
        pivot.LocalRotation = apart < Nearly ? wanted : Quaternion.Slerp(now, wanted, Math.Clamp(Clock.Delta * smooth_, 0, 1));
    }

    protected override void OnLateFrame()
    {
        if (model_ == null || zoomProcessTime_ >= zoomTime_) return;
        zoomProcessTime_ = MathF.Min(zoomProcessTime_ + Clock.Delta * zoomTimeScale_, zoomTime_);
        // While a zoom runs the model is turned to the angle of its new view, over whatever a drag
        // has set.
        curAngleY_ = StartAngle(knightObject_!.modelData!);
        Aim();
    }

    public void ZoomIn()
    {
        if (!Turn(eZoomType.eZoomIn)) return;
        var stage = SHeroInfoView.Current;
        if (stage != null) stage.ZoomIn();
    }

    public void ZoomOut()
    {
        if (!Turn(eZoomType.eZoomOut)) return;
        var stage = SHeroInfoView.Current;
        if (stage != null) stage.ZoomOut();
        // Only after a real change of direction, since Turn has returned early otherwise.
        OnTap(null);
    }

    /// <summary>
    /// Turning back halfway takes only as long as the way already gone: after 0.3 of 1 second the
    /// count goes on from 0.7. From rest it starts at 0.
    /// </summary>
    private bool Turn(eZoomType way)
    {
        if (currentZoomType_ == way) return false;
        (currentZoomType_, zoomProcessTime_) = (way, zoomTime_ - zoomProcessTime_);
        return true;
    }
}
