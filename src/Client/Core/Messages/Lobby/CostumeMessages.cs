/*
 * Carries the clicks and choices of the costume screens, the shop and the crafting to whoever
 * listens. HeroSkinNotify, HeroBookHeroSkinNotify and CostumeShop have static senders that write a
 * kind and its numbers into TempInstance and then broadcast. The smaller messages have just
 * fields, which the sender fills before broadcasting, or nothing at all, when their class alone
 * says what to do. Where there is a kind, it decides which fields mean something, so a handler
 * checks it first.
 */
using QelMessenger;

namespace QelNotify.Lobby;

/// <summary>A costume is tried on or put on.</summary>
public class HeroSkinNotify : Messenger<HeroSkinNotify>
{
    public enum eNotify { None, SelectSkin, UseSkin, RecoverySkin }

    public eNotify notifyType;
    public int skinIndex;
    public int itemIndex;
    public long heroId;
    /// <summary>
    /// Tells the two senders of SelectSkin apart: OnSelectCostumeSkin raises it, OnSelectSkin does
    /// not write it.
    /// </summary>
    public bool isCostumeSelect;

    public eNotify Notify => notifyType;
    public int SkinIndex => skinIndex;
    public int ItemIndex => itemIndex;
    public bool IsCostumeSelect => isCostumeSelect;
    public long HeroId => heroId;

    public static void OnSelectSkin(int skinIndex, int itemIndex)
    {
        TempInstance.skinIndex = skinIndex;
        TempInstance.itemIndex = itemIndex;
        TempInstance.notifyType = eNotify.SelectSkin;
        TempInstance.BroadCast();
    }

    public static void OnSelectCostumeSkin(int skinIndex, int itemIndex)
    {
        TempInstance.skinIndex = skinIndex;
        TempInstance.itemIndex = itemIndex;
        TempInstance.notifyType = eNotify.SelectSkin;
        TempInstance.isCostumeSelect = true;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Sends the hero and the skin; itemIndex is not written, so a handler of UseSkin should not
    /// rely on it.
    /// </summary>
    public static void OnUseSkin(long heroId, int skinIndex)
    {
        TempInstance.heroId = heroId;
        TempInstance.notifyType = eNotify.UseSkin;
        TempInstance.skinIndex = skinIndex;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Names only the skin; neither heroId nor itemIndex is written for this kind.
    /// </summary>
    public static void OnRecorverySkin(int skinIndex)
    {
        TempInstance.notifyType = eNotify.RecoverySkin;
        TempInstance.skinIndex = skinIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notifyType = eNotify.None;
        skinIndex = itemIndex = 0;
        heroId = 0;
        isCostumeSelect = false;
    }
}

public class HeroBookHeroSkinNotify : Messenger<HeroBookHeroSkinNotify>
{
    public enum eNotify { None, SelectSkin, UseSkin }

    public eNotify notifyType_;
    public int skinIndex_;

    /// <summary>
    /// Differs from the field only by the underscore; the senders write notifyType_, and handlers
    /// can read it through this.
    /// </summary>
    public eNotify notifyType => notifyType_;
    public int skinIndex => skinIndex_;

    public static void OnSelectSkin(int skinIndex)
    {
        TempInstance.notifyType_ = eNotify.SelectSkin;
        TempInstance.skinIndex_ = skinIndex;
        TempInstance.BroadCast();
    }

    public static void OnUseSkin(int skinIndex)
    {
        TempInstance.notifyType_ = eNotify.UseSkin;
        TempInstance.skinIndex_ = skinIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notifyType_ = eNotify.None;
        skinIndex_ = 0;
    }
}

/// <summary>
/// Has the same two numbers as SelectHeroInfosCostumeTab; the class is what sets the two apart for
/// a handler.
/// </summary>
public class SelectCostumeSkinSlot : Messenger<SelectCostumeSkinSlot>
{
    public int itemIndex;
    public int skinIndex;

    protected override void OnReset() => itemIndex = skinIndex = 0;
}

public class SelectHeroInfosCostumeTab : Messenger<SelectHeroInfosCostumeTab>
{
    public int itemIndex;
    public int skinIndex;

    protected override void OnReset() => itemIndex = skinIndex = 0;
}

public class SelectDetailCostume : Messenger<SelectDetailCostume>
{
    public int index;

    protected override void OnReset() => index = 0;
}

public class CostumeShop : Messenger<CostumeShop>
{
    public enum EventType
    {
        None, CategoryToggleClick, ConceptToggleClick, PackageSlotClick, CostumeSlotClick, PurchaseProduct, WearerClick,
    }

    public EventType eventType;
    /// <summary>
    /// What the number means hangs on eventType: a skin for WearerClick, a slot index for the other
    /// kinds. WearerClick(3) is sent as eventType WearerClick with value 3.
    /// </summary>
    public int value;

    public static void CategoryToggleClick(int slotIndex) => Tell(EventType.CategoryToggleClick, slotIndex);
    public static void ConceptToggleClick(int slotIndex) => Tell(EventType.ConceptToggleClick, slotIndex);
    public static void PackageSlotClick(int slotIndex) => Tell(EventType.PackageSlotClick, slotIndex);
    public static void CostumeSlotClick(int slotIndex) => Tell(EventType.CostumeSlotClick, slotIndex);
    public static void WearerClick(int skin) => Tell(EventType.WearerClick, skin);
    /// <summary>
    /// Goes out as PurchaseProduct, the one kind whose name differs from that of its sender.
    /// </summary>
    public static void PurchaseClick(int slotIndex) => Tell(EventType.PurchaseProduct, slotIndex);

    private static void Tell(EventType type, int slotIndex)
    {
        TempInstance.eventType = type;
        TempInstance.value = slotIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        eventType = EventType.None;
        value = 0;
    }
}

public class CostumeCraft_Refresh : Messenger<CostumeCraft_Refresh>;
public class Refresh_CostumeCraftSlot : Messenger<Refresh_CostumeCraftSlot>;

public class Select_CostumeCraftSlot : Messenger<Select_CostumeCraftSlot>
{
    public int slotIndex = -1;
    public int itemIndex = -1;

    /// <summary>
    /// Back to -1 and not 0, so that a reset message cannot be taken for a choice of index 0.
    /// </summary>
    protected override void OnReset() => slotIndex = itemIndex = -1;
}

public class SelectTicket_List_Slot_Select : Messenger<SelectTicket_List_Slot_Select>
{
    public uSelectTicket.eSelectType selectType;
    public int index;
    public int groupIndex;
    public int targetIndex;
    public bool seal;
    public int count;

    protected override void OnReset() => index = groupIndex = targetIndex = count = 0;
}
