using System.Collections;
using Host;

/// <summary>Base of every window.</summary>
[Pending("the window base")]
public class UIBase : QelScenelet, Qel.IIcon, ILayerEntity
{
    [Set] public SceneObject? window_;
    [Set] public eUILayer layer_ = eUILayer.layer3;
    [Set] public bool uiEventReceive_;

    public eUIState UIState;
    public eUIType UIType;

    public SceneObject? Window => window_;
    public bool IsCreate => (UIState & eUIState.create) != 0;
    public bool IsOpen => (UIState & eUIState.open) != 0;
    public bool IsShow => (UIState & eUIState.show) != 0;

    public virtual Qel.Icon? Icon { get; } = new();
    public virtual eUILayer Layer => layer_;
    public virtual int SortingOrder { get; set; }

    public virtual IEnumerator OnCreateUI(object? param) { yield break; }
    public virtual IEnumerator OnOpenUI(object? param) { yield break; }
    public virtual void OnCloseUI() { }
    public virtual void OnDestroyUI() { }
    public virtual void OnShowUI() => DoActivate(true);
    public virtual void OnHideUI() => DoActivate(false);
    public virtual void OnSortingOrder(int order) { }
    public virtual void OnUIEventReceive(eUIState uiState, UIBase ui) { }
    public virtual eUIBackProcess OnProcessBackButton() => eUIBackProcess.pass;
    public virtual void SetBaseUI() { }

    [Pending("the window base")]
    public void Show() => Pending.Note();

    [Pending("the window base")]
    public void Hide() => Pending.Note();

    [Pending("the window base")]
    public void CloseUI() => Pending.Note();

    [Pending("the window base")]
    public void DestroyUI() => Pending.Note();

    [Pending("the window base")]
    public static eUIBackProcess ProcessBackButton()
    {
        Pending.Note();
        return default;
    }

    public void DoActivate(bool active)
    {
        if (window_ != null) window_.SetActive(active);
    }

    /// <summary>The window that a transform stands in.</summary>
    public static UIBase? FindParentUI(Transform tr) => tr.GetComponentInParent<UIBase>(includeInactive: true);

    /// <summary>The icons of the nearest holder above a transform.</summary>
    public static Qel.Icon? FindIcon(Transform tr) => tr.GetComponentInParent<Qel.IIcon>(includeInactive: true)?.Icon;
}
