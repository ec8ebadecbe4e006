using System.Collections.Concurrent;
using Halvex;

namespace Server.Lobby;

/// <summary>The realm's door to the network: it knows who sits at which connection, and carries requests, answers and pushes.</summary>
internal sealed class LobbyServer : TcpServer
{
    /// <summary>Requests of one connection that haven't had their turn. A game comes nowhere near it.</summary>
    private const int MostWaiting = 1000;

    private readonly Realm realm;
    private readonly Entrance entrance;

    /// <summary>By connection. Jobs push from another thread.</summary>
    private readonly ConcurrentDictionary<int, Player> seated = [];

    private readonly ConcurrentDictionary<int, int> waiting = [];
    private readonly List<Type> served = [];

    public LobbyServer(Realm realm) : base("Lobby")
    {
        (this.realm, entrance) = (realm, new Entrance(realm));
        Accepts = PeerRules.IsFromClient;
        Limits = new(OpeningTime: TimeSpan.FromSeconds(30), OpeningFrame: 4 << 10, Frame: 512 << 10, Unsent: 4 << 20);
        Preprocess += CountIn;
        realm.Deliver = Push;
    }

    protected override void Setup()
    {
        Serve<Request>(new(), OnRequest);
        foreach (var other in realm.Desk.Known.Where(static type => !type.IsSubclassOf(typeof(Request))))
            Serve((Event)Activator.CreateInstance(other)!, OnRequest);
        Serve(new AuthRequest(), OnAuthRequest);
        Serve(new ProbeReq(), probe => Send(new ProbeResp { Id = probe.Id }.InResponseOf(probe)));
        Serve(new NicknameCheckReq(), check => Send(new NicknameCheckResp { Result = IsFree(check.Nickname) }.InResponseOf(check)));
        Serve(new LogOut(), bye => Leave(bye._Handle));
    }

    protected override void OnSessionDisconnected(int handle, object? context)
    {
        waiting.TryRemove(handle, out _);
        Leave(handle);
    }

    /// <summary>On the thread that receives. Whoever floods the lobby is cut off, and what he has sent is passed over.</summary>
    private void CountIn(LinkSession session, Event message)
    {
        if (!served.Exists(kind => kind.IsInstanceOfType(message))) return;
        if (waiting.AddOrUpdate(message._Handle, 1, static (_, count) => count + 1) <= MostWaiting) return;
        waiting[message._Handle] = int.MaxValue / 2;
        realm.Log("A client that asks without waiting is cut off.");
        session.Close();
    }

    private void Serve<T>(T kind, Action<T> handle) where T : Event
    {
        served.Add(kind.GetType());
        Bind(kind, (T message) =>
        {
            if (waiting.AddOrUpdate(message._Handle, 0, static (_, count) => count - 1) < MostWaiting) handle(message);
        });
    }

    private bool IsFree(string nickname) => UserSuppliedNames.IsValidNickname(nickname) && realm.Change(() => realm.Players.Named(nickname)) is null;

    private void OnAuthRequest(AuthRequest request)
    {
        var answer = entrance.Answer(request);
        if (answer.Result) Seat(new Player(realm, answer.UserId), request._Handle);
        Send(answer.InResponseOf(request));
    }

    private void Seat(Player player, int handle)
    {
        if (seated.GetValueOrDefault(handle) != player) Leave(handle);
        foreach (int other in HandlesOf(player.Id).Where(other => other != handle))
        {
            seated.TryRemove(other, out _);
            Send(new UserNotification { _Handle = other, UserId = player.Id, Type = UserNotiType.DuplicateLogIn });
        }
        seated[handle] = player;
        realm.Log($"Player {player.Id} came in.");
    }

    private void OnRequest(Event request)
    {
        var answer = seated.TryGetValue(request._Handle, out var player)
            ? realm.Desk.Answer(player, request)
            : Desk.Refusal(request, ResultCode.IllegalCondition);
        if (answer is Response response && player is not null) response.UserId = player.Id;
        if (answer is not null) Send(answer.InResponseOf(request));
    }

    private void Leave(int handle)
    {
        if (!seated.TryRemove(handle, out var player)) return;
        entrance.Leave(player);
        realm.Log($"Player {player.Id} left.");
    }

    private void Push(long player, Event push)
    {
        foreach (int handle in HandlesOf(player)) GetSession(handle)?.Send(push);
    }

    private IEnumerable<int> HandlesOf(long player) => seated.Where(seat => seat.Value.Id == player).Select(static seat => seat.Key);
}
