using Host;
using Qel.Consts;
using static Kit;

/// <summary>A hero's main values, for the results of growth.</summary>
public class uHeroInfos_CurrentStatus : QelScenelet, ILook
{
    [Ui] private List<uHeroStatus_GreatSlot> statusSlots_;

    Box ILook.Look() => Column(Several(out statusSlots_, HeroConst.GrowthStatusType.Count)).Tight();

    public void Init(eUIType uiType, long heroId)
    {
        if (uiType is not (eUIType.lobby_HeroRankUpResult or eUIType.lobby_HeroGrowthResult)) return;
        foreach (var (slot, type) in statusSlots_.Zip(HeroConst.GrowthStatusType)) slot.Init(heroId, type, uiType, isResult: false);
    }
}
