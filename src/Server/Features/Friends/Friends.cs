/*
 * Handles friend lists, searches, requests and parting, all kept in the FriendBook of each player.
 * An open request stands in two books, as Asked with the sender and as Requests with the receiver,
 * and a friendship stands in the Friends of both, so changes have to touch both sides. Ask either
 * files a request or, if the other is a sample player or has already asked, ties the two at once.
 * Answer ties or drops a request, and Tie and Forget do the paired edits.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>Finding friends, asking them and parting. Sample players accept at once, and some ask first.</summary>
internal sealed class Friends : Feature
{
    private const int Suggested = 10, MostFound = 20, AskingSamples = 24;

    protected override void Open()
    {
        When<LoggedIn>((player, _) => Welcome(player));
        On<FriendListReq>((player, _) => new FriendListResp { FriendList = Seen(player, Book(player).Friends) });
        On<FriendInviteListReq>((player, _) => new FriendInviteListResp { FriendInviteList = Seen(player, Book(player).Requests) });
        On<FriendSuggestionReq>((player, _) => new FriendSuggestionResp { FriendList = Seen(player, Strangers(player)) });
        On<UserFindReq>((_, request) => new UserFindResp { PlayerProfiles = Find(request.Name) });
        On<FriendAddReq, FriendAddResp>((player, request) => Ask(player, Players[request.FriendId]));
        On<FriendInviteAcceptReq, FriendInviteAcceptResp>(Answer);
        // ToList makes a copy, because Forget removes entries from the very list being walked.
        On<FriendInviteRejectAllReq, FriendInviteRejectAllResp>((player, _) => Book(player).Requests.ToList().ForEach(id => Forget(Players[id], player)));
        On<FriendRemoveReq>(Remove);
        On<FriendContextReq>(static (player, _) =>
        {
            var day = FriendDay.Of(player);
            return new FriendContextResp { ShowCount = day.Shown, DeleteCount = day.Removed, ShowStartTime = day.Start, DeleteStartTime = day.Start };
        });
    }

    private static FriendBook Book(Player player) => player.Own<FriendBook>();

    private void Welcome(Player player)
    {
        // Without sample players this leaves before the flag is set, so the welcome is tried again
        // at the next login.
        if (Book(player).IsWelcomed || Players.Samples is not { Count: > 0 } samples) return;
        Book(player).IsWelcomed = true;
        // Takes the samples at places 12, 36, 60 and so on, one in 24; with fewer than 13 samples
        // nobody asks. Those who are friends already are left out.
        Book(player).Requests.AddRange(samples.Where(static (_, place) => place % AskingSamples == AskingSamples / 2).Select(static sample => sample.Id)
            .Except(Book(player).Friends));
    }

    /// <summary>
    /// Ids that no longer lead to a player are dropped by OfType. The gift flags are seen from the
    /// viewer: IsPointSend is his own gift, IsPointRecv the other's, and IsPointRecvCheck whether
    /// he has collected it.
    /// </summary>
    public static List<Friend> Seen(Player by, IEnumerable<long> ids) => [.. ids.Select(by.Realm.Players.Find).OfType<Player>().Select(other => new Friend
    {
        FriendId = other.Id, Name = other.Profile.Nickname, Level = other.Profile.Level, Image = other.Profile.Image, HeroId = other.Profile.HeroId,
        BattlePoint = other.Power, IsOnline = other.IsOnline, LastLogoffTime = other.LastSeen,
        CompetitionPvpScore = Contest.Competition.ScoreOf(other), DeathMatchScore = Contest.DeathMatch.ScoreOf(other),
        GuildId = other.Guild?.Id ?? 0, GuildName = other.Guild?.Name ?? "",
        IsPointSend = FriendDay.Of(by).GivenTo.Contains(other.Id), IsPointRecv = FriendGifts.HasGiven(other, by),
        IsPointRecvCheck = FriendDay.Of(by).TakenFrom.Contains(other.Id),
        OccupyPvpRank = Ladder.Of(by.Realm).RankOf(other.Id), GrandArenaScore = (int)ArenaMatches.Mode.In(by.Realm).Of(other.Id).Score,
    })];

    /// <summary>
    /// Leaves out the player, his friends and everyone with an open request in either direction,
    /// then picks up to ten at random.
    /// </summary>
    private IEnumerable<long> Strangers(Player player) => Chance.Shuffled(Players.All.Select(static other => other.Id)
        .Except([player.Id, .. Book(player).Friends, .. Book(player).Requests, .. Book(player).Asked])).Take(Suggested);

    /// <summary>The shortest names first, so that the very name leads.</summary>
    private List<GuildUserSuggestionProfile> Find(string name) =>
    [
        .. Players.All.Where(other => name != "" && other.Profile.Nickname.Contains(name, StringComparison.OrdinalIgnoreCase))
            .OrderBy(static other => other.Profile.Nickname.Length).Take(MostFound).Select(Guild.Portrait<GuildUserSuggestionProfile>),
    ];

    private void Ask(Player player, Player other)
    {
        Require(other != player);
        Require(!Book(player).Asked.Contains(other.Id), ResultCode.FriendInviteAlready);
        RequireRoom(player, other);
        // Two players who ask each other need no answer: the second request counts as accepting
        // the first.
        if (other.IsSample || Book(player).Requests.Contains(other.Id))
        {
            Tie(player, other);
            Tell(other, FriendNotices.Accepted, player);
            return;
        }
        // Limits the player's own open requests. It comes after the tie above, so it doesn't stop
        // one that is accepted at once.
        Require(Book(player).Asked.Count < FriendConst.FriendMemberMax, ResultCode.FriendInviteLimit);
        // The oldest request gives way.
        if (Book(other).Requests.Count >= FriendConst.FriendMemberMax) Forget(Players[Book(other).Requests[0]], other);
        // Both entries are written together, so that Forget can later clear the request from
        // either side.
        Book(player).Asked.Add(other.Id);
        Book(other).Requests.Add(player.Id);
        Tell(other, FriendNotices.Asked, player);
    }

    private static void Tell(Player whom, int notice, Player about)
    {
        // Players who are offline get no notice; they find the request or the friend in their
        // lists. The text joins the notice's number and the nickname with an equals sign.
        if (whom.IsOnline) whom.Push(new ChattingNoti
        {
            Result = true, ChannelType = ChannelType.Notice,
            ChatMessage = new() { MessageType = MessageType.TextMessage, Text = $"{notice}={about.Profile.Nickname}", DateTime = whom.Realm.Now },
        });
    }

    private void Answer(Player player, FriendInviteAcceptReq request)
    {
        var other = Players[request.FriendId];
        if (!request.Accepted)
        {
            // Declining needs no check, since forgetting a request that isn't there changes
            // nothing. The asker isn't told.
            Forget(other, player);
            return;
        }
        RequireRoom(player, other);
        // Without this a player could become anyone's friend by accepting a request that was never
        // made.
        Require(Book(player).Requests.Contains(other.Id), ResultCode.NotFoundKey);
        Tie(player, other);
        Tell(other, FriendNotices.Accepted, player);
    }

    private static void RequireRoom(Player player, Player other)
    {
        // Both lists need a free place, as a tie adds to both; separate codes tell whose list is
        // full.
        Require(!Book(player).Friends.Contains(other.Id), ResultCode.FriendAlready);
        Require(Book(player).Friends.Count < FriendConst.FriendMemberMax, ResultCode.MyFriendMemberMax);
        Require(Book(other).Friends.Count < FriendConst.FriendMemberMax, ResultCode.UserFriendMemberMax);
    }

    private static void Tie(Player player, Player other)
    {
        // The request is cleared first, so that nobody stays listed as both a friend and an open
        // request.
        Forget(other, player);
        Book(player).Friends.Add(other.Id);
        Book(other).Friends.Add(player.Id);
    }

    private static void Forget(Player asker, Player asked)
    {
        // List.Remove ignores a missing id. That matters for the requests from Welcome, which
        // stand only in the receiver's book.
        Book(asker).Asked.Remove(asked.Id);
        Book(asked).Requests.Remove(asker.Id);
    }

    private FriendRemoveResp Remove(Player player, FriendRemoveReq request)
    {
        var day = FriendDay.Of(player);
        // Remove doubles as the check that the two are friends, so an unknown id is refused before
        // the day's counter goes up.
        Require(Book(player).Friends.Remove(request.FriendId), ResultCode.NotFoundKey);
        // Raised before the comparison, so removal number FriendDeleteCountMax still passes.
        Require(++day.Removed <= FriendConst.FriendDeleteCountMax, ResultCode.FriendDeleteCountLimit);
        Book(Players[request.FriendId]).Friends.Remove(player.Id);
        return new() { DeleteCount = day.Removed };
    }
}
