using Qel.Shared;

/// <summary>A battle that never was, for the pictures and tests of the result screens.</summary>
internal static class SampleResults
{
    public const int Stage = 10103;
    private const int Potion = 1125;

    public static Rewards Rewards => new()
    {
        UserExp = 120, HeroExp = 340, GameMoney = 2450, Dia = 30, HeroCoin = 18, Items = [new() { Id = Potion, Count = 3 }], HeroRewards = [new() { Id = 7 }],
    };

    public static ResultRewardInfo FirstWin()
    {
        var info = ResultRewardInfo.Of(Rewards, [], null);
        info.SetFirstReward(new(ItemTable.GetData(ItemCode.Dia), 30));
        return info;
    }

    public static List<BattleStatistic> Heroes(int skipped) => [.. Qel.Logics.Hero.instance.HeroList.Skip(skipped).Take(5).Select(static (hero, place) =>
        new BattleStatistic(1, hero.HeroId, hero.HeroUnit, -1) { [BattleStatistic.Type.GivenDamage] = 48_200 / (1 + place * 3 % 5) })];
}
