/*
 * Checks dialogs, toasts, the power change message and the notice banner: how they answer, stack,
 * count and close. The constructor enters the sample world, and the tests then open messages
 * through their static methods and move time on with Step. Open dialogs and toasts are counted in
 * the shared flag eAdder.ui_popup, which has to return to 0 when they are gone. Answers from the
 * dialogs collect in one list, so a test can see both their order and that none came twice.
 */
using Client.Tests.UI;
using Host;
using Qel;
using QelFlag = Qel.Flag;

namespace Client.Tests.Popups;

public class PopupTests : WindowWorld
{
    private readonly List<bool> answers = [];

    public PopupTests()
    {
        SamplePlayer.Enter(static () => { });
        Step(3);
        // Entering the world may log lines of its own; they are dropped so that a test sees just
        // what it caused.
        Logged.Clear();
    }

    /// <summary>
    /// Looked up anew on each use, because the dialog may have been closed and opened again in
    /// between.
    /// </summary>
    private static uPopupCommon Popup => UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup)!;

    private static bool CameraOn => UISystem.Instance!.popupCamera.SceneObject.ActiveSelf;

    [Theory]
    [InlineData(PopupType.Default, true)]
    [InlineData(PopupType.TitleConfirm, false)]
    [InlineData(PopupType.ConfirmMulti, false)]
    public void The_back_key_cancels_or_else_confirms(PopupType type, bool answer)
    {
        uPopupCommon.OpenUI(type, "Leave?", answers.Add);
        Step(5);
        Assert.True(CameraOn);
        Press(Key.Escape);
        Assert.Equal([answer], answers);
        Assert.False(CameraOn);
        // A count left above 0 would mean that the game still takes a dialog to be open.
        Assert.Equal(0, QelFlag.At(eAdder.ui_popup));
        Assert.DoesNotContain(UILayerSystem.GetLayerItems(), static w => w is uPopupCommon);
    }

    [Fact]
    public void A_dialog_that_is_asked_again_or_asks_on_is_counted_once()
    {
        uPopupCommon.OpenUI(PopupType.Default, "First", answers.Add);
        Step(2);
        // Asking again replaces the first dialog, whose callback gets no answer. That is why a
        // single true is expected below.
        uPopupCommon.OpenUI(PopupType.TitleConfirm, "Really?", title: "Second", callback: yes =>
        {
            answers.Add(yes);
            // This opens the next dialog from within the answer to the current one. Closing the
            // old one must not take the new one with it, nor leave the count at 2.
            uPopupCommon.OpenUI(PopupType.Default, "Third", null);
        });
        Step(2);
        Popup.OnConfirm();
        Step(2);
        Assert.Equal([true], answers);
        Assert.True(Popup.IsOpen);
        Assert.Equal("Third", Popup.Description.text);
        Assert.Equal(1, QelFlag.At(eAdder.ui_popup));
        Popup.OnConfirm();
        Assert.False(Popup.IsOpen);
        Assert.Equal(0, QelFlag.At(eAdder.ui_popup));
    }

    [Fact]
    public void What_the_player_cant_pay_he_cant_confirm()
    {
        // The cost is the largest int, more than the sample player has, so the button starts
        // disabled. RefrechCoin sets a new cost and checks again: 0 enables it.
        uPopupCommon.OpenUI(PopupType.CostConfirm, "Buy?", answers.Add, resource: eResrouceType.Dia, cost: int.MaxValue);
        Step(5);
        Assert.False(uPopupCommon.GetConfirmButton()!.Interactable);
        Popup.RefrechCoin(0);
        Assert.True(uPopupCommon.GetConfirmButton()!.Interactable);
        Popup.RefrechCoin(int.MaxValue);
        // This type stays open when confirmed, so two confirmations give two answers and it takes
        // a cancel to close it.
        uPopupCommon.OpenUI(PopupType.CostContentsConfirmNotClose, "", answers.Add, resource: eResrouceType.Dia, cost: int.MaxValue);
        Step(2);
        Popup.OnConfirm();
        Popup.OnConfirm();
        Assert.True(Popup.IsOpen);
        Popup.OnCancel();
        Assert.False(Popup.IsOpen);
        Assert.Equal([true, true, false], answers);
    }

    [Fact]
    public void Long_texts_make_the_panel_higher()
    {
        // Sixteen lines need more than the standard frame. The panel must grow and the text field
        // with it, so that no line is cut off.
        uPopupCommon.OpenUI(PopupType.TitleConfirm, string.Join('\n', Enumerable.Repeat("A long story", 16)), title: "Story");
        Step(6);
        Assert.True(Popup.FrameRectTransform.Size.Y > uPopupCommon.frameHeight_);
        Assert.True(Popup.Description.Rect.Height >= Popup.Description.PreferredHeight);
        Assert.Empty(WindowCheck.Find(Popup.SceneObject));
    }

    [Fact]
    public void The_dialog_stands_above_the_options()
    {
        Put<TestWindow>(eUIType.common_GameOption);
        var options = Open<TestWindow>(eUIType.common_GameOption);
        uPopupCommon.OpenUI(PopupType.DefaultMulti, "First", null);
        Step(2);
        uPopupCommon.OpenUI(PopupType.Default, "Above it", null);
        Step(2);
        // A Multi type opens a window of its own instead of taking over the common one, so two
        // dialogs are there, and they must not share a sorting order.
        Assert.Equal(2, UILayerSystem.GetLayerItems().OfType<uPopupCommon>().Select(static p => p.SortingOrder).Distinct().Count());
        // The options are moved up after the dialogs were placed. A newly opened dialog has to go
        // by the highest window at that moment and stands 10 above it: 50,000 + 10.
        options.SortingOrder = 50_000;
        UIManager.CloseUI(Popup);
        uPopupCommon.OpenUI(PopupType.Default, "Hello", null);
        Step(2);
        Assert.Equal(50_010, Popup.SortingOrder);
    }

    [Fact]
    public void The_last_toast_counts_and_lies_above_everything()
    {
        uPopupSimple.ShowSimplePopup("First");
        Step(25);
        uPopupCommon.OpenUI(PopupType.Default, "Hello", null);
        Step(2);
        // The second text takes over the toast that is already there, so the count is 2, one toast
        // and one dialog, and not 3.
        uPopupSimple.ShowSimplePopup("Second");
        var toast = UIManager.GetUI<uPopupSimple>(eUIType.common_PopupSimple)!;
        Assert.True(toast.SortingOrder > Popup.SortingOrder);
        Assert.Equal(2, QelFlag.At(eAdder.ui_popup));
        // The time starts again with the second text. After 90 steps the toast is still open, 117
        // steps after the first one, and by 102 it has closed.
        Step(90);
        Assert.True(toast.IsOpen);
        Step(12);
        Assert.False(toast.IsOpen);
        Assert.Equal(1, QelFlag.At(eAdder.ui_popup));
    }

    [Fact]
    public void A_toast_covers_no_button_of_the_window_below_it()
    {
        uPopupCommon.OpenUI(PopupType.TitleConfirm, "Hello", null);
        Step(5);
        uPopupSimple.ShowSimplePopup("Not now");
        Step(5);
        // The plate is the part that is seen; the window around it may be larger and would overlap
        // without covering anything.
        var plate = UIManager.GetUI(eUIType.common_PopupSimple)!.GetComponentInChildren<SizeFitter>()!;
        var toast = ((UIRect)plate.Transform).CanvasArea;
        Assert.All(Popup.GetComponentsInChildren<Button>(), button => Assert.False(button.Rect.CanvasArea.Overlaps(toast)));
    }

    [Fact]
    public void A_chat_line_that_is_too_long_ends_between_two_words()
    {
        var line = new SceneObject("line", ui: true).AddComponent<QelText>();
        (line.Wraps, line.text) = (false, "<color=#7DE040>[Guild]</color> Who brings a healer to the raid");
        // Without wrapping, the preferred width is that of the whole line, so this room is just
        // enough and the text stays as it is.
        float room = line.PreferredWidth;
        uChatPreview.CutLongText(line, room);
        Assert.EndsWith("to the raid", line.text);
        uChatPreview.CutLongText(line, room - 10);
        // With 10 less, the last word goes as a whole and two dots take its place. The colour tags
        // remain intact.
        Assert.Equal("<color=#7DE040>[Guild]</color> Who brings a healer to the..", line.text);
    }

    [Theory]
    [InlineData(true)] // the player has gone on
    [InlineData(false)] // the window follows from what the toast tells of
    public void A_toast_ends_when_the_player_opens_another_window(bool hasPressed)
    {
        uPopupSimple.ShowSimplePopup("Not now");
        Step(25);
        // The key is pressed one step before the dialog opens, which marks the opening as the
        // player's doing. Without a key the toast stays, so that its message can still be read.
        if (hasPressed) Controls.InjectKey(Key.Escape, down: true);
        Step();
        uPopupCommon.OpenUI(PopupType.TitleConfirm, "Hello", null);
        Step(20);
        Assert.Equal(!hasPressed, UIManager.GetUI(eUIType.common_PopupSimple)!.IsOpen);
    }

    [Fact]
    public void Only_the_newest_change_of_power_is_told()
    {
        uHeroBattlePowerChangePopup.ShowChangePopup(100, 250);
        Step(25);
        // The second change replaces the first while that is still shown. What is written is the
        // difference without a sign: 250 - 180 = 70.
        uHeroBattlePowerChangePopup.ShowChangePopup(250, 180);
        Step(5);
        var told = Assert.Single(UILayerSystem.GetLayerItems().OfType<uHeroBattlePowerChangePopup>());
        Assert.Contains(told.GetComponentsInChildren<QelText>(), static text => text.text == "70");
    }

    [Fact]
    public void Notices_wait_for_each_other()
    {
        new SceneObject("news").AddComponent<ChatNews>();
        // The empty notice in the middle must be skipped and not shown as a blank banner.
        foreach (string notice in (ReadOnlySpan<string>)["One", "", "Two"]) Qel.Logics.Chat.instance.AddNotice(notice);
        var shown = new List<string>();
        // 700 steps are enough for both notices to come and go one after the other. A text is
        // noted when it differs from the last one, so a banner that stays for many steps counts
        // once.
        for (int i = 0; i < 700; i++)
        {
            Step();
            var banner = UIManager.GetUI(eUIType.common_NoticePopup);
            // There is no banner until the first notice opens it, and it may be closed between two
            // notices.
            if (banner == null || !banner.IsOpen) continue;
            string text = banner.GetComponentInChildren<QelText>()!.text;
            if (shown.LastOrDefault() != text) shown.Add(text);
        }
        Assert.Equal(["One", "Two"], shown);
        Assert.False(UIManager.GetUI(eUIType.common_NoticePopup)!.IsOpen);
    }
}
