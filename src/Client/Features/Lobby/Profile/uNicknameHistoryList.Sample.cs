using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;

public partial class uNicknameHistoryList : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uNicknameHistoryList>(PopupType.ContentsTitleVerify, uUserInfo.Names, shown);

    void ISample.Fill() => StartTask(Answer());

    // The list has its width when the server answers.
    private IEnumerator Answer()
    {
        yield return null;
        yield return null;
        List<NameChangeInfo> names =
        [
            .. ((string[])["Lamplighter", "Marigold", "Galaxy"]).Select(
                static (name, i) =>
                    new NameChangeInfo
                    {
                        NameChangeType = NameChangeType.NicknameChangeItem,
                        NewName = name,
                        RegDate = TimeHelper.GetUtcNow().AddDays(-200 + 70 * i),
                    }
            ),
        ];
        OnNameChangeLogList(new() { LogList = names });
    }
}
