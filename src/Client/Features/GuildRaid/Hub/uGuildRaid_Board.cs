/*
 * Shows the chosen boss with his health, powers and skills, and below them either the cost of a
 * new raid or the progress of the active one. The choice itself lives in GuildRaid: a boss picked
 * in the list or a difficulty picked in the dropdown is written there first, and RefreshUI then
 * draws everything from it. Init also decides whether the difficulty can be chosen, so it has to
 * run again when a raid begins or ends. Health alone is redrawn by SetBossCurrentHP.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The chosen boss in depth, above what a raid on him costs or how the running one stands.</summary>
[Template("uis/kor/lobby/guildraid_board")]
public class uGuildRaid_Board : uFrameBase, ILook
{
    private const float FactsWidth = 372;
    /// <summary>
    /// HiddenSkillGroup is matched in a pattern, so it has to stay a constant.
    /// </summary>
    private const int MostSkills = 8, HiddenSkillGroup = 10, PartyText = 1300242;

    [Ui] private Image bossHpBar_;
    [Ui] private QelText bossTitle_, bossName_, bossDesc_, bossHp_, minimumBattlePower_, recommendBattlePower_, diffText_, time_;
    [Ui] private SceneObject remains_, difficulty_;
    [Ui] private ToggleBG rewardAvailableText_;
    [Ui] private DropdownEx dropdown_;
    [Ui] private BossMarks marks_;
    [Ui] private List<uRaid_BossSkillSlot> skillSlots_;
    [Ui] private uGuildRaid_Board_CreateInfo createInfo_;
    [Ui] private uGuildRaid_Board_ProgressInfo progressInfo_;

    /// <summary>The hall behind the window, where the boss stands.</summary>
    internal PageBackdrop? bossImage_ { get; set; }

    private static GuildRaid Logic => GuildRaid.instance;

    Box ILook.Look()
    {
        // Made ahead of the layout, because the slots are spread into a row together with their
        // caption.
        var skills = Several(out skillSlots_, MostSkills);
        var board = Column(
                Row(
                        Column(
                                Note(out bossTitle_),
                                Row(Heading(out bossName_).Hug(), Tag(Label(out diffText_)).As(out difficulty_)),
                                Widget(out dropdown_)
                            )
                            .Flush()
                            .Left()
                            .Width(250),
                        Column(
                                Row(
                                    Note("damage").Grow(),
                                    Row(Picture("hourglass", 22), Label(out time_).Tint(Theme.Gold).Hug()).Tight().Hug().As(out remains_)
                                ),
                                GuildRaidBossBar.Health(out bossHpBar_, out bossHp_),
                                Either(out rewardAvailableText_, Note("beaten").Tint(Theme.Gold), Note("unbeaten"))
                            )
                            .Tight()
                            .Grow()
                    )
                    .Gap(18)
                    .On("window")
                    .Pad(22, 14),
                Row(
                        Space(),
                        Column(
                                Space(),
                                Column(
                                        Paragraph(out bossDesc_).Top(),
                                        Row(Widget(out marks_)),
                                        Column(
                                                Fact("RaidPanel.minimum", out minimumBattlePower_),
                                                Fact("PowerCheck.advised", out recommendBattlePower_)
                                            )
                                            .Tight(),
                                        Row([Note("uRaid_BossInfo_Raid.skills").Width(52), .. skills]).Tight(),
                                        Divider(),
                                        Widget(out createInfo_),
                                        Widget(out progressInfo_).Hidden()
                                    )
                                    .Gap(9)
                                    .On("window")
                                    .Pad(24, 22)
                            )
                            .Width(FactsWidth)
                    )
                    .Grow()
            );
        // Possible only after the layout above has assigned dropdown_. The handler is bound by
        // name, so nameof keeps the binding right when it is renamed.
        dropdown_.OnValueChanged.Bind(this, nameof(OnDifficulty));
        return board;
    }

    public void Init()
    {
        // The difficulty can be chosen only before a raid; during one, a plain label takes the
        // place of the dropdown.
        dropdown_.SceneObject.SetActive(!Logic.IsActive);
        difficulty_.SetActive(Logic.IsActive);
        RefreshUI();
    }

    public void RefreshUI()
    {
        // Without a chosen row the board keeps what it showed, and Boss isn't read.
        if (Logic.SelectedTable is not { } row) return;
        var boss = Logic.Boss;
        SetDropDownButtons(row);
        if (bossImage_ is { } hall) hall.ShowBoss(boss);
        marks_.DyeSheet(BossColours.Of(boss.Dungeon));
        marks_.Show(boss.Unit);
        (bossTitle_.text, bossName_.text, bossDesc_.text) = (boss.Title, boss.Name, boss.Description);
        minimumBattlePower_.text = boss.StandardPower;
        recommendBattlePower_.text = $"{boss.StandardPower} × {PartyText.zorSystemString()}";
        SetBossCurrentHP();
        SetBossSkills(boss.Unit);
        createInfo_.SceneObject.SetActive(!Logic.IsActive);
        progressInfo_.SceneObject.SetActive(Logic.IsActive);
        remains_.SetActive(Logic.IsActive);
        // The progress panel gets the action that writes the time, so the board needs no timer of
        // its own for the phase line.
        if (Logic.IsActive) progressInfo_.Init(() => time_.text = GuildRaidActions.PhaseLine());
        else createInfo_.Init(boss.Dungeon);
    }

    public void SetBossCurrentHP()
    {
        // The bar fills with the damage dealt instead of emptying with the health left: 250 of
        // 1000 gives 25% and a Fill of 0.25. The test for hp below 1 prevents a division by zero
        // and leaves the old figures standing. At 1000 of 1000 the toggle turns on.
        var (damage, hp) = (Logic.ShownDamage, Logic.Boss.MaxHP);
        if (hp < 1) return;
        (bossHp_.text, bossHpBar_.Fill) = (
            $"{Utill.GetNumericString(damage)} / {Utill.GetNumericString(hp)} ({damage * 100 / hp}%)",
            (float)damage / hp
        );
        rewardAvailableText_.OnToggle(damage >= hp);
    }

    public void OnDifficulty(int difficulty)
    {
        // The position in the dropdown is cast directly to a difficulty, so the options must stay
        // in the order of the enum's values.
        Logic.SelectDifficulty((Dungeon.Difficulty)difficulty);
        RefreshUI();
    }

    protected override void OnEnabled()
    {
        Listen<RaidLobbyEvent>(OnRaidLobbyEvent);
        Listen<GuildRaidEvent>(OnBossHPEvent);
    }

    protected override void OnDisabled() => ListenNoMore();

    private void SetDropDownButtons(BossRaidTable row)
    {
        // The first index below 1 ends the list: 501, 502, 0, 504 offers two difficulties.
        // Stopping there keeps position and difficulty equal; merely filtering out the 0 would
        // move 504 from position 3 to 2, and OnDifficulty would choose the wrong one.
        dropdown_.SetOptions(
            row.DungeonIndex.TakeWhile(static dungeon => dungeon >= 1).Select(static (_, difficulty) => RaidBoss.DifficultyName(difficulty))
        );
        // Set without a notice, since OnDifficulty calls RefreshUI and that leads back here.
        dropdown_.SetSilently((int)Logic.SelectedDifficulty);
        diffText_.text = RaidBoss.DifficultyName((int)Logic.SelectedDifficulty);
    }

    private void SetBossSkills(UnitTable unit)
    {
        // The rank skill comes last. Ids of 0 or less, ids that the table lacks and skills of the
        // hidden group are dropped before slots are given out, so no gaps appear between the
        // icons.
        var skills = Logic.Boss.Skills.Append(unit.RankSkill)
            .Where(static skill => skill > 0 && SkillTable.table_.FindData(skill) is { SkillGroup: not HiddenSkillGroup }).ToList();
        // With five skills, slots 0 to 4 are filled and the other three hidden. Skills beyond
        // MostSkills have no slot and aren't shown.
        foreach (var (place, slot) in skillSlots_.Index())
        {
            slot.SceneObject.SetActive(place < skills.Count);
            if (place < skills.Count) slot.Init(unit, skills[place]);
        }
    }

    private void OnRaidLobbyEvent(RaidLobbyEvent chosen)
    {
        // The choice goes into the logic first, because RefreshUI reads the boss from there.
        Logic.SelectTabNum(chosen.BossIndex);
        RefreshUI();
    }

    private void OnBossHPEvent(GuildRaidEvent news)
    {
        // Other kinds of this event reach the board through the page, whose Init calls the board's
        // Init.
        if (news.eventType == GuildRaidEvent.EventType.RefeshBossHP) SetBossCurrentHP();
    }
}

/// <summary>
/// Shows the main reward and the cost of a raid that isn't running yet; the board calls Init again
/// for each newly chosen dungeon.
/// </summary>
public class uGuildRaid_Board_CreateInfo : uFrameBase, ILook
{
    private const int RewardTitle = 1300341;

    [Ui] private GuildRaidCost cost_;
    [Ui] private ItemRow rewardSlot_;
    [Ui] private QelText rewardItemName_;
    /// <summary>
    /// The item in the slot, kept for the popup that OnClickRewardPopup opens later.
    /// </summary>
    private int rewardIndex_;

    Box ILook.Look() => Column(
        Row(
            Rewards(out rewardSlot_).Width(72),
            GuildLooks.Figure(Texts.MainReward, Label(out rewardItemName_)),
            IconButton("search", OnClickRewardPopup)
        ),
        Widget(out cost_));

    public void Init(DungeonTable dungeon)
    {
        SetClearReward(dungeon);
        cost_.SetActiveCost(dungeon);
    }

    public void OnClickRewardPopup() =>
        UIManager.OpenUI(
            eUIType.lobby_RaidRewardPopup,
            new uRaidRewardPopup.Param
            {
                dungeonType = DungeonType.Guild_Raid,
                itemTableIndex = rewardIndex_,
                titleStringIndex = RewardTitle,
                descStringIndex = Texts.MainReward,
            }
        );

    private void SetClearReward(DungeonTable dungeon)
    {
        var drops = DungeonDropTable.table_.FindData(dungeon.Droplink);
        // A dungeon without a row of drops hides the slot and is logged; the lookup below then
        // runs with index 0 instead of failing on null.
        rewardSlot_.SceneObject.SetActive(drops is not null);
        if (drops is null) QelDebug.Log($"DungeonDropTable is null! [ index : {dungeon.Droplink} ]");
        if (ItemTable.table_.FindData(drops?.WinItemIndex01 ?? 0) is not { } item) return;
        // The index is stored in the same step that shows the item, so the popup explains the item
        // in the slot.
        rewardSlot_.ShowRewards((rewardIndex_ = item.Index, 0));
        rewardItemName_.SetLevelString(item.ItemName);
    }
}

/// <summary>
/// Shows the progress of the active raid beside a button for the contributions, and lets the board
/// hook in its own text.
/// </summary>
public class uGuildRaid_Board_ProgressInfo : uFrameBase, ILook
{
    [Ui] private GuildRaidProgress progress_;

    Box ILook.Look() => Row(Widget(out progress_).Grow(), IconButton("cup", OnContribution));

    /// <param name="refreshed">Shows what else changes with every second.</param>
    public void Init(Action refreshed)
    {
        // Set before the refresh, so that the action is already in place when RefreshProgress
        // runs.
        progress_.Refreshed = refreshed;
        progress_.RefreshProgress();
    }

    public void OnContribution() => GuildRaidActions.ShowContributions();
}
