public partial class uHeroInfos_LimitTranscend : ISample
{
    object ISample.Parameter() => SampleHero(static hero => hero.IsMaxEvolve());
}
