namespace Qel.Shared;

/// <summary>What a piece of equipment adds to a hero's status.</summary>
public static class ItemHelper
{
    private const int GrowthOfMain = 9, GrowthOfExtra = 10; // rates in the table of status constants

    public static int GetExtraStatusCount() => 3;

    public static float GetBaseStatusValue(IEquip equip, EquipItemTable table) => GetBaseStatusValue(table, equip.Upgrade);

    public static float GetBaseStatusValue(EquipItemTable table, int upgrade) =>
        table.eStatusType == StatusType.None ? 0 : Grow(table.StatValue, GrowthOfMain, upgrade);

    /// <summary>What an option is worth on a piece of that many stars.</summary>
    public static float GetOptionStatusValue(EquipOptionTable table, int grade) => grade switch
    {
        1 => table.Star1_Value,
        2 => table.Star2_Value,
        3 => table.Star3_Value,
        4 => table.Star4_Value,
        5 => table.Star5_Value,
        6 => table.Star6_Value,
        _ => 0,
    };

    public static float GetExtraStatus(IEquip equip, int index, EquipOptionTable option) =>
        GetExtraStatus(option, equip.Evolve, index switch
        {
            0 => equip.RandomStatus1,
            1 => equip.RandomStatus2,
            2 => equip.RandomStatus3,
            3 => equip.RandomStatus4,
            4 => equip.RandomStatus5,
            _ => 1,
        });

    public static float GetExtraStatus(EquipOptionTable option, int stars, int level) =>
        option.eStatusType == StatusType.None ? 0 : Grow(GetOptionStatusValue(option, stars), GrowthOfExtra, level);

    public static bool IsSetItemEquip(EquipSetTable equipSetTable, ItemSubType equipType) =>
        equipType != ItemSubType.None && equipSetTable.EquipType.Contains((short)equipType);

    private static float Grow(float value, int rate, int steps) =>
        StatusTable.table_.FindData(rate) is { } growth ? value * (1 + growth.Value * steps) : value;
}
