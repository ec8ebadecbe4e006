/*
 * Messages for runes. Requests to equip or unequip name the rune by serial, while the messages
 * that follow a change carry the whole response object.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class RuneEnchantMode : Messenger<RuneEnchantMode>
{
    public bool isOn;
    public long heroId;
    public long serial;
}

public class RuneEquipped : Messenger<RuneEquipped>
{
    public EquipItemEquipResp? resp;

    /// <summary>
    /// Releases the response; receivers that need it for longer must keep their own reference.
    /// </summary>
    protected override void OnReset() => resp = null;
}

public class RuneRemoveEnchantSource : Messenger<RuneRemoveEnchantSource>
{
    public long serial;
}

public class RuneRequestEquip : Messenger<RuneRequestEquip>
{
    public long serial;
}

public class RuneRequestUnequip : Messenger<RuneRequestUnequip>
{
    public long serial;
}

public class RuneUnequipped : Messenger<RuneUnequipped>
{
    public EquipItemUnequipResp? resp;

    protected override void OnReset() => resp = null;
}
