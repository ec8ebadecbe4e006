using Qel.Helpers;
using Qel.Shared;
using HeroHelper = Qel.Helpers.HeroHelper;

public partial class uHeroInfos_Combine_JPN : ISample
{
    void ISample.Fill() => Add(SampleHero(static hero => !HeroHelper.IsUnusable(hero.HeroId)));
}
