using Host;

public partial class uTermOfUse : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uTermOfUse>(PopupType.ContentsTitle, uLoginService.ServiceTitle.zorLoginString(), shown);

    void ISample.Fill() => SetDescription(string.Concat(Enumerable.Repeat(5020.zorLoginString() + "\n\n", 5)));
}
