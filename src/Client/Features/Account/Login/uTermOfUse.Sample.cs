using Host;

public partial class uTermOfUse : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uTermOfUse>(PopupType.ContentsTitle, uLoginService.ServiceTitle.zorLoginString(), shown);

    void ISample.Fill() => SetDescription(uLoginService.ServiceText.zorLoginString());
}
