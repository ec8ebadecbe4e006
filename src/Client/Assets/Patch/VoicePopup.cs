/*
 * Shows the voice window and stores the answer in the game options, then tells the caller through
 * a callback that the player has answered.
 */
using DesignConfig;

namespace Qel.Patch;

/// <summary>Asks in which language the heroes shall speak, with the size of each.</summary>
internal static class VoicePopup
{
    public static bool IsSelected => GlobalDataConfig.VoiceCheckStatus == eVoiceCheckStatus.Selected;

    /// <summary>Sizes in megabytes.</summary>
    public static void Open(float kor, float eng, float jpn, int confirmText, int cancelText, Action answered)
    {
        // Filled when the window shows its contents and read when it closes, to learn the chosen
        // language.
        uDownloadContents? contents = null;
        uPopupCommon.OpenUI<uDownloadContents>(
            PopupType.ContentsTitleConfirm,
            Text(LoginTexts.Notice),
            confirm: Text(confirmText),
            cancle: Text(cancelText),
            contents: shown =>
            {
                contents = shown;
                shown.SetVoiceDownloadInfo(kor, eng, jpn);
            },
            callback: confirmed =>
            {
                // Cancelling counts as a choice too: the language becomes none, and IsSelected
                // keeps CheckVoiceDownload from asking again.
                GlobalDataConfig.VoiceCheckStatus = eVoiceCheckStatus.Selected;
                var options = GameOptionManager.instance!;
                options.GameOption.voice_Language = confirmed && contents != null ? contents.SelectVoice : eVoiceLanguage.none;
                options.SaveOption();
                // Called last, so that the waiting caller finds the language already saved.
                answered();
            }
        );
    }

    private static string Text(int index) => StringTable.GetData(eZorStringType.Login, index);
}
