/*
 * Messages for the gear slots in the hero details, one class each for the inventory side, the
 * mounted side and the closing of either view. Two of them hold the same serial and sub type; the
 * message's class alone tells which side is meant.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class HeroDetails_Equipment_InvenSlot : Messenger<HeroDetails_Equipment_InvenSlot>
{
    public long serial_ = -1;
    public ItemSubType itemSubType_;

    protected override void OnReset()
    {
        serial_ = -1;
        itemSubType_ = ItemSubType.None;
    }
}

public class HeroDetails_Equipment_MountedClose : Messenger<HeroDetails_Equipment_MountedClose>;

public class HeroDetails_Equipment_MountedSlot : Messenger<HeroDetails_Equipment_MountedSlot>
{
    public long serial_ = -1;
    public ItemSubType itemSubType_;

    protected override void OnReset()
    {
        serial_ = -1;
        itemSubType_ = ItemSubType.None;
    }
}

public class HeroDetails_Equipment_ToEquipClose : Messenger<HeroDetails_Equipment_ToEquipClose>
{
    /// <summary>
    /// Starts and resets to -1, so a serial left unset can't be mistaken for serial 0.
    /// </summary>
    public long serial_ = -1;

    protected override void OnReset() => serial_ = -1;
}
