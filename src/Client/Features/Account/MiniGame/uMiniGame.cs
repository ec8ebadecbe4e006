using Host;
using QelMessenger;
using QelNotify.Login;
using static Kit;

/// <summary>
/// Asks for the player's consent to the first download and passes his time meanwhile: pairs of hero cards are to be
/// found, in four rounds that grow. When all has arrived, he may leave.
/// </summary>
[Template("UI/kor/start/mini_game"), Window(eUIType.login_MiniGame)]
public partial class uMiniGame : UIBase
{
    public enum eMinigameSound { clear, flip, fair }

    private const int ZeroTime = 5006, ArrivedText = 8;

    public static IReadOnlyList<string> SoundList { get; } = ["ui/reward", "ui/tab", "ui/confirm"];

    [Ui] private SceneObject startPanel;
    [Ui] private SceneObject playPanel;
    [Ui] private List<uMiniGame_Slot> slotList;
    [Ui] private QelText nowTime;
    [Ui] private QelText bestTime;
    [Ui] private Button retryButton;
    [Ui] private Button skipButton;
    [Ui] private SceneObject skipDesc;
    [Ui] private SceneObject descript;
    [Ui] private SceneObject playNotice;
    [Ui] private QelText playNoticeText;
    [Ui] private QelText arrived;

    private List<Sprite> heroIconList = [];
    private Host.SoundVoice? player;
    private long downloadByte;
    private Action? onStart, onSkip;

    /// <param name="megabytes">How much the player has to agree to.</param>
    /// <param name="start">Goes on with the download; called once.</param>
    public void SetDownloadInfo(long megabytes, Action? start) => (downloadByte, onStart) = (megabytes, start);

    /// <param name="skipAction">Leads on to the title.</param>
    public void SetSkipAction(Action? skipAction) => onSkip = skipAction;

    public override System.Collections.IEnumerator OnCreateUI(object? param)
    {
        heroIconList = [.. MiniGameRules.Heroes.Select(static (_, hero) => MiniGameRules.PictureOf(hero))];
        StaticBundlePatch_End.Regist(OnStaticPatchEnd);
        Patch_Progress.Regist(OnProgress);
        EnableSkipButton(false);
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        arrived.text = "";
        nowTime.text = MiniGameRules.TimeText(ZeroTime, 0);
    }

    public override void OnDestroyUI()
    {
        StaticBundlePatch_End.UnRegist(OnStaticPatchEnd);
        Patch_Progress.UnRegist(OnProgress);
    }

    // The window covers the title's own bars.
    private void OnProgress(IMessenger message)
    {
        if (message is Patch_Progress { process: eProcess.processing } news && !skipButton.Interactable)
            arrived.text = string.Format(ArrivedText.zorLoginString(), news.currentCount, news.totalCount);
    }

    private void OnStaticPatchEnd(IMessenger message) => EnableSkipButton(true);

    private void EnableSkipButton(bool enable)
    {
        skipButton.Interactable = enable;
        skipDesc.SetActive(enable);
        arrived.SceneObject.SetActive(!enable);
    }

    public void OnClickSkip()
    {
        onSkip?.Invoke();
        UIManager.CloseUI(this);
        NotifyProcessDescription.Broad("");
        Qel.Logics.PlayLog.Event("patchfinish");
    }

    /// <summary>A new sound takes the place of the last one.</summary>
    public void PlaySound(eMinigameSound soundType)
    {
        player?.Stop();
        player = Sounds.Play(SoundList[(int)soundType], bus: CantorHelper.instance == null ? null : CantorHelper.instance.Effects);
    }
}
