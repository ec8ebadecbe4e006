namespace Halvex;

/// <summary>A part of a link's behaviour that its owner chooses.</summary>
public abstract class LinkStrategy
{
    public Link? Link { get; internal set; }

    public virtual void Setup() { }

    public virtual void Teardown() { }
}

public abstract class SessionBasedLinkStrategy : LinkStrategy
{
    /// <summary>Called for each new session before anything is sent on it; gives it its own part of the strategy.</summary>
    public virtual void BeforeSessionSetup(LinkSession session) { }

    public virtual void AfterSessionTeardown(LinkSession session) { }
}

public abstract class LinkSessionStrategy(LinkSession session)
{
    public LinkSession Session => session;

    /// <summary>True when the received event was for the strategy and goes no further.</summary>
    public virtual bool Process(Event e) => false;
}

/// <summary>Enciphers a link's sessions after a handshake, whose end it reports to the link.</summary>
public abstract class ChannelStrategy : SessionBasedLinkStrategy
{
    public virtual void InitiateHandshake(LinkSession session) { }

    public virtual void Release() { }

    public abstract class SubStrategy(LinkSession session) : LinkSessionStrategy(session)
    {
        public virtual void Release() { }

        /// <summary>Whether the peer may send this type of event now, enciphered or plain.</summary>
        public virtual bool Admits(int typeId, bool transformed) => true;

        /// <summary>Enciphers the body at the end of the buffer; false when it leaves as it is.</summary>
        public virtual bool BeforeSend(Buffer buffer, int length) => false;

        /// <summary>Deciphers the body at the start of the buffer and returns its plain length.</summary>
        public virtual int AfterReceive(Buffer buffer, int length) => length;
    }
}

/// <summary>Watches over a link's sessions at every tick of the hub.</summary>
public abstract class HeartbeatStrategy : SessionBasedLinkStrategy
{
    /// <summary>The level at which the log hears of a session that is closed for its silence.</summary>
    protected virtual TraceLevel FailureLevel => TraceLevel.Info;

    public override void Setup() => Link!.EventFactory.Register<HeartbeatEvent>();

    public virtual void OnHeartbeat()
    {
        if (Link is ClientLink client) CloseIfSilent(client.Session);
        if (Link is not ServerLink server) return;
        foreach (var session in server.GetSessions()) CloseIfSilent(session);
    }

    /// <summary>Ticks a session and closes it if that is due. One whose connection is gone already ends by itself.</summary>
    void CloseIfSilent(LinkSession? session)
    {
        if (session is null or AbstractTcpSession { SocketConnected: false }) return;
        if (session.HeartbeatStrategy?.OnHeartbeat() != true) return;
        Trace.Emit(FailureLevel, "{0} {1} closing due to the keepalive failure", Link?.Name, session.Handle);
        session.Close();
    }

    public abstract class SubStrategy(LinkSession session) : LinkSessionStrategy(session)
    {
        volatile bool marked;

        /// <summary>A marked session is never closed for its silence.</summary>
        public bool Marked
        {
            get => marked;
            set => marked = value;
        }

        /// <summary>True when the session has to be closed.</summary>
        public virtual bool OnHeartbeat() => false;

        public virtual void OnReceive() { }

        public virtual void OnSend(Event e) { }
    }
}
