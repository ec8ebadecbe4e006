using Qel.Tables;

namespace Qel.Shared;

/// <summary>What the rows of a random box stand for. The client lists by these rules what the server draws by them.</summary>
public static class BoxRules
{
    /// <summary>Stands in place of an item code for any item of the row's sub type.</summary>
    public const int BySubType = -1;

    public static bool IsHidden(ItemTable? item) => item?.GetGacha == 1;

    /// <summary>Whether a row appears in the odds of its group.</summary>
    public static bool IsShown(RandomBoxGroupTable row) => row.Probability > 0 && row.eTableType switch
    {
        TableType.ItemTable => !IsHidden(ItemTable.table_.FindData(row.TableIndex)),
        TableType.UnitTable => UnitTable.table_.FindData(row.TableIndex)?.eDevStep == DevStep.Showcase,
        _ => true,
    };

    public static bool IsSealed(RandomBoxTable? box, RandomBoxGroupTable? row)
    {
        if (box is null || row is null) return false;
        if (box.eSealCheck is not (SealCheck.PASS or SealCheck.TRUE or SealCheck.FALSE)) DataHost.LogError("Invalid SealCheck type");
        return box.eSealCheck == SealCheck.TRUE || box.eSealCheck == SealCheck.PASS && row.SealCheck;
    }

    /// <summary>False for what is worn by another class than the box is for.</summary>
    public static bool Suits(ItemTable item, BattleType battleType) =>
        battleType == BattleType.None || !ItemRules.IsSlot(item.eSubType)
        || ItemRules.EquipRowOf(item)?.eBattleType is null or BattleType.None || ItemRules.EquipRowOf(item)!.eBattleType == battleType;

    /// <summary>A negative star or tier is any.</summary>
    public static IEnumerable<ItemTable> Equipment(ItemSubType subType, BattleType battleType, int star, int tier) =>
        ItemTable.table_.Values.Where(item => item.eSubType == subType && ItemRules.EquipRowOf(item) is { } row
            && (star < 0 || row.ItemGrade == star) && (tier < 0 || row.ItemTier == tier) && Suits(item, battleType));

    /// <summary>What a pick by sub type chooses from. Of anything but equipment it takes the first.</summary>
    public static IEnumerable<ItemTable> OfSubType(RandomBoxGroupTable row) =>
        ItemTable.table_.Values.Where(item => item.SubType == row.SubType && !IsHidden(item));
}
