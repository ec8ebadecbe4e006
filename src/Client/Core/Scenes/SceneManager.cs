using System.Collections;
using Host;
using Qel.View;
using Rendering;

namespace Qel.Scene;

/// <summary>Owns the current scene and moves the game from one to the next.</summary>
public partial class SceneManager : QelSingleton<SceneManager>
{
    [Set] public eScene StartScene = eScene.intro;

    public BaseScene? currentScene { get; private set; }

    /// <summary>The scene that the game is moving to.</summary>
    public eScene reserved { get; private set; }

    public eScene previous { get; private set; }

    public eScene current => currentScene == null ? eScene.None : currentScene.sceneType;

    /// <summary>A change is going on.</summary>
    public bool transaction => reserved != eScene.None;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hardware.StaysAwake = true;
        QelNotify.LogOut.Regist(OnLogOut);
        QelNotify.Restart.Regist(OnRestart);
    }

    protected override void OnStart()
    {
        RenderManager.Initialize();
        if (StartScene != eScene.None) ChangeScene(StartScene);
    }

    protected override void OnDestroyed()
    {
        QelNotify.LogOut.UnRegist(OnLogOut);
        QelNotify.Restart.UnRegist(OnRestart);
        WalkGround.Clear();
        base.OnDestroyed();
    }

    public void ChangeScene(eScene enterScene) => ChangeScene(enterScene, eMainViewType.None);

    /// <summary>Within the current scene this is a change of its view, unless the scene itself shall be loaded anew.</summary>
    public void ChangeScene(eScene enterScene, eMainViewType viewType, object? data = null, bool ignoreSceneCheck = false)
    {
        if (!ignoreSceneCheck && currentScene != null && enterScene == current)
        {
            currentScene.ChangeView(viewType, false, false, data);
            return;
        }
        if (transaction)
        {
            QelDebug.Log($"Scene 변경중입니다.<color=orange>{current}</color>  => <color=orange>{reserved}</color>");
            return;
        }
        runner = CoroutineSystem.Play(this, Steps.Guard(CoChangeScene(enterScene, viewType, data), OnChangeFailed));
    }

    public void ChangeView(eMainViewType viewType, object? data = null) => ChangeScene(current, viewType, data);

    /// <summary>Leaves the current view and enters it again.</summary>
    public void ChangeSameView(object? data)
    {
        if (currentScene != null) currentScene.ChangeView(currentScene.currentView, false, true, data);
    }

    /// <summary>Back to the view before this one; a result isn't shown twice.</summary>
    public void ChangePriviousView(object? data)
    {
        if (currentScene == null || currentScene.viewSystem is not { } views) return;
        var last = views.PopViewStack();
        if (last is { viewType: not (eMainViewType.GachaResultView or eMainViewType.HeroRewardView or eMainViewType.SelectTicketView) })
            currentScene.ChangeView(last.viewType, true, false, data ?? last.viewData);
        else
            currentScene.ChangeView(views.defaultViewType, true, false, null);
        last?.PushSelf();
    }

    /// <summary>For a view of the lobby that lacks what it needs: as soon as the change to it is over, the player is back in the
    /// town.</summary>
    /// <param name="there">What happens there.</param>
    public static void LeaveToTown(Action? there = null)
    {
        var manager = instance;
        if (manager == null || manager.current != eScene.lobby) return;
        var lobby = manager.currentScene!;
        AfterViewChange(() =>
        {
            if (lobby.currentView != eMainViewType.TownView) lobby.ChangeView(eMainViewType.TownView, true, false, null);
            if (there is not null) AfterViewChange(there);
        });
    }

    /// <summary>For a view that wants another one or a content: while it is being entered, both would be refused.</summary>
    public static void AfterViewChange(Action act)
    {
        var manager = instance;
        if (manager == null || manager.currentScene == null) return;
        var scene = manager.currentScene;
        CoroutineSystem.Play(scene, WhenEntered());

        IEnumerator WhenEntered()
        {
            while (scene.tr != eTransaction.complete || scene.viewSystem is { transaction: true } || Flag.IsOn(eFlag.chapter_entering))
                yield return null;
            act();
        }
    }

    /// <summary>Changes the scene even if another change is going on, and even to the same scene.</summary>
    public void ForceChangeScene(eScene enterScene)
    {
        if (runner is { isPlaying: true }) runner.Stop();
        runner = null;
        reserved = eScene.None;
        QelNotify.SceneLoading.OnCleanUp();
        StartTask(NextFrame());

        IEnumerator NextFrame()
        {
            yield return null;
            ChangeScene(enterScene, eMainViewType.None, null, ignoreSceneCheck: true);
        }
    }

    /// <summary>A scene has come to life.</summary>
    public void OnCreateScene(BaseScene scene)
    {
        if (scene.sceneType != reserved)
        {
            QelDebug.LogError($"예약된 Scene 이 아닙니다.{reserved} => {scene.sceneType}");
            return;
        }
        currentScene = scene;
        QelDebug.Log($"{previous} => {current}");
    }

    public void OnDestroyScene()
    {
        var models = KnightContainer.Global;
        if (models != null) models.Collect();
    }
}
