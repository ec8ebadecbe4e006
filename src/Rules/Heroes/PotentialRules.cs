using static Qel.Shared.eGlobalTableKey;

namespace Qel.Shared;

/// <summary>Potential skills: when they are learned, which slot takes them, and their prices. Slots count from 0.</summary>
public static class PotentialRules
{
    public static int MaxLevel => Value(HeroPotentialityMaxLevel);
    public static Cost ChangeCost => new(Value(HeroPotentiality_Change_Cost_Item), Value(HeroPotentiality_Change_Cost_Value));
    public static Cost ResetCost => new(Value(HeroPotentiality_Reset_Cost_Item), Value(HeroPotentiality_Reset_Cost_Value));

    public static bool IsOpen(int slot, int upgrade) => upgrade > slot;
    public static SlotType TypeOf(int slot) => (SlotType)Value(HeroPotentialitySlot1_Type + slot);

    public static int UpgradeToLearn(HeroPotentialityEffectTable row) =>
        Value(row.eSlotType == SlotType.Stat ? HeroPotentiality_Acquisition_Nomal : HeroPotentiality_Acquisition_Specialization);

    /// <summary>The price of raising a skill from a level; learning is the step from 0. Gold stands in the first column.</summary>
    public static UnitGrowthTable? Price(int level) => HeroRules.GrowthRow(GrowthType.HeroPotentialityEffetEnhance, BattleType.None, level);

    public static HeroPotentialityEffectTable? RowOf(int skill) => HeroPotentialityEffectTable.table_.Values.FirstOrDefault(row => row.Effect == skill);

    private static int Value(eGlobalTableKey key) => Global.Int((int)key);
}
