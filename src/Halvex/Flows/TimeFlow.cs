/*
 * Puts a Timer behind a flow, so that events can be reserved for later. The methods that take an
 * event pass it through Given to the timer; Update ticks the timer, which hands what is due to
 * OnTimer for publishing. A hub creates its instance through StartOn when its TimeFlow is first
 * read.
 */
namespace Halvex;

/// <summary>Posts events to its hub when their time has come, once or again and again.</summary>
public sealed class TimeFlow : FrameBasedFlow<SynchronizedEventQueue>
{
    readonly Timer timer;

    /// <summary>
    /// Created here because a field initializer can't refer to the instance method OnTimer.
    /// </summary>
    TimeFlow() => timer = new(OnTimer);

    public static TimeFlow Instance => Hub.Instance.TimeFlow;

    internal static TimeFlow StartOn(Hub hub)
    {
        // The hub is set before Start, since Attach would set it only once the flow has been
        // started.
        var flow = new TimeFlow { Hub = hub };
        flow.Start();
        hub.Attach(flow);
        return flow;
    }

    public Timer.Token Reserve(Event e, double seconds) => timer.Reserve(Given(e), seconds);

    public Timer.Token Reserve(Event e, TimeSpan delay) => timer.Reserve(Given(e), delay);

    public Timer.Token ReserveAtLocalTime(Event e, DateTime time) => timer.ReserveAtLocalTime(Given(e), time);

    public Timer.Token ReserveAtUniversalTime(Event e, DateTime time) => timer.ReserveAtUniversalTime(Given(e), time);

    public void Cancel(Timer.Token token) => timer.Cancel(token);

    /// <summary>Cancels every reservation of an equal event.</summary>
    public void Cancel(Event e) => timer.Cancel(Given(e));

    public void ReserveRepetition(Event e, TimeSpan interval) => timer.ReserveRepetition(Given(e), interval);

    public void ReserveRepetition(Event e, DateTime nextUtcTime, TimeSpan interval) =>
        timer.ReserveRepetition(Given(e), nextUtcTime, interval);

    /// <summary>The offset, in minutes, delays only the first time.</summary>
    public void ReserveRepetitionAddOffset(Event e, DateTime nextUtcTime, TimeSpan interval, int offset) =>
        timer.ReserveRepititionAddOffset(Given(e), nextUtcTime, interval, offset);

    public void CancelRepetition(Event e) => timer.CancelRepetition(Given(e));

    protected override void Update() => timer.Tick();

    void OnTimer(object? state) => Publish((Event)state!);

    /// <summary>
    /// Rejects null while the caller is still there; the timer accepts null as a state and would
    /// hand it to OnTimer only when it is due.
    /// </summary>
    static Event Given(Event e)
    {
        ArgumentNullException.ThrowIfNull(e);
        return e;
    }
}
