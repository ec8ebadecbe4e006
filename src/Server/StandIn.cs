using System.Net.Sockets;
using Halvex;
using Server.Http;
using Server.Lobby;
using Server.Storage;

namespace Server;

/// <summary>
/// The servers that the game needs, small enough to live in its own process: a gateway, a patch
/// address, a lobby and rooms. A player on one machine plays on them, and tests talk to them over real sockets.
/// </summary>
public sealed class StandIn : IDisposable
{
    private static readonly TimeSpan tick = TimeSpan.FromMilliseconds(MultiPlayConst.UpdateMultiplaySyncTime);

    private readonly Hub hub = new();
    private readonly SmallHttpServer http;
    private readonly LobbyServer lobby;
    private readonly Realm realm;
    private readonly Turns turns;
    private readonly ITimer ticks;
    private readonly string host;
    private bool isTicking;

    private StandIn(StandInOptions options)
    {
        options.Check();
        var tables = Task.Run(() => DesignTables.LoadIfMissing(options.PatchFolder, options.Log));
        host = options.HostName ?? options.Address.ToString();
        Directory.CreateDirectory(options.DataFolder);
        var keys = new ServerKeys(options.DataFolder);
        (ClientKey, ServerKey) = (keys.ClientPair, keys.ServerPublic);
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        tables.GetAwaiter().GetResult();

        realm = new Realm(options);
        HasLostKey = realm.Change(() => keys.NoteIn(realm.Store));
        realm.Change(() => new SamplePlayers(realm).Make(options.SamplePlayers));
        realm.Change(() => Features.SampleGuilds.Make(realm));
        ticks = TimeProvider.System.CreateTimer(_ => Tick(), null, tick, tick);
        Clock = options.Clock;
        turns = new Turns(error => realm.Fault($"A message wasn't served: {error}"));
        lobby = new LobbyServer(realm, turns)
        {
            ChannelStrategy = BufferTransformStrategy.WithKeys(keys.ServerPair, KeyFile.PublicPart(ClientKey)),
            Tls = options.Tls,
        };
        var rooms = new RoomServer(realm, lobby, turns) { Tls = options.Tls };
        hub.Start();
        var flow = new SingleThreadFlow("lobby server");
        hub.Attach(flow.Add(lobby).Add(rooms));
        flow.Start();
        http = new SmallHttpServer(options.Address, options.GatewayPort, options.Tls, options.Log);
        http.Answer("/gateway/qel/query", _ => GatewayAnswer.Write(LobbyAddress, $"{http.Scheme}://{Gateway}/patch"));
        http.Serve("/patch/", options.PatchFolder);
        try
        {
            lobby.Listen(options.Address, options.LobbyPort);
            rooms.Listen(options.Address, options.RoomPort);
            realm.RoomAddress = (host, rooms.LocalEndPoint!.Port);
            http.Start();
        }
        catch (SocketException e)
        {
            Dispose();
            throw new IOException($"The servers can't listen on {options.Address}: {e.Message}", e);
        }
        options.Log($"The gateway is at {Gateway}.");
        _ = RecordKind.Ahead.Value;
    }

    /// <summary>"host:port" of the gateway.</summary>
    public string Gateway => $"{host}:{http.Port}";

    /// <summary>"host:port" of the lobby, as the gateway tells it.</summary>
    public string LobbyAddress => $"{host}:{lobby.LocalEndPoint!.Port}";

    /// <summary>The key pair that the client signs its handshake with.</summary>
    public string ClientKey { get; }

    /// <summary>The public half that the client knows the server by.</summary>
    public string ServerKey { get; }

    /// <summary>What became of a damaged store. Whoever has started the server tells the player, and then removes it.</summary>
    public StoreLoss? Loss => realm.Change(() => realm.Store.Find<StoreLoss>(0));

    /// <summary>The server has had to make a new key, so that clients no longer find their players. Whoever has started it tells the
    /// player, and then notes that in <see cref="KnownKey"/>.</summary>
    public bool HasLostKey { get; }

    public ServerClock Clock { get; }

    /// <summary>How many messages have come and weren't served yet.</summary>
    internal int Waiting => turns.Waiting;

    public static StandIn Start(StandInOptions options) => new(options);

    /// <summary>Runs the jobs that are due now and moves the fights on, as it does by itself ten times a second.</summary>
    public void CatchUp() => realm.RunJobs();

    /// <summary>Reads or changes the game between two requests, as one transaction.</summary>
    public T Change<T>(Func<Realm, T> change) => realm.Change(() => change(realm));

    public void Change(Action<Realm> change) => realm.Change(() => change(realm));

    /// <summary>While a long transaction runs, only one tick waits for it: more of them would take all threads that read from the links.</summary>
    private void Tick()
    {
        if (Interlocked.Exchange(ref isTicking, true)) return;
        try { realm.RunJobs(); }
        finally { Volatile.Write(ref isTicking, false); }
    }

    public void Dispose()
    {
        realm.IsEnding = true;
        http.Dispose();
        hub.Stop();
        ticks.Dispose();
        turns.Dispose();
        realm.Dispose();
    }
}
