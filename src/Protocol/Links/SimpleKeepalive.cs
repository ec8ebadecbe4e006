/*
 * Detects a dead link by comparing how many heartbeats a session sent with how many came in.
 * BeforeSessionSetup gives each session its own SimpleKeepaliveSessionStrategy with separate
 * counters, while the threshold is read from the shared settings at every tick. Process raises the
 * received count and OnHeartbeat the sent one, so both ends must run this scheme.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>
/// Has both ends send a heartbeat at every tick. A session fails when it has sent too many more than it received.
/// </summary>
public abstract class SimpleKeepaliveStrategy : HeartbeatStrategy
{
    public int ThresholdErrorCount { get; set; } = 12;

    protected override TraceLevel FailureLevel => TraceLevel.Warning;

    public override void BeforeSessionSetup(LinkSession session) =>
        session.HeartbeatStrategy = new SimpleKeepaliveSessionStrategy(session, this);
}

public sealed class ClientSimpleKeepaliveStrategy : SimpleKeepaliveStrategy;

public sealed class ServerSimpleKeepaliveStrategy : SimpleKeepaliveStrategy;

public sealed class SimpleKeepaliveSessionStrategy(LinkSession session, SimpleKeepaliveStrategy settings)
    : HeartbeatStrategy.SubStrategy(session)
{
    uint sendHeartBeatCount;
    volatile uint recvHeartBeatCount;

    public override bool Process(Event e)
    {
        if (e is not HeartbeatEvent) return false;
        recvHeartBeatCount++;
        return true;
    }

    public override bool OnHeartbeat()
    {
        sendHeartBeatCount++;
        Session.Send(Hub.HeartbeatEvent);
        // In the default unchecked arithmetic of C# the gap stays right after a counter wraps.
        // With 12 sent and none received it is 12, which reaches the default threshold; 11 does
        // not.
        int ahead = (int)(sendHeartBeatCount - recvHeartBeatCount);
        if (Marked || ahead < settings.ThresholdErrorCount) return false;
        Trace.Warn("{0} {1} simple keepalive {2} {3} {4}",
            Session.Link.Name, Session.Handle, recvHeartBeatCount, sendHeartBeatCount, ahead);
        return true;
    }
}
