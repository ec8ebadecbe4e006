namespace Halvex;

public delegate void PreprocessEventHandler(LinkSession session, Event e);

/// <summary>
/// A link whose traffic runs over sessions. It makes events of their beginnings and ends, which reach its hooks on the
/// thread of its flow.
/// </summary>
public abstract class SessionBasedLink(string name) : Link(name)
{
    // Sessions whose outcome isn't reported yet. Whoever takes one out reports it, so that each has exactly one.
    readonly HashSet<LinkSession> opening = [];

    /// <summary>Shown each received event before it is posted, on the thread that received it.</summary>
    public event PreprocessEventHandler? Preprocess;

    /// <summary>
    /// Held while a session begins, ends or posts an event. So the hub sees a session's events between its beginning and
    /// its end, and nothing of one that was given up.
    /// </summary>
    internal Lock Reporting { get; } = new();

    public ChannelStrategy? ChannelStrategy { get; set; }

    public HeartbeatStrategy? HeartbeatStrategy { get; set; }

    /// <summary>For links that strangers can reach; without them a peer may take any time and any room.</summary>
    public SessionLimits? Limits { get; set; }

    public bool HasChannelStrategy => ChannelStrategy != null;

    public bool HasHeartbeatStrategy => HeartbeatStrategy != null;

    protected virtual void OnSessionConnected(bool result, object? context) { }

    protected virtual void OnSessionDisconnected(int handle, object? context) { }

    protected abstract void OnSessionConnectedInternal(bool result, object? context);

    protected abstract void OnSessionDisconnectedInternal(int handle, object? context);

    protected override void SetupInternal()
    {
        base.SetupInternal();
        Bind(new LinkSessionConnected { LinkName = Name }, OnLinkSessionConnected);
        Bind(new LinkSessionDisconnected { LinkName = Name }, OnLinkSessionDisconnected);
        Install(ChannelStrategy);
        Install(HeartbeatStrategy);
        if (HeartbeatStrategy != null) Bind(Hub.HeartbeatEvent, OnHeartbeatEvent);
    }

    protected override void TeardownInternal()
    {
        Uninstall(HeartbeatStrategy);
        Uninstall(ChannelStrategy);
        base.TeardownInternal();
    }

    protected override void Dispose(bool disposing)
    {
        if (Disposed) return;
        base.Dispose(disposing);
        Abandon();
        ChannelStrategy?.Release();
    }

    /// <summary>Closes the sessions that are still being opened, without a report.</summary>
    protected void Abandon()
    {
        LinkSession[] sessions;
        lock (Reporting)
        {
            sessions = [.. opening];
            opening.Clear();
        }
        foreach (var session in sessions) session.CloseInternal();
    }

    /// <summary>Starts the handshake on a new session or, without one, reports it as connected.</summary>
    protected void InitiateSession(LinkSession session)
    {
        // What the strategies give the session is freed with it, even when another thread closes it meanwhile.
        ObjectDisposedException.ThrowIf(!session.Enter(), session);
        try
        {
            lock (Reporting)
            {
                EnsureNotDisposed();
                opening.Add(session);
            }
            ChannelStrategy?.BeforeSessionSetup(session);
            HeartbeatStrategy?.BeforeSessionSetup(session);
            if (ChannelStrategy != null) ChannelStrategy.InitiateHandshake(session);
            else OnOpened(session);
        }
        finally
        {
            session.Leave();
        }
    }

    /// <summary>Closes a session that doesn't come to be; reporting the failure is up to the caller.</summary>
    protected void Discard(LinkSession session)
    {
        lock (Reporting) opening.Remove(session);
        session.Close();
    }

    internal void OnOpened(LinkSession session)
    {
        lock (Reporting)
        {
            if (!opening.Contains(session)) return;
            // When no handle is left, the error ends the session, and that reports the failure.
            bool alive = session.TakeHandle();
            opening.Remove(session);
            OnLinkSessionConnectedInternal(alive, alive ? session : null);
        }
    }

    internal void OnOpenFailed(LinkSession session, object? context)
    {
        lock (Reporting)
        {
            if (opening.Remove(session)) OnLinkSessionConnectedInternal(false, context);
        }
    }

    internal void OnLinkSessionConnectedInternal(bool result, object? context)
    {
        Trace.Info("{0} connected {1} {2}", Name, result, context);
        try
        {
            OnSessionConnectedInternal(result, context);
            Hub.Feed(new LinkSessionConnected { LinkName = Name, Result = result, Context = context });
        }
        catch (Exception error)
        {
            Trace.Warn("{0} error reporting a connection : {1}", Name, error);
        }
    }

    internal void OnLinkSessionDisconnectedInternal(int handle, object? context)
    {
        Trace.Info("{0} disconnected {1} {2}", Name, handle, context);
        if (handle == 0) return;
        try
        {
            OnSessionDisconnectedInternal(handle, context);
        }
        catch (ObjectDisposedException)
        {
            // The link is going itself.
        }
        finally
        {
            // Only now, so that no new session gets the handle while the link still knows the old one by it.
            LinkHandlePool.Release(handle);
        }
        Hub.Feed(new LinkSessionDisconnected { LinkName = Name, Handle = handle, Context = context });
    }

    /// <summary>False when a callback failed, which costs this event only.</summary>
    internal bool OnPreprocess(LinkSession session, Event e)
    {
        try
        {
            Preprocess?.Invoke(session, e);
            return true;
        }
        catch (Exception error)
        {
            Trace.Error("{0} error preprocessing event {1} : {2}", Name, e.Label(), error);
            return false;
        }
    }

    void Install(LinkStrategy? strategy)
    {
        if (strategy == null) return;
        strategy.Link = this;
        strategy.Setup();
    }

    static void Uninstall(LinkStrategy? strategy)
    {
        if (strategy == null) return;
        strategy.Teardown();
        strategy.Link = null;
    }

    void OnLinkSessionConnected(LinkSessionConnected e) => OnSessionConnected(e.Result, e.Context);

    void OnLinkSessionDisconnected(LinkSessionDisconnected e) => OnSessionDisconnected(e.Handle, e.Context);

    void OnHeartbeatEvent(HeartbeatEvent e) => HeartbeatStrategy?.OnHeartbeat();
}
