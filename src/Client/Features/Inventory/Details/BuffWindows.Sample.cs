using Host;

public partial class uInventory_BuffPopup : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uInventory_BuffPopup>(PopupType.ContentsTitleConfirm, ItemHelper.BuffTitle, shown, confirm: UseText);

    void ISample.Fill() => Init(8301, 101);
}

public partial class uInventory_BuffResult : ISample
{
    object ISample.Parameter() => new Param(8301);
}
