using Host;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>A dot below the strip, lit while its page is seen.</summary>
public class uTownBannerSwipeButton : Component
{
    [Set] public SceneObject objOn_ = null!;

    private int index_ = -1;

    public void Init(int index) => index_ = index;
    public void SetOn(bool isOn) => objOn_.SetActive(isOn);
    public void OnClick() => TownBannerSwipeButtonClick.OnClick(index_);

    protected override void OnEnabled() => TownBannerSwipeButtonNotify.Regist(OnPage);
    protected override void OnDisabled() => TownBannerSwipeButtonNotify.UnRegist(OnPage);

    private void OnPage(IMessenger message)
    {
        if (message is TownBannerSwipeButtonNotify page) SetOn(page.Index == index_);
    }
}
