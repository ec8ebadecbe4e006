using Host;

public partial class uNameChangeContents : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uNameChangeContents>(PopupType.ContentsTitleConfirm, Texts.NamePreset, shown);

    void ISample.Fill() => Init(uNameChangeContents.ChangeType.MasteryName);
}
