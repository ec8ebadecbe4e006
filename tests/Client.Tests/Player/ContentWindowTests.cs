/*
 * Drives windows as a player would: open one, type or press, answer the request and look at what
 * is shown. Open waits until a window is visible, and Asked and Answer play the server's side.
 * Messages pile up until Told takes them, so the tests call it once beforehand to drop those that
 * came earlier. The title bar is reached through static calls instead, and one bar serves screen
 * after screen.
 */
using Host;
using Qel.Shared;

namespace Client.Tests.Player;

/// <summary>The title bar of contents, and the small windows in which the player types something.</summary>
public class ContentWindowTests : PlayerWorld
{
    /// <summary>
    /// OpenUI delivers the window through a callback, so the steps run until it has arrived and is
    /// shown. A window of another type fails at the cast.
    /// </summary>
    private static T Open<T>(eUIType type, object? param = null) where T : UIBase
    {
        UIBase? opened = null;
        UIManager.OpenUI(type, param, window => opened = window);
        StepUntil(() => opened is { IsShow: true });
        return (T)opened!;
    }

    /// <summary>
    /// One letter is too short and eleven are too many, both with 903. Nebula passes the checks of
    /// the window and is refused by the server.
    /// </summary>
    [Theory]
    [InlineData("Galaxy", 907)] // the name that he has
    [InlineData("G", 903)]
    [InlineData("Elevenlette", 903)]
    [InlineData("Gal axy", 904)]
    [InlineData("Nebula", 905)]
    public void A_name_that_is_refused_can_be_typed_anew(string name, int told)
    {
        LogIn(new() { Profile = new() { Id = PlayerId, Nickname = "Galaxy" } });
        var window = Open<uChangeNickName>(eUIType.common_ChangeNickname, new uChangeNickName.Param { changeType = uChangeNickName.ChangeType.FirstChange });
        Assert.False(window.cancelButton_.ActiveSelf);
        Told();
        window.inputFieldNickname_.Value = name;
        Controls.InjectKey(Key.Enter, true);
        Step();
        // Names refused by the window send no request, so the pattern matches for Nebula and the
        // other cases go straight on.
        if (Asked<PlayerInfoSetReq>() is [var request]) Answer(request, new PlayerInfoSetResp { ResultCode = ResultCode.InvalidNickname });
        Assert.Contains(told, Told());
        Assert.Equal((true, true), (window.IsShow, window.inputFieldNickname_.IsFocused));
    }

    [Fact]
    public void A_new_name_closes_the_window_and_goes_on()
    {
        bool done = false;
        LogIn(new() { Profile = new() { Id = PlayerId, Nickname = "Galaxy" } });
        // No kind of change is given here; the callback shows that the caller is told of the
        // success.
        var window = Open<uChangeNickName>(eUIType.common_ChangeNickname, new uChangeNickName.Param { callback = () => done = true });
        window.inputFieldNickname_.Value = "Nebula";
        window.OnCinfirm();
        Answer(Assert.Single(Asked<PlayerInfoSetReq>()), new PlayerInfoSetResp { Result = true });
        Assert.Equal((true, false), (done, window.IsOpen));
    }

    /// <summary>
    /// Codes 1107 and 1116 have words of their own, and another code such as 5 falls back to the
    /// general refusal.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 1050113)]
    [InlineData(false, 1107, 1090040)]
    [InlineData(false, 1116, 1090041)]
    [InlineData(false, 5, 1090039)]
    public void A_coupon_is_answered_in_words(bool result, int code, int told)
    {
        var window = Open<uCuponInput>(eUIType.lobby_coupon_input);
        // The field is still empty, so this click must not reach the server.
        window.OnClick();
        Assert.Empty(Asked<CouponUseReq>());
        window.inputFieldChat_.Value = "SUMMER";
        window.OnClick();
        var request = Assert.Single(Asked<CouponUseReq>());
        // Input stays blocked from the request until its answer has been dealt with.
        Assert.Equal(("SUMMER", true), (request.CouponNum, UIBlocking.IsBlock));
        Told();
        Answer(request, new CouponUseResp { Result = result, ResultCode = code });
        StepUntil(static () => !UIBlocking.IsBlock); // which also waits for the message
        Assert.Equal([told], Told());
        // A refusal ends with its code, as in -(1107), while a success carries none.
        Assert.Equal(!result, global::ShownMessages.Last.EndsWith($"-({code})", StringComparison.Ordinal));
    }

    [Fact]
    public void The_title_bar_stands_above_its_screen_and_goes_back_once()
    {
        int backs = 0;
        uContentTopFrame.SetContent("Raid", 3010, true, Color.Red, () => backs++, 0);
        StepUntil(static () => UIManager.GetUI(eUIType.lobby_ContentTopFrame) is { IsShow: true });
        var bar = UIManager.GetUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame)!;
        Assert.Equal(("Raid", 3011, Color.Red, false), (bar.contentName_.text, bar.SortingOrder, bar.contentName_.Color, bar.helpButton_.ActiveSelf));
        // The tuple is evaluated from left to right: the first press runs the action, the second
        // finds it used up, and the counter is read last, at 1.
        Assert.Equal((eUIBackProcess.done, eUIBackProcess.pass, 1), (bar.OnProcessBackButton(), bar.OnProcessBackButton(), backs));
        // The next screen gets the usual colour, and here no frame.
        uContentTopFrame.SetContent("Market", 3020, false, () => backs++, 0);
        // The bar stands one above the order it is given, 3020 here. It must also drop the red of
        // the screen before, as it is the same object.
        Assert.Equal((3021, bar.objectsDefaultColor_, false), (bar.SortingOrder, bar.contentName_.Color, bar.topFrame_.ActiveSelf));
        uContentTopFrame.SetBackButtonAction(null);
        Assert.Equal(eUIBackProcess.pass, bar.OnProcessBackButton());
    }

    /// <summary>
    /// The row's number picks the buttons: 0 confirm, 1 both, 2 the shortcut, -1 neither.
    /// </summary>
    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, true, true)]
    [InlineData(2, false, true)]
    [InlineData(-1, false, false)]
    public void A_new_content_offers_the_ways_that_its_row_names(sbyte shortcuts, bool ok, bool there)
    {
        int closed = 0;
        var info = new ContentsOpenInfo();
        info.SetInfo(new TownContentsTable { ContentsShortcuts = shortcuts, IconFolder = "contents", Icon = "1001" }, () => closed++);
        var window = Open<uContentsOpenPopup>(eUIType.common_ContentsOpenPopup, info);
        Assert.Equal((ok, there), (window.okBtnObj_!.ActiveSelf, window.shortCutBtnObj_!.ActiveSelf));
        // The callback has to run once whichever way the window is left, and a window without
        // buttons still closes by the back button.
        if (there) window.OnShortCut(); else window.OnProcessBackButton();
        Assert.Equal((1, false), (closed, window.IsOpen));
    }
}
