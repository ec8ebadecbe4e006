/*
 * Suspends a task until one matching event comes, or until the answer to a request does. The
 * constructor subscribes the handler, starts the deadline and enters the wait in a set kept per
 * thread. After that either OnEvent or OnTimeout finishes the wait: End undoes what the
 * constructor set up, then Resume lets the task go on. WaitForResponse adds only the posting of
 * the request, once all this is in place.
 */
namespace Halvex;

/// <summary>Waits for an event that matches a pattern and gives it as the task's result.</summary>
public class WaitForEvent : Yield
{
    /// <summary>
    /// Null on a thread until its first wait, so readers must allow for that. An initializer here
    /// would run for one thread only, hence the creation in the constructor.
    /// </summary>
    [ThreadStatic] static HashSet<WaitForEvent>? waiting;

    readonly Event expected;
    readonly int waitHandle;
    readonly Deadline? deadline;
    Event? request;
    bool errorSuppressed;

    public WaitForEvent(Coroutine coroutine, Event expected) : this(coroutine, expected, Config.Coroutine.DefaultTimeout) { }

    public WaitForEvent(Coroutine coroutine, Event expected, double seconds) : this(coroutine, null, expected, seconds) { }

    protected WaitForEvent(Coroutine coroutine, Event? request, Event expected, double seconds) : base(coroutine)
    {
        this.request = request;
        this.expected = expected;
        // Without a request the handle stays 0, which End reads as nothing to give back.
        if (request != null) waitHandle = WaitHandlePool.Pair(request, expected);
        Flow.Subscribe(expected, OnEvent);
        deadline = Deadline.In(seconds, Flow, this, OnTimeout);
        (waiting ??= []).Add(this);
    }

    /// <summary>Some request of this thread's flow hasn't been answered yet.</summary>
    public static bool IsAnswerDue => waiting?.Any(static wait => wait.request != null && wait.Flow == Flow.CurrentFlow) ?? false;

    /// <summary>Ends the waits of this thread, such as when the connection is lost. Those without a time limit go on.</summary>
    public static void ExpireAll()
    {
        if (waiting == null) return;
        foreach (var wait in waiting) wait.Flow.Publish(new TimeoutEvent { Key = wait, IntParam = 1 });
    }

    /// <summary>Keeps the log quiet when no event comes.</summary>
    public WaitForEvent SuppressError(bool flag)
    {
        errorSuppressed = flag;
        return this;
    }

    void OnEvent(Event e)
    {
        // Matching the pattern isn't enough for a response: the event must also be a possible
        // answer to this request.
        if (Ended || request != null && !request.MayBeAnsweredBy(e)) return;
        End();
        Resume(e);
    }

    void OnTimeout(TimeoutEvent e)
    {
        if (Ended) return;
        // ExpireAll sends 1, which gives a warning and Canceled; 0 gives an error and Timeout.
        bool expired = e.IntParam != 0;
        // Must come before End, which clears the request that the message names.
        if (!errorSuppressed) LogMissing(request, expected, expired);
        End();
        Resume(null, expired ? CoroutineStatus.Canceled : CoroutineStatus.Timeout);
    }

    void End()
    {
        Ended = true;
        waiting?.Remove(this);
        Flow.Unsubscribe(expected, OnEvent);
        deadline?.Cancel();
        if (waitHandle != 0) WaitHandlePool.Release(waitHandle);
        request = null;
    }

    internal static void LogMissing(Event? request, Event expected, bool expired)
    {
        var level = expired ? TraceLevel.Warning : TraceLevel.Error;
        string how = expired ? "expired" : "timeout";
        string? awaited = expected.GetTypeTag().RuntimeType.FullName;
        if (request == null) Trace.Emit(level, "WaitForEvent {0} for {1}", how, awaited);
        else Trace.Emit(level, "WaitForResponse {0} for {1} with request {2}", how, awaited, request.Label());
    }
}

/// <summary>Posts a request and waits for its answer.</summary>
public class WaitForResponse : WaitForEvent
{
    public WaitForResponse(Coroutine coroutine, Event request, Event response)
        : this(coroutine, request, response, Config.Coroutine.DefaultTimeout) { }

    /// <summary>
    /// Null is refused before the base constructor subscribes anything, since there it would mean a
    /// plain wait. Publishing comes last so that the answer finds its handler.
    /// </summary>
    public WaitForResponse(Coroutine coroutine, Event request, Event response, double seconds)
        : base(coroutine, request ?? throw new ArgumentNullException(nameof(request)), response, seconds) => Flow.Publish(request);
}
