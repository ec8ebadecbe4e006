using Qel.Shared;

namespace Qel.Helpers;

/// <summary>The figures of a piece's gauge of experience.</summary>
public static partial class ItemHelper
{
    public static int GetExpInfo(EquipUpgradeType type, int grade, int itemTier, int evolve) =>
        EquipUpgradeRules.GetExpInfo(type, grade, itemTier, evolve);

    public static int GetCalcRemainCurrentExp(EquipUpgradeType type, float curExp, int grade, int itemTier, int evolve) =>
        (int)curExp - EquipUpgradeRules.ExpBelow(type, grade, itemTier, evolve);

    public static int GetCostGoldOfItemUpgrade(UpgradeType type, Objects.EquipItem piece) =>
        EquipUpgradeRules.GoldOfGrade(type, piece.Upgrade, piece.ItemTier, piece.Evolve);

    public static void CalculateItemUpgradeProgress(
        EquipUpgradeType type,
        int grade,
        int itemTier,
        int evolve,
        int transcend,
        long curExp,
        long gainExp,
        out float curValue,
        out float endValue
    ) => (curValue, endValue) = EquipUpgradeRules.Progress(type, grade, itemTier, evolve, transcend, curExp, gainExp);
}
