using Qel.Logics;
using Qel.Shared;
using Item = Qel.Logics.Item;
using User = Qel.Logics.User;

namespace Qel.Helpers;

/// <summary>Using an item: what is asked and checked first, and what the answer changes.</summary>
public static partial class ItemHelper
{
    private const int ErrandQuestion = 1992, NoFreeErrandText = 1966, SealedErrandTakenText = 60120002;
    internal const int LevelTooLowText = 1300456, BuffTitle = 20000056;

    /// <summary>Scrolls and buffs are used one at a time and don't call back.</summary>
    public static void UseConsumeItem(ItemTable itemTable, int count, Action? callback)
    {
        switch (itemTable.eSubType)
        {
            case ItemSubType.QuestScroll or ItemSubType.QuestScrollCash:
                if (PubMission.RequestMissions(true, true)) UseQuestScrollItem(itemTable.Index);
                break;
            case ItemSubType.UserLevelBox when User.instance.Level < itemTable.ItemLevel:
                Dialog.Note(LevelTooLowText);
                break;
            case ItemSubType.BuffItem:
                uPopupCommon.OpenUI<uInventory_BuffPopup>(
                    PopupType.ContentsTitleConfirm,
                    BuffTitle,
                    about => about.Init(itemTable.Index, itemTable.TypeValue),
                    yes =>
                    {
                        var used = new uInventory_BuffResult.Param(itemTable.Index);
                        if (yes)
                            Logics.Buff.instance.RequestBuffItemUse(
                                itemTable.Index,
                                () => UIManager.OpenUI(eUIType.common_Inventory_BuffResult, used)
                            );
                    },
                    confirm: uInventory_BuffPopup.UseText
                );
                break;
            default:
                UsePackageItem(itemTable, count, callback);
                break;
        }
    }

    public static void UseQuestScrollItem(int itemIndex)
    {
        var scroll = ItemTable.GetData(itemIndex);
        if (scroll.eSubType is not (ItemSubType.QuestScroll or ItemSubType.QuestScrollCash))
        {
            QelDebug.LogError("Item sub type is not quest scroll");
            return;
        }
        uPopupCommon.OpenUI<uPub_PopupContents>(PopupType.ContentsTitleConfirm, Texts.Notice,
            contents: card => card.Init(scroll.TypeValue, -1, ErrandQuestion), callback: yes =>
            {
                if (!yes) return;
                if (GetEmptyMissionSlot(scroll) is >= 0 and var slot) PubMission.RequestUseScrollItem(slot, itemIndex);
                else
                    Dialog.Note(
                        scroll.eSubType == ItemSubType.QuestScrollCash ? SealedErrandTakenText : NoFreeErrandText
                    );
            });
    }

    /// <summary>The last slot is for bought scrolls, and they go nowhere else. -1 if there is no room.</summary>
    public static int GetEmptyMissionSlot(ItemTable itemTable)
    {
        var missions = PubMission.GetMissionList();
        for (int slot = 0; slot < missions.Count; slot++)
        {
            bool isLast = slot == missions.Count - 1;
            bool suits = itemTable.eSubType == ItemSubType.QuestScrollCash ? isLast : !isLast && PubMission.CheckUserLevel(slot);
            if (suits && missions[slot] is not { Id: > 0 }) return slot;
        }
        return -1;
    }

    public static void UsePackageItem(ItemTable itemTable, int count, Action? callback)
    {
        if (RefuseOverflow(itemTable, 1, count)) return;
        Item.instance.ClearRewards();
        Item.instance.RequestUsePackageItem(itemTable, count, callback);
    }

    public static void UseCostumeItem(ItemTable itemTable, int count, Action? callback)
    {
        if (RefuseOverflow(itemTable, count, 1)) return;
        Item.instance.ClearRewards();
        Item.instance.RequestUseCostumeItem(itemTable, count, callback);
    }

    public static void UseCostumeItemReward(ItemTable itemTable, int count, Action? callback) => UseCostumeItem(itemTable, count, callback);

    /// <summary>Calls back if any ticket was accepted: what it has brought is to be seen, even if another was refused.</summary>
    public static void UseSelectTicket(int count, Action? actionCompleted)
    {
        Item.instance.ClearRewards();
        ClientCoroutine.Start(ProtocolLobby.ItemUseSelectTicket, count, (Action<bool>?)(any =>
        {
            if (any) actionCompleted?.Invoke();
        }));
    }

    public static void RespnseUseItem(ItemUseResp resp, int itemCount)
    {
        if (!resp.Result || ItemTable.table_.FindData(resp.ItemId)?.eItemType != ItemType.Consume) return;
        ProcessRewards(resp.Rewards, true);
        Item.instance.RemoveItem(resp.ItemId, itemCount);
    }

    /// <summary>Goes on at once unless the piece is sealed; then only if the player agrees.</summary>
    public static void CheckEquipItemUnSeal(long serial, Action? callback)
    {
        if (Item.instance.GetEquipItem(serial) is not { Seal: true }) callback?.Invoke();
        else Dialog.Ask(Texts.UnsealQuestion, () => callback?.Invoke(), title: Texts.BreakSeal);
    }

    /// <summary>Tells the player if what comes out would take a currency over its cap.</summary>
    private static bool RefuseOverflow(ItemTable itemTable, int amount, int itemCount)
    {
        if (!User.instance.CheckResourceMax(itemTable.Index, amount, out int currency, itemCount)) return false;
        Dialog.Note(
            string.Format(Texts.CannotCarryMore.zorSystemString(), ItemTable.GetData(currency).ItemName.zorLevelString())
        );
        return true;
    }
}
