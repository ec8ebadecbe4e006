using Qel.Shared;

/// <summary>A battle that never was, for the pictures and tests of the result screens.</summary>
internal static class SampleResults
{
    public const int Stage = 10103;
    public const int Seconds = 86;
    private const int Potion = 1125;

    public static List<Item> Finds =>
        [
            .. ItemTable.table_.Values.Where(static row => row.eItemType == ItemType.Material).Take(5)
                .Select(static (row, i) => new Item { Id = row.Index, Count = 2 + 3 * i }),
        ];

    public static Rewards Rewards =>
        new()
        {
            UserExp = 14,
            HeroExp = 54,
            GameMoney = 2450,
            Dia = 30,
            HeroCoin = 18,
            Items = [new() { Id = Potion, Count = 3 }],
            HeroRewards = [new() { Id = 7 }],
        };

    /// <summary>Leaves behind what a battle would; a result window needs no more to open.</summary>
    public static object? Fight()
    {
        Qel.Logics.Dungeon.instance.SetDungeonReady(Stage, false);
        Qel.Logics.Battle.instance.Stars = 2;
        Qel.Logics.BattleRewardsSave.instance.SaveRewards(Rewards, null);
        return null;
    }

    /// <summary>A run of twenty battles, of which seven are won and one is lost.</summary>
    public static void Run()
    {
        var run = Qel.Logics.ContinuousBattle.instance;
        run.ClearInfo();
        run.ResetMaxCount(20);
        for (int i = 0; i < 8; i++) run.OnBattleResult(isWin: i != 4);
    }

    public static ResultRewardInfo FirstWin()
    {
        var info = ResultRewardInfo.Of(Rewards, [], null);
        info.SetFirstReward(new(ItemTable.GetData(ItemCode.Dia), 30));
        return info;
    }

    public static List<BattleStatistic> Heroes(int skipped) =>
        [
            .. Qel
                .Logics.Hero.instance.HeroList.Skip(skipped)
                .Take(5)
                .Select(
                    static (hero, place) =>
                        new BattleStatistic(1, hero.HeroId, hero.HeroUnit, -1)
                        {
                            [BattleStatistic.Type.GivenDamage] = 48_200 / (1 + place * 3 % 5),
                        }
                ),
        ];
}
