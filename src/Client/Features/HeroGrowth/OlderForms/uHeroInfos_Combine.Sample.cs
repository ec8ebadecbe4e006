using Qel.Shared;
using HeroHelper = Qel.Helpers.HeroHelper;

public partial class uHeroInfos_Combine : ISample
{
    void ISample.Fill()
    {
        OnShowUI();
        Init(SampleHero(static hero => !hero.IsAwakeHero() && !HeroHelper.IsUnusable(hero.HeroId)), gradeIndex);
        Add(SampleHero(hero => hero != Target && hero.Tier == Target!.Tier && !HeroHelper.IsUnusable(hero.HeroId)));
    }
}
