/*
 * Runs a room server on its own hub in this process and connects the game's multiplay client to it
 * over loopback. Three events are broadcast, and just the one that belongs to a room may be heard.
 */
using Halvex;
using Host;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Net;

public class RoomTests : ClientWorld
{
    private sealed class Room() : TcpServer("TestRoom");

    [Fact]
    public void A_room_server_is_heard_in_its_room_only()
    {
        var game = new SceneObject("game");
        game.AddComponent<Qel.CoroutineSystem>();
        game.AddComponent<QelLogic>();
        var device = game.AddComponent<NetDevice>();
        Step();
        var (hub, flow, room) = (new Hub(), new SingleThreadFlow("room"), new Room());
        hub.Attach(flow.Add(room));
        hub.Start();
        room.Listen("127.0.0.1", 0);
        int alerts = 0, news = 0;
        OpenMessageBox.Regist(_ => alerts++);
        new MultiplayLoginBroad().Bind((MultiplayLoginBroad _) => news++);

        bool connected = false;
        device.StartUpMultiplay(5, "127.0.0.1", room.LocalEndPoint!.Port, () => connected = true);
        // The client's callback does not prove that the server has its session yet, and a
        // broadcast would miss a session that is still absent.
        PlayUntil(() => connected && room.GetSessions().Count > 0);
        room.Broadcast(new UserNotification { Type = UserNotiType.DuplicateLogIn });
        room.Broadcast(new MultiplayGameReadyComplete { ServerIP = "10.0.0.1" });
        // Sent last on purpose: once it is counted, the two before it have arrived, and an alert
        // count of 0 then means they were ignored.
        room.Broadcast(new MultiplayLoginBroad());
        PlayUntil(() => news == 1);
        Assert.Equal((5, 0), (device.MultiplayClient.PartyID, alerts));

        hub.Stop();
        PlayUntil(() => !device.MultiplayClient.Connected);
    }
}
