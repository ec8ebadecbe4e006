/*
 * Opens, watches and reopens the link to the room server. SetRoom supplies the address, then
 * ConnectToServer or OnRedirectConnect runs CoConnectToServer, which waits until
 * OnSessionConnected reports an outcome or the time is up. The connectionTr field carries that
 * outcome between the two and keeps a second ConnectToServer from starting meanwhile. The context
 * follows the state of the link by session handle; logging in on it is the work of
 * MultiGameRedirect. After repeated failures GiveUpRoom ends both reconnections.
 */
using System.Collections;
using Halvex;
using Host;
using Qel;
using Qel.Scene;
using Qel.Shared;
using QelNotify;

/// <summary>
/// The link to the room server of a shared battle. The lobby server says where that is; the room server itself is
/// trusted with nothing but the battle.
/// </summary>
public sealed class MultiplayClient : TcpClient, IRedirect
{
    private const int UnreachableText = 60080047;
    private const int MaxReconnectCount = 5;
    private const float ConnectTime = 15.5f, Pause = 3;

    private readonly MultiplayClientContext clientContext;
    private Action? connectedCallback_;
    /// <summary>
    /// Goes from none to pending when an attempt starts, to complete when it succeeds or fails, and
    /// back to none when the waiting coroutine ends.
    /// </summary>
    private eTransaction connectionTr;
    private CoroutineSystem.Runner? runner;
    private int reconnectCount;
    private int partyID_;
    private bool isToldUnreachable;

    public MultiplayClient(MultiplayClientContext context) : base(nameof(MultiplayClient))
    {
        clientContext = context;
        HeartbeatStrategy = new ClientKeepaliveStrategy();
        Accepts = PeerRules.IsFromRoomServer;
    }

    public int PartyID => partyID_;

    public bool IsConnecting => clientContext.ConnectionState == ClientContext.State.Connecting;

    public eRedirect RedirectType => eRedirect.multiplayClient;
    /// <summary>
    /// Means the link alone. Whether the room has accepted the player is told by
    /// MultiGameRedirect.Redirected.
    /// </summary>
    public bool Redirected => Connected;
    public bool RedirectPlay { get; set; }

    public override void Connect(string address, int port)
    {
        // Chosen from the address, so it has to be set anew before each connection is opened.
        Tls = ServerHosts.TlsFor(address);
        base.Connect(address, port);
        clientContext.OnConnecting();
    }

    public override void Disconnect()
    {
        base.Disconnect();
        clientContext.OnDisconnect();
    }

    /// <summary>Once for each attempt: a server that has been silent for long may still refuse.</summary>
    public void TellUnreachable()
    {
        if (!isToldUnreachable) Utill.ShowAlert(UnreachableText.zorSystemString(), null);
        isToldUnreachable = true;
    }

    /// <summary>From here on a failure is news again.</summary>
    public void SetRoom(string host, int port) => (RemoteHost, RemotePort, isToldUnreachable) = (host, port, false);

    /// <summary>Does nothing while another attempt is going on.</summary>
    public void ConnectToServer(int partyID, Action? connectedCallback)
    {
        if (connectionTr != eTransaction.none) return;
        runner?.Stop();
        runner = CoroutineSystem.Play(CoConnectToServer(partyID, connectedCallback));
    }

    public IEnumerator CoConnectToServer(int partyID, Action? connectedCallback)
    {
        QelRedirector.AddProcess();
        try
        {
            connectionTr = eTransaction.pending;
            (partyID_, connectedCallback_) = (partyID, connectedCallback);
            QelDebug.Log("CoConnectToServer");
            try
            {
                Connect(RemoteHost, RemotePort);
            }
            catch (Exception e)
            {
                QelDebug.LogError($"MultiplayClient can't connect: {e.Message}");
                // No session will report an outcome after this, so the wait below would otherwise
                // last its full 15.5 seconds.
                connectionTr = eTransaction.complete;
            }
            // Running out of time is not reported here: callers look at Connected afterwards.
            for (float end = Clock.Time + ConnectTime; connectionTr != eTransaction.complete && Clock.Time < end;) yield return null;
        }
        finally
        {
            runner = null;
            // Must return to none on every way out, or ConnectToServer would refuse all later
            // attempts.
            connectionTr = eTransaction.none;
            QelRedirector.CompleteProcess();
        }
    }

    public void OnRedirectPlay() { }

    public IEnumerator OnRedirectConnect()
    {
        QelDebug.Log("<color=orange>OnRedirectConnect</color>");
        // The room admits only who is in the lobby.
        if (Connected || QelRedirector.IsPlay(eRedirect.authNetwork) && !QelRedirector.IsRedirected(eRedirect.authNetwork)) yield break;
        QelDebug.Log("<color=orange>MultiplayClient</color>.<color=lightblue>OnRedirectConnect</color>");
        ConnectionNotice.Keep(ConnectionNotice.Connecting);
        // Against a server that never answers, each round takes 15.5 seconds here and 3 seconds of
        // pause, so five rounds last about 92 seconds before the room is given up.
        yield return CoConnectToServer(partyID_, null);
        if (Connected) reconnectCount = 0;
        else
        {
            reconnectCount++;
            yield return new WaitSeconds(Pause);
        }
        var news = ServerReconnected.TempInstance;
        // The instance is shared with MultiGameRedirect, which also puts MultiplayInfo into it, so
        // it is reset before this news is filled in.
        news.Reset();
        (news.result, news.redirectType) = (Connected, RedirectType);
        news.BroadCast();
        if (reconnectCount < MaxReconnectCount) yield break;
        GiveUpRoom(DisconnectedPopupClick);
        yield return new WaitForSecondsQelTime(Pause);
    }

    public void OnRedirectDisconnect() => Disconnect();

    /// <summary>
    /// Only changes the scene, as there is no link left to close; its namesake in MultiGameRedirect
    /// disconnects first.
    /// </summary>
    public void DisconnectedPopupClick() => SceneManager.instance!.ForceChangeScene(eScene.lobby);

    /// <summary>The shared battle is lost for this player: nothing reconnects any more, and the box leads on.</summary>
    internal static void GiveUpRoom(Action leave)
    {
        QelRedirector.Stop(eRedirect.multiplayClient);
        QelRedirector.Stop(eRedirect.multiGame);
        Utill.ShowAlert(ConnectionNotice.ErrorTitle, Texts.RoomLost.zorSystemString(), leave);
    }

    protected override void Setup()
    {
        base.Setup();
        Bind(new MultiplayRequest(), Send);
    }

    protected override void OnSessionConnected(bool result, object? context)
    {
        base.OnSessionConnected(result, context);
        QelDebug.Log("OnSessionConnected");
        if (!result)
        {
            // Only a pending attempt is completed. An outcome that comes after the time limit
            // finds none, and writing complete then would block ConnectToServer for good.
            if (connectionTr == eTransaction.pending) connectionTr = eTransaction.complete;
            clientContext.OnConnectionFailed();
            QelDebug.LogError("MultiplayClient Connection error");
            // During a redirection the attempts are repeated and GiveUpRoom has its own box, so a
            // single failure stays silent.
            if (!RedirectPlay) TellUnreachable();
            return;
        }
        if (connectionTr == eTransaction.pending) connectionTr = eTransaction.complete;
        reconnectCount = 0;
        // On success the context must be a LinkSession. Its handle lets the client context later
        // tell the end of this session from the end of an older one.
        clientContext.OnConnected(((LinkSession)context!).Handle);
        QelDebug.Log("MultiplayClient Connected");
        connectedCallback_?.Invoke();
    }

    protected override void OnSessionDisconnected(int handle, object? context)
    {
        base.OnSessionDisconnected(handle, context);
        QelDebug.Log("MultiplayClient Disconnected");
        (ServerDisconnected.TempInstance.result, ServerDisconnected.TempInstance.redirectType) = (false, RedirectType);
        ServerDisconnected.TempInstance.BroadCast();
        // Comes after the broadcast, so listeners still see the context as it was. The handle
        // decides: if session 7 ends while 8 is held, the state stays as it is.
        clientContext.OnDisconnected(handle);
    }
}
