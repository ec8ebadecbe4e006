/*
 * Opens the common popup by broadcasting OpenMessageBox, as the game does, and checks its text and
 * whether the caller is called back. Alert does the opening and waits; answers counts the
 * callbacks.
 */
using Host;
using QelNotify;

namespace Client.Tests.UI;

public class AlertTests : WindowWorld
{
    private int answers;

    /// <summary>
    /// Returns only when the popup is shown on top and input is no longer blocked, because the
    /// tests answer it right away.
    /// </summary>
    private uPopupCommon Alert(eAlertType type, string title = "", int resultCode = 0)
    {
        StringTable.Init(eLocalize.eng);
        var alert = OpenMessageBox.TempInstance;
        (alert.type, alert.title, alert.message, alert.resultCode, alert.respName) = (type, title, "It happened.", resultCode, "HeroLockResp");
        alert.callback = () => answers++;
        alert.BroadCast();
        StepUntil(static () => UIManager.GetTopUI() is uPopupCommon { IsShow: true } && !UIBlocking.IsBlock);
        Step(2);
        return (uPopupCommon)UIManager.GetTopUI()!;
    }

    [Theory]
    [InlineData(eAlertType.OK, "", false, 1)]
    [InlineData(eAlertType.OK, "Look", false, 1)]
    [InlineData(eAlertType.YesOrNo, "Look", true, 1)]
    [InlineData(eAlertType.YesOrNo, "", false, 0)]
    public void The_caller_hears_a_yes_or_the_end_of_a_notice(eAlertType type, string title, bool confirms, int expected)
    {
        var popup = Alert(type, title);
        Assert.Equal("It happened.", popup.Description.Content);
        Assert.Equal(title != "", popup.TitleText.SceneObject.ActiveInHierarchy);
        // Escape closes both kinds, but only for a plain notice does that count as its end and
        // call back; for a question it means no, so the count stays 0.
        if (confirms) popup.OnConfirm(); else Press(Key.Escape);
        Step();
        Assert.Equal(expected, answers);
        Assert.True(popup.Destroyed);
    }

    [Theory]
    [InlineData(Qel.Shared.ResultCode.Timeout, 2008)]
    [InlineData(Qel.Shared.ResultCode.PartnerError, 2009)]
    public void Each_code_of_the_server_has_a_text(int code, int text)
    {
        // Alert also passes "It happened.", so this shows that the text of the code takes the
        // place of the message.
        var popup = Alert(eAlertType.ResultCode, resultCode: code);
        Assert.Equal(text.zorLoginString(), popup.Description.Content);
    }
}
