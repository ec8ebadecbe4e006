/*
 * Sorts items into kinds by the type and sub-type of their rows, and finds rows and pieces by
 * something other than a plain key. Tests that take a row answer false for null, so those that
 * look up an index first also answer false for an unknown one. Slots, stones, recipes and grades
 * are decided by ItemRules, PieceFacts and EquipUpgradeRules, so a change of those rules belongs
 * there.
 */
using Qel.Shared;
using static Qel.Objects.Item;
using ItemType = Qel.Shared.ItemType;

namespace Qel.Helpers;

/// <summary>What kind of thing an item is, and design rows that are found by something other than their key.</summary>
public static partial class ItemHelper
{
    /// <summary>
    /// CheckEnoughMaterialCount takes this crystal as made by composing and any other as made by
    /// decomposing.
    /// </summary>
    private const int GoldCrystal = 9993;

    public static bool IsEquipItem(ItemTable? table) => table is not null && ItemRules.IsSlot(table.eSubType);

    public static bool IsEquipUpgradeMaterialItem(ItemTable? table) => table is not null && ItemRules.IsExperiencePiece(table.eSubType);

    /// <summary>
    /// Asks for the Equipment type as well as the sub-type, while the test for upgrade material
    /// goes by the sub-type alone.
    /// </summary>
    public static bool IsEquipReforgeMaterialItem(ItemTable? table) =>
        table is { eItemType: ItemType.Equipment } && ItemRules.IsReforgeStone(table.eSubType);

    public static bool IsEquipMaterialItem(ItemTable? table) => IsEquipUpgradeMaterialItem(table) || IsEquipReforgeMaterialItem(table);

    public static bool IsCrystalMaterialItem(ItemTable? table) =>
        table is { eItemType: ItemType.Material, eSubType: ItemSubType.HeroMaterials };

    public static bool IsCrystalMaterialItem(int itemIndex) => IsCrystalMaterialItem(ItemTable.table_.FindData(itemIndex));

    /// <summary>
    /// Compares the code only, so it needs no item row.
    /// </summary>
    public static bool IsGoldCrystalMaterialItem(int itemIndex) => itemIndex == GoldCrystal;

    public static bool IsResourceItem(ItemTable? table) => table is { eItemType: ItemType.Wealth };

    public static bool IsResourceItem(int itemIndex) => IsResourceItem(ItemTable.table_.FindData(itemIndex));

    /// <summary>
    /// Only the exact top tier matches; a stone of a higher tier gives false just as a lower one
    /// does.
    /// </summary>
    public static bool IsMaxGradeReforgeStoneOfEvolve(int evolve, int itemTier) => itemTier == PieceFacts.TopStoneTier(evolve);

    /// <summary>In the bag, or on the hero if one is named.</summary>
    public static Objects.EquipItem? FindEquipItem(long heroId, long serial) => heroId < 1
        ? Logics.Item.instance?.GetEquipItem(serial)
        : Logics.Hero.instance?.GetHero(heroId)?.GetEquipItem(serial);

    /// <summary>Refills the list with the materials of a price, each once and without the gold.</summary>
    public static List<ItemTypeInfo> GetMaterialListOfUnitGrowthTable(UnitGrowthTable? table, List<ItemTypeInfo> list)
    {
        // Emptied before the null check, so that a missing table leaves no materials of an earlier
        // price. The caller's own list is filled and returned, not a new one.
        list.Clear();
        if (table is null) return list;
        // The first cost of each code is kept and later ones are dropped, not added up: 10 and
        // then 5 of the same material leave 10.
        list.AddRange(
            Costs
                .Of(table)
                .Where(static cost => cost.Code != ItemCode.Gold)
                .DistinctBy(static cost => cost.Code)
                .Select(static cost => new ItemTypeInfo(
                    Objects.Item.ItemType.Item,
                    LimitType.None,
                    ItemSubType.None,
                    cost.Code,
                    (int)cost.Count
                ))
        );
        return list;
    }

    public static CombineTable? GetCombineTable(int refEquipID, int tier) => ItemRules.CombineRow(refEquipID, tier);

    /// <summary>
    /// Takes the first row of the type, or null if there is none; use GetItemMixTables where a type
    /// can have several.
    /// </summary>
    public static ItemMixTable? GetItemMixTable(MixType type) => ItemRules.MixRows(type).FirstOrDefault();

    public static List<ItemMixTable> GetItemMixTables(MixType type) => ItemRules.MixRows(type);

    public static void CheckUpgradeUp(
        EquipUpgradeType type,
        int grade,
        int itemTier,
        int evolve,
        int transcend,
        long curExp,
        out int upgradeUp
    ) => upgradeUp = EquipUpgradeRules.GradesGained(type, grade, itemTier, evolve, transcend, curExp);
}
