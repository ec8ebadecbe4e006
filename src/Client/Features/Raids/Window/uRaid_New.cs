/*
 * Serves four contents in one window, told apart by the DungeonType that OnOpenUI takes from its
 * parameter. OnShowUI puts up the left list, turns on the one matching info panel and starts it,
 * then Refresh sets the backdrop, the sheet's colours and the boss skill. While the window is
 * shown, difficulty events run Refresh again and guild raid events choose the left list again. The
 * selected boss, zone and difficulty are read from the logic singletons, so the window and its
 * panels share them without passing them around.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>The window of raid, guild raid, subjugation and tower: the list, the chosen boss, and the content's panel.</summary>
[Template("uis/kor/lobby/raid"), Window(eUIType.lobby_Raid, UILoadInfo.ParamFlag.main)]
public partial class uRaid_New : UIBase, ILook
{
    public enum LeftUIType { BossList, RecordList, Max }

    private const float BarWidth = 416;

    [Ui] private PageBackdrop bossImage_;
    [Ui] private SceneObject skillSlot1Pos_, objTip_;
    [Ui] private Transform left_;
    [Ui] private uRaid_NormalRaid infoNormalRaid_;
    [Ui] private uRaid_GuildRaid infoGuildRaid_;
    [Ui] private uRaid_Subjugation infoSubjugation_;
    [Ui] private uRaid_Infinity infoInfinity_;
    [Ui] private uRaid_BossSkillSlot skillSlot1_;
    [Ui] private GuildRaidBossBar guildRaidBar_;

    /// <summary>
    /// Indexed by LeftUIType. A slot stays null until GetLeftUI first needs that list, and the list
    /// is then kept for later showings.
    /// </summary>
    private readonly uFrameBase?[] uiLeftList_ = new uFrameBase?[(int)LeftUIType.Max];
    private DungeonType dungeonType_ = DungeonType.None;
    private int selectDungeonDiff_;
    private LeftUIType eLeftUIType_;

    public DungeonType DungeonType => dungeonType_;

    /// <summary>
    /// Title and Help go to the top frame in SetBaseUI. A null PlayLog, as for the tower, means
    /// that opening the content is not logged.
    /// </summary>
    private (int Title, int Help, string? PlayLog) About => dungeonType_ switch
    {
        DungeonType.Raid => (LevelTexts.Raid, 3060, "enter_raid"),
        DungeonType.Guild_Raid => (39000, 5010, "enter_gdraid"),
        DungeonType.Subjugation => (5610, 3070, "enter_tb"),
        DungeonType.Infinity => (LevelTexts.EndlessTower, -1, null),
        _ => (0, 0, null),
    };

    /// <summary>The boss stands in his hall between the list and what is told of him.</summary>
    Box ILook.Look()
    {
        bossImage_ = PageBackdrop.Behind(ground: new(-34, -246), room: 2.02f);
        return OpenPage(Row(
            Place(out left_).Width(uRaidList.Width),
            Column(
                Row(Widget(out guildRaidBar_).Width(BarWidth).Height(84).Hidden()).Center(),
                Space(),
                Row(Row(Widget(out skillSlot1_), Label("special")).On("tooltip").Padded(8).Width(260).Height(80).As(out skillSlot1Pos_))
                    .Center(),
                Row(Picture("help", 28), Paragraph("tip").Sized(Letters.Small).Grow()).On("glass").Padded(10).As(out objTip_)).Grow(),
            Column(
                    Space(),
                    Layers(
                        Widget(out infoNormalRaid_).Hidden(),
                        Widget(out infoGuildRaid_).Hidden(),
                        Widget(out infoSubjugation_).Hidden(),
                        Widget(out infoInfinity_).Hidden()
                    )
                )
                .Width(RaidPanel.Width)).Grow());
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // Set before the base runs, since About and OnShowUI depend on it. A null parameter or one
        // of another type becomes None, for which no info panel is turned on.
        dungeonType_ = param as DungeonType? ?? DungeonType.None;
        return base.OnOpenUI(param);
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(About.Title, SortingOrder, OnClose, About.Help);

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowLeft();
        // Each panel is set on or off explicitly, so one left on by an earlier showing with
        // another type goes away.
        infoNormalRaid_.SceneObject.SetActive(dungeonType_ == DungeonType.Raid);
        infoGuildRaid_.SceneObject.SetActive(dungeonType_ == DungeonType.Guild_Raid);
        infoSubjugation_.SceneObject.SetActive(dungeonType_ == DungeonType.Subjugation);
        infoInfinity_.SceneObject.SetActive(dungeonType_ == DungeonType.Infinity);
        objTip_.SetActive(dungeonType_ is DungeonType.Raid or DungeonType.Guild_Raid);
        switch (dungeonType_)
        {
            case DungeonType.Raid:
                infoNormalRaid_.Init();
                Promotion.PlacementShow("EnterRaid");
                break;
            case DungeonType.Guild_Raid: infoGuildRaid_.Init(); break;
            case DungeonType.Subjugation: infoSubjugation_.Init(); break;
            case DungeonType.Infinity: infoInfinity_.Init(); break;
        }
        if (About.PlayLog is { } name) PlayLog.Event(name);
        Init();
        // Registered at each showing, because OnHideUI drops all listeners of this window.
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        // Only the current list needs hiding; GetLeftUI has already hidden the other one when it
        // switched.
        if (uiLeftList_[(int)eLeftUIType_] is { } left && left != null) left.Hide();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose()
    {
        // The guild view opens from the callback of the guild info request, so the window stays
        // until that has answered. The other contents go back to the challenge lobby at once.
        if (dungeonType_ == DungeonType.Guild_Raid)
            Qel.Logics.Guild.instance.RequestMyGuildInfo(static _ => SceneManager.instance!.ChangeView(eMainViewType.GuildView));
        else
            SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);
    }

    /// <summary>While a guild raid runs, its parties stand in place of the bosses.</summary>
    public uFrameBase GetLeftUI()
    {
        bool runs =
            dungeonType_ == DungeonType.Guild_Raid && GuildRaid.instance.eGuildRaidStatus != GuildRaid.GuildRaidStatus.GuildRaid_DeActive;
        eLeftUIType_ = runs ? LeftUIType.RecordList : LeftUIType.BossList;
        // With two lists, 1 - index names the other: 1 - 0 = 1 and 1 - 1 = 0. A third LeftUIType
        // would break this sum.
        if (uiLeftList_[1 - (int)eLeftUIType_] is { } other && other != null) other.Hide();
        // A reference into the array, so the assignment below also fills the slot and the next
        // call finds the list there.
        ref var panel = ref uiLeftList_[(int)eLeftUIType_];
        if (panel != null) return panel;
        panel = runs ? UIManager.CreateUIObject<uGuildRaid_Record>(left_)! : UIManager.CreateUIObject<uRaidList>(left_)!;
        panel.SceneObject.Rect.Fill();
        return panel;
    }

    public void Init() => Refresh(DifficultyOf(dungeonType_));

    public void Refresh(int difficulty)
    {
        // Stored before anything is drawn, because SetBossSkills reads it rather than taking a
        // parameter.
        selectDungeonDiff_ = difficulty;
        // Filled only in the branch with raid logic. For subjugation and tower it stays null,
        // which makes SetBossSkills hide the skill slot.
        DungeonTable? dungeon = null;
        if (IRaidLogic.Of(dungeonType_) is { } logic)
        {
            // The difficulty is the position in the row's DungeonIndex. If no boss is selected or
            // its dungeon is missing, the method stops here and the former backdrop and skill
            // remain.
            if (logic.SelectedTable is not { } row || (dungeon = DungeonTable.table_.FindData(row.DungeonIndex[difficulty])) is null)
            {
                QelDebug.LogError($"Invalid table inform (DungeonType: {dungeonType_}, Diff: {difficulty})");
                return;
            }
            ShowBoss(new(dungeon));
        }
        else if (dungeonType_ == DungeonType.Subjugation)
        {
            // Find has already logged a missing row, so returning is enough.
            if (uRaid_Subjugation.Find(Dungeon.instance.SelectSubjugation) is not { } row) return;
            ShowBoss(RaidBoss.Of(TableHelper.GetDungeonIndex(row, difficulty)));
        }
        else if (dungeonType_ == DungeonType.Infinity && ChapterTable.table_.FindData(Dungeon.instance.SelectInfinityZone) is not null)
        {
            // Takes no account of the difficulty: the tower's picture comes from the top floor of
            // the chosen zone.
            ShowBoss(new(uRaid_Infinity.TopFloor));
        }
        SetBossSkills(dungeon);
    }

    public void SetBossSkills(DungeonTable? dungeon)
    {
        // No dungeon counts as skill 0, and a skill of 0 or less hides the slot. This is why the
        // dungeon can be taken as present when the slot is filled below.
        int skill = dungeon is null ? 0 : new RaidBoss(dungeon).SpecialSkill(selectDungeonDiff_);
        skillSlot1Pos_.SetActive(skill > 0);
        if (skill > 0) skillSlot1_.Init(new RaidBoss(dungeon!).Unit, skill);
    }

    /// <summary>
    /// Types without a choice of difficulty get 0, so RaidInfoHelper is asked only about the three
    /// that have one.
    /// </summary>
    private static int DifficultyOf(DungeonType type) =>
        type is DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.Subjugation ? RaidInfoHelper.GetSelectedDifficulty(type) : 0;

    private void ShowBoss(RaidBoss boss)
    {
        bossImage_.ShowBoss(boss);
        // The left sheet takes its colours from the same boss as the backdrop, so both change
        // together.
        left_.DyeSheet(BossColours.Of(boss.Dungeon));
    }

    private void ShowLeft()
    {
        // Must come before eLeftUIType_ is read, since GetLeftUI is what sets it.
        var left = GetLeftUI();
        left.Show();
        bool runs = eLeftUIType_ == LeftUIType.RecordList;
        guildRaidBar_.SceneObject.SetActive(runs);
        // Only the boss list is told the content type; the record list is just shown.
        if (left is uRaidList bosses) bosses.Init(dungeonType_);
    }

    /// <summary>
    /// The event says which content has changed; the difficulty itself is read again from
    /// RaidInfoHelper.
    /// </summary>
    private void OnDungeonDifficulty(DungeonDifficulty chosen) => Refresh(DifficultyOf(chosen.DungeonType));

    private void OnGuildRaidEvent(GuildRaidEvent _)
    {
        // Choosing the list again lets the parties replace the bosses, or the reverse, when the
        // raid's status changes while the window is open.
        if (dungeonType_ == DungeonType.Guild_Raid) ShowLeft();
    }
}
