/*
 * Shows the amount dialog with sample values; without an answer callback, confirming adds nothing
 * to the sale.
 */
using Host;

public partial class uItemSellContents : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uItemSellContents>(PopupType.ContentsTitleConfirm, uInventory_ItemSlot.SellTitle, shown, confirm: ForSaleText);

    void ISample.Fill() => Init(1111, 12);
}
