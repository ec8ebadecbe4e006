/*
 * Fills the limit transcend screen with a sample: a fully evolved hero, the materials of its next
 * step and a twin.
 */
using Qel.Shared;
using HeroHelper = Qel.Helpers.HeroHelper;

public partial class uHeroInfos_LimitTranscend : ISample
{
    object ISample.Parameter() => SampleHero(static hero => hero.IsMaxEvolve());

    void ISample.Fill()
    {
        GiveMaterials(HeroHelper.GetUnitGrowthTable(GrowthType.LimitBeyondLevel, GrowthRules.LimitStep(Target!.Upgrade)));
        Add(SampleHero(hero => hero.HeroUnit == Target!.HeroUnit && hero != Target));
    }
}
