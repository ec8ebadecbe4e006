/*
 * Tests how events get from a hub through flows to their handlers. Feed queues an event in the
 * attached flows; a ThreadlessFlow runs its handlers when the test calls TryDispatchAll, while
 * other flows do so on threads of their own between Start and Stop. Handlers are bound to
 * patterns, either directly or through sinks and cases, which also tie them to their own lifetime.
 * Channels, waiting for an answer and stopping the hub through a guard are covered as well.
 */
using System.Runtime.CompilerServices;
using Qel.Shared;

namespace Halvex.Tests;

public sealed class FlowTests : IDisposable
{
    readonly Hub hub = new();
    readonly ThreadlessFlow flow = new("main");

    public FlowTests()
    {
        hub.Attach(flow);
        flow.Start();
        // Handles whatever starting has queued, so that the tests can count on an empty queue.
        flow.TryDispatchAll();
    }

    public void Dispose() => hub.Stop();

    [Fact]
    public void HandlersRunFromTheMostDerivedPatternToTheBase()
    {
        var calls = new List<string>();
        flow.Subscribe(new Event(), e => calls.Add("any"));
        flow.Subscribe(new Response(), e => calls.Add("response"));
        flow.Subscribe(new AccountCreateResp(), e => calls.Add("class"));
        flow.Subscribe(new Response { Result = true, ResultCode = 3 }, e => calls.Add("success 3"));
        flow.Subscribe(new Response { Result = true }, e => calls.Add("success"));
        flow.Subscribe(new Response { Result = false }, e => calls.Add("failure"));
        // The second function is a further condition: the pattern matches any Response, but the
        // handler runs only where the condition holds.
        flow.Subscribe(new Response(), e => calls.Add("late"), e => e.ResultCode == 3);
        flow.Subscribe(new Response(), e => calls.Add("never"), e => e.ResultCode == 4);

        hub.Feed(new Response { Result = true, ResultCode = 3 });
        hub.Feed(new Response());
        Assert.Equal(2, flow.TryDispatchAll());
        // Handlers for Response come before those for Event. Within a class, patterns with fewer
        // or lower bits go first, so "success" precedes "success 3" although it was subscribed
        // later; equal patterns keep the order of subscription. The second event has no Result
        // set, so even the pattern with false doesn't match it.
        Assert.Equal(["response", "late", "success", "success 3", "any", "response", "any"], calls);
    }

    [Fact]
    public void AFailingHandlerCostsOneEventAndLogsNoContents()
    {
        using var log = new TraceLog();
        var ids = new List<int>();
        flow.Subscribe(new ProbeReq { Id = 4711 }, e => throw new InvalidOperationException("broken"));
        flow.Subscribe(new ProbeReq(), e => ids.Add(e.Id));
        hub.Feed(new ProbeReq { Id = 1 });
        hub.Feed(new ProbeReq { Id = 4711 });
        hub.Feed(new ProbeReq { Id = 2 });
        Assert.Equal(3, flow.TryDispatchAll());
        // The general handler comes before the one that throws, so it still sees 4711, and the
        // event after that is handled as usual. The log may name the type but not the id.
        Assert.Equal([1, 4711, 2], ids);
        Assert.Contains("main gave up event 3 ProbeReq", log.ToString());
        Assert.DoesNotContain("4711", log.ToString());
    }

    [Fact]
    public void ASinkLosesItsHandlersForGood()
    {
        using var log = new TraceLog();
        var sink = new Counter(flow);
        sink.Listen();
        // Binding the same handler a second time has no effect: one event counts once.
        sink.Listen();
        hub.Feed(new ProbeReq());
        flow.TryDispatchAll();
        sink.Dispose();
        hub.Feed(new ProbeReq());
        flow.TryDispatchAll();
        Assert.Equal(1, sink.Count);

        // Going past the sink and straight to the flow doesn't help either. The handler belongs to
        // a disposed sink, so it is refused with a line in the log.
        flow.Subscribe(new ProbeReq(), sink.OnProbe);
        hub.Feed(new ProbeReq());
        flow.TryDispatchAll();
        Assert.Equal(1, sink.Count);
        Assert.Contains("tried to bind with disposed", log.ToString());
    }

    [Theory]
    [InlineData(null)]
    [InlineData(156_250)]
    [InlineData(0)] // every frame overruns
    public void CasesLiveInOrderAndEndInReverse(int? frameLength)
    {
        var steps = new List<string>();
        // Null selects the flow with a plain thread, a number the one that runs in frames. Both
        // must give the same steps.
        Flow threaded = frameLength is { } ticks ? new Frames { Resolution = ticks } : new SingleThreadFlow("worker");
        threaded.Add(new Recorder("a", steps)).Add(new Recorder("b", steps));
        hub.Attach(threaded);
        threaded.Start();
        hub.Feed(new ProbeReq { Id = 1 });
        threaded.Stop();
        hub.Feed(new ProbeReq { Id = 2 });
        // Event 1 was queued before Stop and is still handled, event 2 came too late. Stop returns
        // only after the teardown, so the list can be read here without a lock.
        Assert.Equal(
            ["setup a", "setup b", "start a", "start b", "1 a", "1 b", "stop b", "stop a", "teardown b", "teardown a"], steps);
    }

    [Fact]
    public void OnlySubscribersHearAChannel()
    {
        var other = new ThreadlessFlow("other");
        hub.Attach(other);
        // Subscriptions are counted: after two and one cancellation the flow still listens, yet it
        // gets the event only once. The second cancellation below ends it.
        flow.SubscribeTo("news").SubscribeTo("news").UnsubscribeFrom("news");
        hub.Feed(new ProbeReq().InChannel("news"));
        hub.Feed(new ProbeReq().InChannel("nobody"));
        Assert.True(flow.TryDequeue(out _));
        Assert.False(flow.TryDequeue(out _) || other.TryDequeue(out _));

        flow.UnsubscribeFrom("news");
        hub.Feed(new ProbeReq().InChannel("news"));
        Assert.False(flow.TryDequeue(out _));
        // A flow that was never attached to the hub can't subscribe to its channels.
        Assert.Throws<InvalidOperationException>(() => hub.Subscribe(new ThreadlessFlow(), "news"));
    }

    [Fact]
    public void AnotherThreadCanWaitForAnAnswer()
    {
        var server = new SingleThreadFlow("server");
        hub.Attach(server);
        // InResponseOf ties the answer to the request, which is how it finds its way back to the
        // waiting thread.
        server.Subscribe(new ProbeReq(), e => server.Publish(new ProbeResp { Id = e.Id }.InResponseOf(e)));
        server.Start();
        // This thread runs the flow and so posts to its hub.
        Assert.Equal(7, EventBridge.Wait<ProbeResp>(new ProbeReq { Id = 7 }, 10)?.Id);
        // Nobody answers here, so the wait runs out and gives null. Neither wait may change the
        // current flow of this thread.
        Assert.Null(EventBridge.Wait<ProbeResp>(0.01));
        Assert.Same(flow, Flow.CurrentFlow);
        server.Stop();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGuardStopsTheHubOnceWhetherDisposedOfOrForgotten(bool disposed)
    {
        using var log = new TraceLog();
        var usual = Hub.Instance;
        Hub.Instance = hub;
        Guard(disposed);
        // The instance is shared by the whole process, so it is put back at once. The guard must
        // have taken hold of its hub by then.
        Hub.Instance = usual;
        GC.Collect();
        // A forgotten guard stops the hub from its finalizer, on another thread, so the log is
        // complete only after this. For a disposed guard it shows that no second stop follows.
        GC.WaitForPendingFinalizers();
        Assert.Equal(["Info started", "Info stopped"], log.ToString().Split('\n').Where(line => line.StartsWith("Info st")));

        // Without inlining no reference to the guard is left in the caller's frame, which could
        // keep it from being collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Guard(bool disposed)
        {
            var guard = new Hub.Flows().Startup();
            if (disposed) guard.Dispose();
        }
    }

    sealed class Frames() : FrameBasedFlow<SynchronizedEventQueue>(withQueue: true)
    {
        /// <summary>
        /// Does nothing, so all recorded steps come from the queue and the cases.
        /// </summary>
        protected override void Update() { }
    }

    sealed class Counter(Flow flow) : EventSink(flow)
    {
        public int Count { get; private set; }

        public void Listen() => Bind(new ProbeReq(), OnProbe);

        public void OnProbe(ProbeReq e) => Count++;
    }

    sealed class Recorder(string name, List<string> steps) : Case
    {
        protected override void Setup()
        {
            // Runs on the flow's thread once it has one, so the list may be read only after Stop.
            steps.Add($"setup {name}");
            Bind(new ProbeReq(), OnProbe);
        }

        protected override void OnStart() => steps.Add($"start {name}");

        protected override void OnStop() => steps.Add($"stop {name}");

        protected override void Teardown() => steps.Add($"teardown {name}");

        void OnProbe(ProbeReq e) => steps.Add($"{e.Id} {name}");
    }
}
