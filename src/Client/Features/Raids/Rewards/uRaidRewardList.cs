using Host;
using Qel.Shared;
using static Kit;
using ItemHelper = Qel.Helpers.ItemHelper;

/// <summary>The best of the equipment that a box can hold, and then its other contents.</summary>
public class uRaidRewardList : uFrameListBase<uRaidRewardSlot>, ILook
{
    private const int MostOfLargeKind = 5, UnknownWeight = 100;

    // The lightest first.
    private static readonly ItemSubType[] kinds =
        [ItemSubType.Private, ItemSubType.Armulet, ItemSubType.Ring, ItemSubType.Armor, ItemSubType.Helm, ItemSubType.Weapon];
    private static readonly BattleType[] classes = [BattleType.Support, BattleType.Magic, BattleType.Shooter, BattleType.Physical, BattleType.Defence];

    private List<int> rewards = [];
    private Dictionary<int, int> addrewards_ = [];
    private int itemtableIndex_ = -1;

    public int ItemTableIndex
    {
        get => itemtableIndex_;
        set
        {
            if (value == itemtableIndex_) return;
            itemtableIndex_ = value;
            var others = ItemHelper.GetRandomBoxItemInfoListInItemTable(ItemTable.GetData(value))?.FindAll(static entry => entry.ItemTable is not null) ?? [];
            addrewards_ = others.GroupBy(static entry => entry.ItemTable!.Index).ToDictionary(static same => same.Key, static same => same.Sum(static entry => entry.Count));
            rewards = [.. BestEquipment(GetRandomBoxRewards(value)), .. others.Select(static entry => entry.ItemTable!.Index)];
        }
    }

    Box ILook.Look() => ListOf(out scrollRectEx_);

    /// <summary>Of the pieces with their kind's main option: five weapons, helms and armours, and one of each other kind.</summary>
    public static IEnumerable<int> BestEquipment(IEnumerable<int> codes) => codes.Select(ItemTable.GetData)
        .Where(static item => ItemHelper.IsEquipItem(item) && HasMainOption(Piece(item)))
        .OrderByDescending(static item => (GetSortItemSubType(Piece(item).eSubType), item.ItemGrade, item.ItemTier, GetSortBattleType(Piece(item).eBattleType)))
        .GroupBy(static item => Piece(item).eSubType)
        .SelectMany(static kind => kind.Take(kind.Key is ItemSubType.Weapon or ItemSubType.Armor or ItemSubType.Helm ? MostOfLargeKind : 1))
        .Select(static item => item.Index);

    public static List<int> GetRandomBoxRewards(int itemIndex)
    {
        var box = ItemTable.GetData(itemIndex);
        HashSet<int> visited = [];
        var rows = ItemHelper.GetRandomBoxRewards(box, TableType.RandomBoxGroup).Where(static group => group >= 1)
            .SelectMany(static group => ItemHelper.GetRandomBoxGroupTables(group, false) ?? []);
        return [.. ItemHelper.GetRandomBoxRewards(box, TableType.ItemTable).Union(rows.SelectMany(row => GetRandomBoxRewards_InRandomBoxGroup(row.Index, visited)))];
    }

    public static int GetSortItemSubType(ItemSubType type) => Array.IndexOf(kinds, type) is >= 0 and var weight ? weight : UnknownWeight;

    public static int GetSortBattleType(BattleType type) => Array.IndexOf(classes, type) is >= 0 and var weight ? weight : UnknownWeight;

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        scroll_.Clear();
        scroll_.SetScrollSize(rewards.Count, false);
        scroll_.SetScrollPosition(0);
    }

    protected override void OnMakeSlotComplete() => Refresh();

    protected override void OnCallback_ScrollItemSetup(int index, uRaidRewardSlot item)
    {
        if (index < rewards.Count) item.Init(rewards[index], addrewards_.GetValueOrDefault(rewards[index]));
    }

    // A group may lie within itself.
    private static List<int> GetRandomBoxRewards_InRandomBoxGroup(int group, HashSet<int> visited) =>
        group < 1 || !visited.Add(group) || RandomBoxGroupTable.table_.FindData(group) is not { } row ? [] :
        [
            .. ItemHelper.GetRandomBoxGroupRewards(row, TableType.ItemTable),
            .. ItemHelper.GetRandomBoxGroupRewards(row, TableType.RandomBoxGroup).SelectMany(inner => GetRandomBoxRewards_InRandomBoxGroup(inner, visited)),
        ];

    private static EquipItemTable Piece(ItemTable item) => EquipItemTable.GetData(item.TypeValue);

    private static bool HasMainOption(EquipItemTable piece) => piece.eSubType switch
    {
        ItemSubType.Weapon or ItemSubType.Ring => piece.eOptionType == OptionType.Smite,
        ItemSubType.Armor => piece.eOptionType == OptionType.Fury,
        ItemSubType.Armulet or ItemSubType.Helm => piece.eOptionType == OptionType.Ironskin,
        _ => true,
    };
}
