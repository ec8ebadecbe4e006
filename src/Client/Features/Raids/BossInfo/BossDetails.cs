using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The boss of a raid, guild raid or world raid in the boss popup.</summary>
public class uRaid_BossInfo_Raid : QelUIScenelet, ILook
{
    private const int MostSkills = 6, MostRewards = 8;

    [Ui] private BossMarks marks_;
    [Ui] private QelText bossTitle_, bossName_, bossDesc_, bossHP_, minimumBattlePower_, recommendBattlePower_;
    [Ui] private UIProgressbar hpProgress_;
    [Ui] private List<uRaid_BossSkillSlot> skillSlots_;
    [Ui] private SceneObject minimum_, skillSlot1Pos_, drops_;
    [Ui] private uRaid_BossSkillSlot skillSlot1_;
    [Ui] private List<uItemGuideSlot> rewardScroll_;

    Box ILook.Look() => Panel(
        Row(
            Column(Label(out bossTitle_).Tint(Theme.Muted), Heading(out bossName_).Tint(Theme.Gold)).Flush().Left().Grow(),
            Widget(out marks_)
        ),
        Row(Picture("heart", 24), Gauge(out hpProgress_).Height(32).Over(Value(out bossHP_).Center().Edged().Width(320)).Grow()),
        Paragraph(out bossDesc_).Top(),
        Row(
            Tile("shield", out minimumBattlePower_, "RaidPanel.minimum").As(out minimum_),
            Tile("sword", out recommendBattlePower_, "StagePanel.power")
        ),
        Column(
                Note("skills"),
                Row([
                        .. Several(out skillSlots_, MostSkills, Named),
                        Row(Widget(out skillSlot1_)).On("selected").Padded(3).Hug().As(out skillSlot1Pos_),
                    ])
                    .Tight()
            )
            .Tight(),
        Column(Note("StagePanel.drops"), Row(Several(out rewardScroll_, MostRewards)).Flush().Left()).Gap(14).As(out drops_)).Loose();

    private static Box Named(out uRaid_BossSkillSlot slot, int i)
    {
        var box = Widget(out NamedBossSkill made, "skill");
        slot = made;
        return box.Grow();
    }

    public void Init(DungeonType dungeonType, int bossIndex, int difficulty, int dungeonIndex)
    {
        if (BossRaidTable.table_.FindData(bossIndex) is null)
        {
            QelDebug.LogError($"Cannot find BossRaidTable (DungeonType: {dungeonType}, Index: {bossIndex})");
            return;
        }
        var boss = RaidBoss.Of(dungeonIndex);
        marks_.Show(boss.Unit);
        (bossTitle_.text, bossName_.text, bossDesc_.text) = (boss.Title, boss.Name, boss.Description);
        (bossHP_.text, hpProgress_.Value) = (boss.Health, 1);
        hpProgress_.SetProgressColor(Color.Hex("F2566B"));
        (minimumBattlePower_.text, recommendBattlePower_.text) = (boss.MinimumPower, boss.StandardPower);
        minimum_.SetActive(dungeonType == DungeonType.Raid); // nobody else asks for it
        uRaid_BossSkillSlot.SetBossSkills(skillSlots_, boss);
        int special = dungeonType == DungeonType.Guild_Raid ? boss.SpecialSkill(difficulty) : 0;
        skillSlot1Pos_.SetActive(special > 0);
        if (special > 0) skillSlot1_.Init(boss.Unit, special);
        SetReward(RaidInfoHelper.GetRewardList(dungeonType, boss.Dungeon));
    }

    private void SetReward(List<Qel.Objects.Item.ItemInfo> rewards)
    {
        drops_.SetActive(rewards.Count > 0);
        foreach (var (place, slot) in rewardScroll_.Index())
        {
            slot.SceneObject.SetActive(place < rewards.Count);
            if (rewards.ElementAtOrDefault(place) is not ({ } item, var count, _)) continue;
            slot.SetActiveGuildIcon(false);
            if (count > 1) slot.Init(item.Index, count);
            else slot.Init(item.Index);
        }
    }
}

/// <summary>A subjugation in the boss popup.</summary>
public class uRaid_BossInfo_Subjugation : QelUIScenelet, ILook
{
    [Ui] private QelText textDungeonMainTitle_, textDungeonSubTitle_, textDungeonDesc_, textRecommendBP_;
    [Ui] private NeededClasses listNeedBattleTypes_;
    [Ui] private MonsterCards monsterGrid_;
    [Ui] private DropCards rewardScroll_;

    Box ILook.Look() => Panel(
        Column(Label(out textDungeonMainTitle_).Tint(Theme.Muted), Heading(out textDungeonSubTitle_).Tint(Theme.Gold)).Flush().Left(),
        Paragraph(out textDungeonDesc_).Top(),
        Fact("StagePanel.power", out textRecommendBP_),
        Widget(out listNeedBattleTypes_),
        Divider(),
        Column(Note("StagePanel.enemies"), Widget(out monsterGrid_)),
        Column(Note("StagePanel.drops"), Widget(out rewardScroll_)).Gap(14)).Gap(12);

    public void Refresh(int bossIndex, int difficulty, int dungeonIndex)
    {
        var (row, boss) = (SubjugationTable.GetData(bossIndex), RaidBoss.Of(dungeonIndex));
        if (DungeonDropTable.table_.FindData(boss.Dungeon.Droplink) is null)
        {
            QelDebug.LogError($"DungeonDropTable is null! [ index : {boss.Dungeon.Droplink} ]");
            return;
        }
        textDungeonMainTitle_.text = row.DungeonMainTitle.zorLevelString();
        textDungeonSubTitle_.text = row.DungeonSubTitle.zorLevelString();
        (textDungeonDesc_.text, textRecommendBP_.text) = (boss.Description, boss.StandardPower);
        listNeedBattleTypes_.SetNeedConditions(row, difficulty);
        monsterGrid_.Show(dungeonIndex);
        rewardScroll_.Show(boss.Dungeon);
    }
}
