/*
 * Steers the loading screens and announces that a scene is being left. The static senders of
 * SceneLoading all go through Send, which writes the kind, scene and callback and then broadcasts;
 * progress values are stored before that call because Send does not take them. Scene_LoadingView
 * also has one Send, but its partial senders pass on the value that they do not change.
 */
using QelMessenger;

namespace QelNotify;

/// <summary>What a scene change asks of the loading screen.</summary>
public class SceneLoading : Messenger<SceneLoading>
{
    public enum eNotiType { None, StartLoad, Progress, KeepProgress, EndLoad, CleanUp }

    public eNotiType notiType_;
    public eScene toScene_;
    public float progress_;

    /// <summary>The loading screen calls it when it has done what was asked.</summary>
    public Action? callback_;

    // Between them the bar may creep on by itself.
    public float minProgress_;
    public float maxProgress_;

    public static void OnStartLoad(eScene toScene, Action? callback) => Send(eNotiType.StartLoad, toScene, callback);
    public static void OnEndLoad(eScene toScene, Action? callback) => Send(eNotiType.EndLoad, toScene, callback);
    public static void OnCleanUp() => Send(eNotiType.CleanUp);

    /// <summary>
    /// Onprogress(0.4f) goes out as Progress with progress_ 0.4, toScene_ None and no callback.
    /// </summary>
    public static void Onprogress(float progress)
    {
        TempInstance.progress_ = progress;
        Send(eNotiType.Progress);
    }

    public static void OnKeepProgress(float min, float max)
    {
        TempInstance.minProgress_ = min;
        TempInstance.maxProgress_ = max;
        Send(eNotiType.KeepProgress);
    }

    /// <summary>
    /// The defaults overwrite toScene_ and callback_ on a send that has none, so a Progress does
    /// not carry the callback of an earlier StartLoad.
    /// </summary>
    private static void Send(eNotiType type, eScene toScene = eScene.None, Action? callback = null)
    {
        TempInstance.notiType_ = type;
        TempInstance.toScene_ = toScene;
        TempInstance.callback_ = callback;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        notiType_ = eNotiType.None;
        toScene_ = eScene.None;
        progress_ = 0;
        callback_ = null;
    }
}

/// <summary>The scene is about to be left.</summary>
public class Scene_Leave : Messenger<Scene_Leave>
{
    public eScene scene;

    public static void Broad(eScene scene)
    {
        TempInstance.scene = scene;
        TempInstance.BroadCast();
    }
}

/// <summary>The loading screen of a battle that starts again.</summary>
public class Scene_LoadingView : Messenger<Scene_LoadingView>
{
    public enum eType { none, show, progress, all }

    public eType etype;
    public bool show;
    public float progress;

    public static void BroadCast(bool show, float progress) => Send(eType.all, show, progress);
    /// <summary>
    /// Takes show from the message itself, so only progress changes: after BroadCast(true, 0.2f),
    /// Progress(0.5f) sends true and 0.5, as long as nothing else wrote show in between.
    /// </summary>
    public static void Progress(float progress) => Send(eType.progress, TempInstance.show, progress);
    public static void Show(bool show) => Send(eType.show, show, TempInstance.progress);

    private static void Send(eType type, bool show, float progress)
    {
        (TempInstance.etype, TempInstance.show, TempInstance.progress) = (type, show, progress);
        // Runs the inherited BroadCast without parameters, not the static one, which needs two.
        TempInstance.BroadCast();
    }
}
