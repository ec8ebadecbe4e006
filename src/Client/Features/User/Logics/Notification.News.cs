/*
 * Remembers which units, pieces of equipment, items and hero skins have come in and have not been
 * looked at yet. An Add method stores an id at most once and then broadcasts the kind of dot it
 * belongs to, so that listeners ask the lists again. For equipment and items only the id is kept;
 * KindOf finds the page from the item's table data at the moment of the call. The Clear and Delete
 * methods take entries out, and except for the units they broadcast too. Additions of units count
 * only once OnInit has created their lists.
 */
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What the player has got since the last look.</summary>
public partial class Notification
{
    // Only heroes and spirits have lists; between a log-out and the next start of the logics nothing has.
    private readonly Dictionary<UnitType, List<long>> addNewUnitList_ = [];
    /// <summary>
    /// Serials of owned pieces, so two pieces of the same item count separately. The material list
    /// below holds table ids, of consumables as well.
    /// </summary>
    private readonly List<long> addNewEquipItemList_ = [];
    private readonly List<int> addNewMaterialItemList_ = [];
    /// <summary>
    /// Hero unit to skin indexes. A key is made together with its first skin and removed as a
    /// whole, so a present key means at least one new skin.
    /// </summary>
    private readonly Dictionary<int, List<int>> addNewHeroCostume_ = [];

    /// <summary>
    /// The kinds that KindOf can give for a piece of equipment, apart from None. A new page must be
    /// added here too, or clearing the whole list would leave its dot untold.
    /// </summary>
    private static readonly eNotificationType[] equipmentKinds =
    [
        eNotificationType.Inventory_AddWeapon, eNotificationType.Inventory_AddArmorHelem,
        eNotificationType.Inventory_AddArmuletRing, eNotificationType.Inventory_AddPrivate,
    ];

    /// <summary>
    /// A copy, so a caller can go through it while the list itself is being cleared.
    /// </summary>
    public List<long> NewEquipItemList => [.. addNewEquipItemList_];
    public List<int> NewMaterialItemList => [.. addNewMaterialItemList_];

    public void AddNewUnitList(UnitType unitType, long id)
    {
        // A type without a list is ignored, with no broadcast. A known id is not added twice but
        // is still broadcast.
        if (!addNewUnitList_.TryGetValue(unitType, out var units)) return;
        if (!units.Contains(id)) units.Add(id);
        BroadNotificationUpdate(eNotificationType.Hero_AddSpirit); // the heroes' menu watches it too
    }

    /// <summary>
    /// Empties the list but keeps it, so later units still count. The method below removes the
    /// lists themselves, after which additions are ignored until OnInit. Neither broadcasts.
    /// </summary>
    public void ClearAddNewUnitList(UnitType unitType) => addNewUnitList_.GetValueOrDefault(unitType)?.Clear();
    public void ClearAddNewUnitListDictionary() => addNewUnitList_.Clear();

    public void AddNewEquipItemList(long serial)
    {
        if (addNewEquipItemList_.Contains(serial)) return;
        addNewEquipItemList_.Add(serial);
        // Comes after the adding, because listeners look at the list again. A piece without table
        // data gives None, which Announce drops.
        BroadNotificationUpdate(KindOf(SubTypeOf(serial)));
    }

    public void ClearAddNewEquipItemList()
    {
        addNewEquipItemList_.Clear();
        foreach (var kind in equipmentKinds) BroadNotificationUpdate(kind);
    }

    /// <summary>The player has looked at a page of the inventory.</summary>
    public void ClearAddNewEquipItemList(List<ItemSubType> subTypes)
    {
        // Also drops serials whose piece or table row can no longer be found, whatever page was
        // looked at.
        addNewEquipItemList_.RemoveAll(serial => SubTypeOf(serial) is not { } subType || subTypes.Contains(subType));
        // The first sub-type alone decides which page is told, so the caller should pass sub-types
        // of one page: Armor and Helm both lead to Inventory_AddArmorHelem. An empty list only
        // removes the pieces that can't be found.
        if (subTypes.Count > 0) BroadNotificationUpdate(KindOf(subTypes[0]));
    }

    public void AddNewItemList(int itemId)
    {
        if (addNewMaterialItemList_.Contains(itemId)) return;
        addNewMaterialItemList_.Add(itemId);
        BroadNotificationUpdate(KindOf(ItemTable.table_.FindData(itemId)?.eItemType));
    }

    public void ClearAddNewItemList()
    {
        addNewMaterialItemList_.Clear();
        BroadNotificationUpdate(eNotificationType.Inventory_AddMaterialItem);
        BroadNotificationUpdate(eNotificationType.Inventory_AddConsumeItem);
    }

    public void ClearAddNewItemList(ItemType type)
    {
        // Ids without a table row go as well, since no page could ever claim them.
        addNewMaterialItemList_.RemoveAll(id => ItemTable.table_.FindData(id) is not { } row || row.eItemType == type);
        BroadNotificationUpdate(KindOf(type));
    }

    public void AddNewHeroCostume(int heroUnit, int skinIndex)
    {
        if (!addNewHeroCostume_.TryGetValue(heroUnit, out var skins)) addNewHeroCostume_[heroUnit] = skins = [];
        if (!skins.Contains(skinIndex)) skins.Add(skinIndex);
        BroadNotificationUpdate(eNotificationType.Book_AddHeroCostume);
    }

    public bool CheckAddNewHeroCostume(int heroUnit) => addNewHeroCostume_.ContainsKey(heroUnit);

    public void DeleteAddNewHeroCostume(int heroUnit)
    {
        // Broadcasts only if the hero had an entry, so repeated calls stay silent.
        if (addNewHeroCostume_.Remove(heroUnit)) BroadNotificationUpdate(eNotificationType.Book_AddHeroCostume);
    }

    public void ClearAddNewHeroCostume()
    {
        addNewHeroCostume_.Clear();
        BroadNotificationUpdate(eNotificationType.Book_AddHeroCostume);
    }

    /// <summary>
    /// Null if the piece is not found or has no table row; KindOf turns that into None.
    /// </summary>
    private static ItemSubType? SubTypeOf(long serial) => Item.instance.GetEquipItem(serial)?.itemTable_?.eSubType;

    /// <summary>The page of the inventory on which such a piece lies.</summary>
    private static eNotificationType KindOf(ItemSubType? subType) => subType switch
    {
        ItemSubType.Weapon or ItemSubType.Weapon_EXP or ItemSubType.Weapon_Ref => eNotificationType.Inventory_AddWeapon,
        ItemSubType.Armor
        or ItemSubType.Helm
        or ItemSubType.Armor_EXP
        or ItemSubType.Helm_EXP
        or ItemSubType.Armor_Ref
        or ItemSubType.Helm_Ref => eNotificationType.Inventory_AddArmorHelem,
        ItemSubType.Armulet
        or ItemSubType.Ring
        or ItemSubType.Armulet_EXP
        or ItemSubType.Ring_EXP
        or ItemSubType.Ring_Ref
        or ItemSubType.Armulet_Ref => eNotificationType.Inventory_AddArmuletRing,
        ItemSubType.Private or ItemSubType.Private_EXP or ItemSubType.Private_Ref => eNotificationType.Inventory_AddPrivate,
        _ => eNotificationType.None,
    };

    /// <summary>
    /// Items of other types stay in the list but light no dot.
    /// </summary>
    private static eNotificationType KindOf(ItemType? type) => type switch
    {
        ItemType.Material => eNotificationType.Inventory_AddMaterialItem,
        ItemType.Consume => eNotificationType.Inventory_AddConsumeItem,
        _ => eNotificationType.None,
    };
}
