using Host;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>A picture of the bar that takes the colour which a screen gives to what stands above it.</summary>
public class uUserBaseInfo_Image : Component
{
    [Set] public Image image_ = null!;
    [Set] public Color objectsDefaultColor_ = Color.White;

    public void SetObjectsColor(Color color) => image_.Color = color;
    public void SetDefaultColor() => SetObjectsColor(objectsDefaultColor_);

    protected override void OnEnabled() => ContentsObjectsColor.Regist(OnSetObjectsColor);
    protected override void OnDisabled() => ContentsObjectsColor.UnRegist(OnSetObjectsColor);

    private void OnSetObjectsColor(IMessenger message)
    {
        if (message is not ContentsObjectsColor wanted) return;
        if (wanted.isDefaultColor_) SetDefaultColor(); else SetObjectsColor(wanted.color);
    }
}
