/*
 * Runs a flow's handlers on background threads that share one queue. Start sets up the flow and
 * its cases and then starts the threads; each loops in Run, taking an event and dispatching it,
 * until the closed queue returns null. Stop closes the queue, waits for the threads and undoes the
 * setup in reverse. With several threads handlers can overlap; the single-thread variants pass 1
 * to prevent that.
 */
namespace Halvex;

/// <summary>A flow whose handlers run on threads of its own, which sleep while nothing waits.</summary>
public class MultiThreadFlow<T> : EventBasedFlow<T> where T : EventQueue, new()
{
    /// <summary>
    /// Filled only between Start and Stop, so its count also tells whether the flow runs. Guarded
    /// by syncRoot.
    /// </summary>
    readonly List<Thread> threads = [];
    readonly int numThreads;

    public MultiThreadFlow() : this(Environment.ProcessorCount) { }

    public MultiThreadFlow(int numThreads) => this.numThreads = numThreads;

    public MultiThreadFlow(string name) : this(name, Environment.ProcessorCount) { }

    public MultiThreadFlow(string name, int numThreads) : this(numThreads) => Name = name;

    /// <summary>
    /// Read when Start creates the threads; a change while they run counts from the next start.
    /// </summary>
    public ThreadPriority Priority { get; set; } = ThreadPriority.Normal;

    public override Flow Start()
    {
        lock (syncRoot)
        {
            if (threads.Count > 0) return this;
            SetupInternal();
            CaseStack.Setup(this);
            for (int i = 1; i <= numThreads; i++)
            {
                var thread = new Thread(Run) { Name = ThreadName(i), Priority = Priority, IsBackground = true };
                threads.Add(thread);
                thread.Start();
            }
            queue.Enqueue(new FlowStart());
            return this;
        }
    }

    public override void Stop()
    {
        lock (syncRoot)
        {
            if (threads.Count == 0) return;
            queue.Close(new FlowStop());
            // Joined before the teardown, so that no handler still runs when the cases it may use
            // are torn down.
            foreach (var thread in threads) thread.Join();
            threads.Clear();
            CaseStack.Teardown(this);
            TeardownInternal();
        }
    }

    protected virtual string ThreadName(int number) => $"{Name} {number}";

    void Run()
    {
        // Makes Hub.Current, and so Hub.Post, use this flow's hub inside the handlers.
        CurrentFlow = this;
        while (queue.Dequeue() is { } e) DispatchNext(e);
        CurrentFlow = null;
    }
}

public class MultiThreadFlow : MultiThreadFlow<SynchronizedEventQueue>
{
    public MultiThreadFlow() { }

    public MultiThreadFlow(int numThreads) : base(numThreads) { }

    public MultiThreadFlow(string name) : base(name) { }

    public MultiThreadFlow(string name, int numThreads) : base(name, numThreads) { }
}

/// <summary>A flow with one thread, so that its handlers run one after the other.</summary>
public class SingleThreadFlow<T> : MultiThreadFlow<T> where T : EventQueue, new()
{
    public SingleThreadFlow() : base(1) { }

    public SingleThreadFlow(string name) : base(name, 1) { }

    protected override string ThreadName(int number) => Name;
}

public class SingleThreadFlow : SingleThreadFlow<SynchronizedEventQueue>
{
    public SingleThreadFlow() { }

    public SingleThreadFlow(string name) : base(name) { }
}
