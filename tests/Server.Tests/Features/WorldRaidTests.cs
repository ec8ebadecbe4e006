/*
 * Plays the world raid from saving decks to the season's prize. A run needs three decks with a
 * different hero each; Begin prepares them and returns the token, and End reports the damage for
 * that token. The token ties the report to its run, so a report can be repeated or come late.
 * Season asks the server anew each time it is read. Pass moves the clock over days and the end of
 * the season.
 */
using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class WorldRaidTests : ServerWorld
{
    private const int Chest = 3151;

    private WorldRaidSeasonResp Season => Ask<WorldRaidSeasonResp>(new WorldRaidSeasonReq());

    [Fact]
    public void Decks_need_a_hero_each_and_none_twice_and_keep_their_order()
    {
        // Before anything is saved there are three decks, and each shows 0 for no hero.
        Assert.Equal([0, 0, 0], FirstHeroes());
        Refused(new WorldRaidStartReq());
        // Refused because the same hero stands in two decks; the next request fails because the
        // third deck is missing.
        Refused(Decks(0, 1, 1));
        Refused(new WorldRaidPartySaveReq { Deck1 = Deck(0), Deck2 = Deck(1) });
        Ask<WorldRaidPartySaveResp>(Decks(0, 1, 2));
        // Swaps the first and the last deck. Index 3 is beyond the three decks and is refused.
        Ask<WorldRaidPartyChangeIdxResp>(new WorldRaidPartyChangeIdxReq { SrcIndexNum = 0, DstIndexNum = 2 });
        Refused(new WorldRaidPartyChangeIdxReq { DstIndexNum = 3 });
        Restart();
        Assert.Equal([Me.Heroes[2].HeroId, Me.Heroes[1].HeroId, Me.Heroes[0].HeroId], FirstHeroes());
    }

    /// <summary>
    /// Negative damage counts as 0 and takes nothing from the other deck: -5 and 100 give 100. Even
    /// a score of 0 ends the run, but without a chest.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, 0, 0), InlineData(-5, 100, 100, 1), InlineData(400_000, 300_000, 700_000, 3), InlineData(1_500_000, 2_500_000, 4_000_000, 4)]
    public void The_damage_is_the_score_and_picks_the_reward_once(long first, long second, long score, int chests)
    {
        string token = Begin();
        End(token, first, second);
        Ask<WorldRaidResumeResp>(new WorldRaidResumeReq { GameToken = token });
        // The run is already settled, so reporting 7 for the same token returns the first score
        // again. Neither the score, the chests nor the count of contributions changes.
        Assert.Equal(score, End(token, 7).WorldRaidScoreDelta);
        Assert.Equal((score, chests, 1), (Season.SeasonScore, Me.Count(Chest), Season.MyContribCount));
    }

    [Fact]
    public void Scores_add_up_and_the_entries_come_back_with_the_day()
    {
        End(Begin(), 300);
        var second = End(Begin(), 200);
        // The second run scored 200, the best run remains 300, and the season adds up to 500.
        Assert.Equal((200, 300, 500), (second.WorldRaidScoreDelta, second.WorldRaidScore, Season.SeasonScore));
        // The log begins with the latest run.
        Assert.Equal([200, 300], Ask<WorldRaidGameLogResp>(new WorldRaidGameLogReq()).LogList!.Select(static line => line.MyScore));
        // The third start uses the last entry of the day even though the run is never finished, so
        // a fourth is refused.
        string abandoned = Begin();
        Assert.Equal(ResultCode.InsufficientEntryTicket, Refused(new WorldRaidStartReq()));
        Pass(TimeSpan.FromDays(1));
        Begin();
        // After the new start the abandoned token is no longer known.
        Assert.Equal(ResultCode.NotFoundKey, Refused(new WorldRaidEndReq { GameToken = abandoned }));
        Assert.Equal(ResultCode.NotReady, Refused(new GameStartReq { DungeonId = 63101 }));
    }

    [Fact]
    public void A_season_closes_and_the_next_has_another_boss_and_pays_once()
    {
        AddSamplePlayers(100);
        var season = Season;
        // Starts the run a minute before the end and reports it two minutes after. It still counts
        // for the season in which it began, though new starts are refused.
        Pass(season.SeasonEndTime.AddMinutes(-1) - Realm.Now);
        string token = Begin();
        Pass(TimeSpan.FromMinutes(3));
        Assert.Equal(1, End(token, 25_000_000).WorldRaidRank);
        Assert.Equal((0, ResultCode.WorldRaidSeasonOff), (Season.OnSeason, Refused(new WorldRaidStartReq())));
        Assert.Single(Pushed<WorldRaidSeasonEndEvent>());

        Pass(TimeSpan.FromDays(1));
        Assert.NotEqual(season.BossTabNum, Season.BossTabNum);
        Assert.Equal(((byte)1, 0L, 0L), (Season.PrevSeasonReward, Season.SeasonScore, Season.SeasonMaxScore));
        // The 100 samples and Me make 101 places. The two pages must join without a gap or a
        // repeated rank.
        int[] ranks = [.. ((int[])[0, 100]).SelectMany(start =>
            Ask<WorldRaidRankingResp>(new WorldRaidRankingReq { StartRanking = start, RowCount = 99, IsPrevRanking = true }).RankingList!).Select(static row => row.Ranking)];
        Assert.Equal(Enumerable.Range(1, 101), ranks);
        Assert.Equal(1, Ask<WorldRaidSeasonRewardResp>(new WorldRaidSeasonRewardReq()).Rank);
        Assert.Equal(PrizeRules.ByRank(PvPContentsType.WorldRaid, 1)!.WeeklyRewardNum1, Me.Count(9992));
        // The prize of the last season can be fetched once; after that there is none to find.
        Assert.Equal(ResultCode.NotFoundWorldRaidSeasonReward, Refused(new WorldRaidSeasonRewardReq()));
    }

    [Fact]
    public void Damage_that_no_party_could_deal_is_refused()
    {
        string token = Begin();
        Pass(TimeSpan.FromHours(12));
        WorldRaidEndReq Report(long damage) => new() { GameToken = token, AllyStatistics = [new() { Damage = damage }] };
        Assert.Equal(ResultCode.IllegalCondition, Refused(Report(int.MaxValue)));
        // The refused report leaves one entry in Faults. RemoveAll counts it and takes it out in
        // one step.
        Assert.Equal(1, Faults.RemoveAll(static fault => fault.Contains("nobody could have")));
        // The refusal doesn't end the run, so a believable report for the same token is still
        // accepted.
        Assert.Equal(900, Ask<WorldRaidEndResp>(Report(900)).WorldRaidScore);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(2000)]
    public void Every_place_has_a_prize_and_the_first_three_have_their_own_however_few_take_part(int players)
    {
        // Place 0 and the very last place are included, so neither end of the range may lack a
        // prize.
        Assert.All(Enumerable.Range(0, players + 1), rank => Assert.NotNull(PrizeRules.OfShare(rank, players)));
        Assert.All(Enumerable.Range(1, 3), rank => Assert.Equal(PrizeRules.ByRank(PvPContentsType.WorldRaid, rank), PrizeRules.OfShare(rank, players)));
    }

    /// <summary>
    /// Puts a single hero into otherwise empty slots. The place depends on the hero's battle type,
    /// so it can differ from deck to deck.
    /// </summary>
    private WorldRaidPartySaveInfo Deck(int hero)
    {
        var slots = PartyRules.EmptySlots();
        PartyRules.Place(slots, Me.Heroes[hero].HeroId, UnitTable.GetData(Me.Heroes[hero].Unit).eBattleType);
        return new() { Heroes = slots };
    }

    private WorldRaidPartySaveReq Decks(int first, int second, int third) => new() { Deck1 = Deck(first), Deck2 = Deck(second), Deck3 = Deck(third) };

    /// <summary>
    /// Max finds the one hero of a deck wherever it stands, as empty slots hold 0.
    /// </summary>
    private long[] FirstHeroes() =>
        [.. Ask<WorldRaidPartyListResp>(new WorldRaidPartyListReq()).PartyList!.Select(static deck => deck.PartyList!.Max(static hero => hero.HeroId))];

    /// <summary>
    /// Uses up one of the day's entries with each call. Me must own at least three heroes, and
    /// their raised levels are saved before the first request is sent.
    /// </summary>
    private string Begin()
    {
        Me.Profile.Level = 60;
        foreach (var hero in Me.Heroes) (hero.Evolve, hero.Level) = (HeroRules.MaxEvolve, HeroRules.LevelCap(HeroRules.MaxEvolve, 0));
        Save();
        Ask<WorldRaidPartySaveResp>(Decks(0, 1, 2));
        string token = Ask<WorldRaidStartResp>(new WorldRaidStartReq()).GameToken;
        for (int i = 0; i < 2; i++) Ask<WorldRaidStartCompleteResp>(new WorldRaidStartCompleteReq());
        return token;
    }

    /// <summary>
    /// Each number becomes one entry of the statistics, in order. A single number is accepted too,
    /// though a run has three decks.
    /// </summary>
    private WorldRaidEndResp End(string token, params long[] damage) =>
        Ask<WorldRaidEndResp>(new WorldRaidEndReq { GameToken = token, AllyStatistics = [.. damage.Select(static dealt => new PvPGameStatistic { Damage = dealt })] });
}
