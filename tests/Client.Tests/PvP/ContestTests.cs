/*
 * Checks three separate parts of the contests between players: loading the battle log, seating the
 * members of a party by team, and finding the grade for a score. The log test plays the server and
 * answers the requests one after the other.
 */
using Client.Tests.Net;
using Halvex;
using Qel;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.PvP;

public class ContestTests : RequestWorld
{
    [Fact]
    public void A_refused_line_of_heroes_does_not_keep_the_log_from_showing()
    {
        ClientCoroutine.Start(task => CompetitionPvP.RequestLogs(task, Call));
        // Battle 5 is listed twice, yet it takes one key in the log and one request for heroes, so
        // asked[0] is for 5 and asked[1] for 9.
        Reply<PvPGameUserLogReq>(new PvPGameUserLogResp { Result = true, LogList = [new() { BattleIdx = 5 }, new() { BattleIdx = 5 }, new() { BattleIdx = 9 }] });
        var asked = Asked<PvPGameHeroLogReq>();
        Answer(asked[0], new PvPGameHeroLogResp { Result = true, LogList = [new()] });
        Step();
        // The callback has to wait until the second request has its answer too, even a refusal.
        Assert.Equal(0, Calls);
        No<PvPGameHeroLogResp>(ResultCode.NotFoundKey).InResponseOf(asked[1]).Post();
        Deliver();
        Step();
        var pvp = CompetitionPvP.instance;
        Assert.Equal((1, false), (Calls, pvp.RefreashLog));
        Assert.Equal([5, 9], pvp.Repository.PvPLog.Keys);
        Assert.Equal([5], pvp.Repository.PvPLog_hero.Keys);
    }

    [Fact]
    public void Each_team_of_a_party_numbers_its_members()
    {
        LoadTables();
        var battle = Qel.Logics.Battle.instance;
        // Ids run from 1, so 2 and 3 are team A, 1 and 4 team B. Counting starts at 0 in either
        // team, which gives 0, 0, 1, 1 in the order of the list.
        List<PlayerProfile> members = [.. "BAAB".Select(static (team, i) => new PlayerProfile { UserProfile = new() { Id = i + 1 }, IamATeam = team == 'A' })];
        battle.SetUserParty(new() { Id = 77, LeaderId = 2, BattleProfiles = members }, [new() { UserId = 2 }], [new() { UserId = 3, IsReady = true }], byTeams: true);
        Assert.Equal([(0, false), (0, false), (1, true), (1, false)], battle.Players.Select(static player => (player.StageIndex, player.IsReady)));
        Assert.Equal((77, 2), (battle.PartyID, battle.LeaderID));
    }

    /// <summary>
    /// Grade 2 starts at 1200. A negative score still gets the lowest grade, and the last one is
    /// larger than an int can hold.
    /// </summary>
    [Theory]
    [InlineData(-5, 1)]
    [InlineData(1199, 1)]
    [InlineData(1200, 2)]
    [InlineData(5_000_000_000, 6)]
    public void Every_score_has_a_grade(long score, int grade)
    {
        LoadTables();
        foreach (var row in new[] { CompetitionPvP.GetPvPPrizeTableOfGrade(score), DeathMatch.GetPvPPrizeTableOfGrade(score) })
            Assert.Equal((grade, SeasonRewardType.Grade), (row!.Grade, row.eRewardType));
    }
}
