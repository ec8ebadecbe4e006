using Qel.Shared;
using ContentsShop = Qel.Logics.ContentsShop;
using User = Qel.Logics.User;

/// <summary>Asks before something is bought with what the player earns in the game.</summary>
public static class GoodsPurchase
{
    internal const int BuyTitle = 3357, TooMuchText = 4801;

    /// <summary>Asks how many.</summary>
    public static void Ask(ContentsShopTable goods, Action? rewarded, Action? closed)
    {
        if (!ContentsShop.CanPay(goods)) return;
        uContentsShop_Purchase? dialogue = null;
        uPopupCommon.OpenUI<uContentsShop_Purchase>(
            PopupType.ContentsTitleConfirm,
            BuyTitle,
            made => (dialogue = made).Init(goods, goods.BuyCost),
            yes =>
            {
                if (!yes)
                    return;
                int count = dialogue!.Count;
                if (User.instance.CheckResourceMax(goods.ItemIndex, (long)goods.ItemQuantity * count, out int full, 1))
                    Dialog.Note(string.Format(TooMuchText.zorSystemString(), ItemTable.GetData(full).ItemName.zorLevelString()));
                else
                    ContentsShop.instance.Buy(goods, count, rewarded, closed);
            }
        );
    }

    /// <summary>Buys one.</summary>
    public static void AskForOne(ContentsShopTable goods, Action closed) =>
        uPopupCommon.OpenUI<uContentsShop_PurchaseEvent>(
            PopupType.ContentsTitleConfirm,
            BuyTitle,
            dialogue => dialogue.Init(goods.ItemIndex, goods.ItemQuantity, goods.BuyCost, goods.BuyValue),
            yes =>
            {
                if (yes && ContentsShop.CanPay(goods))
                    ContentsShop.instance.Buy(goods, 1, null, closed);
            }
        );
}
