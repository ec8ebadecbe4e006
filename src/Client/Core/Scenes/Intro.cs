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
    }

    public override void OnExit() => EndSplashProcess.UnRegist(OnEndSplash);

    private static void OnEndSplash(IMessenger message) => SceneManager.instance!.ChangeScene(eScene.login);
}
