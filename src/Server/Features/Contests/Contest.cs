/*
 * Holds the rules that the competition and the death match share, with one static instance for
 * each. Admit checks a player, Charge takes his ticket, Refund gives it back, and Settle moves the
 * scores, writes the logs and pays. The scores belong to the realm's ladder, reached through In,
 * while the record has only settings. Settle must run once for a game, after the seats show who
 * has paid and who has left, since each run moves the ladder again.
 */
using Server.Fights;

namespace Server.Features;

/// <summary>A mode in which players fight each other at the same time, for a place on a weekly ladder.</summary>
internal sealed record Contest(sbyte BattleType, PvPContentsType Prizes, TownContents Hours, DungeonType Type, int Ticket, int EntranceReason, int RewardReason)
{
    public static readonly Contest Competition = new(PartyBattleType.CompetitionPVP, PvPContentsType.CompetitionPVP, TownContents.Competition,
        DungeonType.Competition, ItemCode.CompetitionTicket, Reason.CompetitionPvPEntrance, Reason.CompetitionPvPReward);

    public static readonly Contest DeathMatch = new(PartyBattleType.DeathMatch, PvPContentsType.DeathMatch, TownContents.DeathMatch,
        DungeonType.DeathMatch, ItemCode.DeathMatchTicket, Reason.DeathMatchEntrance, Reason.DeathMatchReward);

    private const int LogLength = 20;

    /// <summary>The sample players range from a little below the first score into the highest grade.</summary>
    private const double WeakestShare = 0.8, StrongestShare = 2.2;

    /// <summary>
    /// Squaring the strength keeps the middle of the field low: strength 0.5 gives 0.8 + 1.4 * 0.25
    /// = 1.15 times the first score, where a straight line would give 1.5.
    /// </summary>
    private readonly RankedMode mode = new(Prizes, static () => ContestRules.FirstScore,
        static strength => (long)(ContestRules.FirstScore * double.Lerp(WeakestShare, StrongestShare, strength * strength)));

    public byte PartyType => PartyRules.TypeOf(Type);

    /// <summary>
    /// Refuses other battle types, so callers may take whatever isn't the one contest for the
    /// other.
    /// </summary>
    public static Contest Of(sbyte battleType) =>
        battleType == Competition.BattleType ? Competition : battleType == DeathMatch.BattleType ? DeathMatch : throw Refuse(ResultCode.InvalidParameter);

    public ScoreLadder In(Realm realm) => mode.In(realm);

    public int ScoreOf(Player player) => (int)In(player.Realm).Of(player.Id).Score;

    /// <summary>The newest first.</summary>
    public List<ContestGame> GamesOf(Player player) => player.Own<ContestLog>().Games.FindAll(game => game.BattleType == BattleType);

    /// <summary>
    /// Takes nothing: the ticket is only counted here and paid in Charge.
    /// </summary>
    public void Admit(Player player)
    {
        Require(In(player.Realm).IsOpen, ResultCode.PvPSeasonOff);
        Require(OpeningHours.IsOpen(Hours, player.Realm.Now), ResultCode.ContentsNotOpen);
        Require(player.Count(Ticket) > 0, ResultCode.InsufficientEntryTicket);
    }

    /// <summary>Sample players for one who has waited in vain: those whose score is nearest to his.</summary>
    public IEnumerable<Player> StandIns(Player waiting) => In(waiting.Realm).Near(waiting.Id).Where(static other => other.IsSample);

    public void Describe(Player player, PlayerProfile profile)
    {
        var ladder = In(player.Realm);
        // Without a result from an earlier season the former rank is 0.
        var (standing, rank, before) = (ladder.Of(player.Id), ladder.RankOf(player.Id), ladder.LastResult(player.Id)?.Rank ?? 0);
        if (this == DeathMatch) (profile.DMatchScore, profile.DMatchPrevRank) = ((int)standing.Score, before);
        else (profile.CPvPScore, profile.CPvPRank, profile.CPvPPrevRank, profile.CPvPWinningStreak) = ((int)standing.Score, rank, before, standing.StraightWins);
    }

    public void Charge(Player player, DungeonTable stage, Seat seat)
    {
        player.Pay(Ticket, 1, EntranceReason);
        player.Report(new GameStarted(stage, player.ChooseParty(PartyType, seat.Member.PartyIndex)));
    }

    public void Refund(Player player) => player.Grant(Ticket, 1, EntranceReason);

    /// <summary>
    /// Moves the scores, pays and writes the logs, and fills each seat's line. A team's score is its mean. Who has left
    /// before the end has lost and gets nothing; who has never paid isn't counted.
    /// </summary>
    public void Settle(Realm realm, DungeonTable stage, List<Seat> seats, FightOutcome outcome)
    {
        var ladder = In(realm);
        var counted = seats.FindAll(static seat => seat.IsStandIn || seat.HasPaid);
        // Has to be read before any score moves; the change of rank is worked out from it below.
        var ranks = counted.ToDictionary(static seat => seat.UserId, seat => ladder.RankOf(seat.UserId));
        // Both means are taken before the first Count, so everybody's change rests on the same
        // figures. They cover all seats, even uncounted ones, and drop fractions: 1000 and 1001
        // give 1000. Each team needs at least one seat, because Average throws on an empty one.
        int scoreA = MeanScore(teamA: true), scoreB = MeanScore(teamA: false);
        foreach (var seat in counted)
        {
            // Any outcome but TeamA is a win for the other team.
            bool won = !seat.HasLeft && seat.IsATeam == (outcome.WinsTeam == FightOutcome.TeamA);
            int change = ladder.Count(seat.UserId, won, seat.IsATeam ? ScoreRules.Change(scoreA, scoreB, won) : ScoreRules.Change(scoreB, scoreA, won));
            (seat.Line.IsWinner, seat.Line.ScoreDelta, seat.Line.AvgTeamScoreA, seat.Line.AvgTeamScoreB) = (won, change, scoreA, scoreB);
        }
        // Needs a loop of its own: a rank depends on the scores of others and is final only when
        // all have moved.
        foreach (var seat in counted)
        {
            var (line, standing, rank) = (seat.Line, ladder.Of(seat.UserId), ladder.RankOf(seat.UserId));
            (line.Score, line.WinningStreak, line.Ranking) = ((int)standing.Score, standing.StraightWins, rank);
            // Climbing from 12 to 9 gives 3. Who had no rank before gets 0 instead of a huge fall.
            line.RankingDelta = ranks[seat.UserId] > 0 ? ranks[seat.UserId] - rank : 0;
        }
        // Comes after the ladder has moved, so the log shows the new scores.
        var game = ContestGame.Of(BattleType, realm, seats, outcome, ladder);
        foreach (var seat in counted.Where(static seat => !seat.IsStandIn))
        {
            var player = realm.Players[seat.UserId];
            // Leaves the 19 newest games of this contest, so the insert makes 20 at most. Games of
            // the other contest stay untouched.
            player.Own<ContestLog>().Games.RemoveAll(GamesOf(player).Skip(LogLength - 1).Contains);
            player.Own<ContestLog>().Games.Insert(0, game);
            // Who has left keeps the game in his log but isn't paid.
            if (!seat.HasLeft) seat.Rewards = Pay(player, stage, seat);
        }

        int MeanScore(bool teamA) => (int)seats.Where(seat => seat.IsATeam == teamA).Average(seat => ladder.Of(seat.UserId).Score);
    }

    private Rewards Pay(Player player, DungeonTable stage, Seat seat)
    {
        // Score and rank are those after the game, so the seat's line must be filled before this
        // is called.
        var row = PrizeRules.Of(Prizes, seat.Line.Score, seat.Line.Ranking) ?? throw Refuse(ResultCode.NotFoundKey);
        var rewards = player.Grant(row.RewardItemIndex, seat.Line.IsWinner ? row.PvPWinBattleCoin : row.PvPDefeatBattleCoin, RewardReason);
        if (seat.Line.IsWinner) player.Report(new GameWon(stage, player.Preset(seat.Member.PartyIndex), new(), 0, rewards));
        return rewards;
    }
}
