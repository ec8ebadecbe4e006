namespace Halvex;

/// <summary>The case through which a flow talks to peers. What it receives goes to the hub of its flow.</summary>
public abstract partial class Link : Case
{
    static readonly HashSet<string> names = [];

    private protected volatile bool closing;
    Flow? home;

    protected Link(string name)
    {
        lock (names)
        {
            if (!names.Add(name)) throw new ArgumentException($"link name {name} is already in use", nameof(name));
        }
        Name = name;
    }

    /// <summary>Frees the name of a link that was dropped without being closed.</summary>
    ~Link()
    {
        // A link whose name was refused has none.
        lock (names) names.Remove(Name);
    }

    /// <summary>Unique among the links of the process.</summary>
    public string Name { get; }

    /// <summary>Asked for a received event before the shared factory.</summary>
    public EventFactory EventFactory { get; } = new();

    public Diagnostics Diag { get; } = new();

    /// <summary>Which events the peers may send. Others are dropped when they arrive; without a rule all are taken.</summary>
    public Func<Event, bool>? Accepts { get; set; }

    internal Hub Hub => home?.Hub ?? Hub.Instance;

    public abstract void Send(Event e);

    public Event? CreateEvent(int typeId) => EventFactory.Create(typeId) ?? EventFactory.Global.Create(typeId);

    public void Close()
    {
        closing = true;
        Dispose();
    }

    public override string ToString() => Name;

    protected override void SetupInternal()
    {
        home = Flow;
        base.SetupInternal();
    }

    protected override void TeardownInternal()
    {
        closing = true;
        Dispose();
        base.TeardownInternal();
    }

    protected override void Dispose(bool disposing)
    {
        if (Disposed) return;
        lock (names) names.Remove(Name);
        base.Dispose(disposing);
    }

    /// <summary>
    /// Whether an event may leave the process here. Received events meet the same handlers as local ones, so without this a
    /// peer could have its requests passed on to another.
    /// </summary>
    protected bool MaySend(Event e)
    {
        if (e.ReceivedOn != null)
        {
            Trace.Debug("{0} kept {1}, which came in on {2}", Name, e.Label(), e.ReceivedOn.Name);
            return false;
        }
        if (e._WaitHandle != 0) e.SentOn(this);
        return true;
    }
}
