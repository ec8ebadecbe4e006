using Qel.Shared;

namespace Qel.Helpers;

/// <summary>The figures of a piece's gauge of experience.</summary>
public static partial class ItemHelper
{
    public static int GetExpInfo(EquipUpgradeType type, int grade, int itemTier, int evolve) =>
        EquipUpgradeRules.GetExpInfo(type, grade, itemTier, evolve);

    public static int GetCalcRemainCurrentExp(EquipUpgradeType type, float curExp, int grade, int itemTier, int evolve) =>
        (int)curExp - EquipUpgradeRules.ExpBelow(type, grade, itemTier, evolve);
}
