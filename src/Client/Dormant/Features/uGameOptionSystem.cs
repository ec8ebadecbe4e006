/*
 * Lays out the account options and passes most clicks on to SystemActions. Look builds the sheet
 * and binds the buttons that may have to be hidden. OnEnabled then asks SystemActions what is on
 * offer, shows or hides those buttons and writes the version, so a change of account or server is
 * taken up the next time the panel is enabled.
 */
using Host;
using Qel.Logics;
using static Kit;

/// <summary>The options of the account as a panel of its own, looked over each time that it is seen.</summary>
[Template("uis/kor/common/gameoption_system_panel")]
public class uGameOptionSystem : QelScenelet, ILook, ISample
{
    private const float SignSize = 46, CardWidth = 236, CardHeight = 74, PictureHeight = 246;

    /// <summary>
    /// Look does not bind the grid, so it may be null and is checked before use.
    /// </summary>
    [Set] public uGrid? grid_;
    [Ui] public SceneObject? couponBtn_, logOutBtn_, dropOutBtn_, selectServerBtn_;
    [Ui] public QelText? versionText_;

    protected override void OnEnabled()
    {
        var offered = SystemActions.Offered;
        Show(couponBtn_, offered.Coupon);
        Show(logOutBtn_, offered.LogOut);
        // Withdrawing goes by the same flag as logging out, so the two appear and vanish together.
        Show(dropOutBtn_, offered.LogOut);
        Show(selectServerBtn_, offered.SelectServer);
        if (versionText_ != null) versionText_.text = SystemActions.Version;
        // Comes after the buttons are switched, so that the grid is arranged with the final choice
        // of them.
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
    /// Restoring is a coroutine and has to be started as a task, since calling it alone would not
    /// run it.
    /// </summary>
    public void OnRestore() => StartTask(SystemActions.ProductRestore());
    public void OnGameInfo() { }
    public void OnPolicy() { }
    public void CopyNetID() { }

    /// <summary>The keeper of the great clock has a wheel to spare.</summary>
    Box ILook.Look()
    {
        // The three tiles that are bound with As can be hidden by OnEnabled, and the others are
        // shown on every visit.
        var offers = Tiles(
            CardWidth,
            CardHeight,
            Way("book", OnLanguage),
            Way("ticket", OnCoupon).As(out couponBtn_),
            Way("gift", OnRestore),
            Way("eye", OnFrameRate),
            Way("compass", OnSelectServer).As(out selectServerBtn_),
            Way("copy", OnClipBoardCopy),
            Way("door", OnLogOut).As(out logOutBtn_)
        );
        // Nobody does this often, or by mistake.
        var leave = Button(OnWithdrawAccount, $"{nameof(uGameOption_System)}.{nameof(OnWithdrawAccount)}").Danger();
        // Built before the loop below, which can only find backgrounds that exist by then.
        var sheet = Popup(
            (PopupSize)1024,
            Title("title"),
            null,
            Row(
                    StepsOut("hall_midnight", "m_mage_light_308", 216, PictureHeight, 336, "proud")
                        .Over(Picture("gear", 92), Alignment.LowerRight, inset: -14),
                    Column(
                            Space(),
                            offers,
                            Space(),
                            Row(Label(out versionText_).Tint(Theme.Muted).Grow(), leave.Width(CardWidth).As(out dropOutBtn_))
                        )
                        .Grow()
                )
                .Loose()
        );
        // Whoever holds the panel dims what lies behind it.
        foreach (var veil in GetComponentsInChildren<BlurredBackground>(includeInactive: true)) veil.Dusk = 0;
        return sheet;
    }

    /// <summary>
    /// The text key comes from the handler's name: OnCoupon gives "uGameOption_System.OnCoupon".
    /// Renaming a handler therefore changes its key, and a lambda will not do, because its method
    /// name is generated. The prefix is that of another class, whose texts are shared.
    /// </summary>
    private static Box Way(string icon, Action click) =>
        Offer(Picture(icon, SignSize), click, $"{nameof(uGameOption_System)}.{click.Method.Name}");

    /// <summary>
    /// Takes null for a button that is not bound and then does nothing.
    /// </summary>
    private static void Show(SceneObject? button, bool shown)
    {
        if (button != null) button.SetActive(shown);
    }
}
