/*
 * Plays matched fights between logged-in players, from the search through loading, barriers and
 * the referee's decision to scores, prizes and season rewards. Meet pairs two players, Load starts
 * the game and reports members as ready, LogOn and Reach take them through the fight, and Fight
 * chains these for tests that begin in mid-battle. The order matters, since a party id comes from
 * the match and a game token from the start. Messages pushed to players are consumed as they are
 * read, so each check sees only what came since the last.
 */
using Server.Features;

namespace Server.Tests.Features;

public class ContestTests : RoomWorld
{
    private const int CompetitionStage = 410001, DeathMatchStage = 900001;
    private const sbyte Ready = 101, Start = 102, Round = 106;

    private static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    private static MatchingRegistReq Duel => new() { BattleType = PartyBattleType.CompetitionPVP, BattleIndex = CompetitionStage, Difficulty = 1, BattleTypeMatching = 1 };

    /// <summary>
    /// The team size counts the players on one side: 1 pairs two players, 2 makes a party of four,
    /// and 4 is refused as a parameter.
    /// </summary>
    private static UserPartyMatchReq Search(sbyte teamSize) =>
        new() { BattleType = PartyBattleType.DeathMatch, BattleIndex = DeathMatchStage, Difficulty = 1, BattleTypeMatching = teamSize };

    [Fact]
    public void A_duel_moves_both_scores_is_logged_for_both_and_pays_once_in_the_next_season()
    {
        var rival = LogIn("rival");
        foreach (var player in (Player[])[Me, rival]) Ask<MatchingRegistResp>(Duel, player);
        int room = Invited();
        Enter(room, Me, rival);
        Begin(room, Me, rival);
        Decide(teamAWins: true);
        Assert.Equal((10, 3), (ResultOf(room).Rewards!.KnightMedal, ResultOf(room, rival).Rewards!.KnightMedal));

        // The restart comes before ranking and log are read, so both have to outlive the server
        // that ran the duel.
        Restart();
        var ranking = Ask<PvPGameRankingResp>(new PvPGameRankingReq { BattleType = PartyBattleType.CompetitionPVP, RowCount = 100 }).RankingList!;
        var log = Ask<PvPGameUserLogResp>(new PvPGameUserLogReq { BattleType = PartyBattleType.CompetitionPVP }, rival).LogList!;
        // The scores move by the same amount in opposite directions, 16 up and 16 down around
        // 1000.
        Assert.Equal([(Me.Id, 1016), (rival.Id, 984)], ranking.Select(static row => (row.UserId, row.SeasonScore)));
        Assert.Equal([(Me.Id, 1016), (rival.Id, 984)], log.Select(static line => (line.UserId, line.Score)));
        var heroes = new PvPGameHeroLogReq { BattleType = PartyBattleType.CompetitionPVP, BattleIdx = log[0].BattleIdx };
        Assert.Contains(Ask<PvPGameHeroLogResp>(heroes).LogList!, hero => hero.UserId == rival.Id && hero.Damage == ScriptedReferee.FullHp);
        // The hero log is open to those who fought; an outsider with the right battle index gets
        // the answer for an unknown key.
        Assert.Equal(ResultCode.NotFoundKey, Refused(heroes, LogIn("stranger")));

        // Moves the clock exactly to the end of the season. Duels are closed from that moment,
        // while the reward is claimed only after the settlement time has passed as well.
        Pass(Season.Weekly(Realm.Now).End - Realm.Now);
        Assert.Equal(ResultCode.PvPSeasonOff, Refused(Duel));
        Pass(Season.Settlement);
        var claim = new PvPGameSeasonRewardReq { BattleType = PartyBattleType.CompetitionPVP };
        Assert.Equal(200, Ask<PvPGameSeasonRewardResp>(claim).Rewards!.KnightMedal);
        Assert.Equal(ResultCode.NotFoundCompetitionPvpSeasonReward, Refused(claim));
    }

    [Fact]
    public void A_death_match_is_refused_without_a_ticket_for_odd_teams_and_out_of_its_hours()
    {
        Assert.Equal(ResultCode.InvalidParameter, Refused(Search(4)));
        // Takes all five tickets, so that the next search fails for want of one.
        Me.Pay(ItemCode.DeathMatchTicket, 5, Reason.None);
        Assert.Equal(ResultCode.InsufficientEntryTicket, Refused(Search(2)));
        Pass(TimeSpan.FromHours(3));
        // The test hands out no ticket in between, yet the answer names the opening hours, so
        // these are judged ahead of the ticket.
        Assert.Equal(ResultCode.ContentsNotOpen, Refused(Search(2)));
    }

    [Fact]
    public void Sample_players_fill_the_teams_and_are_announced_as_absent_once_the_game_listens()
    {
        AddSamplePlayers(10);
        Ask<UserPartyMatchResp>(Search(2));
        Pass(10 * second);
        var match = Assert.Single(Pushed<UserPartyMatchResult>());
        // Members alternate between the teams, so a party of four reads A, B, A, B, with the
        // searching player first.
        Assert.Equal([true, false, true, false], match.Party!.BattleProfiles!.Select(static member => member.IamATeam));
        Assert.Equal(match.Party.Members, match.MSkillBArrays!.Select(static setUp => setUp.UserId));
        Assert.Equal(ResultCode.AlreadyMultiPlayMatched, Refused(new UserPartyMatchCancelReq()));
        // The samples' absence is held back until the game has been started and the player has
        // reported ready; only then does a leave arrive for each member after the first.
        Assert.Empty(Pushed<UserPartyLeave>());
        Load(match.Party.Id, Me);
        Assert.Equal(match.Party.Members!.Skip(1), Pushed<UserPartyLeave>().Select(static leave => leave.UserId));
    }

    [Fact]
    public void Barriers_wait_for_everybody_and_the_referee_decides_whatever_the_leader_reports()
    {
        var (party, rival) = Meet();
        // Only the leader may start the game, and the rival is not the leader.
        Assert.Equal(ResultCode.IllegalCondition, Refused(new MultiplayGameStartReq { PartyId = party }, rival));
        string token = Load(party, Me, rival);
        Assert.False(LogOn(party, LogIn("stranger")));
        Assert.True(LogOn(party, Me));
        Reach(party, Ready, Me);
        Assert.Empty(Released(Me));
        Assert.True(LogOn(party, rival));
        // The rival reports Round without having sent Ready or Start. Together with the leader's
        // reports this opens Ready and Start, but Round opens only when the rival reports it
        // again.
        Reach(party, Round, rival);
        Reach(party, Start, Me);
        Reach(party, Round, Me);
        Assert.Equal([Ready, Start], Released(rival));
        Reach(party, Round, rival);
        Assert.Equal([Round], Released(rival));
        Assert.Equal((4, 1), (rival.Count(ItemCode.DeathMatchTicket), rival.Record.ValueOf(AchievementContents.D_AllPVP_Try)));

        Decide(teamAWins: false);
        // A decision alone is not announced at once; it waits for the leader's report or, as the
        // next test shows, for some seconds to pass.
        Assert.Empty(Pushed<MultiplayGameEndNoti>());
        // The report claims a win for the leader's team and is sent twice. The outcome still
        // follows the referee, and each player is told once.
        for (int i = 0; i < 2; i++) Ask<MultiplayGameEndResp>(new MultiplayGameEndReq { PartyId = party, GameToken = token, WinsTeam = 1, Complete = true });
        var (lost, won) = (Assert.Single(Pushed<MultiplayGameEndNoti>()), Assert.Single(Pushed<MultiplayGameEndNoti>(rival)));
        Assert.Equal((false, -16, true, 1016, 10), (lost.IsWinner, lost.DeathMatchScoreDelta, won.IsWinner, won.DeathMatchScore, rival.Count(ItemCode.DeathMatchCoin)));

        Pass(TimeSpan.FromDays(7));
        for (int i = 0; i < 2; i++) Ask<PvPGameRecordResp>(new PvPGameRecordReq { BattleType = PartyBattleType.DeathMatch });
        Assert.Equal(2, Mailboxes.Waiting(Me).Count(static mail => mail.Type == (int)MailType.DeathMatchReward));
    }

    [Fact]
    public void A_leader_who_drops_out_is_replaced_and_has_lost_and_the_outcome_comes_without_a_report()
    {
        var (party, rival) = Fight();
        // Reads and drops earlier leader changes, so that the single one expected below is the one
        // caused by the drop.
        Pushed<UserPartyLeaderChange>(rival);
        Drop(party, Me);
        Assert.Equal((Me.Id, rival.Id), (Assert.Single(Pushed<UserPartyLeave>(rival)).UserId, Assert.Single(Pushed<UserPartyLeaderChange>(rival)).LeaderId));
        Assert.False(LogOn(party, Me));
        Decide(teamAWins: true);
        Pass(5 * second);
        Assert.False(Assert.Single(Pushed<MultiplayGameEndNoti>(rival)).IsWinner);
        // The leader's team won by the referee's decision, but whoever dropped out is booked with
        // a loss and gets no coins.
        Assert.Equal((1, 0), (Contest.DeathMatch.In(Realm).Of(Me.Id).Lost, Me.Count(ItemCode.DeathMatchCoin)));
        Ask<MultiplayGameLogoffAck>(new MultiplayGameLogoffReq { PartyId = party }, rival);
        // The referee is closed once the last member has logged off.
        Assert.False(Referee.IsOpen);
    }

    [Fact]
    public void A_fight_that_ends_with_its_server_costs_nothing()
    {
        var (_, rival) = Fight();
        Assert.Equal(4, rival.Count(ItemCode.DeathMatchTicket));
        Restart();
        Pass(second);
        // The rival is looked up by id in the restarted realm. Both tickets are back: 4 during the
        // fight, 5 again afterwards.
        Assert.Equal((5, 5), (Me.Count(ItemCode.DeathMatchTicket), Realm.Players[rival.Id].Count(ItemCode.DeathMatchTicket)));
    }

    [Fact]
    public void A_dead_referee_gives_the_tickets_back()
    {
        var (_, rival) = Fight();
        // Empties the rival's messages, so that the barrier found below was sent after the referee
        // died.
        Heard(rival);
        Referee.IsDead = true;
        Pass(second);
        Faults.Clear();
        // Waiting players are released by a barrier marked as failed, and the party is dissolved
        // along with the refund.
        Assert.False(Assert.Single(Heard(rival).OfType<MultiplayGameBarrierComplete>()).Result);
        Assert.Equal((5, null), (rival.Count(ItemCode.DeathMatchTicket), MatchParty.Of(rival)));
    }

    [Fact]
    public void Who_never_finishes_loading_is_left_behind()
    {
        var (party, rival) = Meet();
        string token = Load(party, Me);
        // One member is still loading, so nothing is announced until the timeout; then the fight
        // goes on without the rival, whose late report finds no game server.
        Assert.Empty(Pushed<MultiplayGameReadyComplete>());
        Pass(MultiPlayConst.LoadingTimeOut * second);
        Assert.Equal([rival.Id], Assert.Single(Pushed<MultiplayGameReadyComplete>()).Dropped);
        Send(new MultiplayGameReady { PartyId = party, GameToken = token }, rival);
        Assert.False(Pushed<MultiplayGameReadyComplete>(rival)[^1].FoundGameServer);
    }

    private (int Party, Player Rival) Meet()
    {
        var rival = LogIn("rival");
        foreach (var player in (Player[])[Me, rival]) Ask<UserPartyMatchResp>(Search(1), player);
        Pass(second);
        return (Pushed<UserPartyMatchResult>()[0].Party!.Id, rival);
    }

    /// <summary>
    /// Leaves both players past the Round barrier with their tickets charged. The leader passes
    /// Start alone before both report Round, since barriers open in order.
    /// </summary>
    private (int Party, Player Rival) Fight()
    {
        var (party, rival) = Meet();
        Load(party, Me, rival);
        Assert.True(LogOn(party, Me) && LogOn(party, rival));
        Reach(party, Start, Me);
        Reach(party, Round, Me, rival);
        return (party, rival);
    }

    /// <summary>
    /// The first player, as leader, starts the game whatever members are passed; a player left out
    /// of the list stays in the loading state. The token comes from the pushed start message and is
    /// shared by the whole party.
    /// </summary>
    private string Load(int party, params Player[] members)
    {
        Ask<MultiplayGameStartResp>(new MultiplayGameStartReq { PartyId = party });
        string token = Assert.Single(Pushed<MultiplayGameStart>()).GameToken;
        foreach (var member in members) Send(new MultiplayGameReady { PartyId = party, GameToken = token }, member);
        return token;
    }

    private bool LogOn(int party, Player member) => Ask<MultiplayGameLogonAck>(new MultiplayGameLogonReq { PartyId = party }, member).Result;

    private void Reach(int party, sbyte barrier, params Player[] members)
    {
        foreach (var member in members) Send(new MultiplayGameBarrier { PartyId = party, Type = barrier }, member);
    }

    /// <summary>
    /// Reading consumes the messages, so a second call yields only barriers opened since the first.
    /// </summary>
    private List<sbyte> Released(Player member) => [.. Heard(member).OfType<MultiplayGameBarrierComplete>().Select(static barrier => barrier.Type)];
}
