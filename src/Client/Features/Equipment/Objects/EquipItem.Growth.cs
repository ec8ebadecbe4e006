/*
 * Keeps two sets of growth values for a piece: the real ones, and dummy ones that preview a
 * level-up. GainDummyExp adds to the dummy experience and derives the dummy upgrade from it;
 * ResetDummyInfo, SetExp and OnUpgrade bring dummy values back to real ones. The On methods store
 * a new value first and only then tell others, so that the wearer's stats and the listeners see
 * the new state.
 */
using Qel.Consts;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Objects;

/// <summary>How far a piece can grow, the preview of a level-up, and what the server has confirmed.</summary>
public partial class EquipItem
{
    /// <summary>For a piece that has its rows, as all owned ones do.</summary>
    public PieceFacts Facts => new(itemTable_!, equipItemTable_!, this, Transcend);

    /// <summary>
    /// The cap depends on Transcend, so it has to be asked again after a transcendence.
    /// </summary>
    public bool IsMaxUpgrade() => RealUpgrade >= ItemConst.GetEquipmentMaxUpgrade(Transcend);

    public bool IsMaxTranscend() => Transcend >= ItemConst.MaxTranscend;

    public bool IsValidTranscend() => EquipGrowthRules.IsFineEnoughToTranscend(Evolve, ItemTier);

    public bool IsValidTranscendSubType() => EquipGrowthRules.IsKindThatTranscends(EquipSlotType);

    /// <summary>
    /// The row is tested first, so Facts is not built for a piece without one.
    /// </summary>
    public bool IsValidMythCombine() => equipItemTable_ is not null && IsMaxUpgrade() && EquipCombineRules.IsReadyForMyth(Facts);

    public void ResetDummyInfo() => (dummyExp_, dummyUpgrade_) = (RealExp, RealUpgrade);

    /// <summary>Previews eating a piece from the bag, of which only its kind counts.</summary>
    public void GainDummyExp(long serial, out int exp)
    {
        // A serial that is not in the bag gives 0 experience and a log entry, and leaves the
        // preview alone.
        var material = Logics.Item.instance.GetEquipItem(serial);
        exp = (int)(material?.equipItemTable_?.UpgradeEXP ?? 0);
        if (material is null) QelDebug.LogError($"equipItem is null [ serial : {serial} ]");
        else GainDummyExp(exp);
    }

    public void GainDummyExp(int exp)
    {
        dummyExp_ += exp;
        // Counts from the real upgrade with the whole sum each time, so steps are not added twice:
        // at upgrade 5, a sum worth 2 steps shows 7, and a larger one worth 3 shows 8, not 10.
        ItemHelper.CheckUpgradeUp(EquipUpgradeType.HeroEquip_Upgrade, RealUpgrade, ItemTier, Evolve, Transcend, dummyExp_, out int gained);
        dummyUpgrade_ = RealUpgrade + gained;
    }

    public void SetExp(int exp)
    {
        RealExp = dummyExp_ = exp;
        ItemEvent.OnUpgradeExpEquipItem(Serial);
    }

    public void OnUpgrade(int upgrade)
    {
        RealUpgrade = dummyUpgrade_ = upgrade;
        TellWearer();
        ItemEvent.OnUpgradeEquipItem(Serial);
    }

    public void OnTranscend(int transcend)
    {
        Transcend = transcend;
        TellWearer();
        ItemEvent.OnTranscendEquipItem(Serial);
    }

    public void OnReforce(int optionIndex, int optionLevel)
    {
        var effect = EquipReforceEffectDirection.TempInstance;
        (effect.optionIndex, effect.optionLevel) = (optionIndex, optionLevel);
        // Read before the switch overwrites it. An index outside 0 to 4 reports 0 and changes no
        // option, yet the effect is still broadcast.
        effect.prevLevel = optionIndex is >= 0 and <= 4 ? GetExtraStatusLevel(optionIndex) : 0;
        switch (optionIndex)
        {
            case 0: RandomStatus1 = optionLevel; break;
            case 1: RandomStatus2 = optionLevel; break;
            case 2: RandomStatus3 = optionLevel; break;
            case 3: RandomStatus4 = optionLevel; break;
            case 4: RandomStatus5 = optionLevel; break;
        }
        effect.BroadCast();
        TellWearer();
    }

    public void OnLock(bool isLock)
    {
        Lock = isLock;
        ItemEvent.OnLockEquipItem(Serial, isLock);
    }

    public void OnUnSeal()
    {
        Seal = false;
        ItemEvent.OnUnSealEquipItem(Serial);
        QelUISoundPlayer.PlaySound(eUISound.EquipItem_Unseal, false);
    }

    /// <summary>
    /// Recalculates the stats of the hero that wears the piece; if no hero is found for heroId_,
    /// nothing happens.
    /// </summary>
    private void TellWearer() => Logics.Hero.instance.GetHero(heroId_)?.CalcHeroStatus();
}
