using Qel.Consts;
using Qel.Tables;

namespace Qel.Shared;

/// <summary>How experience becomes upgrade grades. A piece's experience is all that it ever got.</summary>
public static class EquipUpgradeRules
{
    /// <summary>The experience that leads out of a grade.</summary>
    public static int GetExpInfo(EquipUpgradeType type, int grade, int itemTier, int evolve)
    {
        if (Row(type, grade, itemTier) is not { } row)
        {
            DataHost.LogError($"equipUpgradeTable is null : [ upgrade : {grade}, itemTier : {itemTier} ]");
            return 0;
        }
        if (evolve is < 1 or > 6) DataHost.LogError($"equipUpgradeTable is not exist! [ evolve : {evolve} ]");
        return Need(row, evolve);
    }

    public static int GradesGained(EquipUpgradeType type, int grade, int itemTier, int evolve, int transcend, long exp)
    {
        int cap = ItemConst.GetEquipmentMaxUpgrade(transcend), reached = grade;
        if (grade >= cap || Row(type, grade, itemTier) is not { } row) return 0;
        for (int lower = 0; lower < grade; lower++) exp -= GetExpInfo(EquipUpgradeType.HeroEquip_Upgrade, lower, itemTier, evolve);
        while (reached < cap && exp >= Need(row, evolve))
        {
            exp -= Need(row, evolve);
            row = Row(type, ++reached, itemTier) ?? row;
        }
        return reached - grade;
    }

    private static EquipUpgradeTable? Row(EquipUpgradeType type, int grade, int itemTier) =>
        EquipUpgradeTable.table_.Values.FirstOrDefault(row => row.EquipUpgradeType == (int)type && row.Grade == grade && row.ItemTier == itemTier);

    private static int Need(EquipUpgradeTable row, int evolve) => evolve switch
    {
        1 => row.Evolve_1, 2 => row.Evolve_2, 3 => row.Evolve_3, 4 => row.Evolve_4, 5 => row.Evolve_5, 6 => row.Evolve_6, _ => 0,
    };
}
