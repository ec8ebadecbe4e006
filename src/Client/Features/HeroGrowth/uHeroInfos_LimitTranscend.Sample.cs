public partial class uHeroInfos_LimitTranscend : ISample
{
    object ISample.Parameter() => SampleHero(static hero => hero.IsMaxEvolve());
    void ISample.Fill() => Add(SampleHero(hero => hero.HeroUnit == Target!.HeroUnit && hero != Target));
}
