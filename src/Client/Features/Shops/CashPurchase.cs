using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using CashShop = Qel.Logics.CashShop;

/// <summary>What every buy button of the cash shop does. Whoever shows the product hears <see cref="PurchaseCashShopItem"/>.</summary>
public static class CashPurchase
{
    private const int NoGemsText = 1050231, TakeQuestion = 11000741;
    private const int NoMoneyText = 50018001;

    public static void Buy(CashShopTable product) => CashShop.ProcessConfirm_GuestAccount(() =>
    {
        if (product.eWealthType == WealthType.Cash)
            Dialog.Ask(
                string.Format(NoMoneyText.zorSystemString(), product.GoodsName.zorLevelString()),
                () => InStore(product),
                title: Texts.Purchase
            );
        else if (!CashShop.instance.IsPossibleBuy(product.Index))
            Utill.ShowAlert((CashShop.instance.IsPurchase(product) ? Texts.OfferEnded : Texts.BoughtAll).zorSystemString(), null);
        else if (product.eWealthType == WealthType.Free) Dialog.Ask(TakeQuestion, () => InGame(product));
        else ForGems(product);
    });

    private static void ForGems(CashShopTable product)
    {
        int currency = CostumeRules.CurrencyOf(product), price = (int)product.BuyValue;
        if (!ItemHelper.CheckEnoughResource(currency, price))
            Dialog.Note(NoGemsText);
        else
            uPopupCommon.OpenUI<uGacha_RedDia_Consume>(
                PopupType.ContentsTitleConfirm,
                Texts.Purchase,
                cost => cost.Init(currency, price, product),
                yes =>
                {
                    if (yes)
                        InGame(product);
                }
            );
    }

    private static void InGame(CashShopTable product) => CashShop.instance.RequestCashShopResourcePurchase(product, null);

    // The check lets one through at a time and the store blocks input, so no button has a state that a lost answer could leave behind.
    private static void InStore(CashShopTable product) =>
        ClientCoroutine.Start(task => ProtocolLobby.CashShopCheck(task, product.ProductID, product.Index, allowed =>
        {
            if (allowed) CashShop.StartCoroutine(CashShop.instance.RequestBuyCashItem(product.Index, arrived =>
            {
                if (arrived) CashShop.instance.RequestCashShopStatList(() => PurchaseCashShopItem.OnPurchaseCashShopItem(product.Index));
            }));
        }));
}
