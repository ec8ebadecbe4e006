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
        exp -= ExpBelow(EquipUpgradeType.HeroEquip_Upgrade, grade, itemTier, evolve);
        while (reached < cap && exp >= Need(row, evolve))
        {
            exp -= Need(row, evolve);
            row = Row(type, ++reached, itemTier) ?? row;
        }
        return reached - grade;
    }

    /// <summary>All the experience that a piece of that grade has behind it.</summary>
    public static int ExpBelow(EquipUpgradeType type, int grade, int itemTier, int evolve) =>
        Enumerable.Range(0, Math.Max(0, grade)).Sum(lower => GetExpInfo(type, lower, itemTier, evolve));

    /// <summary>Where the gauge stands before and after a gain, in grades from the present one. It stops just short of the cap.</summary>
    public static (float Now, float End) Progress(EquipUpgradeType type, int grade, int itemTier, int evolve, int transcend, long exp, long gain)
    {
        int cap = ItemConst.GetEquipmentMaxUpgrade(transcend);
        if (grade >= cap || Row(type, grade, itemTier) is null) return (1, 1);
        float Share(int at, long total) => (float)(total - ExpBelow(type, at, itemTier, evolve)) / Math.Max(1, GetExpInfo(type, at, itemTier, evolve));
        int gained = GradesGained(type, grade, itemTier, evolve, transcend, exp + gain);
        return (Share(grade, exp), gained + (grade + gained < cap ? Share(grade + gained, exp + gain) : -0.01f));
    }

    public static int GoldOfGrade(UpgradeType type, int grade, int itemTier, int evolve)
    {
        var row = EquipUpgradeCostTable.table_.Values.FirstOrDefault(row => row.UpgradeType == (int)type && row.Grade == grade && row.ItemTier == itemTier);
        if (row is not null) return new[] { row.Evolve_1, row.Evolve_2, row.Evolve_3, row.Evolve_4, row.Evolve_5, row.Evolve_6 }.ElementAtOrDefault(evolve - 1);
        DataHost.LogError($"equipUpgradeCostTable is null : [ upgrade : {grade}, itemTier : {itemTier} ]");
        return 0;
    }

    private static EquipUpgradeTable? Row(EquipUpgradeType type, int grade, int itemTier) =>
        EquipUpgradeTable.table_.Values.FirstOrDefault(row => row.EquipUpgradeType == (int)type && row.Grade == grade && row.ItemTier == itemTier);

    private static int Need(EquipUpgradeTable row, int evolve) => evolve switch
    {
        1 => row.Evolve_1, 2 => row.Evolve_2, 3 => row.Evolve_3, 4 => row.Evolve_4, 5 => row.Evolve_5, 6 => row.Evolve_6, _ => 0,
    };
}
