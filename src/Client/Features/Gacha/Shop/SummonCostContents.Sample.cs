/*
 * Opens the two cost popups with sample contents, priced from the player's own balance.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;

public partial class uGacha_Goods_Purchase : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uGacha_Goods_Purchase>(
            PopupType.ContentsTitleConfirm, SummonPayment.LackTitle, shown, confirm: SummonPayment.ToShop);

    /// <summary>
    /// Asks for 60 more than is owned, so Init shows a shortfall of 60.
    /// </summary>
    void ISample.Fill() => Init(ItemCode.BlueDia, (int)Utill.BlueDiaForGacha + 60);
}

public partial class uGacha_BlueDia_Consume : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) => uPopupCommon.OpenUI<uGacha_BlueDia_Consume>(
        PopupType.ContentsTitleConfirm,
        ContentHelper.GetGachaTitle(
            TreasureTable.table_.Values.First(static row => row.eTreasureType == TreasureType.SealHero && row.Cards() > 1)
        ),
        shown
    );

    /// <summary>
    /// One more than the BlueDia owned makes the split take all of it plus one GreenDia.
    /// </summary>
    void ISample.Fill() => Init(Qel.Logics.User.instance.BlueDia + 1, 10, TreasureType.SealHero);
}
