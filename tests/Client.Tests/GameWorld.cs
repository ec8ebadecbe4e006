using Client.Tests.Net;
using Qel.Scene;

namespace Client.Tests;

/// <summary>Base of tests that play the whole game from its start, with servers to talk to.</summary>
public abstract class GameWorld : ClientWorld
{
    protected GameWorld()
    {
        Assets.GameFiles.Use();
        GameStart.Run();
        AuthNetwork.UseVrekmoorPlatform("ticket");
    }

    internal TestServers Servers { get; } = new();

    protected static SceneManager Scene => SceneManager.instance!;

    protected static void ReachLogin() =>
        PlayUntil(static () => Scene.current == eScene.login && Scene.currentScene!.currentView == eMainViewType.LoginView);

    public override void Dispose()
    {
        base.Dispose();
        Servers.Dispose();
    }
}
