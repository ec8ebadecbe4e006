/*
 * Shows the pub's missions slot by slot, and next to them a list of the scrolls the player owns.
 * Refresh reads both from PubMission, on showing and after each event that starts, ends or resets
 * a mission. A click on a scroll marks it and asks ItemHelper to use it; if a reset then reports a
 * slot that had no mission before, its details open at once. OpenQuestDetails is static so that
 * the slots can call it without knowing the board.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using static uUserBaseInfo.eInfoType;

/// <summary>The board of the pub: a note for each slot, and beside them the scrolls that can be pinned to it.</summary>
[Template("uis/kor/lobby/quest_main"), Window(eUIType.lobby_QuestMain, UILoadInfo.ParamFlag.main)]
public partial class uQuest_Main : UIBase, ILook
{
    private const int TitleText = 40004;
    private const string Pub = "hall_kitchen";
    private const float ListWidth = 262, BeamWidth = 18;

    [Ui] private uQuest_Main_Slot[] uiQuestList;
    [Ui] private InfiniteScroll<uQuest_Main_ScrollSlot> uiScrollList;
    [Ui] private SceneObject objNoItems_;

    /// <summary>
    /// One list for the whole life of the board: Refresh has it filled, and the scroll's cards read
    /// it by index.
    /// </summary>
    private readonly List<Qel.Shared.Item> numbers_ = [];

    Box ILook.Look()
    {
        const int InLine = 2;
        var board = Row(
                Grid(InLine, Several(out uiQuestList, PubMission.MaxMissionCount)).Gap(14).Grow(),
                Column(
                        Column(Heading("scrolls").Inked().Center(), Note("hint").Inked().Center()).Flush().On("paper").Pad(10, 5),
                        ListOf(out uiScrollList).OrEmpty(out objNoItems_, "none", "scroll")
                    )
                    .Tight()
                    .Width(ListWidth)
            )
            .Gap(14)
            .On("corkboard")
            .Pad(27, 25);
        // The cork is added once the board's element exists, and only then is the page wrapped
        // around it.
        SpreadCork(board.Element);
        return OpenPage(board.InLightTheme().WithFigureBeside(Pub, "m_mage_fire_305", "goods_crate_mail")).OnStage(Pub, PictureKinds.Room);
    }

    /// <summary>Crumbs between the beams, below all that hangs there.</summary>
    private static void SpreadCork(SceneObject board)
    {
        var cork = new SceneObject("cork", board, ui: true);
        // Drawn in by the width of the beams on each side, so the crumbs don't cover them.
        cork.Rect.Fill(BeamWidth);
        // Otherwise the row would lay the cork out as one more column beside the notes and the
        // list.
        cork.AddComponent<LayoutElement>().IgnoresLayout = true;
        // Siblings are drawn in order, so the first lies beneath the others.
        cork.Transform.SetAsFirstSibling();
        var crumbs = Looks.Panel(cork, "cork");
        (crumbs.Type, crumbs.Color) = (ImageType.Tiled, Color.White with { A = 0.4f });
    }

    public override IEnumerator OnCreateUI(object? param) =>
        uiScrollList.SetupAsync((index, card) => card.Init(numbers_[index].Id, numbers_[index].Count, false));

    /// <param name="param">The slot whose details are opened at once, or -1.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        // A slot without a mission ends in OpenQuestDetails without opening anything.
        if (param is int slot) OpenQuestDetails(slot);
        yield break;
    }

    /// <summary>
    /// Refresh runs on each showing, because no events are heard while the board is hidden.
    /// </summary>
    public override void OnShowUI()
    {
        Listen<PubMissionEvent>(OnPubMissionEvent);
        base.OnShowUI();
        Refresh();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(Energy | Gold | Dia | GreenDia | DefaultShortcut);
        uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, 0);
    }

    public void Refresh()
    {
        foreach (var (slot, line) in uiQuestList.Index()) line.Init(slot, PubMission.instance.GetMission(slot));
        // The list is filled before the scroll gets its size, or cards would be asked for by
        // indices of the old list.
        PubMission.instance.GetScrollItems(numbers_);
        objNoItems_.SetActive(numbers_.Count == 0);
        uiScrollList.Clear();
        uiScrollList.SetScrollSize(numbers_.Count, false);
    }

    public static void OpenQuestDetails(int slot)
    {
        // An empty slot has no details to show.
        if (PubMission.instance.GetMission(slot) is not { } mission) return;
        UIManager.OpenUI<uQuest_Details>(eUIType.lobby_QuestDetails, details =>
        {
            // Init fails if the mission has no table row, and the window that has just opened is
            // closed again rather than left blank.
            if (details != null && !details.Init(mission, slot)) details.OnClose();
        });
    }

    public void OnClose() => SceneManager.instance!.ChangePriviousView(null);

    private void OnPubMissionEvent(PubMissionEvent message)
    {
        if (
            message.eventType
            is PubMissionEvent.EventType.MissionStart
                or PubMissionEvent.EventType.MissionEnd
                or PubMissionEvent.EventType.MissionReset
        )
            Refresh();
        // Only a reset that names no earlier mission opens the details; one that replaces a
        // mission just refreshes the board. The refresh comes first, so the note is already up to
        // date behind the window.
        if (message is { eventType: PubMissionEvent.EventType.MissionReset, prevMission: 0 }) OpenQuestDetails(message.slotIndex);
    }
}

/// <summary>A stack of scrolls and what they ask for; a click asks whether to use one.</summary>
public class uQuest_Main_ScrollSlot : QelUIScenelet, ILook
{
    private const int MostStars = 6;

    /// <summary>
    /// Shared by all cards and kept while the program runs: scrolls whose missions take equally
    /// long format the text only once.
    /// </summary>
    private static readonly Dictionary<int, string> times = [];

    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText name_, time_, count_;
    [Ui] private SceneObject[] stars_;

    private int itemIndex_;

    Box ILook.Look()
    {
        var note = Row(
                Widget(out itemSlot_).Size(62),
                Column(
                        Label(out name_).KeepSize().Tint(Parchment.Ink),
                        Row([.. Several(out stars_, MostStars, static (out star, _) => Picture("star", 15).As(out star))]).Gap(1),
                        Row(
                                Picture("hourglass", 16),
                                Note(out time_).Tint(Parchment.Ink),
                                Space(),
                                Label(out count_).Tint(Parchment.Ink)
                            )
                            .Tight()
                    )
                    .Gap(2)
                    .Grow()
            )
            .On("card")
            .Pad(7, 5)
            .Height(84)
            .As(out Image touched)
            .As(out Button _)
            .OnClick(OnClick);
        // The background must catch the pointer itself, so that a click between the texts reaches
        // the button too.
        touched.RaycastTarget = true;
        return note;
    }

    /// <summary>
    /// The item's TypeValue is the index of the mission that the scroll brings, and name, time and
    /// stars come from that mission's row.
    /// </summary>
    public void Init(int itemIndex, int count, bool isSelected)
    {
        itemIndex_ = itemIndex;
        var scroll = ItemTable.GetData(itemIndex);
        var mission = PubTable.GetData(scroll.TypeValue);
        // The count is passed as 0 here, since it is written beside the time instead.
        uItemCardFunc.InitItem(itemSlot_, itemIndex, 0);
        itemSlot_.SetBottomObject(false);
        itemSlot_.SetSelectEffect(isSelected);
        // The item picture has a click of its own, so it is tied to the same handler as the card
        // around it.
        itemSlot_.onClick_ = OnClick;
        count_.text = NumberTexts.Of(count, "×{0}");
        name_.text = mission.Name.zorMissionString();
        if (!times.TryGetValue(mission.time, out string? time)) times[mission.time] = time = Utill.DateTime(mission.time);
        time_.text = time;
        // With an Evolve of 2 the first two of the six stars are lit.
        for (int i = 0; i < stars_.Length; i++) stars_[i].SetActive(i < mission.Evolve);
    }

    /// <summary>
    /// The event goes out first, so the mark has moved to this scroll by the time the item is used.
    /// </summary>
    public void OnClick()
    {
        PubMissionEvent.OnEvent_ClickScrollItem(itemIndex_);
        ItemHelper.UseQuestScrollItem(itemIndex_);
    }

    /// <summary>
    /// Each card listens for itself while it is enabled, so the board needn't know which scroll is
    /// marked.
    /// </summary>
    protected override void OnEnabled() => Listen<PubMissionEvent>(OnPubMissionEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnPubMissionEvent(PubMissionEvent message)
    {
        // Every listening card compares the index with its own: the clicked one gains the effect
        // and the one marked before loses it.
        if (message.eventType == PubMissionEvent.EventType.ClickScrollItem) itemSlot_.SetSelectEffect(message.itemIndex == itemIndex_);
    }
}
