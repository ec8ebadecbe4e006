/*
 * Lists whom a host may invite, sends the invitations, and takes a player's refusal to return to
 * his fight. Candidates and Invite share the same test of who can be reached, and Invite repeats
 * it because a friend may have gone offline since the list was shown.
 */
namespace Server.Features;

/// <summary>Into a created room a member may invite his friends and the members of his guild, if they are online.</summary>
internal sealed class Invitations : Feature
{
    protected override void Open()
    {
        On<PartyInviteUserListReq>(Candidates);
        On<MultiplayInviteReq>(Invite);
        // Ignored unless the id is that of the player's present room; DeclineReturn then acts only
        // in a battle that isn't a duel.
        On<MultiplayCancelInviteReq, MultiplayCancelInviteResp>(static (player, request) =>
        {
            if (Room.Of(player) is { } room && room.Id == request.PartyId) room.DeclineReturn(room.SeatOf(player.Id)!);
        });
    }

    private static bool IsReachable(Player host, long id) => id != host.Id && host.Realm.Players.Find(id) is { IsOnline: true };

    private static PartyInviteUserListResp Candidates(Player host, PartyInviteUserListReq request) => new()
    {
        FriendList = Friends.Seen(host, host.Own<FriendBook>().Friends.Where(id => IsReachable(host, id))),
        GuildMemberList = host.Guild?.Roll<GuildUserRecord>().FindAll(member => IsReachable(host, member.UserId)) ?? [],
    };

    /// <summary>
    /// Wanted [5, 5, 7] with 7 offline becomes [5, 7], and answers 5 as invited and 7 as an
    /// exception. The limit applies after duplicates are dropped. If nobody is invited, as with an
    /// empty list, the request is refused, but the refusal still carries the answer.
    /// </summary>
    private MultiplayInviteResp Invite(Player host, MultiplayInviteReq request)
    {
        var (room, wanted) = (Room.Of(host, request.PartyId), (request.InviteIdList ?? []).Distinct().ToList());
        Require(wanted.Count <= MultiPlayConst.UserInviteMax, ResultCode.ReachedLimit);
        bool IsKnown(long id) => host.Own<FriendBook>().Friends.Contains(id) || host.Guild?.Seat(id) is not null;
        // room.Invite stands last, so it runs only for those who are both reachable and known to
        // the host.
        var invited = wanted.FindAll(id => IsReachable(host, id) && IsKnown(id) && room.Invite(host, Players[id]));
        var answer = new MultiplayInviteResp { InvitedIdList = invited, ExceptionIdList = [.. wanted.Except(invited)] };
        return invited.Count > 0 ? answer : throw Refuse(ResultCode.IllegalCondition, answer);
    }
}
