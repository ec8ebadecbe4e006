using Qel.Helpers;

/// <summary>A shop with a menu that fills the screen. It leaves the top bar as it was before.</summary>
public abstract class ShopScreen : UIBase
{
    private uUserBaseInfo.eInfoType? resourcesFlag_;

    public override void OnShowUI()
    {
        resourcesFlag_ = ShopLooks.TopBar;
        base.OnShowUI();
        MakeMenus();
        ContentHelper.ShowNotice_GuestAccount();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        if (resourcesFlag_ is { } before) uUserBaseInfo.Change(before);
        base.OnHideUI();
    }

    protected abstract void MakeMenus();
}
