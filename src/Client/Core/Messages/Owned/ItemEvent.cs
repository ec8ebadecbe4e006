/*
 * Tells listeners what became of an item, a piece of equipment or a composed essence. ItemEvent's
 * named senders each pick an ItemEventType and end in OnEquipItemEvent, which fills the shared
 * TempInstance and broadcasts it; those for plain items pass through OnItemEvent first, where the
 * int index widens to long without loss. As the instance is shared, a handler should take the
 * values it needs rather than keep the message. EssenceComposeEvent carries no data.
 */
using QelMessenger;

namespace Qel.Events.Item;

public enum ItemEventType
{
    None,
    AddItem,
    RemoveItem,
    UpdateItem,
    AddEquipItem,
    RemoveEquipItem,
    UpgradeEquipItem,
    ReforgeEquipItem,
    TranscendEquipItem,
    UpgradeExpUpEquipItem,
    LockEquipItem,
    DestroyEquipItem,
    UnSealEquipItem,
}

/// <summary>Something has happened to an item or a piece of equipment of the player.</summary>
public partial class ItemEvent : Messenger<ItemEvent>
{
    public ItemEventType ItemEventType;
    public long index; // an item's table index, or the serial of a piece of equipment
    public long data; // slot or lock
    public List<Shared.Item>? items;

    /// <summary>
    /// The cast fits a table index. In an unchecked context it keeps just the low 32 bits, so a
    /// serial of 4294967301 would read as 5; read serials through EquipItem.
    /// </summary>
    public int ItemIndex { get => (int)index; set => index = value; }
    public long EquipItem { get => index; set => index = value; }
    /// <summary>
    /// Uses the same field as the slot: the setter writes 1 or 0, and the getter takes anything
    /// above 0 as locked, so slot 3 would read as true too. It has a meaning just for
    /// LockEquipItem.
    /// </summary>
    public bool IsLock { get => data > 0; set => data = value ? 1 : 0; }
    public List<Shared.Item>? Items { get => items; set => items = value; }

    public static void OnAddItem(int itemIndex) => OnItemEvent(ItemEventType.AddItem, itemIndex);
    public static void OnRemoveItem(int itemIndex) => OnItemEvent(ItemEventType.RemoveItem, itemIndex);
    public static void OnUpdateItem(int itemIndex) => OnItemEvent(ItemEventType.UpdateItem, itemIndex);
    public static void OnAddEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.AddEquipItem, equipItem);
    public static void OnReforgeEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.ReforgeEquipItem, equipItem);
    public static void OnRemoveEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.RemoveEquipItem, equipItem);
    public static void OnUpgradeEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.UpgradeEquipItem, equipItem);
    public static void OnTranscendEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.TranscendEquipItem, equipItem);
    public static void OnUpgradeExpEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.UpgradeExpUpEquipItem, equipItem);
    public static void OnUnSealEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.UnSealEquipItem, equipItem);

    public static void OnLockEquipItem(long equipItem, bool isLock)
    {
        // Must come before the call below, which broadcasts. OnEquipItemEvent doesn't write data,
        // so the flag set here travels with the event.
        TempInstance.IsLock = isLock;
        OnEquipItemEvent(ItemEventType.LockEquipItem, equipItem);
    }

    public static void OnItemEvent(ItemEventType itemEventType, int itemIndex) => OnEquipItemEvent(itemEventType, itemIndex);

    public static void OnEquipItemEvent(ItemEventType itemEventType, long equipItem)
    {
        TempInstance.ItemEventType = itemEventType;
        TempInstance.index = equipItem;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        items = null;
        ItemEventType = ItemEventType.None;
        index = data = 0;
    }
}

/// <summary>The player's essences have been put together.</summary>
public class EssenceComposeEvent : Messenger<EssenceComposeEvent>
{
    public static void OnCompleteCompose() => TempInstance.BroadCast();
}
