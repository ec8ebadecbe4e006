using Halvex;
using Server.Storage;

namespace Server;

/// <summary>The game as the server knows it, without any network: records, features, time and chance. One thing happens at a time.</summary>
public sealed class Realm : IDisposable
{
    private readonly Lock gate = new();
    private readonly StandInOptions options;
    private readonly List<(long Player, Event Push)> pushes = [];

    /// <summary>What leaves behind the answer: of this transaction, and of those that are saved.</summary>
    private readonly List<Action> behind = [], due = [];

    private bool changing, serving, closed;

    internal Realm(StandInOptions options, params Feature[] more)
    {
        this.options = options;
        (Chance, Players, Handlers, Jobs) = (new(options.Seed), new(this), new(this, options.Unanswered), new(this));
        Relay = new(this);
        var features = typeof(Feature).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal).Select(static type => (Feature)Activator.CreateInstance(type)!);
        foreach (var feature in features.Concat(more)) feature.OpenIn(this);
        Folder = new StoreFolder(options.DataFolder, options.Log);
        options.Clock.GoOnFrom(Jobs.LastRun);
    }

    public Store Store => Folder.Store;

    public PlayerList Players { get; }

    public Chance Chance { get; }

    public bool TeachesNewPlayers => options.TeachesNewPlayers;

    public Fights.IReferees? Referees => options.Referees;

    /// <summary>Who plays in the program in which the servers run; 0 for nobody.</summary>
    public long HostId => options.Host();

    public DateTime Now => options.Clock.GetUtcNow().UtcDateTime;

    /// <summary>Masks what may not be written to other players.</summary>
    internal Slang ChatSlang => field ??= DesignTables.ChatSlang(options.PatchFolder);

    internal StoreFolder Folder { get; }

    internal RequestHandlers Handlers { get; }

    internal Jobs Jobs { get; }

    internal Fights.Relay Relay { get; }

    /// <summary>Links that break from now on mean nothing.</summary>
    internal bool IsEnding { get; set; }

    /// <summary>Where games find the room server.</summary>
    internal (string Host, int Port) RoomAddress { get; set; } = ("", 0);

    internal Action<Player, Deed>? Listeners { get; set; }

    /// <summary>Takes the pushes of a transaction that was saved, with the id of the player that each is for.</summary>
    internal Action<long, Event>? Deliver { get; set; }

    /// <summary>Sends to a player over his link to that room or party.</summary>
    internal Action<long, int, Event>? DeliverInRoom { get; set; }

    /// <summary>One transaction: all that it changes is saved together and its pushes leave, or it throws and nothing has happened.</summary>
    public T Change<T>(Func<T> change)
    {
        lock (gate)
        {
            if (changing) return change();
            ObjectDisposedException.ThrowIf(closed, this);
            changing = true;
            try
            {
                var result = change();
                Store.Commit();
                foreach (var (player, push) in pushes) Deliver?.Invoke(player, push);
                due.AddRange(behind);
                return result;
            }
            finally
            {
                Store.Rollback();
                pushes.Clear();
                behind.Clear();
                changing = false;
                if (!serving) SendWhatIsDue();
            }
        }
    }

    public void Change(Action change) => Change(() =>
    {
        change();
        return true;
    });

    /// <summary>A number that this counter has never given before, for guilds, mails, offers and the like.</summary>
    public long NextId(string counter, long first = 1) => Store.Get<Counters>().Next(counter, first);

    /// <summary>To everybody who is logged in; each gets a message of their own.</summary>
    public void PushToAll(Func<Event> make)
    {
        foreach (var player in Players.Online) player.Push(make());
    }

    public void Dispose()
    {
        lock (gate)
        {
            closed = true;
            Relay.CloseAll();
            Folder.Dispose();
        }
    }

    internal void RunJobs()
    {
        lock (gate)
        {
            // A client in the same process may be loading the tables anew.
            if (closed || GlobalTable.table_.Count == 0) return;
            Jobs.RunDue();
            if (!serving) Relay.Tick();
            if (!changing) Folder.KeepCopyIfDue();
        }
    }

    /// <summary>Holds the realm while a message is served and answered; then follows what has to leave behind the answer.</summary>
    internal void Serve(Action serve)
    {
        lock (gate)
        {
            serving = true;
            try
            {
                serve();
            }
            finally
            {
                serving = false;
                SendWhatIsDue();
            }
        }
    }

    internal void SendBehindAnswer(Action send) => behind.Add(send);

    internal void Push(long player, Event push) => pushes.Add((player, push));

    /// <summary>All that this transaction has pushed so far leaves behind the answer.</summary>
    internal void KeepPushesBack()
    {
        foreach (var (player, push) in pushes) behind.Add(() => Deliver?.Invoke(player, push));
        pushes.Clear();
    }

    internal void Log(string text) => options.Log(text);

    internal void Fault(string text) => (options.Fault ?? options.Log)(text);

    private void SendWhatIsDue()
    {
        due.ForEach(static send => send());
        due.Clear();
    }
}
