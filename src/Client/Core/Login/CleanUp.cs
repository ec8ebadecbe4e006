/*
 * Clears away the last session and prepares the login scene. OnEnter releases sprites, models,
 * pools and user data, then starts the music, the worker and the interface, yielding between the
 * steps so that frames can pass. OnEntered lifts the input block and starts the redirectors.
 * OnComplete launches CoPlay, which waits for network and worker and then moves on to the patch
 * view.
 */
using System.Collections;
using Device;
using Host;
using Qel.Logics;
using Qel.Thread;
using QelNotify.Login;
using Rendering;
using Telmo.OfferKit;

namespace Qel.View.Action;

/// <summary>The first view of the login scene: leaves nothing of the last session and starts what the next one needs.</summary>
public class CleanUp : ViewAction
{
    private const int CheckingText = 4041;
    private const int OfferKitChecks = 10;

    private Worker? worker;

    public CleanUp(ViewSystem viewSystem) : base(viewSystem, eMainViewType.CleanUpView) => fadeType = ScreenFadeUpdator.FadeType.None;

    public override IEnumerator OnEnter(object? data)
    {
        Icon.UnloadAll();
        DeviceManager.Initialize();
        var models = KnightContainer.Global;
        if (models != null) models.Release();
        CommonSprites.Clear();
        BattleSprites.Clear();
        Pool.PoolAgent.Clear();
        QelResources.UnloadAll(true);
        UserInfoData.ResetUserInfoData();
        // Has every logic forget the player; the host must already exist at this point.
        QelLogic.instance!.CleanUp();
        yield return null;

        BGMClipPlayer.Play(GlobalVariable.bgmTitle_);
        ThreadSystem.Instance!.Play();
        yield return null;

        worker = new SkillFormulaWorker();
        // Posted early, so the buffers are made on the work thread while the interface is being
        // set up. CoPlay collects the worker later.
        worker.Post(eTarget.workThread);
        RenderManager.Refresh(ZoneType.Login, eMainViewType.None);
        GameOptionManager.instance!.LoadOption();
        yield return null;

        yield return UISystem.SetupAsync(eScene.login, null);
        if (UIManager.GetUI(eUIType.login_MainSprite) == null)
            Utill.Restart(QelError.Set(-1000, "Without the title window nobody can start the game."));
    }

    public override IEnumerator OnEntered(object? data)
    {
        UIBlocking.Clear();
        QelRedirector.StartUp();
        QelRedirector.Play(eRedirect.offerKit);
        yield break;
    }

    public override void OnComplete() => CoroutineSystem.Play(CoPlay());

    /// <summary>
    /// Waits for the network without limit, but for the offer kit at most 10 times 0.5 seconds, so
    /// 5 seconds; after that the start goes on without it.
    /// </summary>
    private IEnumerator CoPlay()
    {
        while (!QelRedirector.NetworkAvailable) yield return null;
        for (int i = 0; i < OfferKitChecks && !OfferKitSystem.IsConnected; i++) yield return new WaitSeconds(0.5f);

        NotifyProcessDescription.Broad(CheckingText);
        Patch.PatchSystem.Setup();
        PlayLog.Event("newbie_applaunch");
        Promotion.PlacementShow("AppLaunch1");
        Promotion.PlacementShow("AppLaunch2");
        Promotion.PlacementShow("AppLaunch3");

        // The next view must not begin before the buffers exist. The worker was set in OnEnter,
        // which therefore has to come first.
        yield return Worker.WaitForAll(worker!);
        worker = null;
        ChangeView(eMainViewType.ScriptPatchView);
    }

    public override void OnLateUpdate() { }
    public override void OnExit() { }
    public override void OnDestroy() { }

    /// <summary>Makes the buffers of the effects, which takes a while on slow devices.</summary>
    public class SkillFormulaWorker : Worker
    {
        protected override void OnExcute() => Pool.BufferExecutor.Allocate();
    }
}
