/*
 * Messages between the parts of the inventory: its mode, the list of things to sell, the chosen
 * item and the putting on of gear. Senders fill the public fields; messages without fields are
 * bare signals.
 */
using QelMessenger;

namespace QelNotify;

public class Inventory_ChangeMode : Messenger<Inventory_ChangeMode>
{
    public uInventory.eMode eMode;
}

/// <summary>Gear is being put on; the inventory waits.</summary>
public class Inventory_EquipProcess : Messenger<Inventory_EquipProcess>
{
    public bool isProcess;
    public long serial = -1;

    protected override void OnReset()
    {
        isProcess = false;
        serial = -1;
    }
}

public class Inventory_ItemSell_Result : Messenger<Inventory_ItemSell_Result>;

public class Inventory_SellList_Delete : Messenger<Inventory_SellList_Delete>
{
    public Qel.Objects.Item.ItemType itemType;
    public long data;
}

public class Inventory_SellMode_Select : Messenger<Inventory_SellMode_Select>
{
    public Qel.Objects.Item.ItemType itemType;
    public long data;
    public int count;
    public List<long>? dataList;

    protected override void OnReset()
    {
        // Lets go of the list instead of clearing it, so a handler that kept the list doesn't find
        // it emptied.
        dataList = null;
        data = -1;
        count = 0;
    }
}

public class Inventory_ShowInfo : Messenger<Inventory_ShowInfo>
{
    /// <summary>
    /// True from the start, so a sender has to set it just to hide the info.
    /// </summary>
    public bool isItemInfoShow = true;
}

public class SelectInventoryItem : Messenger<SelectInventoryItem>
{
    public long serial = -1;
    public int itemIndex = -1;
    public bool isEquip = true;

    protected override void OnReset()
    {
        // With both serial and itemIndex at -1 nothing is chosen, though isEquip reads true even
        // then.
        serial = -1;
        itemIndex = -1;
        isEquip = true;
    }
}

public class UseInventoryConsumeItem : Messenger<UseInventoryConsumeItem>;
