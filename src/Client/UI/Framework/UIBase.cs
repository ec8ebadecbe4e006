using System.Collections;
using System.Numerics;
using Host;
using Qel;

/// <summary>
/// Base of every window. A window overrides the steps that it needs; the window manager leads it through
/// them. Values of its template, like <see cref="layer_"/>, are set in its constructor.
/// </summary>
public partial class UIBase : QelScenelet, IIcon, ILayerEntity
{
    [Set] public UIEvent showEvent = new();
    [Ui(Body = true)] public SceneObject window_;
    [Set] public eUILayer layer_ = eUILayer.layer3;

    /// <summary>Hears what happens to the other windows.</summary>
    [Set] public bool uiEventReceive_;
    [Set] public Canvas? canvas_;

    private Icon? icon_;

    public eUIState UIState { get; private set; }
    public eUIType UIType { get; private set; }
    public UILoadInfo.Param? LoadParam { get; private set; }

    /// <summary>What is seen of the window.</summary>
    public SceneObject Window => window_;

    public bool IsCreate => (UIState & eUIState.create) != 0;
    public bool IsOpen => (UIState & eUIState.open) != 0;
    public bool IsShow => (UIState & eUIState.show) != 0;

    public virtual Icon? Icon => icon_;
    public virtual eUILayer Layer => layer_;

    public virtual int SortingOrder
    {
        get => canvas_ == null ? 0 : canvas_.SortingOrder;
        set
        {
            if (canvas_ == null || canvas_.SortingOrder == value) return;
            canvas_.SortingOrder = value;
            OnSortingOrder(value);
        }
    }

    /// <summary>Once, when the window was made. Each step takes a frame.</summary>
    public virtual IEnumerator OnCreateUI(object? param) { yield break; }

    /// <summary>Each time that it opens, before it is seen.</summary>
    public virtual IEnumerator OnOpenUI(object? param) { yield break; }

    public virtual void OnCloseUI()
    {
        if (LoadParam is not { IsHideNotUnload: true }) Icon?.Unload();
    }

    public virtual void OnDestroyUI() { }

    public virtual void OnShowUI()
    {
        DoActivate(true);
        showEvent.Invoke();
    }

    public virtual void OnHideUI() => DoActivate(false);

    public virtual void OnSortingOrder(int order) { }
    public virtual void OnUIEventReceive(eUIState uiState, UIBase ui) { }

    /// <summary>The answer to Esc: a popup does what its cross does.</summary>
    public virtual eUIBackProcess OnProcessBackButton()
    {
        var sheet = SceneObject.GetComponentInChildren<PopIn>();
        if (sheet == null || sheet.close == null) return eUIBackProcess.pass;
        sheet.close.Click();
        return eUIBackProcess.done;
    }

    /// <summary>The window is the topmost main screen again.</summary>
    public virtual void SetBaseUI() { }

    /// <summary>The answer to Esc of a window that just closes.</summary>
    protected eUIBackProcess CloseOnBack()
    {
        UIManager.CloseUI(this);
        return eUIBackProcess.done;
    }

    protected override void OnCreated()
    {
        DoActivate(false);
        icon_ = new Icon();
        if (canvas_ != null) return;
        canvas_ = SceneObject.GetOrAddComponent<Canvas>();
        canvas_.OverrideSorting = true;
        canvas_.SortingLayer = "UI";
        canvas_.SortingOrder = 0;
        ResetTransform(SceneObject.Rect);
    }

    protected override void OnDestroyed() => DestroyUI();

    public void DoActivate(bool active)
    {
        if (window_ != null) window_.SetActive(active);
    }

    public bool GetActive() => window_ != null && window_.ActiveSelf;

    public float Scale
    {
        set
        {
            if (window_ != null) window_.Transform.LocalScale = new Vector3(value);
        }
    }

    public float Alpha
    {
        get => window_.GetOrAddComponent<CanvasGroup>().Alpha;
        set => window_.GetOrAddComponent<CanvasGroup>().Alpha = value;
    }
}
