using Halvex;
using Server.Lobby;

namespace Server.Tests;

/// <summary>
/// A server without sockets, with the game's tables, a clock that stands still, seeded luck and one player who has logged in. A test reads
/// and changes records directly; its changes are saved before the next request. Take a record anew after each request.
/// </summary>
public abstract class ServerWorld : IDisposable
{
    private const int FirstYear = 2027;

    private readonly List<(long Player, Event Push)> pushes = [];
    private readonly Func<Feature[]> more;
    private readonly long me;

    protected ServerWorld() : this(static () => []) { }

    private protected ServerWorld(Func<Feature[]> more)
    {
        LoadTables();
        this.more = more;
        Realm = Open();
        me = LogIn("me").Id;
    }

    protected string Folder { get; } = Directory.CreateTempSubdirectory("realm").FullName;

    /// <summary>It shows noon of a Wednesday at first.</summary>
    protected ServerClock Clock { get; private set; } = new(new Standstill());

    protected Realm Realm { get; private set; }

    /// <summary>Whose game the server lives in.</summary>
    protected Player? Host { get; set; }

    /// <summary>Whether a fight has lasted for a while when its end is reported.</summary>
    protected bool TakesTime { get; set; } = true;

    protected ScriptedReferee Referee { get; } = new();

    protected Player Me => new(Realm, me);

    /// <summary>Handlers and jobs that broke. A test that leaves any here fails.</summary>
    protected List<string> Faults { get; } = [];

    /// <summary>Loads the tables unless they are there; a test that changes rows calls <c>TableManager.UnloadAll</c> at its end.</summary>
    public static void LoadTables()
    {
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        if (GlobalTable.table_.Count > 0) return;
        foreach (string file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "World"), "*.csv"))
        {
            using var rows = File.OpenRead(file);
            TableManager.LoadTable(Path.GetFileName(file), rows);
        }
    }

    public virtual void Dispose()
    {
        Realm.Dispose();
        Directory.Delete(Folder, recursive: true);
        if (Faults.Count > 0) Assert.Fail(Faults[0]);
    }

    /// <summary>The player of that secret, a new one at first.</summary>
    protected Player LogIn(string secret)
    {
        Save();
        var answer = new Entrance(Realm).Answer(new AuthReq { Secret = secret });
        Assert.True(answer.Result, Faults.FirstOrDefault());
        return Realm.Players[answer.UserId];
    }

    protected void AddSampleGuilds()
    {
        AddSamplePlayers();
        Realm.Change(() => Server.Features.SampleGuilds.Make(Realm));
    }

    /// <summary>They aren't there unless a test asks for them.</summary>
    protected void AddSamplePlayers(int count = 120) => Realm.Change(() => new SamplePlayers(Realm).Make(count));

    /// <summary>The answer to a request that must succeed.</summary>
    protected T Ask<T>(Event request, Player? by = null) where T : Event
    {
        var answer = Send(request, by);
        if (answer is Response { Result: false } refusal) Assert.Fail($"{request.GetType().Name}: {ResultCode.GetName(refusal.ResultCode)}");
        return Assert.IsAssignableFrom<T>(answer);
    }

    /// <summary>The result code of a request that must be refused.</summary>
    protected int Refused(Event request, Player? by = null)
    {
        var answer = Assert.IsAssignableFrom<Response>(Send(request, by));
        Assert.False(answer.Result, $"{request.GetType().Name} was accepted");
        return answer.ResultCode;
    }

    protected Event? Send(Event request, Player? by = null)
    {
        Save();
        if (TakesTime && request is GameEndReq or PvPEndReq or GrandArenaEndReq or WorldRaidEndReq or MazeEndReq) Clock.Advance(TimeSpan.FromSeconds(30));
        return Realm.Handlers.Answer(Realm.Players[(by ?? Me).Id], request);
    }

    /// <summary>The pushes of that class since they were last asked for.</summary>
    protected List<T> Pushed<T>(Player? to = null) where T : Event
    {
        Save();
        bool Wanted((long Player, Event Push) sent) => sent.Player == (to ?? Me).Id && sent.Push is T;
        var found = pushes.Where(Wanted).Select(static sent => (T)sent.Push).ToList();
        pushes.RemoveAll(Wanted);
        return found;
    }

    /// <summary>Moves the clock and runs the jobs that become due.</summary>
    protected void Pass(TimeSpan time)
    {
        Save();
        Clock.Advance(time);
        Realm.RunJobs();
    }

    /// <summary>Stops the server and starts it again. Players other than <see cref="Me"/> must be found anew.</summary>
    protected void Restart(Action? meanwhile = null)
    {
        Save();
        Realm.Dispose();
        meanwhile?.Invoke();
        Realm = Open();
    }

    /// <summary>Starts the server again with a clock that shows the first noon, or that of another year, and lets the player log in.</summary>
    protected void RestartWithClockSetBack(int year = FirstYear)
    {
        Restart(() => Clock = new(new Standstill(year)));
        LogIn("me");
    }

    protected void Save() => Realm.Change(static () => { });

    private Realm Open() => new(Options(), more()) { Deliver = (player, push) => pushes.Add((player, push)) };

    private StandInOptions Options() =>
        new() { DataFolder = Folder, PatchFolder = Folder, Clock = Clock, Seed = 1, Fault = Faults.Add, Referees = Referee, Host = () => Host?.Id ?? 0 };

    private sealed class Standstill(int year = FirstYear) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(year, 1, 6, 12, 0, 0, TimeSpan.Zero);

        public override long GetTimestamp() => 0;
    }
}
