using System.Numerics;
using Host;
using Rendering;

// How the model is framed. The camera rests; the model comes nearer and goes away.
public partial class SHeroInfoView
{
    private const float PreviewSpeed = 2, Aside = 0.13f, WideScreen = 2;

    /// <summary>The camera's angle, and those for somebody who raises his weapon, who has little room beside him, and whose
    /// halo and wings need some of that too; how fast one becomes the other.</summary>
    private const float UsualAngle = 24, GladAngle = 27.5f, NarrowAngle = 29, WingedAngle = 32.5f, AngleSpeed = 12;

    /// <summary>A model whose size for the stage is this one stands there in its own size.</summary>
    [Set] private float cameraSize_ = 1.52f;
    [Set] private Vector3 offsetZoomOut_;
    [Set] private Vector3 offsetZoomIn_ = new(4.7f, -1.3f, -20);

    /// <summary>Where the model goes while a skill is shown beside it.</summary>
    [Set] private Vector3 skill_preview_offset_;
    [Set] private float zoomTime_ = 1;

    private eZoomType currentZoomType_ = eZoomType.eZoomIn;
    private float zoomProcessTime_ = 1;
    private float previewOffsetRate_, prevOffsetRate_, previewOffsetRateDesire_;
    private Vector3 scale_, scaleZoom_, xZoomOutPos_, xZoomInPos_, oriHeroModelPos_;

    private Vector3 WholePosition => xZoomOutPos_ - offsetZoomOut_;
    private Vector3 NearPosition => xZoomInPos_ - offsetZoomIn_;

    /// <summary>Something stands at both sides of the model, which shield and weapon must not touch.</summary>
    public bool IsBetweenSheets { get; set; }

    public void ZoomIn() => Turn(eZoomType.eZoomIn);
    public void ZoomOut() => Turn(eZoomType.eZoomOut);

    private void Turn(eZoomType way)
    {
        if (currentZoomType_ == way) return;
        currentZoomType_ = way;
        // Half way it turns back from where it is.
        zoomProcessTime_ = zoomTime_ - zoomProcessTime_;
    }

    public void OnPreviewSkill(bool isOn)
    {
        prevOffsetRate_ = previewOffsetRate_;
        previewOffsetRateDesire_ = isOn ? 1 : 0;
    }

    private void ResetPreview() => previewOffsetRate_ = prevOffsetRate_ = previewOffsetRateDesire_ = 0;

    protected override void OnLateFrame()
    {
        if (model_ == null || model_.modelData == null) return;
        SlideForPreview(Clock.Delta * zoomTimeScale_);
        bool isNarrow = IsBetweenSheets && Device.DeviceManager.AspectRatio < WideScreen;
        Widen(isNarrow ? isPreview ? WingedAngle : NarrowAngle : light_.ActiveSelf ? GladAngle : UsualAngle, Clock.Delta * AngleSpeed);
        if (zoomProcessTime_ < zoomTime_) Blend();
        else
        {
            if (currentZoomType_ == eZoomType.eZoomIn) currentZoomType_ = eZoomType.eZoomInComplete;
            if (currentZoomType_ == eZoomType.eZoomOut) currentZoomType_ = eZoomType.eZoomOutComplete;
            ResetZoom();
        }
        heroFloorEffectPos_.Position = model_.transform.Position;
    }

    private void Widen(float wish, float most)
    {
        float angle = heroDetailCamera_.FieldOfView;
        if (angle != wish) heroDetailCamera_.FieldOfView = angle + Math.Clamp(wish - angle, -most, most);
    }

    private void SlideForPreview(float time)
    {
        if (previewOffsetRate_ == previewOffsetRateDesire_) return;
        float step = PreviewSpeed * time * MathF.Sign(previewOffsetRateDesire_ - previewOffsetRate_);
        previewOffsetRate_ = Math.Clamp(previewOffsetRate_ + step, 0, 1);
    }

    private void Blend()
    {
        zoomProcessTime_ = MathF.Min(zoomProcessTime_ + Clock.Delta * zoomTimeScale_, zoomTime_);
        float t = Math.Clamp(zoomProcessTime_, 0, 1);
        bool comes = currentZoomType_ == eZoomType.eZoomIn;
        var (from, to) = comes ? (WholePosition, NearPosition) : (NearPosition, WholePosition);
        var (small, large) = comes ? (scale_, scaleZoom_) : (scaleZoom_, scale_);
        var place = model_!.transform;
        place.LocalScale = Vector3.Lerp(small, large, t);
        place.Position = Vector3.Lerp(from + skill_preview_offset_ * prevOffsetRate_, to + skill_preview_offset_ * previewOffsetRate_, t);
        if (shadowPlan_ != null) shadowPlan_.Transform.Position = place.Position;
    }

    private void ResetZoomValue(ModelData data)
    {
        var o = oriHeroModelPos_;
        xZoomOutPos_ = new(o.X - data.detailPosX_, o.Y - data.detailHeight_, o.Z);
        xZoomInPos_ = new(o.X - data.detailZoomPosX_, o.Y - data.detailZoomHeight_, o.Z);
        scale_ = new(cameraSize_ / data.detailSize_);
        scaleZoom_ = new(cameraSize_ / data.detailZoomSize_);
    }

    private void ResetZoom()
    {
        var place = model_!.transform;
        if (currentZoomType_ is eZoomType.eZoomInComplete or eZoomType.eZoomOutComplete)
        {
            bool near = currentZoomType_ == eZoomType.eZoomInComplete;
            zoomProcessTime_ = zoomTime_;
            (place.LocalScale, place.Position) = near ? (scaleZoom_, NearPosition) : (scale_, WholePosition);
            if (shadowPlan_ != null) shadowPlan_.Transform.Position = place.Position;
        }
        // A wider angle brings him nearer to the middle, where a sheet begins.
        float narrow = Math.Clamp((heroDetailCamera_.FieldOfView - GladAngle) / (NarrowAngle - GladAngle), 0, 1);
        place.Position += skill_preview_offset_ * previewOffsetRate_ - new Vector3(Aside * narrow, 0, 0);
    }
}
