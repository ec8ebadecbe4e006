/*
 * Tests ranked duels against the stored parties of other players, where winning takes over the
 * opponent's rank. A duel runs from Opponents, which fetches the offers, through Begin, which
 * starts it and spends the ticket, to End, which reports the result. The token from Begin ties the
 * steps together, and asking for new opponents gives up a duel that is still open. Eight sample
 * players fill the ladder before each test.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class DuelTests : ServerWorld
{
    /// <summary>
    /// The samples hold ranks 1 to 8, which puts the player at 9, the bottom of the ladder.
    /// </summary>
    private const int Samples = 8, Last = Samples + 1;

    public DuelTests() => AddSamplePlayers(Samples);

    /// <summary>
    /// Each read sends a new request, so the values are those of the moment, also after a restart
    /// or a change of season.
    /// </summary>
    private PvPSeasonResp Season => Ask<PvPSeasonResp>(new PvPSeasonReq());

    [Fact]
    public void A_win_swaps_the_ranks_and_is_charged_and_paid_once()
    {
        var (tickets, medals) = (Me.User.OPvPTicket, Me.User.KnightMedal);
        var opponent = Opponents()[0];
        Assert.Equal(9, opponent.HeroProfiles!.Count);
        string token = Begin(opponent.UserId);
        // Begin has already spent the ticket; this repeat for the same token must not take a
        // second one, as the count of tickets - 1 below shows.
        Ask<EntryTicketUseResp>(new EntryTicketUseReq { GameToken = token });
        // The second report contradicts the first, and the first stands: rank, prize and log line
        // remain those of one win.
        var (first, again) = (End(token, wins: true), End(token, wins: false));
        Restart();

        Assert.Equal((opponent.Ranking, opponent.Ranking, opponent.Ranking), (first.PvPRank, again.PvPRank, Season.PvPRank));
        Assert.Equal((tickets - 1, medals + DuelRules.PrizeOf(opponent.Ranking)!.PvPWinBattleCoin), (Me.User.OPvPTicket, Me.User.KnightMedal));
        // Index 8 of the list is rank 9, the place the player held before the swap.
        Assert.Equal(opponent.UserId, Ask<PvPRankingResp>(new PvPRankingReq { Count = 100 }).Ranking![Last - 1].UserId);
        var line = Assert.Single(Ask<PvPLogResp>(new PvPLogReq()).List!);
        // The delta is the number of ranks climbed: beating rank 7 from 9 would give 2.
        Assert.Equal((true, Last - opponent.Ranking), (line.Result, line.ScoreDelta));
    }

    [Fact]
    public void Only_offered_opponents_are_fought_and_an_abandoned_duel_is_lost()
    {
        long opponent = Opponents()[0].UserId, best = Ask<PvPRankingResp>(new PvPRankingReq { Count = 1 }).Ranking![0].UserId;
        // The top player exists but is not among the offers, so the start is refused.
        Assert.Equal(ResultCode.NotFoundMatchTarget, Refused(new PvPStartReq { OpponentId = best }));
        string token = Begin(opponent);
        // A duel's token is no good for ending an ordinary stage; it needs the duel's own request.
        Assert.Equal(ResultCode.IllegalCondition, Refused(new GameEndReq { GameToken = token, Complete = true, Stars = 3 }));
        // Fetching new offers abandons the running duel, which counts as a loss and makes its
        // token unknown.
        Opponents();
        Assert.Equal(ResultCode.NotFoundKey, Refused(new PvPEndReq { GameToken = token, Complete = true }));
        Assert.Equal((0, 1, Last), (Season.Won, Season.Lost, Season.PvPRank));
    }

    [Fact]
    public void Nobody_wins_a_duel_before_it_can_be_over()
    {
        string token = Begin(Opponents()[0].UserId);
        TakesTime = false;
        Assert.Equal(ResultCode.IllegalCondition, Refused(new PvPEndReq { GameToken = token, Complete = true }));
        // RemoveAll both counts and takes out the one fault that the impossible win is expected to
        // record.
        Assert.Equal(1, Faults.RemoveAll(static fault => fault.Contains("nobody could have")));
    }

    [Fact]
    public void A_season_closes_at_midnight_and_pays_once_even_after_days_without_a_server()
    {
        var claim = new PvPGameSeasonRewardReq { BattleType = PartyBattleType.OccupyPVP };
        int rank = End(Begin(Opponents()[0].UserId), wins: true).PvPRank;
        // Five minutes past the end, the old season is closed but its reward cannot be claimed
        // yet.
        Pass(Season.SeasonEndTime.AddMinutes(5) - Realm.Now);
        Assert.Equal(ResultCode.PvPSeasonOff, Refused(new PvPMatchReq()));
        Assert.Equal(ResultCode.NotFoundOccupyPvpSeasonReward, Refused(claim));

        Pass(TimeSpan.FromDays(3.5));
        Restart();
        // The win has moved into last season's rank, and the new season starts from zero wins.
        Assert.Equal((true, rank, 0), (Season.PrevSeasonReward, Season.PrevSeasonRank, Season.Won));
        Assert.Equal(DuelRules.PrizeOf(rank)!.WeeklyRewardNum1, Ask<PvPGameSeasonRewardResp>(claim).Rewards!.KnightMedal);
        Assert.Equal(ResultCode.NotFoundOccupyPvpSeasonReward, Refused(claim));
    }

    [Fact]
    public void A_second_player_meets_the_first_ones_party_and_both_get_a_line()
    {
        // The first player enters the ladder at 9 before the second, who then stands at 10; the
        // ranks checked below depend on this order.
        Opponents();
        var second = LogIn("second");
        // The offers are drawn by lot.
        var found = Enumerable.Range(0, 20).Select(_ => Ask<PvPMatchResp>(new PvPMatchReq(), second).MatchingList!.Find(row => row.UserId == Me.Id)).First(row => row is not null)!;
        // Up to 20 offers are drawn, stopping at the first that contains this player; without one,
        // First would throw.
        Assert.Equal(Me.Preset(0).Heroes, found.HeroProfiles!.Select(static hero => hero.HeroId));
        string token = Ask<PvPStartResp>(new PvPStartReq { OpponentId = Me.Id }, second).GameToken;
        Assert.Equal(Last, Ask<PvPEndResp>(new PvPEndReq { GameToken = token, Complete = true }, second).PvPRank);
        Assert.Equal(Last + 1, Season.PvPRank);
        // The defender sees the same duel from the other side: from 9 down to 10, a delta of -1.
        Assert.True(Ask<PvPLogResp>(new PvPLogReq()).List is [{ Attack: false, Result: false, ScoreDelta: -1 }]);
    }

    private List<OccupyPvPMatchingInfo> Opponents() => Ask<PvPMatchResp>(new PvPMatchReq()).MatchingList!;

    private string Begin(long opponent)
    {
        string token = Ask<PvPStartResp>(new PvPStartReq { OpponentId = opponent }).GameToken;
        Ask<EntryTicketUseResp>(new EntryTicketUseReq { GameToken = token });
        return token;
    }

    private PvPEndResp End(string token, bool wins) => Ask<PvPEndResp>(new PvPEndReq { GameToken = token, Complete = wins });
}
