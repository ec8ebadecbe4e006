using System.Diagnostics;
using System.Globalization;
using Host;
using Host.Desktop;
using Qel.Shared;
using Server;

namespace Journeys;

/// <summary>A copy of the game with its own servers and files, in a temporary folder, and with a clock that follows game time.</summary>
internal sealed class Installation : IDisposable
{
    /// <summary>A Wednesday at noon, far from every reset.</summary>
    private static readonly DateTimeOffset firstDay = new(2027, 1, 13, 12, 0, 0, TimeSpan.Zero);

    private readonly string folder;
    private readonly GameTime time = new();
    private readonly Faults faults;
    private StandIn? servers;
    private ServerAddress? ownAddress;
    private volatile string? killed;
    private int starts;

    public Installation(Faults faults, string? folder = null)
    {
        this.faults = faults;
        this.folder = folder ?? Directory.CreateTempSubdirectory("qel-journey-").FullName;
        Clock = new ServerClock(time);
    }

    public ServerClock Clock { get; }

    public string Folder => folder;

    /// <summary>The player of the last log-in.</summary>
    public long PlayerId { get; set; }

    public bool IsTimeStopped { get; set; }

    /// <summary>Who is new here begins with the opening.</summary>
    public bool Teaches { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Others play on these servers, which therefore outlast the own game.</summary>
    public bool HasGuests { get; set; }

    /// <summary>The servers of a guest, who has none of his own.</summary>
    public ServerAddress? Remote { get; set; }

    /// <summary>Where the servers are, or where they were until they ended.</summary>
    public ServerAddress Address => Remote ?? ownAddress ?? throw new InvalidOperationException("No servers have been started.");

    public bool HasRooms => servers?.Change(static realm => realm.Store.Keys<Server.Features.RoomState>().Count > 0) ?? false;

    /// <summary>The installation's own servers, started when somebody needs them.</summary>
    public StandIn Servers => servers ??= StartServers();

    /// <summary>At the address that their guests know. Without guests a free one is sure; somebody else may have taken the last.</summary>
    private StandIn StartServers()
    {
        var started = StandIn.Start(Options());
        ownAddress = new(started.Gateway, started.ClientKey, started.ServerKey);
        return started;
    }

    private StandInOptions Options() => new()
    {
        DataFolder = Path.Combine(folder, "server"),
        GatewayPort = HasGuests && ownAddress is not null ? int.Parse(ownAddress.Gateway.Split(':')[^1], CultureInfo.InvariantCulture) : 0,
        PatchFolder = SharedFiles.Patches,
        Clock = Clock,
        Host = static () => Qel.Logics.User.MyId,
        Referees = new Referee.Referees(SharedFiles.Content, SharedFiles.Patches, text => faults.Add("The referee: " + text)),
        Seed = ++starts,
        TeachesNewPlayers = Teaches,
        Fault = faults.Add,
        Unanswered = faults.AddUnanswered,
    };

    public void Start()
    {
        if (Remote is null) _ = Servers;
        ClientLinkStrategy.UseKeys(Address.ClientKey, Address.ServerKey);
        ServerHosts.DevelopmentGateway = Address.Gateway;
        GameStart.Run();
        IsPlaying = true;
    }

    /// <summary>As when the program is closed. Afterwards the world is empty and uses this installation's folders.</summary>
    public void Close(bool isKilled = false)
    {
        if (IsPlaying && Qel.Logics.User.MyId != 0) PlayerId = Qel.Logics.User.MyId;
        if (IsPlaying && !isKilled) World.Quit();
        IsPlaying = false;
        if (HasGuests) servers!.Change(static _ => ResetUnderServers());
        else
        {
            servers?.Dispose();
            servers = null;
            World.Reset();
        }
        if (killed is not null)
        {
            Directory.Delete(folder, recursive: true);
            Directory.Move(killed, folder);
            killed = null;
        }
        Folders.Persistent = Directory.CreateDirectory(Path.Combine(folder, "files")).FullName;
        Folders.Cache = Path.Combine(folder, "cache");
        SharedFiles.Use();
        ArtSource.Register();
        Log.Written += faults.Read;
    }

    /// <summary>The whole program ends without a word, and its servers with it. Guests stay behind.</summary>
    public void Kill()
    {
        bool hadGuests = HasGuests;
        HasGuests = false;
        Close(isKilled: true);
        HasGuests = hadGuests;
    }

    /// <summary>What a killed process leaves on the disk at this moment comes back with the next start. For that the process stands still while another copies.</summary>
    public void KeepFilesAsIfKilled()
    {
        string kept = folder + "-killed";
        string script = $"kill -STOP {Environment.ProcessId}; cp -r '{folder}' '{kept}'; kill -CONT {Environment.ProcessId}";
        using var copier = Process.Start("/bin/sh", ["-c", script]);
        copier.WaitForExit();
        killed = kept;
    }

    /// <summary>The servers' clock goes as fast as the game's.</summary>
    public void Pass(TimeSpan span)
    {
        if (!IsTimeStopped) time.Pass(span);
    }

    /// <summary>What the servers do by their clock happens in step with the game, and a referee loads while its time stands still.</summary>
    public void CatchUp()
    {
        if (servers is null) return;
        while (servers.Change(static realm => realm.Relay.IsLoading)) Thread.Sleep(5);
        servers.CatchUp();
    }

    /// <summary>Changes what the server knows of the one who plays here.</summary>
    public void Change(Action<Player> change) => Servers.Change(realm => change(realm.Players[PlayerId]));

    public void Dispose()
    {
        HasGuests = false;
        Close();
        World.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The tables go with the world, and the servers read the same.</summary>
    private static void ResetUnderServers()
    {
        World.Reset();
        DesignTables.LoadIfMissing(SharedFiles.Patches, static _ => { });
    }

    private sealed class GameTime : TimeProvider
    {
        private long passed;

        public override DateTimeOffset GetUtcNow() => firstDay.AddTicks(Interlocked.Read(ref passed));

        public void Pass(TimeSpan span) => Interlocked.Add(ref passed, span.Ticks);
    }
}
