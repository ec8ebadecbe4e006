using Host;
using Qel.Shared;

public partial class uNicknameHistoryList : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uNicknameHistoryList>(PopupType.ContentsTitleVerify, uUserInfo.Names, shown);

    void ISample.Fill() =>
        OnNameChangeLogList(new() { LogList = [new() { NameChangeType = Qel.Shared.NameChangeType.GMChange, OldName = "Galaxy" }] });
}
