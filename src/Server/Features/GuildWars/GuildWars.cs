/*
 * Answers guild members' requests that prepare a battle: who enters, who commands, where entrants
 * are posted and whether the guild registers for a match. A handler gets the player's Army after
 * the war has been brought up to the clock, and a failed Require ends the request with its result
 * code. The choices are kept in WarState, from which WarCycle registers and matches the guilds as
 * phases end. So entering belongs to member pairing, while posting and registering belong to the
 * leader pairing after it. The event handlers at the end of Open keep that state in step when a
 * member leaves, changes class or the guild dissolves.
 */
using Qel.Shared;

namespace Server.Features;

/// <summary>The phase of the war, and how a guild gets ready for its battle.</summary>
internal sealed class GuildWars : WarFeature
{
    protected override void Open()
    {
        // The timer moves the war on when nobody sends a request; phase changes, matches and the
        // attacks of sample players all happen inside CatchUp.
        Every(TimeSpan.FromSeconds(1), () => Cycle.CatchUp());
        OnWar<GuildWarCurrentStatusReq>((_, army, _) => Status(army));
        OnWar<GuildWarCurrentInfoReq>((_, army, _) => new GuildWarCurrentInfoResp { MyGuildInfo = Standing(army), MatchingGuildInfo = Rival(army) });
        OnWar<GuildWarMemberJoinReq, GuildWarMemberJoinResp>(Join);
        OnWar<GuildWarMemberReadyListReq>((_, army, request) => new GuildWarMemberReadyListResp { ReadyList = Roll(army.Side(request.TargetGuildId)) });
        OnWar<GuildWarJoinMemberListReq>((_, army, request) => new GuildWarJoinMemberListResp { JoinMemberList = Roll(army.Side(request.TargetGuildId)) });
        OnWar<GuildWarLeaderPairingAuthorityChangeReq, GuildWarLeaderPairingAuthorityChangeResp>(HandOver);
        OnWar<GuildWarLeaderPairingReq, GuildWarLeaderPairingResp>(Place);
        OnWar<GuildWarMatchingJoinReq, GuildWarmatchingJoinResp>(Register);
        // Each request flips the setting, so sending it twice restores the old value. It may be
        // changed in every phase, unlike the registration for the running round.
        OnWar<GuildWarMatchingRegistReq, GuildWarMatchingRegistResp>(static (player, army, _) =>
        {
            Require(army.Commander == player, ResultCode.GuildWarMatchingJoinNotAuthority);
            army.State.AlwaysRegisters ^= true;
        });
        When<LeavingGuild>((player, deed) =>
        {
            // Events don't pass through OnWar, so the war has to be caught up by hand; otherwise
            // the check for entrants could look at a round that is already over.
            Cycle.CatchUp();
            var army = new Army(deed.Guild);
            // This comes before any change: an entrant can't leave his guild, and a refusal must
            // leave his merits and his command untouched.
            Require(army.Entrant(player.Id) is null, ResultCode.GuildWarParticipant);
            army.State.Merits.Remove(player.Id);
            if (army.State.Commander == player.Id) army.State.Commander = 0;
        });
        When<ChangedClass>(static (player, deed) =>
        {
            // Lower class values rank higher. A commander who falls below ViceMaster loses the
            // command, as HandOver wouldn't give it to him either, and 0 returns it to the master.
            if (deed.Class > GuildType.ViceMaster && new Army(deed.Guild).State is var war && war.Commander == player.Id) war.Commander = 0;
        });
        When<GuildDissolved>((_, deed) => Store.Remove<WarState>(deed.GuildId));
        When<Answered>((_, deed) =>
        {
            // The answer is made by another handler; only the war rank is added here, and it stays
            // as it is if the guild isn't found.
            if (deed is { Request: GuildInfoReq asked, Answer: GuildInfoResp answer } && Guild.Find(Realm, asked.GuildId) is { } guild)
                answer.GuildWarRank = new Army(guild).RankIn(Phase.Season);
        });
    }

    private GuildWarCurrentStatusResp Status(Army army) => new()
    {
        Status = Phase.Status, CurrentSeason = Phase.Season, CurrentRound = Phase.RoundOfSeason, TimeList = Phase.Times,
        LeaderPairingAuthorityInfo = new() { AuthorityUserId = army.Commander.Id, LastChangeTime = army.State.CommandChanged ?? DateTime.UnixEpoch },
        MatchingJoin = army.State.IsRegistered, MatchingRegist = army.State.AlwaysRegisters, MatchingGuildInfo = Rival(army),
    };

    /// <summary>A guild without an id if nobody was left for one that has registered.</summary>
    private GuildWarRankingInfo? Rival(Army army) => Standing(army.Opponent) ?? (army.State.IsRegistered ? new() : null);

    /// <summary>
    /// Passes null on for a missing army, on which Rival relies to tell a guild without an
    /// opponent.
    /// </summary>
    private GuildWarRankingInfo? Standing(Army? army) => army?.Describe(Phase.Season, army.RankIn(Phase.Season));

    private List<GuildWarMemberJoinInfo> Roll(Army army)
    {
        // Only member pairing gathers the army before it is listed; in later phases the entrants
        // are shown as they stand.
        if (Phase.Status == GuildWarStatusType.MemberPairing) army.Gather();
        return army.Roll();
    }

    private void Join(Player player, Army army, GuildWarMemberJoinReq request)
    {
        RequirePhase(GuildWarStatusType.MemberPairing);
        if (request.IsReady) army.Enter(player);
        else army.Entrants.RemoveAll(entrant => entrant.Id == player.Id);
        army.Gather();
    }

    /// <summary>
    /// Only the master hands over the command, also when someone else holds it now. Choosing
    /// himself stores 0 instead of his id, the value that means the master commands.
    /// </summary>
    private void HandOver(Player player, Army army, GuildWarLeaderPairingAuthorityChangeReq request)
    {
        Require(army.Guild.Master == player, ResultCode.GuildWarLeaderPairingChangeNotAuthority);
        // Someone without a seat in the guild fails the pattern, and so does a class below
        // ViceMaster. The present commander can't be chosen again, which would only restart the
        // waiting time.
        Require(army.Guild.Seat(request.TargetUserId) is { Class: <= GuildType.ViceMaster } && request.TargetUserId != army.Commander.Id, ResultCode.IllegalCondition);
        // Without an earlier change the comparison with null is false, so the first handover never
        // has to wait.
        Require(!(army.State.CommandChanged?.AddSeconds(Qel.Consts.GuildConst.GuildWarCommanderRefreshTime) > Now), ResultCode.IllegalCondition);
        (army.State.Commander, army.State.CommandChanged) = (request.TargetUserId == player.Id ? 0 : request.TargetUserId, Now);
        // Said after the assignment, so the name is that of the new commander.
        army.Say(GuildWarSituationType.AuthorityChange, first: army.Commander.Profile.Nickname);
    }

    private void Place(Player player, Army army, GuildWarLeaderPairingReq request)
    {
        RequirePhase(GuildWarStatusType.LeaderPairing);
        Require(army.Commander == player, ResultCode.GuildWarLeaderPairingNotAuthority);
        var castle = (CastleType)request.CastleType;
        // Without auto pairing, one entrant goes to the given castle and position. Auto pairing
        // alone places leaders in the given castle; together with auto matching it does so for all
        // castles and registers the army too.
        if (!request.IsAutoPairing) army.Place(army.Entrant(request.TargetUserId) ?? throw Refuse(ResultCode.NotFoundKey), castle, request.CastlePosition);
        else if (!request.IsAutoMatching) army.PlaceLeaders(castle);
        else
        {
            army.PlaceLeaders(WarRules.Castles);
            army.Register();
        }
    }

    private void Register(Player player, Army army, GuildWarMatchingJoinReq request)
    {
        RequirePhase(GuildWarStatusType.LeaderPairing);
        Require(army.Commander == player, ResultCode.GuildWarMatchingJoinNotAuthority);
        // Withdrawing only clears the flag and keeps the entrants in their places. An army still
        // unregistered when leader pairing ends is disbanded before the matching.
        if (request.IsReady) army.Register();
        else army.State.IsRegistered = false;
    }
}
