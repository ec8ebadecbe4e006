namespace Halvex;

/// <summary>The time limit of a wait: an event of its own that the timer posts and only the wait's flow takes.</summary>
sealed class Deadline
{
    readonly Flow flow;
    readonly TimeoutEvent signal;
    readonly Action<TimeoutEvent> handler;
    readonly Timer.Token reservation;

    Deadline(Flow flow, object wait, double seconds, Action<TimeoutEvent> handler)
    {
        this.flow = flow;
        this.handler = handler;
        signal = new() { Key = wait };
        flow.Subscribe(signal, handler);
        reservation = flow.Hub.TimeFlow.Reserve(signal, seconds);
    }

    /// <summary>Null for a wait without a limit.</summary>
    public static Deadline? In(double seconds, Flow flow, object wait, Action<TimeoutEvent> handler) =>
        seconds > 0 ? new(flow, wait, seconds, handler) : null;

    public void Cancel()
    {
        flow.Hub.TimeFlow.Cancel(reservation);
        flow.Unsubscribe(signal, handler);
    }
}
