using Host;
using Qel.Scene;
using QelNotify;
using QelNotify.Login;

namespace Client.Tests.Core;

public class StartTests : ClientWorld
{
    private static SceneManager Scene => SceneManager.instance!;

    private static void ReachLogin()
    {
        StepUntil(() => Scene is { current: eScene.intro, transaction: false });
        EndSplashProcess.TempInstance.BroadCast();
        StepUntil(() => Scene.current == eScene.login && Scene.currentScene!.currentView == eMainViewType.LoginView);
    }

    [Fact]
    public void The_bootstrap_object_adds_the_managers_in_order()
    {
        GameStart.Run();
        Type[] managers =
        [
            typeof(QelLogic), typeof(QelTime), typeof(NetDevice), typeof(NotifyEventSystem), typeof(TimeControlManager),
            typeof(UserProfileManager), typeof(DrawingManager), typeof(GameOptionManager), typeof(Cheat), typeof(QelAniTimeEventManager),
            typeof(SceneManager), typeof(SlangManager), typeof(QelSkillSound), typeof(QelDialogueSound), typeof(AttributionKit), typeof(PublisherKit),
        ];
        var found = DontDestroyOnLoadObject.instance!.SceneObject.Components.Select(static c => c.GetType());
        Assert.Equal(managers, found.Where(managers.Contains));
        ReachLogin();
        Assert.Equal("", string.Join("\n", Errors));
    }
}
