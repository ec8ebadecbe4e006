using System.Diagnostics.CodeAnalysis;

namespace Halvex;

/// <summary>The events that wait for a flow.</summary>
public abstract class EventQueue
{
    public abstract int Length { get; }

    public void Close() => Close(null);

    /// <summary>Refuses further events; what waits, with the final event last, is still handed out.</summary>
    public abstract void Close(Event? final);

    /// <summary>Waits for the next event; null when the queue is closed and empty.</summary>
    public abstract Event? Dequeue();

    public abstract void Enqueue(Event e);

    public abstract bool TryDequeue([NotNullWhen(true)] out Event? e);
}

public sealed class SynchronizedEventQueue : EventQueue
{
    readonly Queue<Event> queue = new();
    bool closing;

    public override int Length
    {
        get
        {
            lock (queue) return queue.Count;
        }
    }

    public override void Close(Event? final)
    {
        lock (queue)
        {
            if (final != null) queue.Enqueue(final);
            closing = true;
            Monitor.PulseAll(queue);
        }
    }

    public override Event? Dequeue()
    {
        lock (queue)
        {
            while (queue.Count == 0)
            {
                if (closing) return null;
                Monitor.Wait(queue);
            }
            return queue.Dequeue();
        }
    }

    public override void Enqueue(Event e)
    {
        lock (queue)
        {
            if (closing) return;
            queue.Enqueue(e);
            Monitor.Pulse(queue);
        }
    }

    public override bool TryDequeue([NotNullWhen(true)] out Event? e)
    {
        lock (queue) return queue.TryDequeue(out e);
    }
}
