/*
 * Gathers the account and program actions that a system panel can offer. A panel reads Offered to
 * learn which buttons to show, and each button then calls one of the methods here, which mostly
 * open a window or ask a question first. Nothing is kept in this class: state comes from the
 * account, the scene, the server connection and the stored options.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel.Logics;
using Qel.Scene;

/// <summary>What the player can do with his account and the program; both system panels offer it.</summary>
internal static class SystemActions
{
    private const int GuestText = 1020001, WithdrawText = 9254, CopiedText = 1020003, VersionText = 1300114, GuidePage = 50001;

    public readonly record struct Offer(bool Coupon, bool LogOut, bool DropOut, bool SelectServer);

    /// <summary>What the platform and the account allow.</summary>
    public static Offer Offered
    {
        get
        {
            bool inBattle = SceneManager.instance is { current: eScene.battle };
            long serial = Account.instance.QZSN;
            bool hasServers = serial != 0 && NetDevice.GetFirstServer(serial) == eServer.SL;
            // Logging out is never offered in battle. On an iPhone a guest whose serial is not 0
            // does not get it either, and no coupon is offered there. Only other devices offer
            // withdrawal, and they offer no choice of server.
            return Hardware.Kind switch
            {
                DeviceKind.IPhone => new(false, !inBattle && (serial == 0 || !Account.instance.IsGuest), false, hasServers),
                DeviceKind.Android => new(true, !inBattle, false, hasServers),
                _ => new(true, !inBattle, !inBattle, false),
            };
        }
    }

    public static string Version
    {
        get
        {
            var server = ServerConnectionInfo.instance;
            return string.Format(
                VersionText.zorSystemString(),
                $"{(server == null ? "" : server.GetVersion())}_{VersionConfig.FullVersion}".TrimStart('_')
            );
        }
    }

    public static void LogOut()
    {
        // A guest gets only a note; the question and the broadcast are for other accounts.
        if (Account.instance.IsGuest) Dialog.Note(GuestText);
        else Dialog.Ask(Texts.LogOutQuestion, QelNotify.LogOut.Broad, confirm: Texts.LogOut);
    }

    public static void Withdraw() => Dialog.Ask(WithdrawText, Account.instance.Withdraw);

    public static void SelectServer() => UIManager.OpenUI<uServerSelect>(eUIType.common_SelectServer, static window =>
    {
        if (window != null) window.SetConfirm(Utill.Restart);
    });

    public static IEnumerator ProductRestore()
    {
        UIBlocking.On(true);
        // The finally lifts the block even when the restore throws, or the player could press
        // nothing more.
        try { yield return Billing.instance.CoProductRestore(true, null); }
        finally { UIBlocking.Off(); }
    }

    public static void ShowFrames()
    {
        var options = GameOptionManager.instance!.GameOption;
        // Switched first, so the window follows the new value and that value is saved.
        options.isShowFPS_ = !options.isShowFPS_;
        if (options.isShowFPS_) UIManager.OpenUI(eUIType.FPS);
        else UIManager.CloseUI(eUIType.FPS);
        GameOptionManager.instance!.SaveOption();
    }

    /// <summary>The clipboard stays as it is when there is no code.</summary>
    public static void CopyCode()
    {
        string code = Account.instance.QzaCode;
        if (code.Length > 0) Dialog.Note(Clipboard.Copy(code) ? CopiedText : Texts.NotWrittenYet);
    }

    public static void Coupon() => UIManager.OpenUI(eUIType.lobby_coupon_input);
    public static void Guide() => UIManager.OpenUI(eUIType.lobby_Guide_Popup, (object)GuidePage);
    public static void Language() => UIManager.OpenUI(eUIType.common_LanguageChange);
}
