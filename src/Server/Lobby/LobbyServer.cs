/*
 * Binds the lobby's messages to their handlers and keeps, in seated, which player speaks on which
 * connection. A log-in that Entrance accepts seats the player, and from then on OnRequest answers
 * that connection's requests in his name. The realm's pushes come in through Push, which finds the
 * connections by player id. Leave empties the seat and logs the player out.
 */
using System.Collections.Concurrent;
using System.Net;
using Halvex;

namespace Server.Lobby;

/// <summary>The realm's door to the network: it knows who sits at which connection, and carries requests, answers and pushes.</summary>
internal sealed class LobbyServer : RealmServer
{
    private readonly Entrance entrance;

    /// <summary>By connection. Jobs push from another thread.</summary>
    private readonly ConcurrentDictionary<int, Player> seated = [];

    public LobbyServer(Realm realm, Turns turns) : base("Lobby", realm, turns)
    {
        entrance = new Entrance(realm);
        realm.Deliver = Push;
    }

    public bool Seats(long player, IPAddress? address) => address is not null && HandlesOf(player).Any(handle => address.Equals(AddressOf(handle)));

    protected override void Setup()
    {
        Serve<Request>(new(), OnRequest);
        // Handled requests that don't derive from Request need a binding of their own. T is only
        // Event here, so the created instance tells the kind. Game events are left to RoomServer,
        // which serves them.
        foreach (var other in Realm.Handlers.RequestTypes.Where(static type => !type.IsSubclassOf(typeof(Request)) && !type.IsSubclassOf(typeof(MultiplayGameEventReq))))
            Serve((Event)Activator.CreateInstance(other)!, OnRequest);
        Serve(new AuthRequest(), OnAuthRequest);
        Serve(new ProbeReq(), probe => Send(new ProbeResp { Id = probe.Id }.InResponseOf(probe)));
        Serve(new NicknameCheckReq(), check => Send(new NicknameCheckResp { Result = IsFree(check.Nickname) }.InResponseOf(check)));
        Serve(new LogOut(), bye => Leave(bye._Handle));
    }

    protected override void Leave(int handle)
    {
        // A LogOut and the later disconnect both lead here; only the first finds the seat, so the
        // player is logged out once.
        if (!seated.TryRemove(handle, out var player)) return;
        entrance.Leave(player);
        Realm.Log($"Player {player.Id} left.");
    }

    private bool IsFree(string nickname) => UserSuppliedNames.IsValidNickname(nickname) && Realm.Change(() => Realm.Players.Named(nickname)) is null;

    private void OnAuthRequest(AuthRequest request)
    {
        var answer = entrance.Answer(request);
        if (answer.Result) Seat(new Player(Realm, answer.UserId), request._Handle);
        Send(answer.InResponseOf(request));
    }

    private void Seat(Player player, int handle)
    {
        // Players compare by realm and id, so logging in again as the same player on this
        // connection doesn't log him out first.
        if (seated.GetValueOrDefault(handle) != player) Leave(handle);
        foreach (int other in HandlesOf(player.Id).Where(other => other != handle))
        {
            // Removed directly and not through Leave, which would delete the presence that this
            // log-in has just set. When the old connection ends later, Leave finds no seat and
            // does nothing.
            seated.TryRemove(other, out _);
            Send(new UserNotification { _Handle = other, UserId = player.Id, Type = UserNotiType.DuplicateLogIn });
        }
        seated[handle] = player;
        Realm.Log($"Player {player.Id} came in.");
    }

    private void OnRequest(Event request)
    {
        // A game sends these on both links, and would take the first answer.
        if (request is MultiplayRequest) return;
        var answer = seated.TryGetValue(request._Handle, out var player)
            ? Realm.Handlers.Answer(player, request)
            : RequestHandlers.Refusal(request, ResultCode.IllegalCondition);
        if (answer is Response response && player is not null) response.UserId = player.Id;
        if (answer is not null) Send(answer.InResponseOf(request));
    }

    private void Push(long player, Event push)
    {
        foreach (int handle in HandlesOf(player)) GetSession(handle)?.Send(push);
    }

    private IEnumerable<int> HandlesOf(long player) => seated.Where(seat => seat.Value.Id == player).Select(static seat => seat.Key);
}
