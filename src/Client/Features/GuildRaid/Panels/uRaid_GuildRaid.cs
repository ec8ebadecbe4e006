using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>The guild's boss in the raid window: what opening a raid costs or, while one runs, how it stands.</summary>
public class uRaid_GuildRaid : RaidPanel, ILook
{
    private const int MostSkills = 4;

    [Ui] private QelText bossTitle_, bossName_, bossDesc_, recommendBattlePower_;
    [Ui] private List<uRaid_BossSkillSlot> skillSlots_;
    [Ui] private uRaid_GuildRaid_Inactive uiInactive_;
    [Ui] private uRaid_GuildRaid_Active uiActive_;

    protected override DungeonType DungeonType => DungeonType.Guild_Raid;

    Box ILook.Look() => Sheet(
        Header(Label(out bossTitle_), Heading(out bossName_)), Paragraph(out bossDesc_).Top(), DifficultyRow(),
        Row([
                Column(Note("StagePanel.power"), Value(out recommendBattlePower_)).Flush().Grow(),
                Note("uRaid_BossInfo_Raid.skills"), .. Several(out skillSlots_, MostSkills),
            ])
            .Tight(),
        Divider(), Widget(out uiInactive_), Widget(out uiActive_).Hidden());

    public void Init() => RefreshUI((int)GuildRaid.instance.SelectedDifficulty);

    public void RefreshUI(int diff)
    {
        var (boss, isActive) = (GuildRaid.instance.Boss, GuildRaid.instance.IsActive);
        bossTitle_.text = boss.Title;
        bossName_.text = boss.Name;
        bossDesc_.text = boss.Description;
        recommendBattlePower_.text = boss.StandardPower;
        uRaid_BossSkillSlot.SetBossSkills(skillSlots_, boss);
        ShowDifficulty(diff, isFixed: isActive);
        uiInactive_.SceneObject.SetActive(!isActive);
        uiActive_.SceneObject.SetActive(isActive);
        if (isActive) uiActive_.Init();
        else uiInactive_.Init(boss.Dungeon);
    }

    protected override void OnEnabled()
    {
        Listen<DungeonDifficulty>(OnDungeonDifficulty);
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
    }

    private void OnDungeonDifficulty(DungeonDifficulty _) => Init();

    private void OnGuildRaidEvent(GuildRaidEvent news)
    {
        if (news.eventType != GuildRaidEvent.EventType.RefeshBossHP) Init();
    }
}

public class uRaid_GuildRaid_Inactive : QelUIScenelet, ILook
{
    [Ui] private GuildRaidCost cost_;

    Box ILook.Look() => Column(Widget(out cost_), Button(OnCreateRaid).Main().Height(62).Width(RaidPanel.Width - 28));

    public void Init(DungeonTable dungeon) => cost_.SetActiveCost(dungeon);

    public void OnCreateRaid() => GuildRaidActions.Create();
}

public class uRaid_GuildRaid_Active : QelUIScenelet, ILook
{
    [Ui] private GuildRaidProgress progress_;
    [Ui] private CanvasGroup ways_;

    Box ILook.Look() => Column(
        Row(Widget(out progress_).Grow(), IconButton("cup", OnContributionInfo)),
        Row(Button(OnInviteGuildMemeber).Height(56).Grow(), Button(OnMatching, "RaidPanel.match").Main().Height(56).Grow()).As(out ways_));

    public void Init()
    {
        progress_.RefreshProgress();
        ways_.Alpha = GuildRaid.instance.eGuildRaidStatus == GuildRaid.GuildRaidStatus.GuildRaid_Progress ? 1 : 0.45f;
    }

    public void OnContributionInfo() => GuildRaidActions.ShowContributions();
    public void OnInviteGuildMemeber() => GuildRaidActions.Invite();
    public void OnMatching() => GuildRaidActions.Match();
}
