using Host;
using Qel.Consts;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;

/// <summary>A hero's main values beside those at another level, rank or number of stars.</summary>
[Template("uis/kor/lobby/heroinfos_growth_status")]
public class uHeroInfos_GrowthStatus : Component, ILook
{
    [Ui] private Line[] statusSlots_;

    Box ILook.Look() => Panel(Several(out statusSlots_, HeroConst.GrowthStatusType.Count)).Flush();

    /// <summary>What the step of that window would make of him.</summary>
    public void Init(eUIType uiType, long heroId, int nextGrowthValue)
    {
        if (HeroLogic.instance.GetHero(heroId) is { } hero) Show(hero.StatusCalculator, At(uiType, hero, nextGrowthValue, 1));
    }

    /// <param name="prevGrowthValue2">The level before an evolve.</param>
    public void InitPrevValue(eUIType uiType, long heroId, int prevGrowthValue, int prevGrowthValue2)
    {
        if (HeroLogic.instance.GetHero(heroId) is { } hero) Show(At(uiType, hero, prevGrowthValue, prevGrowthValue2), hero.StatusCalculator);
    }

    private static StatusCalculator At(eUIType window, Hero hero, int value, int levelOfEvolve)
    {
        var (level, evolve, rank) = window switch
        {
            eUIType.lobby_HeroEvolve or eUIType.lobby_HeroGrowthResult => (levelOfEvolve, value, hero.Rank),
            eUIType.lobby_HeroRankUp or eUIType.lobby_HeroRankUpResult => (hero.Level, hero.Evolve, value),
            _ => (value, hero.Evolve, hero.Rank),
        };
        var status = new StatusCalculator(TableLogic.Instance);
        status.CalcHeroStatus(hero.HeroUnit, level, evolve, rank, hero.SkinItemIndex, hero.Gears, hero.Skills);
        return status;
    }

    private void Show(StatusCalculator before, StatusCalculator after)
    {
        foreach (var (line, type) in statusSlots_.Zip(HeroConst.GrowthStatusType)) line.Show(type, before[type], after[type]);
    }

    private sealed class Line : ILook
    {
        [Ui] private QelText name, before, after;

        Box ILook.Look() => BeforeAfter(Label(out name), out before, out after);

        public void Show(StatusType type, float was, float becomes)
        {
            (name.text, before.text, after.text) = (Utill.GetOptionString(type, AttackType.Attack), Utill.GetNumericString((int)was), Utill.GetNumericString((int)becomes));
            after.Color = becomes > was ? QelColor.UpDeltaColor : Theme.Cream;
        }
    }
}
