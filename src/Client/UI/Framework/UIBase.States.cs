/*
 * Leads a window through its states, which are kept as flags: CoCreate makes it created, CoOpen
 * registers it with UILayerSystem and opens it, Show and Hide set and clear the shown flag,
 * CloseUI returns it to created and DestroyUI to none. Steps that don't fit the present state do
 * nothing. Opening, showing, hiding and closing are announced through the static deleUIEvent,
 * which windows with uiEventReceive_ listen to.
 */
using System.Collections;
using Qel;

// A window's way: not created, created, open, shown, and back.
public partial class UIBase
{
    /// <summary>Told of the changes of every window.</summary>
    public delegate void UIEventReceive(eUIState uiState, UIBase ui);

    public static UIEventReceive? deleUIEvent;

    private bool opening;

    static UIBase() => Host.World.OnReset(static () => deleUIEvent = null);

    /// <summary>Forgets who is open and who wants to hear of it, at a change of the scene.</summary>
    public static void Clear()
    {
        UILayerSystem.Clear();
        deleUIEvent = null;
    }

    public IEnumerator CoCreate(eUIType uiType, object? param)
    {
        if (UIState != eUIState.none) yield break;
        UIType = uiType;
        LoadParam = UILoadInfo.GetParam(uiType);
        using var steps = new Steps(OnCreateUI(param));
        while (steps.MoveNext()) yield return null;
        UIState = eUIState.create;
        if (uiEventReceive_) deleUIEvent += ReceiveUIEvent;
    }

    /// <summary>
    /// A second call waits for the first, then only shows the window, or opens it itself if the
    /// first attempt failed.
    /// </summary>
    public IEnumerator CoOpen(object? param)
    {
        while (opening) yield return null;
        if (UIState != eUIState.create)
        {
            Show();
            yield break;
        }
        opening = true;
        try
        {
            // Written past the SortingOrder setter, so that the order given by Regist, if not 0,
            // counts as a change and reaches OnSortingOrder at each opening.
            if (canvas_ != null) canvas_.SortingOrder = 0;
            UILayerSystem.Regist(this);
            using var steps = new Steps(OnOpenUI(param));
            while (steps.MoveNext()) yield return null;
            // DestroyUI may have run between the frames of the steps; the window then stays
            // unopened and unannounced.
            if (UIState != eUIState.create) yield break;
            UIState |= eUIState.open;
        }
        finally
        {
            opening = false;
            // Opening failed, or the scene changed in the middle of it.
            if (!IsOpen) UILayerSystem.UnRegist(this);
        }
        Announce(eUIState.open);
        Show();
    }

    public void Show()
    {
        if (UIState != (eUIState.create | eUIState.open)) return;
        UIState |= eUIState.show;
        OnShowUI();
        Announce(eUIState.show);
    }

    public void Hide()
    {
        if (!IsShow) return;
        UIState &= ~eUIState.show;
        OnHideUI();
        Announce(eUIState.hide);
    }

    public void CloseUI()
    {
        if (!IsOpen) return;
        Hide();
        UILayerSystem.UnRegist(this);
        // Set before OnCloseUI, so a CloseUI called from there returns at once.
        UIState = eUIState.create;
        OnCloseUI();
        StopAllTasks();
        Announce(eUIState.close);
    }

    public void DestroyUI()
    {
        if (UIState == eUIState.none) return;
        CloseUI();
        if (uiEventReceive_) deleUIEvent -= ReceiveUIEvent;
        UIState = eUIState.none;
        OnDestroyUI();
        Icon?.Unload();
    }

    public void ReceiveUIEvent(eUIState uiState, UIBase ui)
    {
        if (!ReferenceEquals(ui, this)) OnUIEventReceive(uiState, ui);
    }

    private void Announce(eUIState change) => deleUIEvent?.Invoke(change, this);

    /// <summary>Offers the back key to the open windows, the newest first, until one takes it.</summary>
    public static eUIBackProcess ProcessBackButton()
    {
        bool asked = false;
        foreach (var ui in UILayerSystem.GetLayerItems().ToArray())
        {
            // Windows are registered before their opening steps end, so some in the list may not
            // be open yet.
            if (!ui.IsOpen) continue;
            asked = true;
            var answer = ui.OnProcessBackButton();
            if (answer != eUIBackProcess.pass) return answer;
        }
        // Pass means that windows were asked and none took the key; with none open the answer is
        // done.
        return asked ? eUIBackProcess.pass : eUIBackProcess.done;
    }
}
