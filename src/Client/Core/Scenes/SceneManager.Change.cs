using System.Collections;
using Host;
using Qel.GameTrigger;
using QelNotify;
using Rendering;

namespace Qel.Scene;

public partial class SceneManager
{
    private const float LoadingScreenTime = 15; // seconds until the change goes on without it
    private const float TutorialTime = 30;

    private CoroutineSystem.Runner? runner;

    private IEnumerator CoChangeScene(eScene enterScene, eMainViewType viewType, object? data)
    {
        RenderManager.DisableAllPostProcess();
        float start = Clock.RealTime;
        previous = current;
        reserved = enterScene;
        // A fight begins with bodies that have been drawn already, or it would falter.
        Clock.IsLoading = enterScene is eScene.login or eScene.lobby;
        Sprites.AwaitsMany = enterScene == eScene.battle;
        if (currentScene != null) ShowScreenShot(ScreenFadeUpdator.FadeType.Long);
        yield return null;

        bool covered = false;
        SceneLoading.OnStartLoad(enterScene, () => covered = true);
        yield return Steps.WaitFor("The loading screen", LoadingScreenTime, () => covered);

        if (currentScene != null) yield return LeaveScene(currentScene, enterScene);
        yield return Scenes.LoadSteps(enterScene.ToString());
        if (currentScene == null) throw new InvalidOperationException($"The scene '{enterScene}' holds no scene component.");

        SceneLoading.Onprogress(0.1f);
        yield return currentScene.OnEnter(viewType, data);
        CollectWhatIsLeft();
        yield return currentScene.ChangeSceneComplete(reserved, currentScene.currentView);

        reserved = eScene.None;
        runner = null;
        // Behind the title the game is still brought up to date.
        Clock.IsLoading = enterScene == eScene.login;
        QelDebug.Log($"************** change scene Time : <color=cyan>{Clock.RealTime - start}</color> => <color=orange>{current}</color>");
    }

    private void CollectWhatIsLeft()
    {
        // The opening leaves nothing, and the player waits for the title.
        if (previous == eScene.intro) return;
        // A scene leaves a hundred megabytes behind, which the system gets back only when they are asked for.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
    }

    /// <summary>Leaves the old scene and what belongs to it, so that only the managers and an empty scene remain.</summary>
    private static IEnumerator LeaveScene(BaseScene scene, eScene enterScene)
    {
        Scene_Leave.Broad(scene.sceneType);
        // A view that fails while it is left must not keep the player in it.
        yield return Steps.Guard(scene.Exit(), static e => Log.Exception(e));

        var time = QelTime.instance;
        if (time != null) time.SetGlobalTimeScale(1);
        var touches = QelTouchComponent.instance;
        if (touches != null) touches.Initialize();
        CantorHelper.ClearSoundAll();
        UISystem.CleanUp();
        GameTriggerManager.Instance.Release();
        QelResources.UnloadAll(false);
        Data.Clear();

        if (enterScene == eScene.lobby)
        {
            bool ready = false;
            if (Logics.Tutorial.instance.CheckTutorial(() => ready = true))
                yield return Steps.WaitFor("The tutorial", TutorialTime, () => ready);
        }
        Scenes.Load(nameof(eScene.loading));
    }

    private void OnChangeFailed(Exception e)
    {
        Log.Exception(e, this);
        Clock.IsLoading = false;
        reserved = eScene.None;
        runner = null;
        SceneLoading.OnCleanUp();
        UIBlocking.Clear();
        Utill.Restart(QelError.Set(-1000, e.Message));
    }
}
