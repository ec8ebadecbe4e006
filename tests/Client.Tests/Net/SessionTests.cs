using Host;
using Qel.Shared;

namespace Client.Tests.Net;

/// <summary>The way to the lobby server and back to it.</summary>
public class SessionTests : ClientWorld
{
    private readonly TestServers servers = new();

    public SessionTests()
    {
        var game = new SceneObject("game");
        game.AddComponent<Qel.CoroutineSystem>();
        game.AddComponent<ServerConnectionInfo>();
        game.AddComponent<QelLogic>();
        game.AddComponent<NetDevice>();
        Step();
        AuthNetwork.UseVrekmoorPlatform("ticket");
    }

    private static NetDevice Device => NetDevice.instance!;

    public override void Dispose()
    {
        base.Dispose();
        servers.Dispose();
    }

    private void LogIn()
    {
        bool done = false;
        Qel.CoroutineSystem.Play(Run());
        PlayUntil(() => done);

        System.Collections.IEnumerator Run()
        {
            yield return NetDevice.GetGatewayService();
            yield return Device.StartUp(ServerConnectionInfo.instance!);
            done = true;
        }
    }

    [Fact]
    public void The_player_is_logged_in()
    {
        LogIn();
        Assert.True(AuthNetwork.Authenticated, string.Join('\n', Logged));
        Assert.Equal(7, Qel.Logics.User.MyId);
    }
}
