/*
 * Keeps the counted items as one stack per code in the repository, and works out how full the
 * inventory is. AddItem and RemoveItem change the counts and raise the matching ItemEvent;
 * SetItems goes through both, so a full list from the server raises the same events as single
 * changes. A stack whose count falls below 1 is removed. Only AddItem marks items as new, through
 * MarkAsNew.
 */
using Qel.Consts;
using Qel.Events.Item;
using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Logics;

/// <summary>Items that are only counted.</summary>
public partial class Item
{
    /// <summary>
    /// A code without a row matches neither pattern and counts as not hidden.
    /// </summary>
    public static bool IsHideItemType(int code) => ItemTable.table_.FindData(code)
        is { eSubType: ItemSubType.SelectHeroSummon or ItemSubType.InvisibleDummy } or { eItemType: ItemType.PaybackPoint };

    public Shared.Item? GetItem(int code) => ItemRepository?.Items.GetValueOrDefault(code);

    /// <summary>A live view, by ascending code.</summary>
    public IList<Shared.Item>? GetItemListAll() => ItemRepository?.Items.Values;

    public List<ItemInfo> GetItemListByItemType(ItemType type, bool isCheckHideItem) =>
    [
        .. (GetItemListAll() ?? [])
            .Where(stack => stack.Count >= 1 && !(isCheckHideItem && IsHideItemType(stack.Id)))
            .Select(static stack => new ItemInfo(ItemTable.GetData(stack.Id), stack.Count))
            .Where(info => info.ItemTable!.eItemType == type),
    ];

    /// <summary>Every material of the sub type, held or not.</summary>
    public List<ItemInfo> GetItemListByItemSubType(ItemSubType type) =>
        [.. itemMaterialList_.Where(row => row.eSubType == type).Select(row => new ItemInfo(row, GetItem(row.Index)?.Count ?? 0))];

    public void AddItem(Shared.Item addItem) => AddItem(addItem.Id, addItem.Count, addItem.Seal, true, addItem.RegTime);

    /// <summary>A stack keeps the seal that it was made with. A code without a row is never stored.</summary>
    /// <param name="gained">Of a stack that the server has dated; any other is new.</param>
    public void AddItem(int code, int count, bool seal, bool notify, DateTime gained = default)
    {
        if (ItemRepository is not { } bag) return;
        // A missing row only prevents a new stack: one that is held already still grows, but isn't
        // marked as new.
        var row = ItemTable.table_.FindData(code);
        if (bag.Items.TryGetValue(code, out var held))
        {
            held.Count += count;
            ItemEvent.OnUpdateItem(code);
        }
        else if (row is not null)
        {
            // Without a date from the server, the time of adding in UTC is used.
            if (gained == default) gained = Helpers.TimeHelper.GetUtcNow();
            bag.Items.Add(code, new Shared.Item { Id = code, Count = count, Seal = seal, RegTime = gained });
            ItemEvent.OnAddItem(code);
        }
        if (notify && row is not null) MarkAsNew(row);
    }

    public bool RemoveItem(ItemInfo info) => info.ItemTable is { } row && RemoveItem(row.Index, info.Count);

    /// <summary>Taking more than there is takes all.</summary>
    public bool RemoveItem(int code, int count)
    {
        if (GetItem(code) is not { } held) return false;
        // Taking int.MaxValue clears a stack without overflow: 5 becomes -2147483642, which is
        // below 1.
        held.Count -= count;
        if (held.Count >= 1) ItemEvent.OnUpdateItem(code);
        else
        {
            ItemRepository!.Items.Remove(code);
            ItemEvent.OnRemoveItem(code);
        }
        return true;
    }

    /// <summary>Takes over the server's whole list: every stack gets the size that it has there.</summary>
    public void SetItems(List<Shared.Item> records)
    {
        if (ItemRepository is not { } bag) return;
        // Copied first, because RemoveItem changes the dictionary while its keys are read.
        foreach (int gone in bag.Items.Keys.Except(records.Select(static record => record.Id)).ToList()) RemoveItem(gone, int.MaxValue);
        foreach (var record in records)
        {
            // Only the difference is applied: 5 held and 8 sent adds 3, 5 held and 2 sent removes
            // 3. Equal counts do nothing and raise no event.
            int more = record.Count - (GetItem(record.Id)?.Count ?? 0);
            if (more > 0) AddItem(record.Id, more, record.Seal, true, record.RegTime);
            else if (more < 0) RemoveItem(record.Id, -more);
        }
    }

    /// <summary>The places in use. The reforge stones of one code share a place.</summary>
    public int GetItemTotalListAllCount()
    {
        // Other pieces take a place each, stones one per code: 5 pieces and 3 stones of 2 codes
        // take 7 places. Materials and consumables that aren't hidden add one place per stack,
        // whatever its count.
        var pieces = (ItemRepository?.EquipItems.Values ?? []).ToLookup(static piece => ItemRules.IsReforgeStone(piece.EquipSlotType));
        return pieces[false].Count() + pieces[true].DistinctBy(static stone => stone.Id).Count()
            + GetItemListByItemType(ItemType.Material, true).Count + GetItemListByItemType(ItemType.Consume, true).Count;
    }

    public bool CheckInventoryFull()
    {
        short step = User.instance.InvenStep;
        // Capacity is the base size plus the Addslot of the current step, and reaching it already
        // counts as full. Without a row the error is logged and the inventory passes as not full.
        if (User.instance.GetExpansionTable(ExpansionType.Inven, step) is { } row)
            return GetItemTotalListAllCount() >= ItemConst.ItemInvenMax + row.Addslot;
        QelDebug.LogError($"ExpansionTable is null! [ type : {ExpansionType.Inven}, step : {step} ]");
        return false;
    }

    private static void MarkAsNew(ItemTable row)
    {
        // The pattern binds before &&, so the check for hidden items covers materials as well as
        // consumables.
        if (row.eItemType is ItemType.Material or ItemType.Consume && !IsHideItemType(row.Index))
            Notification.instance.AddNewItemList(row.Index);
        if (row.eItemType != ItemType.Skin) return;
        // For a skin item TypeValue is the key of the costume's row, which names the unit that the
        // notice is for.
        if (UnitSkinTable.table_.FindData(row.TypeValue) is { Unit: var wearer })
            Notification.instance.AddNewHeroCostume(wearer, row.TypeValue);
    }
}
