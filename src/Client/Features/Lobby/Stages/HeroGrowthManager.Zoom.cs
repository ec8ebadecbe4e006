using System.Numerics;
using Host;
using Qel;

// Costumes are looked at from near or whole: the camera moves, not the model.
public partial class HeroGrowthManager
{
    private static readonly Vector3 heroDetailZoomOffset_ = new(1.9f, -2.5f, -20);

    /// <summary>In the wardrobe small and tall ones fill the picture alike, up to the tips of their hats.</summary>
    private const float WholeHeight = 7.15f, MostGrown = 1.15f;

    /// <summary>A model whose size for the stage is this one stands there in its own size.</summary>
    [Set] private float cameraSize_ = 1.52f;
    [Set] private float zoomTime_ = 1;
    [Set] private float zoomInPosY_, zoomInFieldOfView_ = 20;
    [Set] private float zoomOutPosY_ = -4, zoomOutFieldOfView_ = 30;
    [Set] private float normalPosY_, normalFieldOfView_ = 20, triumphFieldOfView_ = 33.5f;

    private eZoomType currentZoomType_ = eZoomType.eZoomIn;
    private float zoomProcessTime_;
    private Vector3 oriHeroModelPos_, scale_, scaleZoom_, xPos_, xZoomPos_;

    /// <param name="deltaScale">How much wider apart the fingers are than before.</param>
    public void OnScale(float deltaScale)
    {
        if (deltaScale < 1) ZoomOut();
        else if (deltaScale > 1) ZoomIn();
    }

    public void ZoomOut() => Begin(eZoomType.eZoomInComplete, eZoomType.eZoomOut);
    public void ZoomIn() => Begin(eZoomType.eZoomOutComplete, eZoomType.eZoomIn);

    private void Begin(eZoomType from, eZoomType way)
    {
        if (enterType_ != EnterType.None && currentZoomType_ == from) (currentZoomType_, zoomProcessTime_) = (way, 0);
    }

    protected override void OnLateFrame()
    {
        if (enterType_ is EnterType.None or EnterType.Triumph || currentZoomType_ is not (eZoomType.eZoomIn or eZoomType.eZoomOut)) return;
        if (model_ == null || model_.modelData == null || camera_ == null) return;
        bool comes = currentZoomType_ == eZoomType.eZoomIn;
        if (zoomProcessTime_ < zoomTime_)
        {
            zoomProcessTime_ += QelTime.DeltaTime;
            float near = comes ? zoomProcessTime_ : 1 - zoomProcessTime_;
            Frame(float.Lerp(zoomOutPosY_, zoomInPosY_, near), float.Lerp(zoomOutFieldOfView_, zoomInFieldOfView_, near));
            return;
        }
        currentZoomType_ = comes ? eZoomType.eZoomInComplete : eZoomType.eZoomOutComplete;
        ResetZoom();
    }

    private void ResetZoom()
    {
        if (enterType_ == EnterType.None) Frame(normalPosY_, normalFieldOfView_);
        // With room above him for what he raises.
        else if (enterType_ == EnterType.Triumph) Frame(normalPosY_, triumphFieldOfView_);
        else if (currentZoomType_ == eZoomType.eZoomOutComplete) Frame(zoomOutPosY_, zoomOutFieldOfView_);
        else if (currentZoomType_ == eZoomType.eZoomInComplete) Frame(zoomInPosY_, zoomInFieldOfView_);
    }

    private void Frame(float height, float fieldOfView)
    {
        camera_.Transform.LocalPosition = camera_.Transform.LocalPosition with { Y = height };
        camera_.FieldOfView = fieldOfView;
    }

    private void ResetZoomValue(ModelData data)
    {
        var o = oriHeroModelPos_;
        xPos_ = new(o.X - data.detailPosX_, o.Y - data.detailHeight_, o.Z);
        xZoomPos_ = new(o.X - data.detailZoomPosX_, o.Y - data.detailZoomHeight_, o.Z);
        scale_ = new(cameraSize_ / data.detailSize_);
        scaleZoom_ = new(
            enterType_ == EnterType.Wardrobe
                ? MathF.Min(cameraSize_ * MostGrown, WholeHeight / data.crown_)
                : cameraSize_ / data.detailZoomSize_
        );
    }
}
