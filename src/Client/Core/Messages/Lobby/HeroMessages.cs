/*
 * Carries choices, results and refreshes of the hero screens to their handlers. HeroInfoNotify and
 * HeroListNotify have static senders that write the kind and the values that go with it into
 * TempInstance before broadcasting; the others are filled by the sender or carry nothing. Some
 * senders leave fields unwritten, so a handler reads the kind first and then just the fields that
 * belong to it.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

/// <summary>Choices in the hero screens. The serial keeps its last value.</summary>
public class HeroInfoNotify : Messenger<HeroInfoNotify>
{
    public enum eNotify
    {
        None,
        SelectMenu,
        SelectHeroSlot,
        SelectMaterialHeroSlot,
        RegistMaterialHeroSlot,
        UnregistMaterialHeroSlot,
        UnregistMaterialAll,
    }

    public eNotify notify_;
    /// <summary>
    /// Among the senders, OnSelectMenu alone writes this, so it has a meaning for SelectMenu only.
    /// </summary>
    public int menuIdx_;
    public long heroID_;
    public long serial_ = -1;

    public eNotify Notify => notify_;
    public int HeroMenu => menuIdx_;
    public long HeroId => heroID_;
    public long Serial => serial_;

    public static void OnSelectMenu(int heroMenu, long heroId, long serial)
    {
        // Serial and menu go in before Tell, since Tell broadcasts. OnSelectMenu(2, 15, 900) is
        // sent as menuIdx_ 2, heroID_ 15 and serial_ 900.
        TempInstance.serial_ = serial;
        TempInstance.menuIdx_ = heroMenu;
        Tell(eNotify.SelectMenu, heroId);
    }

    public static void OnSelectHeroSlot(long heroId) => Tell(eNotify.SelectHeroSlot, heroId);
    public static void OnSelectMaterialHeroSlot(long heroId) => Tell(eNotify.SelectMaterialHeroSlot, heroId);
    public static void OnRegistMaterialHeroSlot(long heroId) => Tell(eNotify.RegistMaterialHeroSlot, heroId);
    public static void OnUnregistMaterialHeroSlot(long heroId) => Tell(eNotify.UnregistMaterialHeroSlot, heroId);
    /// <summary>
    /// Concerns no single hero, so it sends 0, which is also the reset value.
    /// </summary>
    public static void OnUnregistMaterialAll() => Tell(eNotify.UnregistMaterialAll, 0);

    private static void Tell(eNotify notify, long heroId)
    {
        TempInstance.heroID_ = heroId;
        TempInstance.notify_ = notify;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notify_ = eNotify.None;
        menuIdx_ = 0;
        heroID_ = 0;
    }
}

public class HeroListNotify : Messenger<HeroListNotify>
{
    /// <summary>
    /// Separate from the enum of the same name in HeroInfoNotify; a value of one does not convert
    /// to the other without a cast.
    /// </summary>
    public enum eNotify { None, SelectHero, Back }

    public eNotify notify_;
    public long heroId_;

    public eNotify Notify => notify_;
    public long HeroId => heroId_;

    public static void OnHeroSelect(long heroId)
    {
        TempInstance.notify_ = eNotify.SelectHero;
        TempInstance.heroId_ = heroId;
        TempInstance.BroadCast();
    }

    public static void OnBack()
    {
        // The hero is not written here, so a handler of Back should ignore heroId_.
        TempInstance.notify_ = eNotify.Back;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notify_ = eNotify.None;
        heroId_ = 0;
    }
}

public class HeroSortNotify : Messenger<HeroSortNotify>;
public class UpdateHeroFilter : Messenger<UpdateHeroFilter>;

public class HeroItemEquip : Messenger<HeroItemEquip>
{
    public ItemSubType subType;

    protected override void OnReset() => subType = ItemSubType.None;
}

public class HeroInfosCombineResult : Messenger<HeroInfosCombineResult>
{
    public long heroId;
    public int gainItemId_;
    public int gainItemCount_;

    protected override void OnReset()
    {
        heroId = 0;
        gainItemId_ = gainItemCount_ = 0;
    }
}

public class RefreshUIOfHeroGrowh : Messenger<RefreshUIOfHeroGrowh>;

/// <summary>A hero was laid into this slot.</summary>
public class ShowHeroDisassembleSlotEffect : Messenger<ShowHeroDisassembleSlotEffect>
{
    public int slotIndex = -1;

    /// <summary>
    /// Back to -1 rather than 0, so that a reset message does not point at slot 0.
    /// </summary>
    protected override void OnReset() => slotIndex = -1;
}

public class HeroBookHeroInfoNotify : Messenger<HeroBookHeroInfoNotify>
{
    public int menuIdx_;
    public int unitIndex_;

    protected override void OnReset() => menuIdx_ = unitIndex_ = 0;
}

public class RefreshRalationShipScroll : Messenger<RefreshRalationShipScroll>;
