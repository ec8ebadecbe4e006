using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Scene;
using QelNotify;
using Rendering;

namespace Qel.View;

/// <summary>What one main view does when it is entered, shown and left.</summary>
public abstract partial class ViewAction(ViewSystem viewSystem, eMainViewType viewType)
{
    public readonly ViewSystem viewSystem = viewSystem;
    public readonly eMainViewType viewType = viewType;
    public readonly QelResources qelResource = QelResources.At("ViewAction_" + viewType);
    public IView? view;
    public Camera? viewCamera;
    public ZoneType renderType = ZoneType.None;
    public ScreenFadeUpdator.FadeType fadeType = ScreenFadeUpdator.FadeType.Short;

    /// <summary>The view keeps what it loaded when another one is entered.</summary>
    public bool dontDestroyOnExit;
    public DateTime enterTime;
    public float accumalateTime;

    private BundleSystem.Asset? sceneAsset_;
    private float entered;

    public SceneObject? gameObject => viewSystem.scene == null ? null : viewSystem.scene.SceneObject;

    public virtual bool IsActiveBG => false;

    /// <summary>The player finds more there than an empty place.</summary>
    public virtual bool IsBuilt => true;

    /// <summary>What the view wants back when the player returns to it.</summary>
    public virtual object? GetDataOnLeave() => null;

    /// <summary>Loads, while a picture of the old view still covers the screen.</summary>
    public abstract IEnumerator OnEnter(object? data);

    /// <summary>The place has its light now.</summary>
    public abstract IEnumerator OnEntered(object? data);

    public virtual void OnUpdate() { }
    public abstract void OnLateUpdate();
    public virtual IEnumerator OnExitReady() { yield break; }
    public abstract void OnExit();
    public abstract void OnComplete();
    public abstract void OnDestroy();

    public void ChangeView(eMainViewType view)
    {
        if (viewSystem.scene != null) viewSystem.scene.ChangeView(view, false, false, null);
    }
}
