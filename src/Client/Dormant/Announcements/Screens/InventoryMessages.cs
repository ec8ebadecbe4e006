/*
 * Inventory messages: a bare refresh, and selections that name a hero by id or an item by serial
 * and slot.
 */
using QelMessenger;

namespace QelNotify;

public class Inventoryrefresh : Messenger<Inventoryrefresh>;

public class SelectInventoryEquipHero : Messenger<SelectInventoryEquipHero>
{
    public long heroId;
}

public class SelectInventoryHeroEquipSlot : Messenger<SelectInventoryHeroEquipSlot>
{
    public long serial = -1;
    public int slotIndex;
}
