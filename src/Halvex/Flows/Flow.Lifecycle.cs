/*
 * Drives a flow's hooks by events: SetupInternal binds private handlers for heartbeat, start and
 * stop, and these call the overridable hooks and the cases. Derived flows call SetupInternal
 * before start and TeardownInternal after the last event.
 */
namespace Halvex;

public abstract partial class Flow
{
    protected virtual void Setup() { }

    protected virtual void Teardown() { }

    protected virtual void OnHeartbeat() { }

    protected virtual void OnStart() { }

    protected virtual void OnStop() { }

    protected void SetupInternal()
    {
        Subscribe(Hub.HeartbeatEvent, OnHeartbeatEvent);
        Subscribe(new FlowStart(), OnFlowStart);
        Subscribe(new FlowStop(), OnFlowStop);
        Setup();
    }

    protected void TeardownInternal()
    {
        Teardown();
        // A new pattern finds the earlier binding because patterns are looked up by equality.
        Unsubscribe(new FlowStop(), OnFlowStop);
        Unsubscribe(new FlowStart(), OnFlowStart);
        Unsubscribe(Hub.HeartbeatEvent, OnHeartbeatEvent);
    }

    protected void WarnLongQueue(int length)
    {
        if (length >= LongQueueLogThreshold) Trace.Emit(LongQueueTraceLevel, "{0} queue length {1}", Name, length);
    }

    void OnHeartbeatEvent(HeartbeatEvent e) => OnHeartbeat();

    void OnFlowStart(FlowStart e)
    {
        OnStart();
        CaseStack.Start();
    }

    void OnFlowStop(FlowStop e)
    {
        // Reverses the start order, so cases stop before the flow's own OnStop.
        CaseStack.Stop();
        OnStop();
    }
}
