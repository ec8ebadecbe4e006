using Host;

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
