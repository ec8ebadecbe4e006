public partial class uHeroInfos_Evolve : ISample
{
    void ISample.Fill() => Init(SampleHero(static hero => !hero.IsMaxEvolve()));
}
