using Qel.Shared;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

public partial class uHeroInfos_Combine_JPN : ISample
{
    private const int SampleStars = 4;

    void ISample.Fill()
    {
        foreach (var hero in Logic.HeroList.FindAll(IsSample).Take(2)) Add(hero.HeroId);
    }

    private static bool IsSample(Hero hero) =>
        hero.Evolve == SampleStars && hero.IsMaxLevel() && !hero.IsGrowthMaterialHero() && !HeroHelper.IsUnusable(hero.HeroId);
}
