/*
 * Opens the download dialog as a sample and fills it with three fixed voice sizes.
 */
using Host;

public partial class uDownloadContents : IDialogSample
{
    void IDialogSample.Ask(Action<Component> shown) =>
        uPopupCommon.OpenUI<uDownloadContents>(PopupType.ContentsTitleConfirm, LoginTexts.Notice.zorLoginString(), shown);

    void ISample.Fill() => SetVoiceDownloadInfo(35.2f, 41.8f, 38.5f);
}
