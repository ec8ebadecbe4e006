namespace Halvex;

/// <summary>
/// One connection of a link. It sends the waiting events in batches, one batch at a time, and reads one frame after the
/// other. Input that breaks the format ends the session.
/// </summary>
public abstract partial class LinkSession : IDisposable
{
    // The owner, the opening, the receive loop and the sending of a batch each use the buffers; the last one frees them.
    int users = 1;
    volatile bool disposed;
    bool ended;

    protected LinkSession(SessionBasedLink link)
    {
        Link = link;
        Diag = new(this);
    }

    public SessionBasedLink Link { get; }

    /// <summary>0 until the session is connected.</summary>
    public int Handle { get; private set; }

    public bool Connected { get; private set; }

    /// <summary>True on the side that connected.</summary>
    public bool Polarity { get; internal set; }

    /// <summary>Free for the owner.</summary>
    public object? Context { get; set; }

    public Lock SyncRoot { get; } = new();

    public Diagnostics Diag { get; }

    public ChannelStrategy.SubStrategy? ChannelStrategy { get; set; }

    public HeartbeatStrategy.SubStrategy? HeartbeatStrategy { get; set; }

    public bool HasChannelStrategy => ChannelStrategy != null;

    public bool HasHeartbeatStrategy => HeartbeatStrategy != null;

    /// <summary>Names the session in logs, also before it has a handle.</summary>
    public virtual int InternalHandle => Handle;

    /// <summary>Where the session leads, for reports.</summary>
    protected internal virtual object? Peer => null;

    /// <summary>Ends the session in order: its end is reported while it still exists.</summary>
    public void Close()
    {
        try
        {
            OnClose();
        }
        finally
        {
            Dispose();
        }
    }

    internal void CloseInternal() => Dispose();

    public void Dispose()
    {
        lock (SyncRoot)
        {
            if (disposed) return;
            disposed = true;
            Connected = false;
        }
        Trace.Info("{0} closed {1}", Link.Name, this);
        CloseTransport();
        Leave();
    }

    /// <summary>Ends the session after an error or because the peer has gone.</summary>
    internal void OnDisconnect()
    {
        Dispose();
        OnDisconnect(this);
    }

    /// <summary>Closes the connection, which ends what is still being received or sent.</summary>
    protected abstract void CloseTransport();

    protected virtual void OnClose() => OnDisconnect(this);

    protected virtual void Free()
    {
        ChannelStrategy?.Release();
        rxBuffer.Dispose();
        foreach (var frame in txBuffers) frame.Dispose();
    }

    /// <summary>Reports the end once: that of a connected session, or of one that never became connected.</summary>
    void OnDisconnect(object context)
    {
        lock (Link.Reporting)
        {
            if (ended) return;
            ended = true;
            Connected = false;
            if (Handle > 0) Link.OnLinkSessionDisconnectedInternal(Handle, context);
            else Link.OnOpenFailed(this, Peer);
        }
    }

    /// <summary>Makes the session a connected one; false when it has ended in the meantime.</summary>
    internal bool TakeHandle()
    {
        lock (SyncRoot)
        {
            if (disposed) return false;
            Handle = LinkHandlePool.Acquire();
            Connected = true;
            return true;
        }
    }

    /// <summary>Keeps the session's memory until <see cref="Leave"/>; false when the session has ended.</summary>
    internal bool Enter()
    {
        lock (SyncRoot)
        {
            if (disposed) return false;
            users++;
            return true;
        }
    }

    internal void Leave()
    {
        lock (SyncRoot)
        {
            if (--users > 0) return;
        }
        Free();
    }
}
