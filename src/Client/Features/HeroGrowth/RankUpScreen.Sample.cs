using Qel.Shared;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;

public partial class RankUpScreen : ISample
{
    void ISample.Fill()
    {
        if (!IsShow) OnShowUI();
        heroId_ = SampleHero(static hero => !hero.IsMaxRank() && Helpers(hero).Count > GrowthRules.HelpersForRank(hero.Rank));
        var target = Target!;
        GiveMaterials(HeroHelper.GetUnitGrowthTable(GrowthType.RankUp, target.BattleType, target.Rank));
        Init(heroId_);
        ChooseSample([.. Helpers(target).Take(1 + GrowthRules.HelpersForRank(target.Rank))]);
    }

    protected virtual void ChooseSample(List<long> heroes) => heroes.Take(1).ToList().ForEach(Add);

    /// <summary>The twin first; without him there is nobody.</summary>
    private static List<long> Helpers(Hero target)
    {
        var all = Logic.HeroList.Where(hero =>
                hero != target && !HeroHelper.IsUnusable(hero.HeroId) && GrowthRules.HelpsToRank(target.UnitTable, hero.UnitTable))
            .OrderByDescending(hero => hero.HeroUnit == target.HeroUnit)
            .ToList();
        return all.Count > 0 && all[0].HeroUnit == target.HeroUnit ? all.ConvertAll(static hero => hero.HeroId) : [];
    }
}
