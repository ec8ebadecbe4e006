using System.Collections;
using Host;

[Pending("the network device")]
public class NetDevice : QelSingleton<NetDevice>
{
    public SessionClient SessionClient { get; } = new();
    public MultiplayClient MultiplayClient { get; } = new();
    public AuthNetwork AuthNetwork { get; } = new();
    public SingleGameRedirect SingleGameRedirect { get; } = new();
    public MultiGameRedirect MultiGameRedirect { get; } = new();

    [Pending("the network device")]
    public bool IsSessionClientConnected
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the network device")]
    public IEnumerator StartUp(ServerConnectionInfo? connectionInfo)
    {
        Pending.Note();
        yield break;
    }

    [Pending("the network device")]
    public void StartUpMultiplay(int partyID, string host, int port, Action? connectedCallback) => Pending.Note();

    [Pending("the network device")]
    public void Disconnect() => Pending.Note();

    [Pending("the network device")]
    public void DisconnectMultiplay() => Pending.Note();

    [Pending("the network device")]
    public static void CheckDisconnect(bool pauseTimeSave) => Pending.Note();

    [Pending("the network device")]
    public static void ActionAfterCheckConnection(Action action) => Pending.Note();

    [Pending("the network device")]
    public static IEnumerator GetGatewayService()
    {
        Pending.Note();
        yield break;
    }
}
