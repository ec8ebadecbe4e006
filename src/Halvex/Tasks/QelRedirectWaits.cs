namespace Halvex;

/// <summary>
/// A wait that outlives a lost connection. It doesn't post its request itself: the client does so by
/// <see cref="TryRequest(int)"/> while the link is up, at most once in each of the wait's try windows. Main thread only.
/// </summary>
public class QelRedirectWaitForEvent : Yield
{
    static readonly List<QelRedirectWaitForEvent> waiting = [];

    readonly Event expected;
    readonly int waitHandle;
    readonly double seconds;
    readonly int maxTryCount;
    readonly float requestStartTime;
    Event? request;
    float requestSentTime;
    int tryCount;
    int tag;
    bool errorSuppressed;

    public QelRedirectWaitForEvent(Coroutine coroutine, Event e) : this(coroutine, e, Config.Coroutine.DefaultTimeout) { }

    public QelRedirectWaitForEvent(Coroutine coroutine, Event e, double seconds) : this(coroutine, e, seconds, 0) { }

    public QelRedirectWaitForEvent(Coroutine coroutine, Event e, double seconds, int retryCount)
        : this(coroutine, null, e, seconds, retryCount) { }

    public QelRedirectWaitForEvent(Coroutine coroutine, Event? request, Event e, double seconds, int retryCount) : base(coroutine)
    {
        this.request = request;
        expected = e;
        if (request != null) waitHandle = WaitHandlePool.Pair(request, e);
        Flow.Subscribe(e, OnEvent);
        this.seconds = seconds;
        maxTryCount = Math.Max(0, retryCount) + 1;
        requestStartTime = RealTime();
        waiting.Add(this);
    }

    /// <summary>Seconds since the application started. The client gives its own clock.</summary>
    public static Func<float> RealTime { get; set; } = () => Environment.TickCount64 / 1000f;

    /// <summary>Whether the client reconnects its session link by itself at present.</summary>
    public static Func<bool> InRedirectPlay { get; set; } = () => false;

    /// <summary>Whether a request belongs to the room link and not to the session link.</summary>
    public static Func<Event, bool> IsRoomRequest { get; set; } = _ => false;

    /// <summary>Some request has been sent and not answered yet.</summary>
    public static bool IsAnswerDue => waiting.Exists(static wait => wait.requestSentTime > 0);

    double EndTime => requestStartTime + seconds * maxTryCount;

    /// <summary>The link that the request belongs to: 0 for the session, 1 for the room.</summary>
    public static int GetEventTag(Event? request) => request != null && IsRoomRequest(request) ? 1 : 0;

    /// <summary>Posts the requests of one link that are due. To be called while that link is up.</summary>
    public static void TryRequest(int param)
    {
        float now = RealTime();
        foreach (var wait in waiting)
            if (wait.tag == param)
                wait.TryRequest(now);
    }

    public static void CheckTimeout()
    {
        float now = RealTime();
        for (int i = 0; i < waiting.Count;)
        {
            var wait = waiting[i];
            if (!wait.IsTimeout(now))
            {
                i++;
                continue;
            }
            waiting.RemoveAt(i);
            wait.GiveUp(0);
        }
    }

    /// <summary>Ends the waits that a lost connection leaves without a further try, or all when nothing will reconnect.</summary>
    public static void ExpireAll()
    {
        bool all = !InRedirectPlay();
        float now = RealTime();
        var ended = waiting.FindAll(wait => all || wait.IsExpireCondition(now));
        waiting.RemoveAll(ended.Contains);
        foreach (var wait in ended) wait.GiveUp(1);
    }

    /// <summary>The client has stopped for good: nobody is told anything any more.</summary>
    public static void ForgetAll()
    {
        waiting.ForEach(static wait => wait.End());
        waiting.Clear();
    }

    public bool TryRequest(float realtime)
    {
        if (request == null) return false;
        for (int i = tryCount; i < maxTryCount; i++)
        {
            double start = requestStartTime + seconds * i;
            if (realtime < start || realtime >= start + seconds || start <= requestSentTime) continue;
            requestSentTime = realtime;
            tryCount = i;
            Flow.Publish(request);
            return true;
        }
        return false;
    }

    public bool IsTimeout(float realtime) => EndTime <= realtime;

    public bool IsExpireCondition(float realtime) =>
        IsTimeout(realtime) || requestSentTime > 0 && requestSentTime >= EndTime - seconds && requestSentTime < EndTime;

    public QelRedirectWaitForEvent SuppressError(bool flag)
    {
        errorSuppressed = flag;
        return this;
    }

    /// <summary>Ends the wait without an answer and without a word in the log.</summary>
    public void Cancel()
    {
        if (waiting.Remove(this)) SuppressError(true).GiveUp(1);
    }

    public void SetTag(int tag) => this.tag = tag;

    public void OnEvent(Event e)
    {
        if (Ended || request != null && !request.MayBeAnsweredBy(e)) return;
        waiting.Remove(this);
        End();
        Resume(e);
    }

    /// <summary>Ends the wait without an answer: 0 because its time is up, 1 because the connection is gone.</summary>
    public void OnTimeout(int IntParam)
    {
        bool expired = IntParam == 1;
        if (!errorSuppressed) WaitForEvent.LogMissing(request, expected, expired);
        End();
        Resume(null, expired ? CoroutineStatus.Canceled : CoroutineStatus.Timeout);
    }

    /// <summary>Ends one of several waits. A task that fails on it must not leave the others waiting for good.</summary>
    void GiveUp(int how)
    {
        try
        {
            OnTimeout(how);
        }
        catch (Exception error)
        {
            Trace.Error("{0} gave up the task that waited for {1} : {2}", Flow.Name, expected.Label(), error);
        }
    }

    void End()
    {
        Ended = true;
        Flow.Unsubscribe(expected, OnEvent);
        if (waitHandle != 0) WaitHandlePool.Release(waitHandle);
        request = null;
    }
}

public sealed class QelRedirectWaitForResponse : QelRedirectWaitForEvent
{
    public QelRedirectWaitForResponse(Coroutine coroutine, Event request, Event response)
        : this(coroutine, request, response, Config.Coroutine.DefaultTimeout) { }

    public QelRedirectWaitForResponse(Coroutine coroutine, Event request, Event response, double seconds, int retryCount = 0)
        : base(coroutine, request ?? throw new ArgumentNullException(nameof(request)), response, seconds, retryCount) =>
        SetTag(GetEventTag(request));
}
