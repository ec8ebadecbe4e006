/*
 * Shows the chosen raid boss at the chosen difficulty: texts, health, power, skills, rewards and
 * matching hours. Raid.instance keeps boss and difficulty, and the sheet reads them from there.
 * Init and each RaidLobbyEvent run RefreshDropdown and then Refresh, in that order, because the
 * first may put the difficulty back to 0. A choice in the dropdown stores the difficulty and needs
 * Refresh alone, since the raid is the same.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>All about the chosen raid boss at the chosen difficulty, for <see cref="uRaid"/>.</summary>
[Template("uis/kor/lobby/raid_bossinfo")]
public partial class uRaidList_BossInfo : uFrameBase, ILook
{
    private const int RewardsTitle = 1300161, MostSkills = 5;
    private const float Names = 96, SheetWidth = 444, WidestPage = 1400, DifficultyWidth = 300;

    [Ui] private QelText bossTitle_, bossName_, bossDesc_, bossHP_, bossBattlePoint_, recommenRaidCP_, bossBattlePointMin_;
    [Ui] private UIProgressbar bossHPBar_;
    [Ui] private Dropdown dropdown_;
    [Ui] private List<uRaid_BossSkillSlot> skillSlots_;
    [Ui] private Transform rewardSlotPos_;
    [Ui] private BossMarks marks_;
    [Ui] private RaidHours remainTimeText_;
    [Ui] private DropCards rewardScroll_;

    private uItemCard? rewardSlot_;
    /// <summary>
    /// The main reward of the shown dungeon, or 0 without a drop table. The tooltip and the reward
    /// popup both use it, so SetReward has to run before them.
    /// </summary>
    private int rewardIndex_;

    /// <summary>The hall behind the window, where the boss stands.</summary>
    internal PageBackdrop? bossImage_ { get; set; }

    public bool IsGuildRaid { get; private set; }
    public bool isRaidOpen { get; private set; }

    /// <summary>
    /// Read from Raid.instance each time, so a reset in RefreshDropdown is seen by the very next
    /// call.
    /// </summary>
    private static int Difficulty => (int)Raid.instance.RaidDifficulty;

    // Between the difficulty and the sheet the boss is seen.
    Box ILook.Look() => Row(
        Column(Space(), Row(Widget(out dropdown_).Width(DifficultyWidth)).Center()).Grow(),
        Column(
                Space(),
                Column(
                        Row(
                            Column(Note(out bossTitle_), Heading(out bossName_).Tint(Theme.Gold)).Flush().Left().Grow(),
                            Widget(out marks_)
                        ),
                        Row(
                            Picture("heart", 24),
                            Gauge(out bossHPBar_).Height(32).Over(Value(out bossHP_).Center().Edged().Width(300)).Grow()
                        ),
                        Paragraph(out bossDesc_).Top(),
                        Row(
                                Power("RaidPanel.minimum", out bossBattlePointMin_),
                                Power("standard", out bossBattlePoint_),
                                Power("StagePanel.power", out recommenRaidCP_).Grow(1.3f)
                            )
                            .On("inset")
                            .Pad(12, 6),
                        Row([Note("uRaid_BossInfo_Raid.skills").Width(Names), .. Several(out skillSlots_, MostSkills), Space()]),
                        Row(
                            Note(Texts.MainReward).Width(Names),
                            Card(out rewardSlotPos_, 64),
                            IconButton("list", OnClickRewardPopup),
                            Space()
                        ),
                        Row(Note("StagePanel.drops").Width(Names), Widget(out rewardScroll_).Grow()),
                        Widget(out remainTimeText_)
                    )
                    .Gap(8)
                    .On("window")
                    .Pad(20)
            )
            .Width(SheetWidth)).Width(900, WidestPage).Height(540);

    private static Box Power(Words name, out QelText power) => Column(Note(name), Value(out power, nameof(power))).Flush().Left().Grow();

    public void Init(bool isGuildRaid, bool isOpen)
    {
        (IsGuildRaid, isRaidOpen) = (isGuildRaid, isOpen);
        RefreshDropdown();
        // Difficulty is read only here, after RefreshDropdown may have changed it.
        Refresh(Difficulty);
        remainTimeText_.SetRemainTime();
    }

    public void RefreshDropdown()
    {
        // With no raid chosen the array is empty, and so is the dropdown.
        int[] dungeons = Raid.instance.SelectedTable?.DungeonIndex ?? [];
        // Falls back to 0 if a dungeon up to the current difficulty is missing. With indices 501,
        // 502, 0 and difficulty 2, the first three are tested and the 0 causes the reset; at
        // difficulty 1 only two are tested and it stays.
        if (dungeons.Take(Difficulty + 1).Any(static dungeon => dungeon < 1)) DungeonDifficulty.SetDifficulty(DungeonType.Raid, 0);
        // Only difficulties with a dungeon are offered. OnDifficulty takes an option's place as
        // the difficulty, so the filled indices must stand without a gap from the start.
        dropdown_.SetOptions(
            dungeons.Index().Where(static entry => entry.Item > 0).Select(static entry => RaidBoss.DifficultyName(entry.Index))
        );
        dropdown_.SetSilently(Difficulty);
    }

    public void Refresh(int difficulty)
    {
        // With no raid chosen the sheet keeps what it showed before.
        if (Raid.instance.SelectedTable is not { } row) return;
        var boss = RaidBoss.Of(row, difficulty);
        // The backdrop belongs to the page and may be absent; the rest of the sheet works without
        // it.
        if (bossImage_ is { } hall) hall.ShowBoss(boss);
        marks_.DyeSheet(BossColours.Of(boss.Dungeon));
        marks_.Show(boss.Unit);
        (bossTitle_.text, bossName_.text, bossDesc_.text) = (boss.Title, boss.Name, boss.Description);
        // A guild raid is shown with 0 health and an empty bar, an ordinary one with full health;
        // the maximum is the same figure in both.
        bossHP_.text = string.Format(
            Texts.OutOf.zorSystemString(),
            Utill.GetNumericString(IsGuildRaid ? 0 : boss.MaxHP),
            Utill.GetNumericString(boss.MaxHP)
        );
        bossHPBar_.SetProgressColor(Color.Hex("F2566B"));
        bossHPBar_.Value = IsGuildRaid ? 0 : 1;
        bossBattlePoint_.text = boss.StandardPower;
        recommenRaidCP_.text = boss.RecommendedPower;
        bossBattlePointMin_.text = boss.MinimumPower;
        uRaid_BossSkillSlot.SetBossSkills(skillSlots_, boss);
        SetReward(boss.Dungeon);
    }

    public void SetReward(DungeonTable dungeon)
    {
        rewardIndex_ = Raid.GetRaidDungeonDropTable(dungeon)?.WinItemIndex01 ?? 0;
        // The main reward has its own card, so it is left out of the drops, as is gold.
        rewardScroll_.Show(dungeon, without: [rewardIndex_, ItemCode.Gold]);
        // The card is made once and then refilled, so changing the boss does not pile up cards.
        if (rewardSlot_ == null) rewardSlot_ = uItemCard.CreateUI(rewardSlotPos_, uItemCard.Size.Small)!;
        EntryCard.ShowItem(rewardSlot_, ItemTable.GetData(rewardIndex_), null);
        rewardSlot_.onClick_ = OnClickReward;
    }

    public void OnDifficulty(int difficulty)
    {
        if (difficulty == Difficulty) return;
        DungeonDifficulty.SetDifficulty(DungeonType.Raid, difficulty);
        // The new value is passed on directly; the dropdown already shows it.
        Refresh(difficulty);
    }

    public void OnRequestMatch()
    {
        var raid = Raid.instance;
        if (raid.SelectedTable is not { } row) return;
        // Difficulty indexes the array directly, so it must lie within the row's dungeons. The
        // dungeon is made ready before tickets and storage are checked, and the matching opens
        // only if that check passes.
        Dungeon.instance.SetDungeonReady(row.DungeonIndex[Difficulty], false);
        if (Raid.CheckTicketAndStorage()) uRaidMatching.Open(DesignConfig.GlobalDataConfig.Config.deathMatchPartyCount);
    }

    /// <summary>
    /// The type Raid sends the item to the popup's ordinary list, and the title index is above 0,
    /// so titleString is not needed.
    /// </summary>
    public void OnClickRewardPopup() => UIManager.OpenUI(eUIType.lobby_RaidRewardPopup, new uRaidRewardPopup.Param
    {
        dungeonType = DungeonType.Raid, itemTableIndex = rewardIndex_, titleStringIndex = RewardsTitle, descStringIndex = Texts.MainReward,
    });

    public void OnClickReward() => Qel.Helpers.ItemHelper.OnItemTooltip(rewardIndex_, false);

    /// <summary>
    /// Added once at creation, so hiding and showing the sheet does not double the handler.
    /// </summary>
    protected override void OnCreated() => dropdown_.OnValueChanged.Add(OnDifficulty);

    protected override void OnEnabled() => Listen<RaidLobbyEvent>(OnRaidLobbyEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnRaidLobbyEvent(RaidLobbyEvent chosen)
    {
        // The list stores the same choice from this event. Storing it here too makes the sheet
        // right whichever of them hears it first.
        Raid.instance.SelectBoss(chosen.BossIndex);
        // The new raid may lack the current difficulty, so this runs before Refresh reads it.
        RefreshDropdown();
        Refresh(Difficulty);
    }
}
