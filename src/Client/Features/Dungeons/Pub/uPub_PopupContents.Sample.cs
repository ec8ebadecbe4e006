/*
 * Opens the mission question as a sample dialog, filled with a mission that has no slot.
 */
using Host;

public partial class uPub_PopupContents : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uPub_PopupContents>(PopupType.ContentsTitleConfirm, Texts.Notice, shown);

    void ISample.Fill() => Init(21, -1, 1992);
}
