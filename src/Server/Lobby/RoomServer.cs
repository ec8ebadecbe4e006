using System.Collections.Concurrent;
using Halvex;
using Server.Features;

namespace Server.Lobby;

/// <summary>
/// The door of the rooms. A log-in here carries no secret, so it counts only for a player who sits in the lobby at the same address,
/// and whom a feature expects in that room. From then on the connection says who speaks and where, whatever its messages claim.
/// </summary>
internal sealed class RoomServer : RealmServer
{
    private readonly LobbyServer lobby;

    /// <summary>By connection. Jobs push from another thread.</summary>
    private readonly ConcurrentDictionary<int, Guest> guests = [];

    public RoomServer(Realm realm, LobbyServer lobby, Turns turns) : base("Rooms", realm, turns)
    {
        this.lobby = lobby;
        HeartbeatStrategy = new ServerKeepaliveStrategy();
        realm.DeliverInRoom = Push;
    }

    protected override void Setup()
    {
        Serve(new MultiplayRequest(), request =>
        {
            if (request is MultiplayLoginReq or MultiplayReLoginReq) LogIn(request, request.UserId, request.PartyId);
            else if (guests.GetValueOrDefault(request._Handle) is not { } guest) Answer(request, RequestHandlers.Refusal(request, ResultCode.MultiPlayResultReqNotExistRoom));
            else if (request is MultiplayPingReq) Answer(request, new MultiplayPingResp { Result = true, Ping = guest.RoundTrip });
            else
            {
                (request.UserId, request.PartyId) = (guest.Player.Id, guest.PartyId);
                Answer(request, Realm.Handlers.Answer(guest.Player, request));
            }
        });
        Serve(new MultiplayGameEventReq(), request =>
        {
            if (request is MultiplayGameLogonReq) LogIn(request, request.UserId, request.PartyId);
            else if (guests.GetValueOrDefault(request._Handle) is { } guest)
            {
                (request.UserId, request.PartyId) = (guest.Player.Id, guest.PartyId);
                Answer(request, Realm.Handlers.Answer(guest.Player, request));
            }
        });
        Serve(new MultiplayGameSyncSend(), batch => Relay(batch, batch.SyncInfoLists));
        Serve(new MultiplayGameSync(), one => Relay(one, [one.ToRecord()]));
    }

    private void LogIn(Event request, long userId, int partyId)
    {
        var player = new Player(Realm, userId);
        var answer = lobby.Seats(userId, AddressOf(request._Handle))
            ? Realm.Handlers.Answer(player, request)
            : RequestHandlers.Refusal(request, ResultCode.MultiPlayResultReqNotExistRoom);
        if (answer is Response { Result: true } or MultiplayGameEvenAck { Result: true })
        {
            // The player's earlier connection may have died without anybody noticing.
            foreach (var (handle, _) in guests.Where(guest => guest.Value.Player == player))
                if (guests.TryRemove(handle, out _) && handle != request._Handle) GetSession(handle)?.Close();
            Leave(request._Handle);
            guests[request._Handle] = new(player, partyId);
        }
        Answer(request, answer ?? new MultiplayGameLogonAck { ResultCode = ResultCode.MultiPlayResultReqNotExistRoom });
    }

    protected override void Leave(int handle)
    {
        // When the server ends, nobody has left his fight.
        if (!guests.TryRemove(handle, out var guest) || Realm.IsEnding) return;
        try
        {
            Realm.Change(() => guest.Player.Report(new RoomLinkLost(guest.PartyId)));
        }
        catch (Exception e)
        {
            Realm.Fault($"The drop of {guest.Player} failed: {e}");
        }
    }

    private void Answer(Event request, Event? answer)
    {
        if (answer is not null) Send(answer.InResponseOf(request));
    }

    private void Relay(Event message, List<DeathMatchSyncInfo>? records)
    {
        if (guests.GetValueOrDefault(message._Handle) is { } guest) Realm.Relay.Take(guest.PartyId, guest.Player.Id, records);
    }

    private void Push(long player, int partyId, Event push)
    {
        foreach (var (handle, guest) in guests)
        {
            if (guest.Player.Id != player || guest.PartyId != partyId) continue;
            if (push is MultiplayPingNoti) guest.Pinged = Realm.Now;
            GetSession(handle)?.Send(push);
        }
    }

    private sealed record Guest(Player Player, int PartyId)
    {
        public DateTime Pinged { get; set; }

        /// <summary>In milliseconds, if his ping is here now.</summary>
        public short RoundTrip => (short)Math.Clamp((Player.Realm.Now - Pinged).TotalMilliseconds, 0, short.MaxValue);
    }
}
