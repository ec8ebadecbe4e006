using Host;

/// <summary>
/// A bar whose length follows a value from 0 to 1. Where it is shorter than its image, the image is cut
/// instead of squeezed.
/// </summary>
public partial class UIProgressbar : QelScenelet
{
    [Set] public Image? foreGround_;
    [Set] public Image? overImage_;
    [Set] public float width_;
    [Set] public float minWidth;
    [Set] public bool calcRatio_ = true;
    [Set] public FillWay fillOrigin_;
    [Set] public SceneObject? cursorObj_;
    [Set] public float testValue_;

    private float value_, drawnWidth_;
    private ProgressInterp? progressInterp_;

    public Image? OverImage => overImage_;

    public float Value
    {
        get => value_;
        set
        {
            value_ = MathF.Min(value, 1);
            Draw();
        }
    }

    /// <summary>How long the full bar is.</summary>
    public float Width => calcRatio_ ? ((UIRect)Transform).Width : width_;

    public float TextureSize => foreGround_ is { Sprite: { } sprite } ? sprite.Size.X : 0;

    public float PlayTime => progressInterp_?.PlayTime ?? 0;

    public void SetProgressColor(Color color)
    {
        if (foreGround_ != null) foreGround_!.Color = color;
    }

    public void Test() => Value = testValue_;

    /// <summary>Runs from one value to another; whole numbers are full rounds of the bar.</summary>
    public void SetValue(float startValue, float destValue)
    {
        progressInterp_?.SetValue(startValue, destValue);
        Value =
            startValue > 1 ? startValue - MathF.Floor(startValue)
            : startValue < 0 ? startValue - MathF.Floor(startValue) + 1
            : startValue;
    }

    /// <summary>How the next <see cref="SetValue"/> runs.</summary>
    /// <param name="timeFactor">Seconds for a full round.</param>
    /// <param name="nextStepCallback">Called at each full round.</param>
    public void SetProgressInterp(EaseType easeType, float timeFactor, Action? completeCallback, Action? nextStepCallback)
    {
        progressInterp_ = new(easeType, timeFactor, completeCallback, nextStepCallback);
        progressInterp_.SetValue(value_, value_);
    }

    public void Draw()
    {
        if (foreGround_ == null) return;
        drawnWidth_ = Width;
        float length = minWidth + (drawnWidth_ - minWidth) * value_, image = TextureSize;
        bool cut = image >= length;
        foreGround_!.Type = cut ? ImageType.Filled : ImageType.Sliced;
        if (cut)
        {
            foreGround_.FillWay = fillOrigin_;
            foreGround_.Fill = image > 0 ? length / image : 0;
        }
        foreGround_.Rect.Width = cut ? image : length;
        if (cursorObj_ != null) cursorObj_!.SetActive(!cut);
    }

    protected override void OnCreated()
    {
        if (foreGround_ == null) foreGround_ = GetComponent<Image>();
    }

    protected override void OnFrame()
    {
        if (progressInterp_ is not { } running)
        {
            // What lies beside the bar may have taken room from it.
            if (Width != drawnWidth_) Draw();
            return;
        }
        // Callbacks of a run may begin another one, and the last may set another value.
        bool over = running.Update(out float value, value_);
        value_ = value;
        if (over && progressInterp_ == running) progressInterp_ = null;
        Draw();
        if (over) running.OnComplete();
    }
}
