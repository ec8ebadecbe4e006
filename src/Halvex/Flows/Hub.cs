namespace Halvex;

/// <summary>
/// The switchboard: what is posted here is fed to the attached flows, whose threads call the handlers. A process
/// normally uses <see cref="Instance"/>; a second party in the same process, such as a server, makes a hub of its own.
/// </summary>
public sealed partial class Hub
{
    readonly Lock gate = new();
    readonly Lazy<TimeFlow> timeFlow;

    // Replaced as a whole when they change, so that posting takes no lock.
    volatile Flow[] flows = [];
    volatile Case[] cases = [];
    volatile Dictionary<string, Flow[]> subscriptions = [];

    public Hub() => timeFlow = new(() => TimeFlow.StartOn(this));

    public static Hub Instance { get; set; } = new();

    /// <summary>The hub of the flow whose thread this is, and the default one elsewhere.</summary>
    public static Hub Current => Flow.CurrentFlow?.Hub ?? Instance;

    /// <summary>The one keepalive tick: posted at every interval, and what idle links send.</summary>
    public static HeartbeatEvent HeartbeatEvent { get; } = new() { _Transform = false };

    /// <summary>The clock of this hub's time-outs and repetitions, running from its first use.</summary>
    public TimeFlow TimeFlow => timeFlow.Value;

    public static void Post(Event e) => Current.Feed(e);

    public static void Startup() => Instance.Start();

    public static void Shutdown() => Instance.Stop();

    public void Start()
    {
        Trace.Debug("starting up");
        Setup();
        StartFlows();
        TimeFlow.ReserveRepetition(HeartbeatEvent, TimeSpan.FromSeconds(Config.HeartbeatInterval));
        Trace.Info("started");
    }

    public void Stop()
    {
        Trace.Debug("shutting down");
        if (timeFlow.IsValueCreated) TimeFlow.CancelRepetition(HeartbeatEvent);
        StopFlows();
        Trace.Info("stopped");
        Teardown();
    }

    public void Feed(Event e)
    {
        ArgumentNullException.ThrowIfNull(e);
        Flow[]? targets = flows;
        if (!string.IsNullOrEmpty(e._Channel) && !subscriptions.TryGetValue(e._Channel, out targets)) return;
        foreach (var flow in targets) flow.Feed(e);
    }

    public Hub Attach(Flow flow)
    {
        ArgumentNullException.ThrowIfNull(flow);
        lock (gate)
        {
            flow.Hub = this;
            if (flows.Contains(flow)) return this;
            flows = [.. flows, flow];
        }
        Trace.Debug("hub: attached flow {0}", flow.Name);
        return this;
    }

    public Hub Detach(Flow flow)
    {
        ArgumentNullException.ThrowIfNull(flow);
        lock (gate)
        {
            if (!flows.Contains(flow)) return this;
            flows = [.. flows.Where(f => f != flow)];
            if (subscriptions.Values.Any(list => list.Contains(flow))) flow.ResetChannelRef();
            subscriptions = subscriptions
                .Select(s => (s.Key, Flows: s.Value.Where(f => f != flow).ToArray()))
                .Where(s => s.Flows.Length > 0)
                .ToDictionary(s => s.Key, s => s.Flows);
        }
        Trace.Debug("hub: detached flow {0}", flow.Name);
        return this;
    }

    public Hub DetachAll()
    {
        lock (gate)
        {
            subscriptions = [];
            flows = [];
        }
        Trace.Debug("hub: detached all the flows");
        return this;
    }

    public void Subscribe(Flow flow, string? channel)
    {
        lock (gate)
        {
            EnsureAttached(flow);
            if (string.IsNullOrEmpty(channel)) return;
            flow.AddChannelRef();
            var listed = subscriptions.GetValueOrDefault(channel, []);
            if (!listed.Contains(flow)) subscriptions = new(subscriptions) { [channel] = [.. listed, flow] };
        }
    }

    /// <summary>
    /// A flow counts its subscriptions over all channels and leaves a channel only when the last of them ends.
    /// </summary>
    public void Unsubscribe(Flow flow, string? channel)
    {
        lock (gate)
        {
            EnsureAttached(flow);
            if (string.IsNullOrEmpty(channel) || !subscriptions.TryGetValue(channel, out var listed)) return;
            if (!listed.Contains(flow) || flow.RemoveChannelRef() != 0) return;
            var changed = new Dictionary<string, Flow[]>(subscriptions);
            if (listed.Length == 1) changed.Remove(channel);
            else changed[channel] = [.. listed.Where(f => f != flow)];
            subscriptions = changed;
        }
    }

    public Flow[] GetFlows(string name) => [.. flows.Where(f => f.Name == name)];

    public Flow[] GetFlows(Type type) => [.. flows.Where(f => f.GetType() == type)];

    public void StartFlows()
    {
        foreach (var flow in flows)
        {
            Trace.Log("hub: starting flow {0}", flow.Name);
            flow.Start();
            Trace.Debug("hub: started flow {0}", flow.Name);
        }
    }

    public void StopFlows()
    {
        foreach (var flow in flows.Reverse())
        {
            Trace.Log("hub: stopping flow {0}", flow.Name);
            try
            {
                flow.Stop();
                Trace.Debug("hub: stopped flow {0}", flow.Name);
            }
            catch (Exception error)
            {
                Trace.Warn("hub: error stopping flow {0} : {1}", flow.Name, error);
            }
        }
    }

    internal bool IsAttached(Flow flow) => flows.Contains(flow);

    void EnsureAttached(Flow flow)
    {
        ArgumentNullException.ThrowIfNull(flow);
        if (!IsAttached(flow)) throw new InvalidOperationException($"flow {flow.Name} is not attached to the hub");
    }
}
