using Host;

/// <summary>Takes the size of a label's text when it appears and when it is asked to.</summary>
public class SizeEqulImage : Component
{
    [Set] public QelText? target_;
    [Set] public UIRect? rect_;

    public void SizeReset()
    {
        if (target_ == null) return;
        if (rect_ == null) rect_ = (UIRect)Transform;
        rect_!.Size = new(target_!.PreferredWidth, target_.PreferredHeight);
    }

    protected override void OnCreated() => SizeReset();
    protected override void OnEnabled() => SizeReset();
}
