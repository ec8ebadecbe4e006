/*
 * Turns event delivery into a blocking call. The calling thread gets a flow of its own, which is
 * attached to the hub just for the length of one wait and stands in as the current flow meanwhile.
 * With a request, the request and the expected answer are first paired through a wait handle, and
 * answers from peers that were not asked are passed over.
 */
using System.Diagnostics;

namespace Halvex;

/// <summary>Lets a thread that runs no flow send a request and block until the answer arrives.</summary>
public static class EventBridge
{
    /// <summary>
    /// Created on a thread's first wait and reused by its later ones; being per thread, it needs no
    /// lock.
    /// </summary>
    [ThreadStatic] static ThreadlessFlow? bridge;

    /// <summary>The next event of the class, or null when the time is up before.</summary>
    public static T? Wait<T>(double seconds) where T : Event, new() => Wait(Hub.Current, new T(), null, seconds);

    public static T? Wait<T>(Event request, double seconds) where T : Event, new() => Ask<T>(Hub.Current, request, seconds);

    public static Task<T?> WaitAsync<T>(double seconds) where T : Event, new()
    {
        // Read on the caller's thread, before the work moves to a pool thread.
        var hub = Hub.Current;
        return Task.Run(() => Wait(hub, new T(), null, seconds));
    }

    public static Task<T?> WaitAsync<T>(Event request, double seconds) where T : Event, new()
    {
        var hub = Hub.Current;
        return Task.Run(() => Ask<T>(hub, request, seconds));
    }

    static T? Ask<T>(Hub hub, Event request, double seconds) where T : Event, new()
    {
        var answer = new T();
        int handle = WaitHandlePool.Pair(request, answer);
        try
        {
            return Wait(hub, answer, request, seconds);
        }
        finally
        {
            WaitHandlePool.Release(handle);
        }
    }

    static T? Wait<T>(Hub hub, T expected, Event? request, double seconds) where T : Event
    {
        var previous = Flow.CurrentFlow;
        if (bridge == null)
        {
            bridge = new ThreadlessFlow($"EventBridge-{Environment.CurrentManagedThreadId}");
            bridge.Start();
        }
        Flow.CurrentFlow = bridge;
        // Attached before the request is fed, since an answer could otherwise arrive while nobody
        // listens.
        hub.Attach(bridge);
        try
        {
            if (request != null) hub.Feed(request);
            long start = Stopwatch.GetTimestamp();
            // Each round waits only for what is left: with 5 seconds and a rejected answer after
            // 2, the next round gets 3.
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
