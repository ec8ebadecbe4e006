using Host;

/// <summary>Lets an image go from one colour to another and back, again and again.</summary>
public class uTweenColor : Component
{
    [Set] private Image image_ = null!;
    [Set] private Color from_ = Color.White;
    [Set] private Color to_ = Color.White;
    [Set] private float duration_ = 1;

    private float durationHalf_, currentTime_;

    public Image Image { get => image_; set => image_ = value; }

    /// <summary>Begins anew with another time for the way there and back.</summary>
    public void SetDuration(float duration)
    {
        image_.Color = Color.White;
        (duration_, durationHalf_, currentTime_) = (duration, duration / 2, 0);
    }

    protected override void OnCreated() => (currentTime_, durationHalf_) = (0, duration_ / 2);

    protected override void OnFrame()
    {
        if (image_ == null || !image_.Enabled) return;
        currentTime_ += QelTime.DeltaTime;
        if (currentTime_ < durationHalf_) image_.Color = Color.Lerp(from_, to_, currentTime_ / durationHalf_);
        else if (currentTime_ <= duration_) image_.Color = Color.Lerp(to_, from_, (currentTime_ - durationHalf_) / durationHalf_);
        else currentTime_ = 0;
    }

    protected override void OnDisabled()
    {
        if (image_ != null) image_.Color = Color.White;
    }
}
