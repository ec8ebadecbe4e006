using Qel.Consts;

public partial class uHeroInfos_Awake : ISample
{
    object ISample.Parameter()
    {
        long hero = SampleHero(static hero => hero.UnitTable.HeroAwake > 0);
        Logic.GetHero(hero)!.OnRankUp(HeroConst.MaxRank);
        return hero;
    }
}
