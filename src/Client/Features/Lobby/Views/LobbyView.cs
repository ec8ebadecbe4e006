using System.Collections;
using Host;
using Qel.Scene;
using QelNotify.Battle;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

/// <summary>
/// A main view of the lobby. Most of them open one window, play the lobby's music and say what the bar above shows;
/// the others say in their steps what is different.
/// </summary>
public abstract class LobbyView(ViewSystem viewSystem, eMainViewType viewType, eUIType window) : ViewAction(viewSystem, viewType)
{
    protected const eInfoType GoldAndDia = eInfoType.Gold | eInfoType.Dia | eInfoType.DefaultShortcut;

    /// <summary>As long as a request itself is waited for.</summary>
    private const float Patience = 60;

    /// <summary>The window that the view is there for.</summary>
    public eUIType Window => window;

    /// <summary>What the bar shows once the view has been entered; it stays as it was when nothing is said.</summary>
    protected eInfoType? Bar { get; init; }

    /// <summary>The lobby's own place is seen behind the window.</summary>
    protected bool HasBackground { get; init; }

    public override bool IsActiveBG => HasBackground;

    public override bool IsBuilt => UIManager.IsBuilt(window);

    public override IEnumerator OnEnter(object? data) => OpenAndWait();

    public override IEnumerator OnEntered(object? data)
    {
        PlayLobbyMusic();
        yield break;
    }

    public override void OnComplete()
    {
        if (Bar is { } shown) uUserBaseInfo.Change(shown);
    }

    public override void OnExit() => UIManager.CloseUI(window);
    public override void OnLateUpdate() { }
    public override void OnDestroy() { }

    protected static void PlayLobbyMusic() => BGMClipPlayer.Play(DesignConfig.AudioConfig.Config.Lobby_BGM_.soundName_);

    /// <summary>For views whose windows need one more frame before they are seen.</summary>
    protected static IEnumerator PlayLobbyMusicAndWait()
    {
        PlayLobbyMusic();
        yield return null;
    }

    /// <summary>The town goes on with the sounds of its air; for every other view they end.</summary>
    protected void StopAmbienceUnlessInTown()
    {
        if (viewSystem.reserved != eMainViewType.TownView) BGM_Play.Stop();
    }

    /// <summary>Opens the view's window while the change goes on.</summary>
    protected void Open(object? data = null) => Open(window, data);

    protected static void Open(eUIType type, object? data = null) => UIManager.OpenUI(type, data, static opened =>
    {
        if (opened == null) SceneManager.LeaveToTown();
    });

    protected IEnumerator OpenAndWait(object? data = null) => OpenAndWait<UIBase>(data, null);

    protected IEnumerator OpenAndWait<T>(object? data, Action<T>? then) where T : UIBase => OpenAndWait(window, data, then);

    /// <summary>Opens a window, waits for it and hands it on. Without it the player would see nothing, so he is taken to the
    /// town.</summary>
    protected static IEnumerator OpenAndWait<T>(eUIType type, object? data, Action<T>? then) where T : UIBase
    {
        var opening = QelAsync.Pop();
        UIManager.OpenUI(type, data, opening);
        while (!opening.isDone) yield return null;
        var opened = opening.obj as UIBase;
        opening.PushSelf();
        if (opened == null) SceneManager.LeaveToTown();
        else if (opened is T screen) then?.Invoke(screen);
    }

    /// <summary>Waits for an answer that the view can't do without. If it doesn't come, the player is taken to the town.</summary>
    protected static IEnumerator WaitOrLeave(string what, Func<bool> arrived) => ProtocolLobby.WaitFor(what, Patience, arrived);

    /// <summary>For the way out of a view that changes parties, wherever that leads.</summary>
    protected static IEnumerator SaveParties(Action<System.Action> save)
    {
        // The player has logged out, and nobody answers any more.
        if (SceneManager.instance is { reserved: eScene.intro }) yield break;
        bool saved = false;
        save(() => saved = true);
        yield return ProtocolLobby.WaitFor("The answer to saved parties", Patience, () => saved, isNeeded: false);
    }

    /// <summary>Loads a set of icons that the view's lists are made with.</summary>
    protected IEnumerator LoadIcons(string folder)
    {
        var loading = QelAsync.Pop();
        var batch = qelResource.CreateBatch();
        batch.AddAsset(Icon.GetBundlePrefabPath(folder), isStay: false);
        batch.ExcuteAsync(loading);
        while (!loading.isDone) yield return null;
        loading.PushSelf();
    }
}
