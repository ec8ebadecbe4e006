namespace Halvex;

/// <summary>A flow whose own thread runs frames of equal length and, if it has a queue, dispatches for the rest of each.</summary>
public abstract class FrameBasedFlow<T> : Flow where T : EventQueue, new()
{
    readonly T? queue;
    readonly Lock syncRoot = new();
    Thread? thread;
    volatile bool shouldStop;

    protected FrameBasedFlow(bool withQueue = false) => queue = withQueue ? new T() : null;

    /// <summary>The length of a frame in ticks.</summary>
    public long Resolution { get; set; } = 156_250;

    public Time Time { get; } = new();

    public override Flow Start()
    {
        lock (syncRoot)
        {
            if (thread != null) return this;
            SetupInternal();
            CaseStack.Setup(this);
            shouldStop = false;
            thread = new Thread(Run) { Name = Name, IsBackground = true };
            thread.Start();
            queue?.Enqueue(new FlowStart());
            return this;
        }
    }

    public override void Stop()
    {
        lock (syncRoot)
        {
            if (thread == null) return;
            shouldStop = true;
            queue?.Close(new FlowStop());
            thread.Join();
            thread = null;
            CaseStack.Teardown(this);
            TeardownInternal();
        }
    }

    public override void Feed(Event e) => queue?.Enqueue(e);

    protected virtual void Begin() { }

    protected abstract void Update();

    protected virtual void End() { }

    protected override void OnHeartbeat()
    {
        if (queue != null) WarnLongQueue(queue.Length);
    }

    void Run()
    {
        CurrentFlow = this;
        Time.Initialize();
        Begin();
        while (!shouldStop)
        {
            Time.BeforeUpdate();
            Update();
            Time.AfterUpdate();
            if (queue == null) Thread.Sleep((int)(Left / Time.TicksInMillisecond));
            else DispatchUntilFrameEnds(queue);
        }
        // What still waits, up to the event that says the flow stops.
        while (queue?.Dequeue() is { } e) DispatchNext(e);
        End();
        CurrentFlow = null;
    }

    /// <summary>The ticks until the frame ends. It ends at once when the clock has been set back.</summary>
    long Left => DateTime.UtcNow.Ticks - Time.CurrentTicks is >= 0 and var passed ? Math.Max(0, Resolution - passed) : 0;

    void DispatchUntilFrameEnds(T events)
    {
        while (Left > 0 && !shouldStop)
        {
            if (events.TryDequeue(out var e)) DispatchNext(e);
            else Thread.Sleep(1);
        }
    }
}
