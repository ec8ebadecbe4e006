/*
 * Messages of the item upgrade screen. Items are named by serial, with -1 where none has been set.
 */
using QelMessenger;

namespace QelNotify;

public class ItemUpgrade_DirectionSlot : Messenger<ItemUpgrade_DirectionSlot>
{
    public long serial = -1;

    protected override void OnReset() => serial = -1;
}

public class ItemUpgrade_RefreshUI : Messenger<ItemUpgrade_RefreshUI>;

public class ItemUpgrade_SelectItem : Messenger<ItemUpgrade_SelectItem>
{
    public bool isRegist = true;
    public long serial = -1;

    /// <summary>
    /// Goes back to the initial values: registering, with no item.
    /// </summary>
    protected override void OnReset()
    {
        isRegist = true;
        serial = -1;
    }
}
