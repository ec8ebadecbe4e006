using Host;

/// <summary>Base of the panels that a window shows and hides as a whole.</summary>
public class uFrameBase : QelUIScenelet
{
    [Set] public SceneObject? frame_;

    public bool IsOn { get; set; }

    public SceneObject Frame => frame_ != null ? frame_! : frame_ = SceneObject;

    public virtual void Show()
    {
        IsOn = true;
        Frame.SetActive(true);
    }

    public virtual void Hide()
    {
        IsOn = false;
        Frame.SetActive(false);
    }

    public virtual void Refresh() { }

    public virtual void Clear() { }
}
