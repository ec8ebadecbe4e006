/*
 * Lets data be used as an equipment slot and announces destroyed equipment.
 */
using Qel.Shared;

namespace Qel.Events.Item;

public partial class ItemEvent
{
    /// <summary>
    /// Shares its storage with data, so setting either one overwrites the other.
    /// </summary>
    public ItemSubType EquipSlot { get => (ItemSubType)(int)data; set => data = (long)value; }
    public static void OnDestroyEquipItem(long equipItem) => OnEquipItemEvent(ItemEventType.DestroyEquipItem, equipItem);
}
