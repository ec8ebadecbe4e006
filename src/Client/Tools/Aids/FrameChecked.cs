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

/// <summary>A frame counter with a switch for the light that casts shadows. It is hidden until somebody shows it.</summary>
public class FrameChecked : FrameCounter
{
    private SceneObject? light_;

    protected override void OnStart() => SceneObject.SetActive(false);

    public void SetLight()
    {
        if (SceneObject.Find("ShadowLight") is { } found) light_ = found;
    }

    public void SetShadow()
    {
        if (light_ != null) light_.SetActive(!light_.ActiveSelf);
    }
}
