using Qel.Shared;
using HeroHelper = Qel.Helpers.HeroHelper;

public partial class uHeroInfos_Evolve : ISample
{
    void ISample.Fill()
    {
        heroId_ = SampleHero(static hero => !hero.IsMaxEvolve() && hero.IsMaxLevel());
        GiveMaterials(HeroHelper.GetUnitGrowthTable(GrowthType.Evolution, Target!.BattleType, Target.Evolve));
        Init(heroId_);
    }
}
