/*
 * Runs the title window from its opening to the change into the lobby. Patch messages are copied
 * into patchProgress and marked by dirty, and OnFrame turns them into visible areas. When the
 * static patch ends, OnStaticPatchEnd opens the touch area and enables the button, whose click
 * leads through CoStart to the scene change. Logo and cover are driven from outside, by
 * LoginAniEventReceiver.
 */
using System.Collections;
using DesignConfig;
using Host;
using Qel;
using QelMessenger;
using QelNotify.Login;

/// <summary>The title window: logo, version and progress of the patches, and at last the touch that starts the game.</summary>
[Template("UI/kor/start/LoginMain"), Window(eUIType.login_MainSprite)]
public partial class LoginMainSpriteAction : UIBase
{
    public const float FadeTime = 1;

    private const float StartDelay = 0.5f;
    private const int TouchText = 1;

    /// <summary>
    /// True while patchProgress holds a message that ShowProgress has not yet dealt with.
    /// </summary>
    private bool dirty;
    private Patch_Progress patchProgress = new();

    [Ui] private Image cover_;
    [Ui] private SceneObject effect_;
    [Ui] private SceneObject bottomArea_;
    [Ui] private SceneObject touchArea_;
    [Ui] private SceneObject videoScreen_;
    [Ui] private SceneObject videoScreenBG_;
    [Ui] private SceneObject idChange_;
    [Ui] private SceneObject leftTop_;
    [Ui] private SceneObject rightTop_;
    [Ui] private SceneObject center_;
    [Ui] private SceneObject rightBottom_;
    [Ui] private QelText versionDescript_;
    [Ui] private CanvasGroup touchGroup_;
    [Ui] private Button touchBtn_;
    [Ui] private Image titleLogo_;
    [Ui] private List<Image> titleLogoSubs_;
    [Ui] private List<Image> gradeImages_;

    /// <summary>
    /// Index into titleLogoSubs_ and gradeImages_, which hold one picture for each language.
    /// </summary>
    private static int Language => (int)GlobalDataConfig.Language;

    public override IEnumerator OnCreateUI(object? param)
    {
        patchProgress = new Patch_Progress();
        Patch_Progress.Regist(OnNotify_PatchProgress);
        StaticBundlePatch_End.Regist(OnStaticPatchEnd);
        yield break;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // Stays off until OnStaticPatchEnd, so a touch can't start the game before the patch is
        // done.
        touchBtn_.Interactable = false;
        patchProgress.Reset();
        var server = ServerConnectionInfo.instance;
        versionDescript_.Content = $"{(server == null ? "" : server.GetVersion() + "_")}{VersionConfig.FullVersion}";
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Disabling the picture is enough to hide its letters too, as FadesWithParent treats a
        // disabled graphic as transparent.
        for (int i = 0; i < titleLogoSubs_.Count; i++) titleLogoSubs_[i].Enabled = i == Language;
        idChange_.SetActive(false);
        StartTask(CoShowGrade());
    }

    public override void OnDestroyUI()
    {
        // Must match what OnCreateUI registered, or messages would still be sent to a window that
        // is gone.
        Patch_Progress.UnRegist(OnNotify_PatchProgress);
        StaticBundlePatch_End.UnRegist(OnStaticPatchEnd);
    }

    protected override void OnFrame()
    {
        if (dirty) ShowProgress();
    }

    private void ShowProgress()
    {
        // Progress between begin and complete changes nothing here; it just clears the mark.
        if (patchProgress.process == eProcess.begin) SetActivePatchArea(true);
        else if (patchProgress.process == eProcess.complete) SetActivePatchArea(false);
        dirty = false;
    }

    private void OnNotify_PatchProgress(IMessenger message)
    {
        if (message is not Patch_Progress progress) return;
        if (dirty)
        {
            // One message a frame will do, except that no beginning and no end may be lost.
            if (progress.process == eProcess.processing) return;
            // Shows the pending message before the new one overwrites it. If begin is pending, a
            // processing message is dropped, but complete first lets begin take effect and is then
            // stored for the next frame.
            ShowProgress();
        }
        dirty = true;
        patchProgress.Copy(progress);
    }

    private void OnStaticPatchEnd(IMessenger message)
    {
        touchArea_.SetActive(true);
        if (touchGroup_.GetComponent<Text>() is { } call) call.Content = StringTable.GetData(eZorStringType.Login, TouchText);
        touchBtn_.Interactable = true;
        StartTask(CoBlink());
        idChange_.SetActive(false);
        BGMClipPlayer.Play(GlobalVariable.bgmTitle_);
    }

    /// <summary>
    /// With true, makes room for a running patch; with false, brings the title's areas back. The
    /// bottom area follows bShow in both cases, while the early returns below leave the rest as it
    /// is.
    /// </summary>
    private void SetActivePatchArea(bool bShow)
    {
        bool bundles = patchProgress.tag == 1;
        bottomArea_.SetActive(!bShow);
        if (bShow)
        {
            if (bundles) rightBottom_.SetActive(false);
            return;
        }
        // The end of this bundle step restores the bottom area alone, so a rightBottom_ hidden at
        // the beginning stays hidden.
        if (bundles && patchProgress is { process: eProcess.complete, group: eBundleGroup.StepTwo }) return;
        var patches = Qel.Patch.PatchSystem.Instance;
        if (patches != null && patches.setting.IsDynamicBundlePatch) return;

        videoScreenBG_.SetActive(false);
        foreach (var corner in (ReadOnlySpan<SceneObject>)[leftTop_, rightTop_, center_, rightBottom_]) corner.SetActive(true);
        // Sets the colour of all grades, so that no other language's grade shows.
        for (int i = 0; i < gradeImages_.Count; i++) gradeImages_[i].Color = Color.White.WithAlpha(i == Language ? 1 : 0);
    }

    public void ShowTitleLogo(float fadeTime)
    {
        effect_.SetActive(true);
        titleLogo_.CrossFadeAlpha(1, fadeTime);
        // Just the current language fades in, while ClearTitleLogo takes all of them back to 0. A
        // fadeTime of 0 shows the logo at once.
        titleLogoSubs_[Language].CrossFadeAlpha(1, fadeTime);
    }

    public void ClearTitleLogo()
    {
        titleLogo_.CrossFadeAlpha(0, 0);
        foreach (var sub in titleLogoSubs_) sub.CrossFadeAlpha(0, 0);
        effect_.SetActive(false);
    }

    /// <summary>The curtain opens.</summary>
    public void OnFadeIn(float fadeTime) => StartTask(CoUncover(fadeTime));

    public void OnClickDisplay() => StartTask(CoStart());

    private IEnumerator CoStart()
    {
        yield return new WaitSeconds(StartDelay);
        _OnClickDisplay();
    }

    public void _OnClickDisplay() => Qel.Scene.SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.TownView);
}
