using Host;

public partial class uContentsShop_Purchase : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uContentsShop_Purchase>(PopupType.ContentsTitleConfirm, GoodsPurchase.BuyTitle, shown);

    void ISample.Fill() => Init(ContentsShopTable.GetData(101), 9991);
}

public partial class uContentsShop_PurchaseEvent : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uContentsShop_PurchaseEvent>(PopupType.ContentsTitleConfirm, GoodsPurchase.BuyTitle, shown);

    void ISample.Fill() => Init(9968, 3, 9996, 300);
}
