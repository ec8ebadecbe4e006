using System.Numerics;
using Host;
using Qel.Logics;
using static Kit;

/// <summary>The same offers as a panel of its own, looked over each time that it is seen.</summary>
[Template("uis/kor/common/gameoption_system_panel")]
public class uGameOptionSystem : QelScenelet, ILook, ISample
{
    private const float PanelWidth = 860, PanelHeight = 300;

    Vector2 ISample.Room => new(PanelWidth, PanelHeight);

    [Set] public uGrid? grid_;
    [Ui] public SceneObject? couponBtn_, logOutBtn_, dropOutBtn_, selectServerBtn_;
    [Ui] public QelText? versionText_;

    protected override void OnEnabled()
    {
        var offered = SystemActions.Offered;
        Show(couponBtn_, offered.Coupon);
        Show(logOutBtn_, offered.LogOut);
        Show(dropOutBtn_, offered.LogOut);
        Show(selectServerBtn_, offered.SelectServer);
        if (versionText_ != null) versionText_.text = SystemActions.Version;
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
    public void OnRestore() => StartTask(SystemActions.ProductRestore());
    public void OnGameInfo() { }
    public void OnPolicy() { }
    public void CopyNetID() { }

    Box ILook.Look()
    {
        var offers = Tiles(
            270,
            66,
            Offer("book", OnLanguage),
            Offer("ticket", OnCoupon).As(out couponBtn_),
            Offer("gift", OnRestore),
            Offer("eye", OnFrameRate),
            Offer("compass", OnSelectServer).As(out selectServerBtn_),
            Offer("copy", OnClipBoardCopy),
            Offer("door", OnLogOut).As(out logOutBtn_)
        );
        // Nobody does this often, or by mistake.
        var leave = Button(OnWithdrawAccount, $"{nameof(uGameOption_System)}.{nameof(OnWithdrawAccount)}").Danger();
        return Column(
                Row(Picture("gear", 38), Heading("title").Sized(Letters.Title).Grow()),
                Divider(),
                Scroll(offers).Grow(),
                Divider(),
                Row(Label(out versionText_).Tint(Theme.Muted).Grow(), leave.Width(270).As(out dropOutBtn_))
            )
            .On("inset")
            .Pad(15, 12)
            .Width(PanelWidth)
            .Height(PanelHeight);
    }

    private static Box Offer(string icon, Action click) =>
        Button(click, $"{nameof(uGameOption_System)}.{click.Method.Name}").WithIcon(icon).Neutral();

    private static void Show(SceneObject? button, bool shown)
    {
        if (button != null) button.SetActive(shown);
    }
}
