using System.Collections;
using DesignConfig;
using Qel.View;
using QelMessenger;
using QelNotify.Login;

namespace Qel.Scene;

/// <summary>The first pictures of the game.</summary>
public class Intro : BaseScene
{
    protected override void OnCreated()
    {
        RegistScene(eScene.intro, new ViewSystem(this, eMainViewType.None));
        EndSplashProcess.Regist(OnEndSplash);
    }

    protected override void OnDestroyed()
    {
        EndSplashProcess.UnRegist(OnEndSplash);
        base.OnDestroyed();
    }

    public override IEnumerator OnEnter(eMainViewType viewType, object? data)
    {
        BGMClipPlayer.Stop();
        StringTable.Init(GlobalDataConfig.Language);
        SlangManager.instance!.Init();
        yield return UISystem.SetupAsync(eScene.start, null);
        // Without its window the splash would never end.
        if (UIManager.GetUI(eUIType.intro_CustomSplash) == null) StartTask(CoLeave());
    }

    public override void OnExit() => EndSplashProcess.UnRegist(OnEndSplash);

    private void OnEndSplash(IMessenger message) => StartTask(CoLeave());

    private static IEnumerator CoLeave()
    {
        var manager = SceneManager.instance!;
        while (manager.transaction) yield return null;
        manager.ChangeScene(eScene.login);
    }
}
