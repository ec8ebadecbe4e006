public partial class uHeroInfos_Awake : ISample
{
    object ISample.Parameter() => SampleHero(static hero => hero.UnitTable.HeroAwake > 0);
}
