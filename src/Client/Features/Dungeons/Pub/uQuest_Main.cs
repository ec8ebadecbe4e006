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
[Template("uis/kor/lobby/quest_main")]
public partial class uQuest_Main : UIBase, ILook
{
    private const int TitleText = 40004;
    private const string Pub = "hall_kitchen";

    [Ui] private uQuest_Main_Slot[] uiQuestList;
    [Ui] private InfiniteScroll<uQuest_Main_ScrollSlot> uiScrollList;
    [Ui] private SceneObject objNoItems_;

    private readonly List<Qel.Shared.Item> numbers_ = [];

    Box ILook.Look()
    {
        const int InLine = 2;
        return PageAt(Pub, Row(
            Grid(InLine, Several(out uiQuestList, PubMission.MaxMissionCount)).On("board").Pad(14, 10).Grow(),
            Column(Heading("scrolls"), Note("hint"), ListOf(out uiScrollList).OrEmpty(out objNoItems_, "none", "scroll"))
                .Tight()
                .Width(216)).InCompany(Pub, "m_mage_fire_305", "goods_crate_mail"));
    }

    public override IEnumerator OnCreateUI(object? param) =>
        uiScrollList.SetupAsync((index, card) => card.Init(numbers_[index].Id, numbers_[index].Count, false));

    /// <param name="param">The slot whose details are opened at once, or -1.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is int slot) OpenQuestDetails(slot);
        yield break;
    }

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
        PubMission.instance.GetScrollItems(numbers_);
        objNoItems_.SetActive(numbers_.Count == 0);
        uiScrollList.Clear();
        uiScrollList.SetScrollSize(numbers_.Count, false);
    }

    public static void OpenQuestDetails(int slot)
    {
        if (PubMission.instance.GetMission(slot) is not { } mission) return;
        UIManager.OpenUI<uQuest_Details>(eUIType.lobby_QuestDetails, details =>
        {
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
        if (message is { eventType: PubMissionEvent.EventType.MissionReset, prevMission: 0 }) OpenQuestDetails(message.slotIndex);
    }
}

/// <summary>A stack of scrolls; a click asks whether to use one.</summary>
public class uQuest_Main_ScrollSlot : QelUIScenelet, ILook
{
    [Ui] private uItemCard itemSlot_;

    private int itemIndex_;

    Box ILook.Look() => Column(Widget(out itemSlot_).Size(92)).Size(92);

    public void Init(int itemIndex, int count, bool isSelected)
    {
        itemIndex_ = itemIndex;
        uItemCardFunc.InitItem(itemSlot_, itemIndex, count);
        itemSlot_.SetSelectEffect(isSelected);
        itemSlot_.onClick_ = OnClick;
    }

    public void OnClick()
    {
        PubMissionEvent.OnEvent_ClickScrollItem(itemIndex_);
        ItemHelper.UseQuestScrollItem(itemIndex_);
    }

    protected override void OnEnabled() => Listen<PubMissionEvent>(OnPubMissionEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnPubMissionEvent(PubMissionEvent message)
    {
        if (message.eventType == PubMissionEvent.EventType.ClickScrollItem) itemSlot_.SetSelectEffect(message.itemIndex == itemIndex_);
    }
}
