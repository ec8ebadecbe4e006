/*
 * Walks from a box to the rows of its group and turns each row into reward entries, sharing out
 * the chance on the way. GetRandomBoxRewards starts the walk, GetRandomBoxGroupRewards handles one
 * row, and Unfold goes into a nested group and calls it back for each row there. They all add to
 * one result list, against which repeats are checked, so the order of rows matters. The methods
 * for stacks read the same group tables without making entries.
 */
using Qel.Shared;
using BoxEntry = Qel.Objects.RandomBoxReward;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Helpers;

/// <summary>
/// Lists what random boxes can yield; only the server draws. With odds, every nested group is unfolded and a piece stands for all that
/// differ from it only in their options. Whoever gets entries hands them back with <see cref="ClearRandomBoxRewardList"/>.
/// </summary>
public static partial class ItemHelper
{
    /// <summary>
    /// Null means that the chosen dictionary has no such group. Unfold then adds nothing, StacksOf
    /// logs an error, and RowsOf has the tables built again.
    /// </summary>
    public static List<RandomBoxGroupTable>? GetRandomBoxGroupTables(int groupId, bool forProbability) =>
        (forProbability ? Logics.Item.instance.RandomBoxGroupTablesRemoved : Logics.Item.instance.RandomBoxGroupTables).GetValueOrDefault(
            groupId
        );

    public static List<int> GetRandomBoxRewards(ItemTable itemTable, TableType tableType) =>
        IndicesOf(GetRandomBoxRewards(itemTable), tableType);

    /// <summary>
    /// Treats the row as if it stood alone, without a box or a battle type. A row whose own chance
    /// is 0 yields an empty list.
    /// </summary>
    public static List<int> GetRandomBoxGroupRewards(RandomBoxGroupTable row, TableType tableType)
    {
        List<BoxEntry> entries = [];
        GetRandomBoxGroupRewards(entries, null, row, BattleType.None, false, row.Probability);
        return IndicesOf(entries, tableType);
    }

    public static List<BoxEntry> GetRandomBoxRewards(ItemTable itemTable)
    {
        // The item's TypeValue is the key of its box; a row with an index of 0 or below counts as
        // missing.
        if (RandomBoxTable.table_.FindData(itemTable.TypeValue) is { Index: > 0 } box) return GetRandomBoxRewards(box, false);
        QelDebug.LogError($"RandomBoxTable is null! [ RandomBoxTableIndex : {itemTable.TypeValue}, itemTableIndex : {itemTable.Index} ]");
        return [];
    }

    public static List<BoxEntry> GetRandomBoxRewards(RandomBoxTable box, bool calcProbability)
    {
        QelDebug.Log($"Get RandomBoxTable's Rewards (Index: <color=orange>{box.Index}</color>)");
        List<BoxEntry> result = [];
        // Rows without a chance are left out at this level only, since Unfold doesn't look at the
        // chances of nested rows.
        foreach (var row in RowsOf(box, calcProbability).Where(static row => row.Probability > 0))
        {
            // A group named directly by the box is unfolded even without odds; one met further
            // down stays a single entry unless odds are asked for.
            if (row.eTableType == TableType.RandomBoxGroup)
                Unfold(result, box, row, calcProbability, row.Probability, "<color=white>RandomBoxGroup</color>");
            else
                GetRandomBoxGroupRewards(result, box, row, box.eBattleType, calcProbability, row.Probability);
        }
        return result;
    }

    /// <summary>Adds what one row yields with that share of the box.</summary>
    public static void GetRandomBoxGroupRewards(
        List<BoxEntry> result, RandomBoxTable? box, RandomBoxGroupTable row, BattleType battleType, bool calcProbability, float probability)
    {
        // Written as a negation so that NaN is refused too, which a test for <= 0 would let
        // through.
        if (!(probability > 0)) return;
        bool seal = GetGetRandomBoxItemSeal(box, row);
        if (row.TableIndex == BoxRules.BySubType)
        {
            // The row names a class of items here and not one item. Its chance is split among the
            // codes found: 0.2 over 4 codes gives 0.05 each. With no codes nothing is converted,
            // so the division isn't reached.
            var codes = PickBySubType(result, row, battleType, calcProbability);
            result.AddRange(codes.ConvertAll(code => BoxEntry.MakeItemReward(row.Index, code, row.Min, seal, probability / codes.Count)));
            return;
        }
        // A repeated item or unit adds its chance to the entry already there: 0.1 and then 0.05
        // leave one entry of 0.15, with the count and seal of the first row.
        var listed = result.Find(entry => entry.RewardType == row.eTableType && entry.TableIndex == row.TableIndex);
        switch (row.eTableType)
        {
            case TableType.RandomBoxGroup:
                if (listed is not null) break;
                // Unfolding adds the contents and not the group itself, so with odds a group named
                // twice is walked twice, and the items and units that its rows name directly
                // gather both shares.
                if (calcProbability) Unfold(result, box, row, true, probability, "<color=cyan>Next RandomBoxGroup</color>");
                else result.Add(BoxEntry.MakeRandomBoxGroup(row.Index, row.TableIndex, probability));
                break;
            case TableType.ItemTable:
                var item = ItemTable.GetData(row.TableIndex);
                if (BoxRules.IsHidden(item)) break;
                if (listed is not null)
                    listed.SetProbability(listed.probability + probability);
                else if (BoxRules.Suits(item, battleType))
                    result.Add(BoxEntry.MakeItemReward(row.Index, row.TableIndex, row.Min, seal, probability));
                break;
            case TableType.UnitTable:
                // The test for Showcase applies only with odds; the plain list also takes units in
                // other steps.
                if (UnitTable.table_.FindData(row.TableIndex) is not { } unit)
                    QelDebug.LogError($"Cannot find UnitTable (Index: {row.TableIndex})");
                else if (calcProbability && unit.eDevStep != DevStep.Showcase)
                    break;
                else if (listed is not null)
                    listed.SetProbability(listed.probability + probability);
                else
                    result.Add(BoxEntry.MakeUnitReward(row.Index, row.TableIndex, seal, probability));
                break;
            default:
                QelDebug.LogError($"not exist tableType [ index : {row.Index} ]");
                break;
        }
    }

    /// <summary>
    /// Entries must not be used after this call, even through references kept elsewhere. PushSelf
    /// has to come before Clear, which would lose them. A null list is accepted.
    /// </summary>
    public static void ClearRandomBoxRewardList(List<BoxEntry>? entries)
    {
        entries?.ForEach(static entry => entry.PushSelf());
        entries?.Clear();
    }

    public static bool GetGetRandomBoxItemSeal(RandomBoxTable? box, RandomBoxGroupTable? row) => BoxRules.IsSealed(box, row);

    public static List<int> GetEquipItemList(ItemSubType subType, BattleType battleType, int star, int tier) =>
        [.. BoxRules.Equipment(subType, battleType, star, tier).Select(static item => item.Index)];

    /// <summary>
    /// The first piece of each key stands for its variants. Relies on each piece from
    /// BoxRules.Equipment having an equipment row.
    /// </summary>
    public static List<int> GetEquipItemList_IgnoreOption(ItemSubType subType, BattleType battleType, int star, int tier) =>
    [
        .. BoxRules.Equipment(subType, battleType, star, tier)
            .DistinctBy(static item => GetEquipIgnoreOptionKey(ItemRules.EquipRowOf(item)!)).Select(static item => item.Index),
    ];

    /// <summary>
    /// Gives each field its own decimal digits, so keys differ when fields do, provided that grade
    /// stays below 10000, tier and battle type below 10 and status type below 100. Type 3, grade 5,
    /// tier 2, battle type 1 and status 4 make 30005210400.
    /// </summary>
    public static long GetEquipIgnoreOptionKey(EquipItemTable table) =>
        table.EquipType * 10_000_000_000L
        + table.ItemGrade * 1_000_000L
        + table.ItemTier * 100_000L
        + table.BattleType * 10_000L
        + table.StatusType * 100L;

    /// <summary>The stacks that a box names itself, with their least counts.</summary>
    public static List<ItemInfo>? GetRandomBoxItemInfoList(int randomBoxIndex) => StacksOf(randomBoxIndex, nested: false);

    public static List<ItemInfo>? GetRandomBoxItemInfoList(ItemTable item) => GetRandomBoxItemInfoList(item.TypeValue);

    /// <summary>The stacks in a box and in the groups one level down.</summary>
    public static List<ItemInfo>? GetRandomBoxItemInfoListInItemTable(ItemTable item) => StacksOf(item.TypeValue, nested: true);

    private static List<RandomBoxGroupTable> RowsOf(RandomBoxTable box, bool forProbability)
    {
        if (GetRandomBoxGroupTables(box.GroupID, forProbability) is { Count: > 0 } rows) return rows;
        QelDebug.LogError($"RandomBoxGroup is not exist! first! [GroupID : {box.GroupID}");
        // A missing or empty group makes the tables be built once more and asked once more. If
        // that finds no rows either, the box counts as empty.
        Logics.Item.instance.InitRandomBoxGroupTables();
        if (GetRandomBoxGroupTables(box.GroupID, false) is { Count: > 0 } again) return again;
        QelDebug.LogError($"RandomBoxGroup is not exist! second! [GroupID : {box.GroupID}");
        return [];
    }

    /// <summary>The rows of a nested group share its chance evenly, whatever their own is.</summary>
    private static void Unfold(
        List<BoxEntry> result,
        RandomBoxTable? box,
        RandomBoxGroupTable group,
        bool calcProbability,
        float probability,
        string label
    )
    {
        // A chance of 0.3 over 3 rows gives each 0.1; if one of them names a group of 2 rows,
        // these get 0.05 each. A group that isn't known adds nothing.
        if (GetRandomBoxGroupTables(group.TableIndex, calcProbability) is not { } rows) return;
        QelDebug.Log($"Get {label} (NextIndex: {group.TableIndex} Prop: {probability}, Count: {rows.Count})");
        foreach (var row in rows)
            GetRandomBoxGroupRewards(result, box, row, box?.eBattleType ?? BattleType.None, calcProbability, probability / rows.Count);
    }

    private static List<int> PickBySubType(List<BoxEntry> result, RandomBoxGroupTable row, BattleType battleType, bool calcProbability)
    {
        // Compares the index alone, whatever the reward type of the entry.
        bool IsNew(int code) => !result.Exists(entry => entry.TableIndex == code);
        var subType = (ItemSubType)row.SubType;
        // A sub-type that is no equipment slot yields at most one item, the first that isn't in
        // the result yet, so two equal rows can give two different items.
        if (!ItemRules.IsSlot(subType)) return [.. BoxRules.OfSubType(row).Select(static item => item.Index).Where(IsNew).Take(1)];
        var codes = calcProbability
            ? GetEquipItemList_IgnoreOption(subType, battleType, row.Star, row.Tier)
            : GetEquipItemList(subType, battleType, row.Star, row.Tier);
        // Filtering before the caller divides means that the row's chance is split among the
        // remaining codes only.
        return codes.FindAll(code => IsNew(code) && !BoxRules.IsHidden(ItemTable.GetData(code)));
    }

    private static List<int> IndicesOf(List<BoxEntry> entries, TableType type)
    {
        // ToList has to run the query before the entries are handed back; a lazy one would later
        // read an emptied list.
        var indices = entries.Where(entry => entry.RewardType == type).Select(static entry => entry.TableIndex).ToList();
        ClearRandomBoxRewardList(entries);
        return indices;
    }

    private static List<ItemInfo>? StacksOf(int box, bool nested)
    {
        int group = RandomBoxTable.GetData(box).GroupID;
        if (GetRandomBoxGroupTables(group, false) is not { } rows)
        {
            QelDebug.LogError($"RandomBoxGroup is not exist! [ group : {group} ]");
            return null;
        }
        var below = rows.Where(row => nested && row.eTableType == TableType.RandomBoxGroup)
            .SelectMany(static row => GetRandomBoxGroupTables(row.TableIndex, false) ?? []);
        // Rows of one item become one stack, so least counts of 2 and 3 give 5. Equipment is left
        // out, as are rows that name only a sub-type.
        return
        [
            .. rows.Concat(below).Where(static row => row is { eTableType: TableType.ItemTable, TableIndex: not BoxRules.BySubType })
                .GroupBy(static row => ItemTable.GetData(row.TableIndex)).Where(static same => same.Key.eItemType != ItemType.Equipment)
                .Select(static same => new ItemInfo(same.Key, same.Sum(static row => row.Min))),
        ];
    }
}
