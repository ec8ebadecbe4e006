using System.Collections;
using Host;
using Qel;
using Qel.View.Action;

public partial class UIManager
{
    public static void OpenUI(eUIType uiType) => Start<UIBase>(uiType, null, null, null);
    public static void OpenUI(eUIType uiType, object? param) => Start<UIBase>(uiType, param, null, null);
    public static void OpenUI(eUIType uiType, QelAsync? async) => Start<UIBase>(uiType, null, async, null);
    public static void OpenUI(eUIType uiType, object? param, QelAsync? async) => Start<UIBase>(uiType, param, async, null);
    public static void OpenUI(eUIType uiType, Action<UIBase?>? complete) => Start(uiType, null, null, complete);
    public static void OpenUI(eUIType uiType, object? param, Action<UIBase?>? complete) => Start(uiType, param, null, complete);
    public static void OpenUI<T>(eUIType uiType, Action<T?>? complete) where T : UIBase => Start(uiType, null, null, complete);
    public static void OpenUI<T>(eUIType uiType, object? param, Action<T?>? complete)
        where T : UIBase => Start(uiType, param, null, complete);

    private static void Start<T>(eUIType uiType, object? param, QelAsync? async, Action<T?>? complete) where T : UIBase
    {
        if (instance != null) instance.StartTask(instance.Open(uiType, param, async, complete));
        else OpenErrorProcess(async, complete);
    }

    /// <summary>Tells whoever waits that no window comes.</summary>
    public static void OpenErrorProcess<T>(QelAsync? async, Action<T?>? callBack) where T : UIBase
    {
        callBack?.Invoke(null);
        async?.Complete(null, false);
    }

    /// <summary>Brings a window onto the screen; several calls for the same kind share one load. Input is blocked meanwhile.</summary>
    public IEnumerator Open<T>(eUIType uiType, object? param, QelAsync? async, Action<T?>? callBack) where T : UIBase
    {
        UIBlocking.On(false);
        try
        {
            var found = new Found();
            var load = UILoadInfo.GetParam(uiType);
            if (load is null) QelDebug.LogError($"There is no template for {uiType}.");
            else yield return Find(uiType, load, param, found);
            if (found.Window != null) yield return Bring(found, load!, param);
            if (found.Window == null)
            {
                OpenErrorProcess(async, callBack);
                yield break;
            }
            if (load!.IsMain) TellBase();
            try { callBack?.Invoke(found.Window as T); }
            finally { async?.Complete(found.Window); }
        }
        finally { UIBlocking.Off(); }
    }

    /// <summary>What the parts of an opening hand on to each other.</summary>
    private sealed class Found
    {
        public UIBase? Window;
    }

    private IEnumerator Find(eUIType uiType, UILoadInfo.Param load, object? param, Found found)
    {
        if (load.IsMulti)
        {
            yield return Make(uiType, load.path, param, found);
            yield break;
        }
        while (container_.TryGetValue(uiType, out var kept))
        {
            if (kept != null)
            {
                found.Window = kept;
                yield break;
            }
            // Somebody destroyed the window behind the manager's back.
            if (!ReferenceEquals(kept, null)) break;
            yield return null;
        }
        container_[uiType] = null;
        try { yield return Make(uiType, load.path, param, found); }
        finally
        {
            if (found.Window != null) container_[uiType] = found.Window;
            else container_.Remove(uiType);
        }
    }

    private IEnumerator Make(eUIType uiType, string path, object? param, Found found)
    {
        var handle = QelAsync.Pop();
        bool arrived = false;
        try
        {
            QelResource.CreateAsync(safeArea_, path, handle);
            while (!handle.isDone) yield return null;
            arrived = true;
        }
        finally
        {
            // A window that comes after the scene has changed is not wanted any more.
            if (!arrived) handle.callBack = static late => Destroy(late.obj as SceneObject);
        }
        var made = handle.obj as SceneObject;
        handle.PushSelf();
        var window = made == null ? null : made.GetComponent<UIBase>();
        if (made == null && IsInLobby && Templates.TypeOf(path) is null)
        {
            TellNotBuilt(uiType);
            yield break;
        }
        if (made == null)
        {
            LogMissing("SceneObject", uiType, path);
            yield break;
        }
        made.SetActive(true);
        if (window == null)
        {
            LogMissing("UIBase component", uiType, path);
            Destroy(made);
            yield break;
        }
        try
        {
            yield return Steps.Guard(window.CoCreate(uiType, param), e => Log.Exception(e, window));
            if (window != null && window.IsCreate) found.Window = window;
        }
        finally
        {
            if (found.Window == null) Destroy(made);
        }
    }

    /// <summary>Whether there is more of a window than its name.</summary>
    public static bool IsBuilt(eUIType uiType) => UILoadInfo.GetParam(uiType) is { } load && Templates.TypeOf(load.path) is not null;

    private static bool IsInLobby => Qel.Scene.SceneManager.instance is { } scenes && scenes.current == eScene.lobby;

    /// <summary>In the lobby the player hears it in the game's own words, unless the scene asks for the window by itself.</summary>
    private static void TellNotBuilt(eUIType uiType)
    {
        QelDebug.Log($"No class stands for the window {uiType}.");
        if (IsInLobby && !DefaultWindows(eScene.lobby).Contains(uiType)) Dialog.Note(Texts.NotWrittenYet);
    }

    private static void LogMissing(string what, eUIType uiType, string path) =>
        QelDebug.LogError($"UI's {what} is null (Type:<color=yellow>{uiType}</color>, Path:<color=orange>{path}</color>)");

    private static IEnumerator Bring(Found found, UILoadInfo.Param load, object? param)
    {
        var window = found.Window!;
        if (load.IsMain)
        {
            var top = GetTopUI_MainType();
            if (top != null && top.LoadParam!.IsClose && !IsOfView(top)) CloseUI(top);
        }
        bool failed = false;
        if (window != null && !window.IsOpen) yield return Steps.Guard(window.CoOpen(param), e =>
        {
            Log.Exception(e, window);
            failed = true;
        });
        if (failed || window == null) found.Window = null;
    }

    /// <summary>Without the window that a view is there for, the player would come back to an empty place.</summary>
    private static bool IsOfView(UIBase ui) =>
        Qel.Scene.SceneManager.instance is { currentScene.viewSystem.currentViewAction: LobbyView view } && view.Window == ui.UIType;

    private static void TellBase()
    {
        var top = GetTopUI_MainType();
        if (top != null) top.SetBaseUI();
    }
}
