/*
 * Reports changes to gear: pieces chosen as material, the results of combining, transcending and
 * reforging, a changed filter and added inventory slots. EquipmentNotify's senders all end in
 * Tell, which stores the serial and the kind and broadcasts; the other messages are filled by
 * whoever sends them.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

/// <summary>Gear goes into or out of the slots for material.</summary>
public class EquipmentNotify : Messenger<EquipmentNotify>
{
    public enum eNotify { None, SelectMaterialSlot, RegistMaterialSlot, UnregistMaterialSlot, UnregistMaterialAll }

    public eNotify notify_;
    public long heroID_;
    public long serial_ = -1;
    public bool isShowSimplePopup = true;

    public eNotify Notify => notify_;
    public long HeroId => heroID_;
    public long Serial => serial_;
    public bool IsShowSimplePopup => isShowSimplePopup;

    public static void OnSelectMaterialSlot(long equipSerial, bool showSimplePopup)
    {
        // Set before Tell, since Tell already broadcasts and a later change would miss that
        // message.
        TempInstance.isShowSimplePopup = showSimplePopup;
        Tell(eNotify.SelectMaterialSlot, equipSerial);
    }

    public static void OnRegistMaterialSlot(long equipSerial) => Tell(eNotify.RegistMaterialSlot, equipSerial);
    public static void OnUnregistMaterialSlot(long equipSerial) => Tell(eNotify.UnregistMaterialSlot, equipSerial);
    /// <summary>
    /// Concerns no single piece, so the serial is -1, the same value that a new or reset message
    /// holds.
    /// </summary>
    public static void OnUnregistMaterialAll() => Tell(eNotify.UnregistMaterialAll, -1);

    private static void Tell(eNotify notify, long serial)
    {
        TempInstance.serial_ = serial;
        TempInstance.notify_ = notify;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notify_ = eNotify.None;
        heroID_ = 0;
        serial_ = -1;
    }
}

public class EquipItemCombineResult : Messenger<EquipItemCombineResult>;

public class EquipItemTranscendResult : Messenger<EquipItemTranscendResult>
{
    public long heroId;
    public long serial;
    public int transcend;

    protected override void OnReset() => transcend = 0;
}

public class EquipReforceEffectDirection : Messenger<EquipReforceEffectDirection>
{
    public int optionIndex;
    public int optionLevel;
    public int prevLevel;
}

/// <summary>
/// Has the same numbers as EquipReforceEffectDirection plus isDirection; being a class of its own,
/// it reaches handlers as a separate message.
/// </summary>
public class EquipReforceResultDirection : Messenger<EquipReforceResultDirection>
{
    public int optionIndex;
    public int optionLevel;
    public int prevLevel;
    public bool isDirection;

    protected override void OnReset() => isDirection = false;
}

public class UpdateEquipFilter : Messenger<UpdateEquipFilter>;

public class InvenAddSlotEvent : Messenger<InvenAddSlotEvent>
{
    public ExpansionType type;

    protected override void OnReset() => type = ExpansionType.None;
}
