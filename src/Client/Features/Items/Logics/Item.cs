using Qel.Shared;
using static Qel.Objects.Item;

namespace Qel.Logics;

/// <summary>What the player owns. Without a host of the logics there is no bag, and nothing happens.</summary>
public partial class Item : BaseLogic<Item>
{
    /// <summary>Up to here the codes are placeholders.</summary>
    private const int LastReservedCode = 1000;

    private const int growthMaterialBasicCount_ = 12;

    private readonly List<ItemTable> itemMaterialList_ = [];
    private readonly Dictionary<int, List<EquipOptionTable>> equipOptionTables_ = [];
    private readonly Dictionary<int, List<RandomBoxGroupTable>> randomBoxGroupTables_ = [], randomBoxGroupTablesRemoved_ = [];
    private readonly Dictionary<int, List<ItemTypeInfo>> reforgeEquipItemDic_ = [];
    private readonly List<CostumeSelectItem> costumeMaterialList_ = [];
    private readonly List<long> growthMaterialList_ = new(growthMaterialBasicCount_);

    public Repositories.Item? ItemRepository => QelLogic.Repository<Repositories.Item>();

    /// <summary>A new list each time.</summary>
    public List<ItemInfo> TempItemInfos => [];

    public Dictionary<int, List<RandomBoxGroupTable>> RandomBoxGroupTables => randomBoxGroupTables_;

    /// <summary>The groups of boxes without the rows that the odds don't show.</summary>
    public Dictionary<int, List<RandomBoxGroupTable>> RandomBoxGroupTablesRemoved => randomBoxGroupTablesRemoved_;

    /// <summary>The pieces of each reforge stone; the inventory's screens fill it.</summary>
    public Dictionary<int, List<ItemTypeInfo>> ReforgeEquipItemDic => reforgeEquipItemDic_;

    public List<CostumeSelectItem> CostumeMaterialList => costumeMaterialList_;

    /// <summary>Serials of the pieces chosen as material.</summary>
    public List<long> growthMaterialList => growthMaterialList_;

    public override void OnInit()
    {
        InitItemTable();
        InitEquipItemTable();
        InitRandomBoxGroupTables();
    }

    /// <summary>The equipment stays until the next login's list replaces it.</summary>
    public override void OnCleanUp()
    {
        ItemRepository?.Items.Clear();
        growthMaterialList_.Clear();
        rewards_ = null;
    }

    public void InitItemTable()
    {
        itemMaterialList_.Clear();
        itemMaterialList_.AddRange(
            ItemTable.table_.Values.Where(static row => row is { Index: > LastReservedCode, eItemType: Shared.ItemType.Material })
        );
    }

    public void InitEquipItemTable()
    {
        foreach (var rows in equipOptionTables_.Values) rows.Clear();
        foreach (var row in EquipOptionTable.table_.Values.Where(static row => row.Index >= 1))
            ListAt(equipOptionTables_, row.Index).Add(row);
    }

    public void InitRandomBoxGroupTables()
    {
        foreach (var rows in randomBoxGroupTables_.Values.Concat(randomBoxGroupTablesRemoved_.Values)) rows.Clear();
        foreach (var row in RandomBoxGroupTable.table_.Values.Where(static row => row.Index >= 1))
        {
            ListAt(randomBoxGroupTables_, row.GroupID).Add(row);
            var shown = ListAt(randomBoxGroupTablesRemoved_, row.GroupID);
            if (BoxRules.IsShown(row)) shown.Add(row);
        }
    }

    private static List<T> ListAt<T>(Dictionary<int, List<T>> lists, int key) =>
        lists.TryGetValue(key, out var list) ? list : lists[key] = [];
}
