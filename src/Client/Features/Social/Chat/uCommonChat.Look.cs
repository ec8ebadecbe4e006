/*
 * Builds the chat sheet from top to bottom: tabs, the channel heading with its room and summon
 * controls, the summon strip, the list of lines and the entry row. Building the tree also fills
 * the [Ui] fields, which OnShowUI, SetChannel and RefreshChattingList then use to show, hide and
 * resize the parts. The sheet stands in a page row, and Slide moves it by changing that row's left
 * padding.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

public partial class uCommonChat : ILook
{
    /// <summary>
    /// Slide works with both: at its farthest the left padding is 24 - 600 = -576, at rest it is
    /// 24.
    /// </summary>
    private const float SheetWidth = 600, PageMargin = 24;

    [Ui] private ColumnLayout page_;
    /// <summary>
    /// Tabs and dots must keep the order of the channels array, since OnTab, TabOf and OnShowUI
    /// match them by index.
    /// </summary>
    [Ui] private List<Toggle> tabs_;
    [Ui] private List<uNotification> dots_;
    [Ui] private InputField inputFieldChat_, channelInputField_;
    [Ui] private QelText channelBtnText_, emptytext_, megaphones_;
    [Ui] private uCommonChatScroll chatScroll_, summonScroll_;
    [Ui] private Toggle allowSummonToggle_, megaPhone_;
    [Ui] private SceneObject cheatBtn_, roomEntry_, summonBar_, summonStrip_, entry_;
    /// <summary>
    /// Sits on the same box as summonStrip_: that field switches the strip on and off, this one
    /// gives it its height.
    /// </summary>
    [Ui] private LayoutElement summonSize_;
    [Ui] private Image extendArrow_, megaphoneIcon_;

    public uCommonChat() => uiEventReceive_ = true;

    Box ILook.Look()
    {
        // The out arguments fill the fields while this tree is built, so the settings further down
        // must come after it.
        var sheet = Column(
            Row(DottedTabs(out tabs_, out dots_, OnTab, ["general", Chat.GuildText, Chat.WhisperText]).Grow(),
                IconButton("gear", OnCheatUI).As(out cheatBtn_).Hidden(), IconButton("close", OnClose).Danger()),
            Row(
                    Heading(out channelBtnText_).Sized(Letters.Large).Hug(),
                    // The field that leads to another room belongs to the name of this one.
                    Row(Input(out channelInputField_, "room", 4).Width(122), IconButton("next", OnChangeChannel).Size(44))
                        .Tight()
                        .Hug()
                        .As(out roomEntry_),
                    Space(),
                    Row(
                            Tick(out allowSummonToggle_, "summons").OnChange(OnSelectAllowSummon),
                            Row(Picture(out extendArrow_, "down", 22)).Center().Size(44).As(out Button _).OnClick(OnSummonExtend).Neutral()
                        )
                        .Tight()
                        .Hug()
                        .As(out summonBar_)
                )
                .Gap(14)
                .On("inset")
                .Pad(14, 3),
            Layers(uCommonChatScroll.Look(out summonScroll_, withPreview: false))
                .Height(SmallStrip)
                .As(out summonStrip_)
                .As(out summonSize_),
            uCommonChatScroll.Look(out chatScroll_, withPreview: true).OrEmpty(out emptytext_, NoInvitation, "chat").Grow(),
            Row(
                Tick(out megaPhone_, out megaphones_)
                    .Add(Label("shout").As(out QelText sign))
                    .Add(Picture(out megaphoneIcon_, "gem", 24))
                    .OnChange(OnLoudSpeaker)
                    .On("card")
                    .As(out Image plate)
                    .Pad(8, 0),
                Input(out inputFieldChat_, "say", LongestEntry).Grow(),
                IconButton("chat", OnEnterSend).Main().Size(52)).As(out entry_))
            .Gap(8)
            .On("window")
            .Pad(16)
            .Width(SheetWidth)
            .InLightTheme()
            .As(out Image ground);
        // What it is, and then what it costs.
        (sign.Transform.SiblingIndex, megaphoneIcon_.Transform.SiblingIndex) = (1, 2);
        // Takes the pointer over the whole card, so that the label and the icon belong to the tick
        // as well.
        plate.RaycastTarget = true;
        (ground.RaycastTarget, channelInputField_.Kind, sheet.FillsHeight) = (true, InputKind.Digits, true);
        // Submitting from the keyboard takes the same path as the button beside the field.
        inputFieldChat_.OnSubmit.Bind(this, nameof(OnEnterSend));
        channelInputField_.OnSubmit.Bind(this, nameof(OnChangeChannel));
        // From the left edge of the screen, however wide it is.
        return OpenPage(Row(sheet, Space())).Width(0).As(out page_);
    }
}
