/*
 * Leads from the start button into the game: CoClickStart opens the consent popup, waits frame by
 * frame for its answer, and on a yes chooses the voice, swaps the panels, sets off the download
 * and calls Retry for the first round. On a no it ends with the start panel still showing, so the
 * button can be pressed again.
 */
using System.Collections;
using DesignConfig;
using Host;
using QelNotify.Login;
using static Kit;

public partial class uMiniGame
{
    private const int OnTheWay = 5002;

    public void OnClickStart()
    {
        Qel.Logics.PlayLog.Event("patchstart");
        StartTask(CoClickStart());
    }

    /// <summary>Who declines may think again; the download waits.</summary>
    private IEnumerator CoClickStart()
    {
        // Null means not answered yet; the popup's callback ends the loop below.
        bool? accepted = null;
        uPopupCommon.OpenUI<uDownloadContents>(
            PopupType.ContentsTitleConfirm,
            LoginTexts.Notice.zorLoginString(),
            confirm: LoginTexts.Ok.zorLoginString(),
            cancle: LoginTexts.Cancel.zorLoginString(),
            contents: contents => contents.SetMiniGameDownloadInfo(downloadByte),
            callback: answer => accepted = answer
        );
        while (accepted is null) yield return null;
        if (accepted is false) yield break;

        Qel.Logics.PlayLog.Event("Mini_game_Start");
        ChooseVoice();
        NotifyProcessDescription.Broad(OnTheWay);
        startPanel.SetActive(false);
        playPanel.SetActive(true);
        var start = onStart;
        // Cleared before the call, so a later start cannot set off the download twice.
        onStart = null;
        start?.Invoke();
        Retry();
    }

    // Some editions have voices in one language only.
    private static void ChooseVoice()
    {
        var config = GlobalDataConfig.Config;
        if (config.resourceLocalizeType_ is not (eResourceLocalizeType.twn or eResourceLocalizeType.jpn)) return;
        GlobalDataConfig.VoiceCheckStatus = eVoiceCheckStatus.Selected;
        config.voiceLanguage_ = eVoiceLanguage.jpn;
        var options = GameOptionManager.instance!;
        options.GameOption.voice_Language = eVoiceLanguage.jpn;
        options.SaveOption();
    }
}
