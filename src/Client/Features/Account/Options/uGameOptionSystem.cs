/*
 * Shows account and program actions as buttons and passes presses on to SystemActions, or to
 * Community for the community button. OnEnabled asks SystemActions.Offered anew when the panel is
 * enabled, switches the buttons to match and then has the grid place them. The controls may be
 * missing, so they are tested for null before use.
 */
using Host;
using Qel.Logics;

/// <summary>The same offers as a panel of its own, looked over each time that it is seen.</summary>
public class uGameOptionSystem : QelScenelet
{
    [Set] public uGrid? grid_;
    [Set] public SceneObject? couponBtn_, logOutBtn_, dropOutBtn_, selectServerBtn_;
    [Set] public QelText? versionText_;

    protected override void OnEnabled()
    {
        var offered = SystemActions.Offered;
        Show(couponBtn_, offered.Coupon);
        Show(logOutBtn_, offered.LogOut);
        Show(dropOutBtn_, offered.LogOut);
        Show(selectServerBtn_, offered.SelectServer);
        if (versionText_ != null) versionText_.text = SystemActions.Version;
        // Last, because the buttons switched above decide what the grid has to place.
        if (grid_ != null) grid_.StartRepositon(true);
    }

    public void OnCommunity() => Community.instance.OnCommunityButton();
    public void OnLogOut() => SystemActions.LogOut();
    public void OnWithdrawAccount() => SystemActions.Withdraw();
    public void OnCoupon() => SystemActions.Coupon();
    public void OnFrameRate() => SystemActions.ShowFrames();
    public void OnClipBoardCopy() => SystemActions.CopyCode();
    public void OnLanguage() => SystemActions.Language();
    public void OnSelectServer() => SystemActions.SelectServer();
    /// <summary>
    /// ProductRestore only gives the steps; StartTask runs them.
    /// </summary>
    public void OnRestore() => StartTask(SystemActions.ProductRestore());
    public void OnGameInfo() { }
    public void OnPolicy() { }
    public void CopyNetID() { }

    private static void Show(SceneObject? button, bool shown)
    {
        if (button != null) button.SetActive(shown);
    }
}
