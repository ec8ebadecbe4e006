/*
 * Messages of the summon screens: the steps of a summon, its result and the rows in the list of
 * chances. GachaNotify mostly sends a new object through Query, and fills the shared instance just
 * in the overload that takes an action. Drawing_TreasureResp works on the shared instance
 * throughout: OnReceive leaves the response there, while OnPostProcess tells of it and then calls
 * Clear. PercentPopup_Slot resets the shared instance before it fills it.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

/// <summary>Steps of a summon. Most are told by an object of their own, which a handler may keep.</summary>
public partial class GachaNotify : Messenger<GachaNotify>
{
    public enum eNotify
    {
        None,
        SelectMenu,
        SelectBanner,
        ExpiredBanner,
        RefreshSelect,
        CutSceneDirectionEnd,
        CutSceneLoopEnd,
        CutSceneSkip,
        CutSceneEnd,
        CardAnimEnd,
        OneCardFlip,
        AllCardFlip,
        OpenCard,
        ShowHeroTitle,
        HideHeroTitle,
        ShowHero,
        HideHero,
        ShowCardResult,
        HideCardResult,
        End,
        TimeScaleChange,
    }

    public eNotify notify_;
    public TreasureType treasureType_;
    public TreasureKey treasureKey_ = TreasureKey.MakeTreasureKey(0, 1);
    public int banner_;
    public long heroId_;

    public eNotify Notify => notify_;
    public TreasureType TreasureType => treasureType_;
    public TreasureKey TreasureKey => treasureKey_;
    public int Banner => banner_;
    public long HeroId => heroId_;

    public static void OnRefreshSelect(TreasureKey treasurekey, int banner) =>
        new GachaNotify { notify_ = eNotify.RefreshSelect, treasureKey_ = treasurekey, banner_ = banner }.Query();

    /// <summary>
    /// The type is cast from the number inside the key, so the two always agree here. The cast
    /// doesn't check that the enum has such a member.
    /// </summary>
    public static void OnSelectMenu(TreasureKey treasurekey) =>
        new GachaNotify
        {
            notify_ = eNotify.SelectMenu,
            treasureType_ = (TreasureType)treasurekey.treasureType_,
            treasureKey_ = treasurekey,
        }.Query();

    /// <summary>
    /// The new object's other fields keep their initial values, so treasureKey_ holds the initial
    /// key and not the player's current choice.
    /// </summary>
    public static void OnSelectBanner(int banner) => new GachaNotify { notify_ = eNotify.SelectBanner, banner_ = banner }.Query();

    public static void BroadCast(eNotify type) => new GachaNotify { notify_ = type }.Query();

    public static void BroadCast(eNotify type, long heroId) => new GachaNotify { notify_ = type, heroId_ = heroId }.Query();

    /// <summary>The action fills in what else the shared message shall say.</summary>
    public static void BroadCast(eNotify type, Action<GachaNotify> action)
    {
        TempInstance.notify_ = type;
        // Runs after notify_ is set and before the broadcast, so it can read or replace the type.
        // If it throws, nothing is sent and the shared message stays partly filled.
        action(TempInstance);
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notify_ = eNotify.None;
        treasureType_ = TreasureType.None;
        banner_ = 0;
        heroId_ = 0;
    }
}

/// <summary>The result of a summon. It stays in the shared message for the screen that opens next.</summary>
public class Drawing_TreasureResp : Messenger<Drawing_TreasureResp>
{
    public enum eNotify { None, Receive, PostProcess }

    public eNotify notify_;
    public int tableIndex_ = -1;
    public TreasurePurchaseResp? resp_;
    public TreasureUnlimitDrawResp? unlimitResp_;

    public eNotify Notify => notify_;
    public int TableIndex => tableIndex_;
    public TreasurePurchaseResp? Resp => resp_;
    public TreasureUnlimitDrawResp? UnlimitResp => unlimitResp_;

    /// <summary>
    /// The overload taken depends on the response's type. Tell receives null for the other kind, so
    /// a handler sees which sort of draw it was by the property that isn't null.
    /// </summary>
    public static void OnReceive(int tableIndex, TreasurePurchaseResp? resp) => Tell(eNotify.Receive, tableIndex, resp, null);
    public static void OnReceive(int tableIndex, TreasureUnlimitDrawResp? resp) => Tell(eNotify.Receive, tableIndex, null, resp);

    public static void OnPostProcess(int tableIndex, TreasurePurchaseResp? resp)
    {
        Tell(eNotify.PostProcess, tableIndex, resp, null);
        // Runs once the broadcast has returned. A handler that needs the purchase response later
        // must keep the response itself, for the shared message lets go of it here.
        Clear();
    }

    public static void OnPostProcess(int tableIndex, TreasureUnlimitDrawResp? resp)
    {
        Tell(eNotify.PostProcess, tableIndex, null, resp);
        Clear();
    }

    public static void Clear()
    {
        TempInstance.notify_ = eNotify.None;
        TempInstance.tableIndex_ = -1;
        TempInstance.resp_ = null;
    }

    private static void Tell(eNotify notify, int tableIndex, TreasurePurchaseResp? resp, TreasureUnlimitDrawResp? unlimitResp)
    {
        // Both responses are written each time, one of them as null, so a purchase can't appear
        // beside an unlimited draw left from before. The fields must be complete before the
        // broadcast.
        TempInstance.notify_ = notify;
        TempInstance.tableIndex_ = tableIndex;
        TempInstance.resp_ = resp;
        TempInstance.unlimitResp_ = unlimitResp;
        TempInstance.BroadCast();
    }
}

/// <summary>A row in the list of chances was opened or closed.</summary>
public class PercentPopup_Slot : Messenger<PercentPopup_Slot>
{
    public enum SlotLevel { None, Large, Medium, Small, Unit }

    public SlotLevel level_;
    public int index_ = -1;
    public bool isOpen_;

    public SlotLevel Level => level_;
    public int Index => index_;
    public bool IsOpen => isOpen_;

    public static void BroadCast(SlotLevel level, int index, bool isOpen)
    {
        // Has to stand before the assignments, since a reset after them would send None, -1 and
        // false instead of the row.
        TempInstance.Reset();
        TempInstance.level_ = level;
        TempInstance.index_ = index;
        TempInstance.isOpen_ = isOpen;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        level_ = SlotLevel.None;
        index_ = -1;
        isOpen_ = false;
    }
}

public class Drawing_RefreshSlot : Messenger<Drawing_RefreshSlot>
{
    public int tableID;
}
