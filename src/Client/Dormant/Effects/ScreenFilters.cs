using Host;
using Qel.Shared;

namespace Rendering;

/// <summary>Soft but for a circle.</summary>
public sealed class ScreenBlurHole() : ScreenEffect(PassKind.Blur)
{
    [Set] private float radius_ = 0.25f, spotSize_ = 1, centerX_ = 0.5f, centerY_ = 0.5f;

    protected override void OnCreated() => Detail = new(centerX_, centerY_, radius_, radius_ * spotSize_);
}

/// <summary>Whatever has about the key's colour goes black.</summary>
public sealed class CameraChromaKey : ScreenEffect
{
    public CameraChromaKey() : base(PassKind.Key) => Colour = new(0, 1, 0, 1);
}
