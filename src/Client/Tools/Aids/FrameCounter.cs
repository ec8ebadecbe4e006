using Host;

/// <summary>Shows the frames of the last second.</summary>
public abstract class FrameCounter : Component
{
    [Ui] protected QelText frameCount_;
    private float progressTime_;
    private int frame;

    protected override void OnFrame()
    {
        frame++;
        if ((progressTime_ += Clock.Delta) < 1) return;
        frameCount_.text = $"{frame}";
        (frame, progressTime_) = (0, 0);
    }
}
