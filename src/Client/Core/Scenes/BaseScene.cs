using System.Collections;
using Host;
using Qel.View;
using QelNotify;
using Rendering;

namespace Qel.Scene;

public enum eTransaction { none, pending, complete }

/// <summary>The component that makes a loaded scene one of the game's: it brings the scene's views and enters and leaves them.</summary>
public abstract class BaseScene : QelScenelet
{
    /// <summary>Pending until the scene change is over; changes of the view wait for that.</summary>
    public eTransaction tr { get; private set; }

    public eScene sceneType { get; private set; }

    /// <summary>Empty once the scene was left.</summary>
    public ViewSystem? viewSystem { get; private set; }

    public eMainViewType currentView => viewSystem?.current ?? eMainViewType.None;
    public eMainViewType previousView => viewSystem?.PrevViewType() ?? eMainViewType.None;

    public void RegistScene(eScene scene, ViewSystem system)
    {
        viewSystem = system;
        tr = eTransaction.pending;
        sceneType = scene;
        var manager = SceneManager.instance;
        if (manager != null) manager.OnCreateScene(this);
    }

    protected override void OnDestroyed()
    {
        var manager = SceneManager.instance;
        if (manager != null) manager.OnDestroyScene();
    }

    public void ChangeView(eMainViewType viewType, bool isBack, bool isSameView, object? data) =>
        CoroutineSystem.Play(this, CoChangeView(viewType, isBack, isSameView, data));

    private IEnumerator CoChangeView(eMainViewType viewType, bool isBack, bool isSameView, object? data)
    {
        while (tr != eTransaction.complete) yield return null;
        bool failed = false;
        using var change = new Steps(Steps.Guard(viewSystem!.CoChangeView(viewType, isBack, isSameView, data, null), e =>
        {
            Log.Exception(e, this);
            failed = true;
        }));
        // One step a frame: what a view loads goes on without being waited for.
        while (change.MoveNext()) yield return null;
        if (!failed) yield break;

        // The old view is gone and the new one isn't there, so the player is taken home.
        var home = viewSystem!.defaultViewType;
        if (home != eMainViewType.None && home != viewType) yield return CoChangeView(home, true, true, null);
        else Utill.Restart(QelError.Set(-1000, $"{viewType} can't be entered."));
    }

    public IEnumerator ChangeSceneComplete(eScene scene, eMainViewType viewType)
    {
        tr = eTransaction.complete;
        yield return OnChangeSceneComplete(scene, viewType);
    }

    public IEnumerator Exit()
    {
        if (viewSystem is not { } system) yield break;
        OnExit();
        var view = system.currentViewAction;
        using (var ready = new Steps(ViewAction.ExitReady(view)))
            while (ready.MoveNext()) yield return null;
        ViewAction.ExitViewProcess(view);
        system.Destroy();
        viewSystem = null;
    }

    /// <summary>Loads what the scene needs and enters its first view.</summary>
    public virtual IEnumerator OnEnter(eMainViewType viewType, object? data)
    {
        yield return null;
    }

    public virtual void OnExit() { }

    public virtual IEnumerator OnChangeSceneComplete(eScene scene, eMainViewType view)
    {
        SceneManager.ShowScreenShot(ScreenFadeUpdator.FadeType.Long);
        SceneLoading.OnEndLoad(scene, null);
        SceneManager.HideScreenShot(ScreenFadeUpdator.FadeType.Short);
        yield return null;
    }

    public virtual void ActiveBG(bool isActive) { }
}
