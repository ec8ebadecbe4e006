using Qel.Logics;
using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Using an item: what is asked and checked first, and what the answer changes.</summary>
public static partial class ItemHelper
{
    private const int NoticeTitle = 1132, ConfirmText = 1040, CancelText = 1041, ErrandQuestion = 1992, NoFreeErrandText = 1966;

    public static void UseQuestScrollItem(int itemIndex)
    {
        var scroll = ItemTable.GetData(itemIndex);
        if (scroll.eSubType is not (ItemSubType.QuestScroll or ItemSubType.QuestScrollCash))
        {
            QelDebug.LogError("Item sub type is not quest scroll");
            return;
        }
        uPopupCommon.OpenUI<uPub_PopupContents>(PopupType.ContentsTitleConfirm, NoticeTitle, ConfirmText, CancelText,
            card => card.Init(scroll.TypeValue, -1, ErrandQuestion), yes =>
            {
                if (!yes) return;
                if (GetEmptyMissionSlot(scroll) is >= 0 and var slot) PubMission.RequestUseScrollItem(slot, itemIndex);
                else uPopupSimple.ShowSimplePopup(NoFreeErrandText);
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
}
