/*
 * Lets the player choose a subjugation and its difficulty and leads on to the battle entry. The
 * choice travels as a SubjugationEvent: a click on a slot sends it, the window stores the index
 * and shows the beast, the slots set their mark, and the info panel makes the dungeon ready.
 * Dungeon.instance holds the chosen index and the difficulty they share. The window has to listen
 * before it calls Init, because Init sends the event that fills the page.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The subjugations with enemies and rewards on one page. The lobby leads to them through <see cref="uRaid_New"/>
/// instead.</summary>
[Template("uis/kor/lobby/subjugation_main"), Window(eUIType.lobby_Subjugation, UILoadInfo.ParamFlag.main)]
public class uSubjugation : UIBase, ILook
{
    private const int HelpPage = 3070;

    [Ui] private PageBackdrop beast_;
    [Ui] private InfiniteScroll<uSubjugation_Slot> scroll_;
    [Ui] private uSubjugation_Info subjugationInfo_;

    /// <summary>
    /// Ascending table indices. A row number of the scroll is a position in this list, not a
    /// subjugation index.
    /// </summary>
    private List<int> tableIndices = [];

    /// <summary>The chosen beast stands at its place between the list and what is told of it.</summary>
    Box ILook.Look()
    {
        beast_ = PageBackdrop.Behind(ground: new(-54, -236), room: 2.02f);
        return OpenPage(Row(
            ListOf(out scroll_).WithoutTray(6).Width(uRaidList.Width),
            Space(),
            Column(
                    Space(),
                    Column(Widget(out subjugationInfo_), Button(OnSubjugation, Texts.SetOff).Main().Height(60)).Gap(8).On("window").Pad(14)
                )
                .Width(uSubjugation_Info.Width)).Grow());
    }

    public override IEnumerator OnCreateUI(object? param) => scroll_.SetupAsync(OnCallback_ScrollItemSetup);

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.Subjugation, SortingOrder, OnClose, HelpPage);

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<SubjugationEvent>(OnSubjugationEvent);
        Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void Init()
    {
        tableIndices = [.. RaidInfoHelper.GetBossTableList(DungeonType.Subjugation).Order()];
        // The first one is chosen only if the kept choice is below 1. With an empty list the
        // choice stays as it is, and the event below carries that value.
        if (Dungeon.instance.SelectSubjugation < 1 && tableIndices is [var first, ..]) Dungeon.instance.SelectSubjugation = first;
        // The indices must be in place before the scroll is sized, because the row callback reads
        // them.
        scroll_.Clear();
        scroll_.SetScrollSize(tableIndices.Count, false);
        // Sent even if the choice has not changed, since the beast and the info panel are filled
        // only in answer to it.
        SubjugationEvent.OnSelectSubjugation(Dungeon.instance.SelectSubjugation);
    }

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    public void OnSubjugation() => SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);

    private void OnCallback_ScrollItemSetup(int index, uSubjugation_Slot item)
    {
        // A row beyond the end of the list is left untouched.
        if (index < tableIndices.Count) item.Init(tableIndices[index], tableIndices[index] == Dungeon.instance.SelectSubjugation);
    }

    private void OnSubjugationEvent(SubjugationEvent chosen)
    {
        Dungeon.instance.SelectSubjugation = chosen.SubjugationIndex;
        // The choice is stored before the table is searched, so an index without a row is still
        // kept, while the beast and the panel's colour stay as they were.
        if (SubjugationTable.table_.FindData(chosen.SubjugationIndex) is not { } row) return;
        var boss = RaidBoss.Of(TableHelper.GetDungeonIndex(row, (int)Dungeon.instance.SubjugationDungeonDifficulty));
        beast_.ShowBoss(boss);
        subjugationInfo_.DyeSheet(BossColours.Of(boss.Dungeon));
    }
}

[Template("uis/kor/lobby/subjugation_slot")]
public partial class uSubjugation_Slot : BossSlot, ILook
{
    private int subjugationIndex_;

    protected override GlintManager.eEffectTag? SelectEffect => GlintManager.eEffectTag.RaidSlot_Select;

    Box ILook.Look() => Frame(OnSelectSlot);

    public void Init(int subjugationIndex, bool isSelected)
    {
        subjugationIndex_ = subjugationIndex;
        // A row whose index is not above 0 counts as missing. The slot is then hidden and keeps
        // its former look.
        bool exists = SubjugationTable.GetData(subjugationIndex).Index > 0;
        SceneObject.SetActive(exists);
        if (!exists) return;
        ShowBoss(DungeonType.Subjugation, subjugationIndex);
        SetSelected(isSelected);
    }

    public void OnSelectSlot() => SubjugationEvent.OnSelectSubjugation(subjugationIndex_);

    /// <summary>
    /// BossSlot.OnDisabled ends the listening.
    /// </summary>
    protected override void OnEnabled() => Listen<SubjugationEvent>(OnSubjugationEvent);

    private void OnSubjugationEvent(SubjugationEvent chosen) => SetSelected(chosen.SubjugationIndex == subjugationIndex_);
}

/// <summary>The chosen subjugation, which it makes the battle's dungeon.</summary>
[Template("uis/kor/lobby/subjugation_info")]
public partial class uSubjugation_Info : QelUIScenelet, ILook
{
    [Ui] private Dropdown dropdown_;
    [Ui] private uRaid_BossInfo_Subjugation details_;

    private int subjugationIndex_;

    /// <summary>
    /// Read from Dungeon at each use, so no copy can fall behind after a change.
    /// </summary>
    private static int Difficulty => (int)Dungeon.instance.SubjugationDungeonDifficulty;

    public const float Width = 440;

    Box ILook.Look() => Column(Widget(out details_), Widget(out dropdown_)).Gap(8);

    public void Init(int subjugationIndex)
    {
        // Kept before the check, because OnDifficulty calls Init again with it. An index below 1
        // or without a row leaves dungeon, details and dropdown unchanged.
        subjugationIndex_ = subjugationIndex;
        if (subjugationIndex < 1 || SubjugationTable.table_.FindData(subjugationIndex) is not { } row) return;
        // Each difficulty leads to a dungeon of its own, so both the chosen row and the difficulty
        // are needed to find it.
        int dungeon = TableHelper.GetDungeonIndex(row, Difficulty);
        Dungeon.instance.SetDungeonReady(dungeon, false);
        details_.Refresh(subjugationIndex, Difficulty, dungeon);
        // Range takes a count, so the 1 is added to include Hell. The options start at 0, which
        // makes an option's place equal to its difficulty, and OnDifficulty relies on that.
        dropdown_.SetOptions(Enumerable.Range(0, (int)Dungeon.Difficulty.Hell + 1).Select(RaidBoss.DifficultyName));
        // Set after the options, so that the current difficulty has an entry to point to.
        dropdown_.SetSilently(Difficulty);
    }

    public void OnDifficulty(int difficulty)
    {
        // Choosing the current difficulty again does no work.
        if (difficulty == Difficulty) return;
        DungeonDifficulty.SetDifficulty(DungeonType.Subjugation, difficulty);
        // Init reads the difficulty back from Dungeon, so SetDifficulty has to come first.
        Init(subjugationIndex_);
    }

    /// <summary>
    /// Added at creation and not in OnEnabled, so that showing the panel again does not add the
    /// handler twice.
    /// </summary>
    protected override void OnCreated() => dropdown_.OnValueChanged.Add(OnDifficulty);

    protected override void OnEnabled() => Listen<SubjugationEvent>(OnSubjugationEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnSubjugationEvent(SubjugationEvent chosen) => Init(chosen.SubjugationIndex);
}
