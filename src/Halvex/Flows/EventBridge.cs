using System.Diagnostics;

namespace Halvex;

/// <summary>Lets a thread that runs no flow send a request and block until the answer arrives.</summary>
public static class EventBridge
{
    [ThreadStatic] static ThreadlessFlow? bridge;

    /// <summary>The next event of the class, or null when the time is up before.</summary>
    public static T? Wait<T>(double seconds) where T : Event, new() => Wait(new T(), null, seconds);

    public static T? Wait<T>(Event request, double seconds) where T : Event, new()
    {
        ArgumentNullException.ThrowIfNull(request);
        int handle = WaitHandlePool.Acquire();
        try
        {
            request._WaitHandle = handle;
            return Wait(new T { _WaitHandle = handle }, request, seconds);
        }
        finally
        {
            WaitHandlePool.Release(handle);
        }
    }

    public static Task<T?> WaitAsync<T>(double seconds) where T : Event, new() => Task.Run(() => Wait<T>(seconds));

    public static Task<T?> WaitAsync<T>(Event request, double seconds) where T : Event, new() =>
        Task.Run(() => Wait<T>(request, seconds));

    static T? Wait<T>(T expected, Event? request, double seconds) where T : Event
    {
        var hub = Hub.Current;
        var previous = Flow.CurrentFlow;
        if (bridge == null)
        {
            bridge = new ThreadlessFlow($"EventBridge-{Environment.CurrentManagedThreadId}");
            bridge.Start();
        }
        Flow.CurrentFlow = bridge;
        hub.Attach(bridge);
        try
        {
            if (request != null) hub.Feed(request);
            long start = Stopwatch.GetTimestamp();
            while (bridge.Wait(expected, out var actual, seconds - Stopwatch.GetElapsedTime(start).TotalSeconds))
                if (request == null || request.MayBeAnsweredBy(actual))
                    return actual;
            return null;
        }
        finally
        {
            hub.Detach(bridge);
            Flow.CurrentFlow = previous;
        }
    }
}
