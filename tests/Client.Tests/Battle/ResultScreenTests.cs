using Client.Tests.Popups;
using Host;
using Qel.Logics;
using Qel.Shared;
using Figure = BattleStatistic.Type;

namespace Client.Tests.Battle;

public class ResultScreenTests : SampleWorld
{
    [Fact]
    public void The_box_of_a_first_win_is_taken_out_of_the_other_rewards_once()
    {
        Qel.Logics.Item.instance.InitRandomBoxGroupTables();
        var box = ItemTable.table_.Values.First(static row => row.eSubType == ItemSubType.Gacha && Contents(row).Count > 0);
        var (item, count, _) = Contents(box)[0];
        var rewards = new Rewards { Items = [new() { Id = item!.Index, Count = 2 * count + 1 }] };
        var info = ResultRewardInfo.Of(rewards, [], null);
        info.SetFirstReward(new(box, 1));

        // The popup shows it, and then the victory window.
        Dungeon.instance.SetDungeonReady(10101, false);
        PartOf<RewardStrip>(eUIType.battle_ResultRewardPopup, info).AddFirstReward(info, 0);
        Assert.Equal((count + 1, 2 * count + 1), (info.gainItems_!.Single().Count, rewards.Items[0].Count));

        static List<Qel.Objects.Item.ItemInfo> Contents(ItemTable box) =>
            Qel.Helpers.ItemHelper.GetRandomBoxItemInfoList(box)!.FindAll(static content => content.ItemTable!.Index is not (ItemCode.Gold or ItemCode.Dia));
    }

    [Fact]
    public void Players_are_ranked_and_an_open_one_lists_his_heroes_against_his_own_total()
    {
        var list = PartOf<uBattleStatistics_List>(eUIType.battle_BattleStatistic);
        list.Init(
            [new UserBattleStatistics { UserId = 1, [Figure.GivenDamage] = 100 }, new UserBattleStatistics { UserId = 2, [Figure.GivenDamage] = 300 }],
            [Dealt(1, 11, 100), Dealt(2, 21, 60), null, Dealt(2, 22, 240)]);
        list.SetStatistic(Figure.GivenDamage, false);
        list.SceneObject.GetComponentInChildren<uBattleStatisticSlot_Player>()!.OnClickOpen();
        Assert.Equal(["75.0%", "80.0%", "20.0%", "25.0%"], Shares());

        list.SetStatistic(Figure.Heal, forceClose: true);
        Assert.Equal(["0.0%", "0.0%"], Shares());

        static BattleStatistic Dealt(long owner, long hero, long damage) => new(owner, hero, 101, -1) { [Figure.GivenDamage] = damage };

        IEnumerable<string> Shares()
        {
            Step(40);
            return list.SceneObject.GetComponentsInChildren<QelText>().Select(static label => label.text).Where(static text => text.EndsWith('%'));
        }
    }

    [Fact]
    public void A_win_that_the_server_refuses_gives_the_essence_back()
    {
        int essence = Qel.Consts.SpiritConst.EssenceItemIndex, before = Held();
        new SceneObject("spirits").AddComponent<BattleSpiritManager>().SetSkillUseLog(new() { ItemId = essence, ItemCost = 4 });
        uBattleEnd.OnGameEndRespFail(new() { ResultCode = ResultCode.InvalidParameter });
        Assert.Equal(before + 4, Held());

        int Held() => Qel.Logics.Item.instance.GetItem(essence)?.Count ?? 0;
    }

    [Theory]
    [InlineData(DungeonType.Normal), InlineData(DungeonType.PVP)]
    public void Touching_the_count_of_a_run_sets_a_limit(DungeonType content)
    {
        (Dungeon.instance.battleDungeonType_, Dungeon.instance.battleDungeonIndex_) = (content, 10103);
        var (settings, run) = (UIManager.CreateUIObject<uContinuousBattleSetting>()!, ContinuousBattle.instance);
        settings.Init();
        settings.SaveCondition();
        int usual = run.Condition;

        settings.OnMinusMaxCount();
        settings.SaveCondition();
        int affordable = content == DungeonType.Normal ? Qel.Logics.User.instance.Energy / DungeonTable.GetData(10103).NeedEnergy : 0;
        Assert.Equal((usual | 256, Math.Max(1, affordable - 1)), (run.Condition, run.MaxCount));
    }

    [Fact]
    public void Where_no_guide_is_open_a_defeat_gives_the_general_advice_without_a_way()
    {
        Dungeon.instance.SetDungeonReady(410001, false);
        UIManager.OpenUI(eUIType.battle_Result_Defeat);
        Step(120);
        var advice = UIManager.GetUI(eUIType.battle_Result_Defeat)!.SceneObject.GetComponentsInChildren<uBattleResult_FailGuideSlot>();
        Assert.Equal(
            new[] { 1040, 1041 }.Select(static content => TownContentsTable.GetData(content).ContentsName.zorLevelString()),
            advice.Select(static slot => slot.GetComponentInChildren<QelText>()!.text));
        Assert.All(advice, static slot => Assert.Empty(slot.SceneObject.GetComponentsInChildren<Button>()));
    }

    [Theory]
    [InlineData(.4f), InlineData(0)]
    public void In_the_labyrinth_a_member_on_the_field_shows_his_life_and_is_grey_once_he_has_fallen(float life)
    {
        Dungeon.instance.SetDungeonReady(710101, false);
        long hero = Qel.Logics.User.instance.LeaderHeroId;
        Qel.Logics.Maze.instance.AddHero(hero);
        Qel.Logics.Maze.instance.SetHeroStatus(hero, life, 0);
        var member = UIManager.CreateUIObject<uBattleEntry_FormationGridSlot>()!;
        member.Init(hero, uBattleEntry_FormationGridSlot.SlotType.Hero);
        bool isGrey = member.SceneObject.GetComponentInChildren<uHeroDeadGrayScale>()!.GetComponent<Image>()!.Material?.Name.EndsWith("Gray", StringComparison.Ordinal) == true;
        Assert.Equal((life, life == 0), (member.SceneObject.GetComponentInChildren<uHeroStatusGauge>()!.HpValue, isGrey));
    }

    private static T PartOf<T>(eUIType window, object? param = null) where T : Component
    {
        UIManager.OpenUI(window, param);
        Step(10);
        return UIManager.GetUI(window)!.SceneObject.GetComponentInChildren<T>()!;
    }
}
