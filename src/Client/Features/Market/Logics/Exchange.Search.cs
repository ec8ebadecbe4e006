/*
 * Searches the unit and item tables on the client, without a request. The public searches start
 * from Heroes or Things, which match the name and drop entries that may not appear, then narrow
 * the rest by their own conditions and return table indexes. The helper list takes no filters and
 * instead adds the kind of goods to each hit.
 */
using Qel.Objects;
using Qel.Shared;

namespace Qel.Logics;

/// <remarks>Turns a name and filters into the units and item codes that a search asks for. A filter of 0 lets everything through.</remarks>
public partial class Exchange
{
    private const int LastHiddenDevStep = 2, AnyBundle = 1;

    /// <summary>
    /// Units with a DevStep of 2 or less are left out. A tier of 0 leaves the tier open, while 5
    /// keeps only units whose Tier is 5.
    /// </summary>
    public static List<int> GetSearchItemListHero(string text, BattleType heroType, int tier) =>
        [
            .. Heroes(text)
                .Where(unit => unit.DevStep > LastHiddenDevStep && Passes(unit.BattleType, (int)heroType) && Passes(unit.Tier, tier))
                .Select(static unit => unit.Index),
        ];

    /// <summary>
    /// Grade and tier are read from the equipment's row, so a piece without a row is left out. The
    /// evolve filter is compared with ItemGrade.
    /// </summary>
    public static List<int> GetSearchItemListEquipItem(string text, ItemSubType subType, int evolve, int tier) =>
        [
            .. Things(text)
                .Where(item =>
                    item.eItemType == ItemType.Equipment
                    && ItemRules.EquipRowOf(item) is { } row
                    && Passes(item.SubType, (int)subType)
                    && Passes(row.ItemGrade, evolve)
                    && Passes(row.ItemTier, tier)
                )
                .Select(static item => item.Index),
        ];

    /// <summary>
    /// Both 0 and 1 let any bundle through, while 3 keeps only items whose BundleType is 3. Items
    /// with a BundleType of 0 are not found in either case.
    /// </summary>
    public static List<int> GetSearchItemListGenericItem(string text, int bundleType) =>
        [
            .. Things(text)
                .Where(item =>
                    item is { eItemType: ItemType.Consume, BundleType: > 0 } && (bundleType <= AnyBundle || item.BundleType == bundleType)
                )
                .Select(static item => item.Index),
        ];

    /// <summary>
    /// Heroes come before items. Here Seal decides which heroes appear, not DevStep.
    /// </summary>
    public static List<ExchangeSearchItem> GetItemSearchHelperItemList(string text) =>
    [
        .. Heroes(text).Where(static unit => unit.Seal).Select(static unit => new ExchangeSearchItem(eExchangeType.Hero, unit.Index)),
        .. Things(text)
            .Where(static item => item is { eItemType: ItemType.Equipment or ItemType.Consume, BundleType: > 0 })
            .Select(static item => new ExchangeSearchItem(
                item.eItemType == ItemType.Equipment ? eExchangeType.EquipItem : eExchangeType.GenericItem,
                item.Index
            )),
    ];

    private static bool Passes(int value, int filter) => filter == 0 || value == filter;
    /// <summary>
    /// Matches any part of the name and ignores case, so "RING" finds "Spring".
    /// </summary>
    private static bool IsNamed(int name, string text) => name.zorLevelString().Contains(text, StringComparison.OrdinalIgnoreCase);
    private static IEnumerable<UnitTable> Heroes(string text) =>
        UnitTable.table_.Values.Where(unit => unit is { Index: > 0, eType: UnitType.Hero } && IsNamed(unit.Name, text));
    private static IEnumerable<ItemTable> Things(string text) =>
        ItemTable.table_.Values.Where(item => item.Index != 0 && !BoxRules.IsHidden(item) && IsNamed(item.ItemName, text));
}
