namespace Qel.Shared;

/// <summary>What kind of thing an item is, and the rows that are found by something other than their key.</summary>
public static class ItemRules
{
    public static bool IsSlot(ItemSubType type) => type is >= ItemSubType.Weapon and <= ItemSubType.Private;

    public static bool IsExperiencePiece(ItemSubType type) => type is >= ItemSubType.Weapon_EXP and <= ItemSubType.Private_EXP;

    public static bool IsReforgeStone(ItemSubType type) => type is >= ItemSubType.Weapon_Ref and <= ItemSubType.Private_Ref;

    /// <summary>The slot that a reforge stone is for; any other sub type stands for itself.</summary>
    public static ItemSubType SlotOf(ItemSubType type) => type switch
    {
        ItemSubType.Weapon_Ref => ItemSubType.Weapon,
        ItemSubType.Armor_Ref => ItemSubType.Armor,
        ItemSubType.Helm_Ref => ItemSubType.Helm,
        ItemSubType.Ring_Ref => ItemSubType.Ring,
        ItemSubType.Armulet_Ref => ItemSubType.Armulet,
        ItemSubType.Private_Ref => ItemSubType.Private,
        _ => type,
    };

    /// <summary>Nothing unless the item is owned piece by piece, each with a serial.</summary>
    public static EquipItemTable? EquipRowOf(ItemTable? item) =>
        item is { eItemType: ItemType.Equipment, TypeValue: > 0 } ? EquipItemTable.table_.FindData(item.TypeValue) : null;

    /// <summary>The keepsake that is made for a unit.</summary>
    public static ItemTable? KeepsakeOf(int unit) =>
        ItemTable.table_.Values.FirstOrDefault(item => item.eSubType == ItemSubType.Private && EquipRowOf(item)?.Only == unit);

    /// <summary>Packed: an option's place here is the slot of its level, whichever column named it.</summary>
    public static IEnumerable<EquipOptionTable> OptionsOf(EquipItemTable row) =>
        new[] { row.OptionGroup1, row.OptionGroup2, row.OptionGroup3, row.OptionGroup4, row.OptionGroup5 }
            .Where(static key => key > 0).Select(EquipOptionTable.table_.FindData).OfType<EquipOptionTable>();

    public static CombineTable? CombineRow(int equipRow, int tier) =>
        CombineTable.table_.Values.FirstOrDefault(row => row.Tier1 == tier && row.Ref_EquipID == equipRow);

    public static List<ItemMixTable> MixRows(MixType type) => [.. ItemMixTable.table_.Values.Where(row => row.eMixType == type)];
}
