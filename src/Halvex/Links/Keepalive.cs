namespace Halvex;

/// <summary>Sends a heartbeat on idle sessions and closes those from which nothing comes.</summary>
public abstract class KeepaliveStrategy : HeartbeatStrategy
{
    public bool IncomingHeartbeatEnabled { get; set; } = true;

    public bool OutgoingHeartbeatEnabled { get; set; } = true;

    /// <summary>The ticks without anything received that a session survives.</summary>
    public int MaxFailuerCount { get; set; } = 3;

    public override void BeforeSessionSetup(LinkSession session) =>
        session.HeartbeatStrategy = new KeepaliveSessionStrategy(session, this);
}

public sealed class ClientKeepaliveStrategy : KeepaliveStrategy;

public sealed class ServerKeepaliveStrategy : KeepaliveStrategy;

public sealed class KeepaliveSessionStrategy(LinkSession session, KeepaliveStrategy settings)
    : HeartbeatStrategy.SubStrategy(session)
{
    int successiveFailureCount;
    volatile bool hasReceived;
    volatile bool hasSent;

    public bool HasReceived => hasReceived;

    public bool HasSent => hasSent;

    public override bool Process(Event e) => e is HeartbeatEvent;

    public override void OnReceive() => hasReceived = true;

    public override void OnSend(Event e)
    {
        if (e is not HeartbeatEvent) hasSent = true;
    }

    public override bool OnHeartbeat()
    {
        if (settings.OutgoingHeartbeatEnabled)
        {
            if (!hasSent)
            {
                if (Trace.IsOn(TraceLevel.Trace)) Trace.Log("{0} {1} sending heartbeat event", Session.Link.Name, Session.InternalHandle);
                Session.Send(Hub.HeartbeatEvent);
            }
            hasSent = false;
        }
        if (!settings.IncomingHeartbeatEnabled) return false;
        if (hasReceived)
        {
            hasReceived = false;
            successiveFailureCount = 0;
            return false;
        }
        if (++successiveFailureCount <= settings.MaxFailuerCount || Marked) return false;
        Trace.Debug("{0} {1} keepalive failure count {2}", Session.Link.Name, Session.InternalHandle, successiveFailureCount);
        return true;
    }
}
