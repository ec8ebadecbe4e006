using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace Halvex;

/// <summary>A flow without a thread of its own: whoever started it dispatches what waits, such as a game in each frame.</summary>
public class ThreadlessFlow<TQueue> : EventBasedFlow<TQueue> where TQueue : EventQueue, new()
{
    bool running;
    List<Event>? dequeued;

    public ThreadlessFlow() { }

    public ThreadlessFlow(string name) => Name = name;

    public override Flow Start()
    {
        lock (syncRoot)
        {
            if (running) return this;
            SetupInternal();
            CaseStack.Setup(this);
            CurrentFlow = this;
            running = true;
            queue.Enqueue(new FlowStart());
            return this;
        }
    }

    public override void Stop()
    {
        lock (syncRoot)
        {
            if (!running) return;
            queue.Close(new FlowStop());
            running = false;
            if (CurrentFlow == this) CurrentFlow = null;
            CaseStack.Teardown(this);
            TeardownInternal();
        }
    }

    /// <summary>Waits for one event and dispatches it.</summary>
    public void Dispatch()
    {
        if (queue.Dequeue() is { } e) Dispatch(e);
    }

    public Event? TryDispatch()
    {
        if (!queue.TryDequeue(out var e)) return null;
        Dispatch(e);
        return e;
    }

    /// <summary>
    /// Dispatches the events that wait now and returns their number. What their handlers post waits for the next call.
    /// </summary>
    public int TryDispatchAll(List<Event>? taken = null)
    {
        if (!queue.TryDequeue(out var e)) return 0;
        // Taken while it is in use, so that a handler may itself dispatch.
        var batch = dequeued ?? [];
        dequeued = null;
        do batch.Add(e);
        while (queue.TryDequeue(out e));
        taken?.AddRange(batch);
        int count = batch.Count;
        foreach (var next in batch) DispatchNext(next);
        batch.Clear();
        dequeued = batch;
        return count;
    }

    public bool TryDequeue([NotNullWhen(true)] out Event? e) => queue.TryDequeue(out e);

    public bool Wait<T>(T expected, [NotNullWhen(true)] out T? actual, double seconds) where T : Event =>
        Wait(expected, out actual, TimeSpan.FromSeconds(seconds));

    /// <summary>Dispatches what arrives until an event matches the pattern; false when the time is up before.</summary>
    public bool Wait<T>(T expected, [NotNullWhen(true)] out T? actual, TimeSpan timeout) where T : Event
    {
        bool found = Wait(timeout, out var events, expected);
        actual = (T?)events[0];
        return found && actual != null;
    }

    public bool Wait(double seconds, out Event?[] actual, params Event[] expected) =>
        Wait(TimeSpan.FromSeconds(seconds), out actual, expected);

    /// <summary>Waits for several patterns, each of which takes an event of its own.</summary>
    public bool Wait(TimeSpan timeout, out Event?[] actual, params Event[] expected)
    {
        actual = new Event?[expected.Length];
        int missing = expected.Length;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < timeout)
        {
            if (!queue.TryDequeue(out var e))
            {
                Thread.Sleep(1);
                continue;
            }
            DispatchNext(e);
            for (int i = 0; i < expected.Length; i++)
            {
                if (actual[i] != null || !expected[i].Equivalent(e)) continue;
                actual[i] = e;
                if (--missing == 0) return true;
                break;
            }
        }
        return false;
    }
}

public class ThreadlessFlow : ThreadlessFlow<SynchronizedEventQueue>
{
    public ThreadlessFlow() { }

    public ThreadlessFlow(string name) : base(name) { }
}
