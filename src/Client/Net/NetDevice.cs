/*
 * Builds the session and room clients in OnCreated, joins them to one flow on the hub, and drives
 * that flow from OnFrame. A client and its redirect parts share a context, so they see the same
 * state of the link. StartUp connects the session first and logs in only over a standing link. A
 * flow_ of null means that nothing runs: OnFrame and ShutDown then do nothing.
 */
using System.Collections;
using DesignConfig;
using Halvex;
using Qel.Shared;

/// <summary>Owns the links to the servers and dispatches once in each frame what they have brought.</summary>
public sealed partial class NetDevice : QelSingleton<NetDevice>
{
    private static readonly MultiplayGameSyncTick syncTick = new();

    private readonly SessionClientContext sessionClientContext = new();
    private readonly MultiplayClientContext multiplayClientContext = new();
    private ThreadlessFlow? flow_;

    public SessionClient SessionClient { get; private set; } = null!;
    public MultiplayClient MultiplayClient { get; private set; } = null!;
    public AuthNetwork AuthNetwork { get; private set; } = null!;
    public SingleGameRedirect SingleGameRedirect { get; private set; } = null!;
    public MultiGameRedirect MultiGameRedirect { get; private set; } = null!;

    /// <summary>The player is logged in and the link stands.</summary>
    public bool IsSessionClientConnected => sessionClientContext.IsConnected;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The trace handler and the protocol's events are set before any client exists, so both
        // are in place when the flow is attached and the hub starts.
        Trace.Handler = OnTrace;
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        SingleGameRedirect = new(sessionClientContext);
        MultiGameRedirect = new(multiplayClientContext);
        AuthNetwork = new(sessionClientContext);
        SessionClient = new(sessionClientContext);
        MultiplayClient = new(multiplayClientContext);
        flow_ = new ThreadlessFlow();
        flow_.Add(SessionClient).Add(MultiplayClient);
        Hub.Instance.Attach(flow_);
        Hub.Startup();
        QelDebug.Log("Started net client");
    }

    /// <summary>
    /// Dispatches what has come in before it looks for timeouts, so an answer that arrived in this
    /// frame is handled first. Requests come next: those of the room (1) are tried only if the
    /// session (0) is connected too. The last dispatch takes what is queued by then without waiting
    /// for the next frame.
    /// </summary>
    protected override void OnFrame()
    {
        if (flow_ is null) return;
        flow_.Feed(syncTick);
        flow_.TryDispatchAll();
        QelRedirectWaitForEvent.CheckTimeout();
        if (SessionClient.RedirectPlay && sessionClientContext.IsConnected)
        {
            QelRedirectWaitForEvent.TryRequest(0);
            if (MultiplayClient.RedirectPlay && multiplayClientContext.IsConnected) QelRedirectWaitForEvent.TryRequest(1);
        }
        flow_.TryDispatchAll();
    }

    protected override void OnQuit() => ShutDown();

    protected override void OnDestroyed()
    {
        ShutDown();
        base.OnDestroyed();
    }

    /// <summary>Connects to the lobby server and logs in. What came of it, <see cref="AuthNetwork.Authenticated"/> says.</summary>
    public IEnumerator StartUp(ServerConnectionInfo connectionInfo)
    {
        // Set before connecting, so that the trace of the connection itself already follows the
        // configured level.
        Config.TraceLevel = GlobalDataConfig.Config.hvxLogLevel_;
        yield return SessionClient.StartUp(connectionInfo);
        QelDebug.Log($"<color=lime>SessionClient.Connected : {SessionClient.Connected}</color>");
        if (SessionClient.Connected) yield return AuthNetwork.StartUp();
    }

    public void Disconnect()
    {
        // Only the session depends on a standing link; the login part is told in either case.
        if (SessionClient.Connected) SessionClient.OnRedirectDisconnect();
        AuthNetwork.OnRedirectDisconnect();
    }

    public void OnTrace(TraceLevel level, string message)
    {
        message = "[Hvx] " + message;
        switch (level)
        {
            case TraceLevel.Warning: QelDebug.LogWarning(message); break;
            case TraceLevel.Error: QelDebug.LogError(message); break;
            default: QelDebug.Log(message); break;
        }
    }

    /// <summary>
    /// Reached from both OnQuit and OnDestroyed. The first call sets flow_ to null, so the second
    /// returns at once. The hub is taken from the flow and stopped before the flow is detached from
    /// it.
    /// </summary>
    private void ShutDown()
    {
        if (flow_ is null) return;
        var hub = flow_.Hub;
        hub.Stop();
        hub.Detach(flow_);
        flow_ = null;
        QelRedirectWaitForEvent.ForgetAll();
        QelDebug.Log("Stopped net client");
    }
}
