using System.Collections;
using DesignConfig;
using Host;
using Qel.Patch;
using QelMessenger;
using QelNotify.Login;
using Rendering;

namespace Qel.View.Action;

/// <summary>The fourth view of the login scene: fetches the packs, group by group, and loads those that always stay.</summary>
public class BundlePatch : ViewAction
{
    private const int CheckingText = 4045, ReadyText = 5017;

    private CoroutineSystem.Runner? minigameRunner;

    public BundlePatch(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BundlePatchView) =>
        fadeType = ScreenFadeUpdator.FadeType.None;

    public override IEnumerator OnEnter(object? data)
    {
        StaticBundlePatch_Start.Regist(OnStaticPatchStart);
        yield break;
    }

    public override IEnumerator OnEntered(object? data) { yield break; }
    public override void OnComplete() => CoroutineSystem.Play(Steps.Guard(CoDownloadGroupBundleWithMinigame(), PatchErrors.Show));
    public override void OnExit() => StaticBundlePatch_Start.UnRegist(OnStaticPatchStart);
    public override void OnUpdate() { }
    public override void OnLateUpdate() { }
    public override void OnDestroy() { }

    public IEnumerator CoDownloadGroupBundleWithMinigame()
    {
        var setting = PatchSystem.Instance!.setting;
        if (setting.useBundleType == Setting.UseBundleType.ToastBundle) yield return PatchSystem.CoBundlePatch(eBundleGroup.StepZero);
        NotifyProcessDescription.Broad(CheckingText);
        yield return CoCheckPopup();
        yield return PatchSystem.CoBundlePatch(eBundleGroup.StepOne);
        yield return PatchSystem.CoBundlePatch(eBundleGroup.StepTwo);
        yield return CoVoices();
        yield return CoLoadResidents();
        if (Logics.Tutorial.instance.GetStep(Shared.TutorialType.StartTutorial) > 1)
        {
            setting.IsDynamicBundlePatch = false;
            yield return PatchSystem.CoBundlePatch(eBundleGroup.StepThree);
        }
        StaticBundlePatch_End.TempInstance.BroadCast();

        var game = UIManager.GetUI(eUIType.login_MiniGame);
        if (game != null && game.IsOpen && game.IsShow)
        {
            NotifyProcessDescription.Broad(ReadyText);
            yield break;
        }
        NotifyProcessDescription.Broad("");
        ChangeView(eMainViewType.PatchEndView);
    }

    public static IEnumerator CoCheckPopup() => PatchSystem.CheckBundleDownloadPopup(eBundleGroup.None);

    /// <summary>Shows the game that passes the time; its button agrees to the download, and at its end it leads on.</summary>
    public IEnumerator PlayMiniGame(long downByte, System.Action? onStart)
    {
        Clock.IsLoading = false;
        UIManager.OpenUI<uMiniGame>(eUIType.login_MiniGame, window =>
        {
            if (window == null)
            {
                Ask(downByte, onStart);
                return;
            }
            window.SetDownloadInfo(downByte, onStart);
            window.SetSkipAction(() =>
            {
                minigameRunner?.Stop();
                ChangeView(eMainViewType.PatchEndView);
            });
        });
        NotifyProcessDescription.Broad("");
        while (true) yield return null;
    }

    public void OnStaticPatchStart(IMessenger message)
    {
        if (message is StaticBundlePatch_Start start && minigameRunner is null)
            minigameRunner = CoroutineSystem.Play(PlayMiniGame(start.downByte, start.onFinish));
    }

    /// <summary>Without the game, a plain question must do.</summary>
    private static void Ask(long downByte, System.Action? onStart) =>
        uPopupCommon.OpenUI<uDownloadContents>(
            PopupType.ContentsTitleConfirm,
            Text(LoginTexts.Notice),
            confirm: Text(LoginTexts.Ok),
            cancle: Text(LoginTexts.Cancel),
            contents: contents => contents.SetMiniGameDownloadInfo(downByte),
            callback: confirmed =>
            {
                if (confirmed)
                    onStart?.Invoke();
                else
                    Utill.Exit();
            }
        );

    private static IEnumerator CoVoices()
    {
        var language = GlobalDataConfig.VoiceLanguage;
        if (language is not (eVoiceLanguage.kor or eVoiceLanguage.jpn)) yield break;
        GlobalDataConfig.VoiceCheckStatus = eVoiceCheckStatus.Selected;
        var options = GameOptionManager.instance;
        if (options != null) options.GameOption.voice_Language = language;
        yield return PatchSystem.CoBundlePatch(language == eVoiceLanguage.jpn ? eBundleGroup.Voice_Jpn : eBundleGroup.Voice_Kor);
    }

    public static IEnumerator CoLoadResidents()
    {
        var lasting = QelResources.At("InitializeBundles");
        lasting.DontDestroyContainer = true;
        var batch = lasting.CreateBatch();
        foreach (string pack in (string[])["shaders", "dependenceassets", "uis/kor/common"]) batch.AddBundle(pack);
        foreach (string icons in (string[])["herolist_small", "item"]) batch.AddAsset(Icon.GetBundlePrefabPath(icons), true);
        foreach (string pack in (string[])["sound/ui", "glint/ui/kor"]) batch.AddBundle(pack);

        Logics.PlayLog.Event("CheckingData");
        UIBlocking.On(true);
        var handle = QelAsync.Pop();
        try
        {
            batch.ExcuteAsync(handle);
            while (!handle.isDone) yield return null;
            var windows = UIManager.instance;
            if (windows != null) windows.LoadUISounds();
        }
        finally { UIBlocking.Off(); }
        handle.PushSelf();
    }

    private static string Text(int index) => StringTable.GetData(eZorStringType.Login, index);
}
