using Host;
using Qel.Consts;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>A hero's main values beside those at another level, rank or number of stars.</summary>
[Template("uis/kor/lobby/heroinfos_growth_status")]
public class uHeroInfos_GrowthStatus : Component, ILook
{
    [Ui] protected uHeroStatus_ChangeSlot[] statusSlots_;

    public virtual Box Look() => Column(Several(out statusSlots_, HeroConst.GrowthStatusType.Count)).Tight();

    /// <summary>What the step of that window would make of him.</summary>
    public void Init(eUIType uiType, long heroId, int nextGrowthValue) => Show(uiType, heroId, nextGrowthValue, 1, isPast: false);

    /// <param name="prevGrowthValue2">The level before an evolve.</param>
    public void InitPrevValue(eUIType uiType, long heroId, int prevGrowthValue, int prevGrowthValue2) =>
        Show(uiType, heroId, prevGrowthValue, prevGrowthValue2, isPast: true);

    /// <summary>Both at their highest level: right after the step he is weaker.</summary>
    public void ShowAwakening(Hero hero, int unit)
    {
        foreach (var (slot, type) in statusSlots_.Zip(HeroConst.GrowthStatusType)) slot.SetChangeUnit(hero, unit, type);
    }

    private void Show(eUIType window, long heroId, int value, int levelOfEvolve, bool isPast)
    {
        foreach (var (slot, type) in statusSlots_.Zip(HeroConst.GrowthStatusType))
        {
            slot.IsChangePast = isPast;
            if (window is eUIType.lobby_HeroEvolve or eUIType.lobby_HeroGrowthResult)
                slot.SetChangeEvolve(heroId, type, value, levelOfEvolve);
            else if (window is eUIType.lobby_HeroRankUp or eUIType.lobby_HeroRankUpResult)
                slot.SetChangeRank(heroId, type, value);
            else
                slot.SetChangeLevel(heroId, type, value);
        }
    }
}

/// <summary>What a growth step changes, at the side of the hero's stage.</summary>
public class uHeroInfos_GrowthSteps : uHeroInfos_GrowthStatus
{
    public override Box Look() => Column(Several(out statusSlots_, HeroConst.GrowthStatusType.Count, static (out slot, _) =>
    {
        var box = Widget(out uHeroStatus_NarrowSlot narrow);
        slot = narrow;
        return box;
    })).Tight();
}
