using Host;

public partial class uAccountTransferContents : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uAccountTransferContents>(PopupType.ContentsTitle, uPopupAccountLink.TransferTitle.zorLoginString(), shown);

    void ISample.Fill() => Init("QEL-2231-8874", "lantern");
}
