using Qel.Shared;

/// <summary>The best of the equipment that a box can hold, and then its other contents.</summary>
public class uRaidRewardList : BoxContentsList
{
    private const int MostOfLargeKind = 5, UnknownWeight = 100;

    // The lightest first.
    private static readonly ItemSubType[] kinds =
        [ItemSubType.Private, ItemSubType.Armulet, ItemSubType.Ring, ItemSubType.Armor, ItemSubType.Helm, ItemSubType.Weapon];
    private static readonly BattleType[] classes =
    [
        BattleType.Support,
        BattleType.Magic,
        BattleType.Shooter,
        BattleType.Physical,
        BattleType.Defence,
    ];

    /// <summary>The best pieces with their kind's main option: five weapons, helms and armours, and one of each other kind.</summary>
    public static IEnumerable<int> BestEquipment(IEnumerable<int> codes) =>
        codes
            .Select(ItemTable.GetData)
            .Where(static item => ItemHelper.IsEquipItem(item) && HasMainOption(PieceOf(item)))
            .OrderByDescending(static item =>
                (
                    GetSortItemSubType(PieceOf(item).eEquipType),
                    PieceOf(item).ItemGrade,
                    PieceOf(item).ItemTier,
                    GetSortBattleType(PieceOf(item).eBattleType)
                )
            )
            .GroupBy(static item => PieceOf(item).eEquipType)
            .SelectMany(static kind =>
                kind.Take(kind.Key is ItemSubType.Weapon or ItemSubType.Armor or ItemSubType.Helm ? MostOfLargeKind : 1)
            )
            .Select(static item => item.Index);

    public static List<int> GetRandomBoxRewards(int itemIndex)
    {
        var box = ItemTable.GetData(itemIndex);
        HashSet<int> visited = [];
        var rows = ItemHelper.GetRandomBoxRewards(box, TableType.RandomBoxGroup).Where(static group => group >= 1)
            .SelectMany(static group => ItemHelper.GetRandomBoxGroupTables(group, false) ?? []);
        return
        [
            .. ItemHelper
                .GetRandomBoxRewards(box, TableType.ItemTable)
                .Union(rows.SelectMany(row => GetRandomBoxRewards_InRandomBoxGroup(row.Index, visited))),
        ];
    }

    public static int GetSortItemSubType(ItemSubType type) => Array.IndexOf(kinds, type) is >= 0 and var weight ? weight : UnknownWeight;

    public static int GetSortBattleType(BattleType type) => Array.IndexOf(classes, type) is >= 0 and var weight ? weight : UnknownWeight;

    /// <summary>What is in it twice has two lines, each with the sum.</summary>
    protected override List<(int Item, int Count)> Contents(int box)
    {
        var others = base.Contents(box);
        var sums = others.ToLookup(static entry => entry.Item, static entry => entry.Count);
        return
        [
            .. BestEquipment(GetRandomBoxRewards(box))
                .Concat(others.Select(static entry => entry.Item))
                .Select(item => (item, sums[item].Sum())),
        ];
    }

    // A group may lie within itself.
    private static List<int> GetRandomBoxRewards_InRandomBoxGroup(int group, HashSet<int> visited) =>
        group < 1 || !visited.Add(group) || RandomBoxGroupTable.table_.FindData(group) is not { } row ? [] :
        [
            .. ItemHelper.GetRandomBoxGroupRewards(row, TableType.ItemTable),
            .. ItemHelper
                .GetRandomBoxGroupRewards(row, TableType.RandomBoxGroup)
                .SelectMany(inner => GetRandomBoxRewards_InRandomBoxGroup(inner, visited)),
        ];

    private static EquipItemTable PieceOf(ItemTable item) => EquipItemTable.GetData(item.TypeValue);

    private static bool HasMainOption(EquipItemTable piece) => piece.eEquipType switch
    {
        ItemSubType.Weapon or ItemSubType.Ring => piece.eOptionType == OptionType.Smite,
        ItemSubType.Armor => piece.eOptionType == OptionType.Fury,
        ItemSubType.Armulet or ItemSubType.Helm => piece.eOptionType == OptionType.Ironskin,
        _ => true,
    };
}
