public partial class uBattleResult_Statistics : ISample
{
    void ISample.Fill() =>
        Rank(SampleResults.Heroes(0).Select(static hero => new Statistic_Hero(hero.HeroID, hero[0], hero[0] / 110_000f)), 0);
}
