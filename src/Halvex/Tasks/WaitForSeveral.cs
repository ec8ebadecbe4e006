/*
 * Suspends a task on several event patterns at once, with or without requests to post first. The
 * base class subscribes one handler to each pattern, starts the deadline and filters what arrives;
 * it passes on to OnMatch or OnTimeout only while the wait hasn't ended. The subclasses decide
 * when enough has come: all patterns filled, or the first match. They then call End and after it
 * Resume, in that order, because the resumed task may begin its next wait at once.
 */
namespace Halvex;

/// <summary>What waits for several events have in common: their handlers, the time limit and the number on their requests.</summary>
public abstract class WaitForSeveral : Yield
{
    readonly Deadline? deadline;
    readonly int waitHandle;
    /// <summary>
    /// Null means a plain wait for events: no handle is taken, nothing is posted and events aren't
    /// checked against requests.
    /// </summary>
    readonly Event[]? requests;

    protected WaitForSeveral(Coroutine coroutine, Event[]? requests, double seconds, Event[] expected) : base(coroutine)
    {
        this.requests = requests;
        Expected = expected;
        // All requests and patterns share one number: two requests and three patterns take a
        // single handle, which End releases once.
        if (requests != null) waitHandle = WaitHandlePool.Pair([.. requests, .. expected]);
        foreach (var pattern in expected) Flow.Subscribe(pattern, OnEvent);
        deadline = Deadline.In(seconds, Flow, this, OnDeadline);
        if (requests == null) return;
        // Posted only after the handlers and the deadline are in place, so that no answer can come
        // too early.
        foreach (var request in requests) Flow.Publish(request);
    }

    protected Event[] Expected { get; }

    protected abstract void OnMatch(Event e);

    protected abstract void OnTimeout();

    protected void End()
    {
        Ended = true;
        foreach (var pattern in Expected) Flow.Unsubscribe(pattern, OnEvent);
        deadline?.Cancel();
        if (waitHandle != 0) WaitHandlePool.Release(waitHandle);
    }

    void OnDeadline(TimeoutEvent e)
    {
        if (!Ended) OnTimeout();
    }

    void OnEvent(Event e)
    {
        // An answer to any one of the requests will do; requests and patterns aren't matched by
        // position.
        if (!Ended && (requests == null || requests.Any(request => request.MayBeAnsweredBy(e)))) OnMatch(e);
    }
}

/// <summary>Waits until each pattern has got an event; the result is the array of them, with gaps if the time ran out.</summary>
public class WaitForAllEvents : WaitForSeveral
{
    /// <summary>
    /// One slot for each pattern, at the same index, so the result has the order of the patterns
    /// and not that of arrival.
    /// </summary>
    readonly Event?[] actual;
    int count;

    public WaitForAllEvents(Coroutine coroutine, params Event[] expected)
        : this(coroutine, Config.Coroutine.DefaultTimeout, expected) { }

    public WaitForAllEvents(Coroutine coroutine, double seconds, params Event[] expected)
        : this(coroutine, null, seconds, expected) { }

    protected WaitForAllEvents(Coroutine coroutine, Event[]? requests, double seconds, Event[] expected)
        : base(coroutine, requests, seconds, expected) => actual = new Event?[expected.Length];

    /// <summary>
    /// An event fills only the first empty slot that it matches. With patterns A, A, B, a first A
    /// takes slot 0, a second A slot 1 and a third is ignored; B then takes slot 2, count reaches 3
    /// and the task goes on.
    /// </summary>
    protected override void OnMatch(Event e)
    {
        for (int i = 0; i < actual.Length; i++)
        {
            if (actual[i] != null || !Expected[i].Equivalent(e)) continue;
            actual[i] = e;
            if (++count < actual.Length) return;
            End();
            Resume(actual);
            return;
        }
    }

    protected override void OnTimeout()
    {
        Trace.Error("WaitForAllEvents timeout for {0}", Expected[0].Label());
        End();
        // The task gets the same array as on success, so it must look at the status or expect null
        // in the slots that stayed empty.
        Resume(actual, CoroutineStatus.Timeout);
    }
}

public class WaitForAllResponses : WaitForAllEvents
{
    public WaitForAllResponses(Coroutine coroutine, Event[] requests, params Event[] expected)
        : this(coroutine, requests, Config.Coroutine.DefaultTimeout, expected) { }

    /// <summary>
    /// Null is refused here because the base class would take it for a wait without requests.
    /// </summary>
    public WaitForAllResponses(Coroutine coroutine, Event[] requests, double seconds, params Event[] expected)
        : base(coroutine, requests ?? throw new ArgumentNullException(nameof(requests)), seconds, expected) { }
}

/// <summary>Waits for the first event that matches one of the patterns.</summary>
public class WaitForAnyEvent : WaitForSeveral
{
    public WaitForAnyEvent(Coroutine coroutine, params Event[] expected)
        : this(coroutine, Config.Coroutine.DefaultTimeout, expected) { }

    public WaitForAnyEvent(Coroutine coroutine, double seconds, params Event[] expected)
        : this(coroutine, null, seconds, expected) { }

    protected WaitForAnyEvent(Coroutine coroutine, Event[]? requests, double seconds, Event[] expected)
        : base(coroutine, requests, seconds, expected) { }

    /// <summary>
    /// No comparison is needed, as it doesn't matter which pattern brought the event.
    /// </summary>
    protected override void OnMatch(Event e)
    {
        End();
        Resume(e);
    }

    protected override void OnTimeout()
    {
        Trace.Error("WaitForAnyEvent timeout for {0}", Expected[0].Label());
        End();
        Resume(null, CoroutineStatus.Timeout);
    }
}

public class WaitForAnyResponse : WaitForAnyEvent
{
    public WaitForAnyResponse(Coroutine coroutine, Event[] requests, params Event[] expected)
        : this(coroutine, requests, Config.Coroutine.DefaultTimeout, expected) { }

    public WaitForAnyResponse(Coroutine coroutine, Event[] requests, double seconds, params Event[] expected)
        : base(coroutine, requests ?? throw new ArgumentNullException(nameof(requests)), seconds, expected) { }
}
