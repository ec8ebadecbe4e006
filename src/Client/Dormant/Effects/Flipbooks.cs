using System.Numerics;
using Host;
using Rendering;

/// <summary>Plays its cells so many times, and then hides its object.</summary>
public sealed class EffectSpriteUpdator : SheetAnimation
{
    [Set] public int Fps_ = 30, repeatCount_ = 1, height_ = 4, width_ = 4;

    public int GetTotalCount() => height_ * width_;

    protected override void Show()
    {
        int shown = (int)(elapsedTime * Fps_);
        if (shown < GetTotalCount() * repeatCount_) ShowCell(shown % GetTotalCount(), width_, height_);
        else SceneObject.SetActive(false);
    }
}

/// <summary>Each cell lights up from darkness, and then gives way to the next.</summary>
public sealed class SpriteUpdator : SheetAnimation
{
    private const float Brightest = 5;

    [Set] public int columns_ = 4, rows_ = 2;
    [Set] public float intervalTime_ = 0.2f;

    protected override void Show()
    {
        float cells = elapsedTime / intervalTime_;
        ShowCell((int)cells % (columns_ * rows_), columns_, rows_);
        ShaderConstant.SetFloat(Sheet, ShaderConstant.Type.SpriteIntensity, Brightest * (cells % 1));
    }
}

/// <summary>The picture flows for a while, and then its object is hidden.</summary>
public sealed class EffectUVUpdator : SheetAnimation
{
    [Set] public float cycleTime_ = 1.5f, speedX_ = 1, speedY_;

    protected override void Show()
    {
        Sheet.Offset = new Vector2(speedX_, speedY_) * elapsedTime;
        if (elapsedTime > cycleTime_) SceneObject.SetActive(false);
    }
}
