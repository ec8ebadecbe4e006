/*
 * Takes the requests of room members, finds the room and seat they concern and leaves the work to
 * Room. InRoom does the finding for requests that need a seat in the named room; log-in, change of
 * state and app state look it up themselves, as each departs from that rule. Log-ins and lost
 * links arrive as events, and a timer looks after the rooms and gives back tickets whose fight has
 * vanished.
 */
namespace Server.Features;

/// <summary>The link of a player to the room server is gone.</summary>
public sealed record RoomLinkLost(int PartyId) : Deed;

/// <summary>What the members of a room ask for.</summary>
internal sealed class Rooms : Feature
{
    private const int NoRoom = ResultCode.MultiPlayResultReqNotExistRoom;

    protected override void Open()
    {
        // Not through InRoom, since an invited guest has no seat until LogIn gives him one.
        On<MultiplayLoginReq>((player, request) => new MultiplayLoginResp { MultiplayInfo = (Room.Find(Realm, request.PartyId) ?? throw Refuse(NoRoom)).LogIn(player) });
        InRoom<MultiplayReLoginReq>(static (room, seat, _) => new MultiplayReLoginResp { MultiplayInfo = room.Rejoin(seat) });
        On<MultiplayChangeStateReq>(ChangeState);
        InRoom<MultiplayChangeMemberInfoReq>(static (room, seat, request) =>
        {
            // The rest of the request names the boss that the member looks at, which has no say in where the room goes.
            room.ChangeParty(seat, request.PartyIndex);
            return new MultiplayChangeMemberInfoResp();
        });
        InRoom<MultiplayLoadingInfoReq>(static (room, seat, request) =>
        {
            // Out-of-range values are clamped before they are passed on: 140 goes out as 100.
            room.Broadcast(() => new MultiplayLoadingInfoBroad { ChangedUserId = seat.UserId, LoadingPercent = Math.Clamp(request.LoadingPercent, 0, 100) });
            return new MultiplayLoadingInfoResp();
        });
        On<MultiplayChangeAppStateReq>(static (player, request) =>
        {
            Require(MultiplayAppStateType.ContainsValue(request.AppState));
            // The request names no room.
            (Room.Of(player) ?? throw Refuse(NoRoom)).SeatOf(player.Id)!.Member.AppState = request.AppState;
            return new MultiplayChangeAppStateResp();
        });
        On<MultiplayResultReq>(Result);
        When<LoggedIn>(static (player, _) => Room.Of(player)?.OfferReturn(player));
        When<RoomLinkLost>(static (player, lost) =>
        {
            // The number is compared so that late news of an old room's link doesn't drop him from
            // the room he is in now.
            if (Room.Of(player) is { } room && room.Id == lost.PartyId) room.Drop(room.SeatOf(player.Id)!);
        });
        Every(TimeSpan.FromSeconds(MultiPlayConst.TimeOutCheckRepeatTime), () =>
        {
            Room.All(Realm).ForEach(static room => room.LookAfter());
            foreach (long id in Store.Keys<OpenEntry>()) ReturnLost(Players[id]);
        });
    }

    private void ReturnLost(Player player)
    {
        // As long as he has a room or a match party, the entry stays and is looked at again next
        // time.
        if (Room.Of(player) is not null || MatchParty.Of(player) is not null) return;
        sbyte battleType = player.Own<OpenEntry>().BattleType;
        // Tried first, because RoomKind.Of throws for a battle type that no kind has.
        if (battleType == Contest.DeathMatch.BattleType) Contest.DeathMatch.Refund(player);
        else RoomKind.Of(battleType).Refund(player);
        // Without this the next round would refund the same ticket again.
        Store.Remove<OpenEntry>(player.Id);
    }

    private void InRoom<T>(Func<Room, Seat, T, Response> answer) where T : MultiplayRequest => On<T>((player, request) =>
    {
        // Throws unless his RoomPlace names this very room. AddSeat sets that together with the
        // seat, which is why the seat is taken as found.
        var room = Room.Of(player, request.PartyId);
        return answer(room, room.SeatOf(player.Id)!, request);
    });

    private static MultiplayChangeStateResp ChangeState(Player player, MultiplayChangeStateReq request)
    {
        bool leaves = request.MultiplayState == MultiplayStateType.Exit;
        var answer = new MultiplayChangeStateResp { MultiplayState = request.MultiplayState };
        // Who leaves a room that is gone has what he wants.
        if (Room.Of(player) is not { } room || room.Id != request.PartyId) return leaves ? answer : throw Refuse(NoRoom);
        var seat = room.SeatOf(player.Id)!;
        // Read before the calls below, which may change it.
        answer.PrevMultiplayState = seat.Member.MultiplayState;
        if (leaves) room.Leave(seat);
        else room.ChangeState(seat, request.MultiplayState);
        return answer;
    }

    private static MultiplayResultResp Result(Player player, MultiplayResultReq request)
    {
        var room = Room.Of(player, request.PartyId);
        // Until the fight has a result the request is refused, not answered with an empty one.
        var result = room.State.Result ?? throw Refuse(ResultCode.IllegalCondition);
        // The result is the same for all who ask, while Rewards come from the player's own seat
        // and may be null.
        return new() { MultiplayResult = result, Rewards = room.SeatOf(player.Id)!.Rewards, GameRewardList = result.GameRewardList };
    }
}
