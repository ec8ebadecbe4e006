/*
 * Takes a grand arena match from the offer of opponents to its score and reward. Match stores the
 * offered ids, Start opens the game and notes the opponent, ArenaGames.UseTicket takes the ticket,
 * and End closes the match and keeps its outcome. These steps share the player's ArenaRecord,
 * where IsFighting marks a match that is paid for but not yet scored. LoseAbandoned settles such a
 * match as a loss before new opponents are offered or when a game starts. Scores and ranks live in
 * the ScoreLadder of the current season.
 */
namespace Server.Features;

/// <summary>The grand arena: matches against the stored decks of players with a similar score. Only the attacker's score moves.</summary>
internal sealed class ArenaMatches : Feature
{
    /// <summary>
    /// LogLength counts the newest line too: Count puts it in front of at most 29 older ones.
    /// </summary>
    private const int LogLength = 30, Candidates = 12, WeakestScore = 800, ScoreSpan = 1400;

    /// <summary>
    /// The last function turns a strength into a score: 0 gives 800, 0.5 gives 1500 and 1 gives
    /// 2200, with any fraction cut off.
    /// </summary>
    public static readonly RankedMode Mode =
        new(PvPContentsType.GrandArena, static () => ArenaRules.StartScore, static strength => WeakestScore + (long)(ScoreSpan * strength));

    protected override void Open()
    {
        On<GrandArenaSeasonReq>((player, _) => SeasonOf(player, Mode.In(Realm)));
        On<GrandArenaMatchReq>((player, _) => Match(player));
        On<GrandArenaStartReq>(Start);
        On<GrandArenaResumeReq, GrandArenaResumeResp>(Resume);
        On<GrandArenaEndReq>(End);
        On<GrandArenaGameLogReq>((player, _) => new GrandArenaGameLogResp { LogList = player.Own<ArenaRecord>().Log });
        On<GrandArenaRankingReq>((_, request) => Ranking(Mode.In(Realm), request));
        On<GrandArenaSeasonRewardReq>((player, _) => PaySeason(player));
        When<GameStarted>((player, _) => LoseAbandoned(player));
    }

    private static GrandArenaSeasonResp SeasonOf(Player player, ScoreLadder ladder)
    {
        // Last is null for a player without a previous result, and the answer then shows rank and
        // score as 0.
        var (own, last) = (ladder.Of(player.Id), ladder.LastResult(player.Id));
        return new()
        {
            SeasonNum = ladder.Season.Number, SeasonStartTime = ladder.Season.Start, SeasonEndTime = ladder.Season.End, PrevSeasonCalcTime = ladder.Season.Start,
            Ranking = ladder.RankOf(player.Id), SeasonScore = (int)own.Score, Wins = own.Won, Loses = own.Lost,
            PrevRanking = last?.Rank ?? 0, PrevSeasonScore = (int)(last?.Score ?? 0), PrevSeasonReward = Flag(ladder.RewardWaits(player.Id)),
        };
    }

    private GrandArenaMatchResp Match(Player player)
    {
        // Comes first because the loss can move the player's score, and with it the opponents who
        // count as near.
        LoseAbandoned(player);
        var ladder = Mode.In(Realm);
        Require(ladder.IsOpen, ResultCode.GrandArenaSeasonOff);
        // The first twelve who can fight are shuffled before the final few are taken, so repeated
        // requests at the same score can offer different opponents.
        var opponents = Chance.Shuffled(ladder.Near(player.Id).Where(CanFight).Take(Candidates)).Take(ArenaRules.Opponents).ToList();
        // Start accepts only these ids, and empties the list, so one offer serves one match.
        player.Own<ArenaRecord>().Offered = opponents.ConvertAll(static other => other.Id);
        return new() { MatchingList = opponents.ConvertAll(other => RowOf(other, ladder)) };
    }

    private GrandArenaStartResp Start(Player player, GrandArenaStartReq request)
    {
        var (own, opponent) = (player.Own<ArenaRecord>(), Players.Find(request.OpponentId));
        Require(opponent is not null && own.Offered.Contains(opponent.Id) && CanFight(opponent), ResultCode.GrandArenaNotFoundOpponent);
        // The record is overwritten only after the game has started. Until then it still describes
        // the previous match, whose opponent and season LoseAbandoned needs to score it.
        var game = player.StartGame(DungeonTable.GetData(ArenaRules.Stage), ArenaTeam.Of(player).Decks[0]);
        var ladder = Mode.In(Realm);
        var profile = ladder.RowOf<GrandArenaBattleProfile>(opponent);
        profile.DeckList = [.. ArenaTeam.Of(opponent).Decks.Select(opponent.DeckInfo)];
        (own.Token, own.Outcome, own.Offered) = (game.Token, null, []);
        // A snapshot: Count scores and logs the match with these values, even if the opponent's
        // score, name or decks change while it is fought.
        own.Opponent = new(opponent.Id, profile.NickName, profile.Image, profile.Level, profile.DeckList.Sum(static deck => deck.BattlePower), profile.SeasonScore);
        own.Season = ladder.Season.Number;
        return new() { GameToken = game.Token, OpponentProfile = profile };
    }

    /// <summary>The link may also have broken between the end and its answer.</summary>
    private static void Resume(Player player, GrandArenaResumeReq request)
    {
        var own = player.Own<ArenaRecord>();
        Require(own.Token == request.GameToken, ResultCode.NotFoundKey);
        // A match with an outcome has had its game closed, so the game is looked up only while
        // there is none.
        if (own.Outcome is null) player.GameOf(request.GameToken);
    }

    private GrandArenaEndResp End(Player player, GrandArenaEndReq report)
    {
        var own = player.Own<ArenaRecord>();
        Require(own.Token == report.GameToken, ResultCode.NotFoundKey);
        // Close runs once for each match; a repeated report finds the stored outcome and neither
        // scores nor pays again.
        var outcome = own.Outcome ??= Close(player, report);
        return new()
        {
            GrandArenaScore = outcome.Score, GrandArenaScoreDelta = outcome.Gained, GrandArenaRank = outcome.Rank, Rewards = outcome.Rewards,
        };
    }

    private ArenaOutcome Close(Player player, GrandArenaEndReq report)
    {
        var game = player.GameOf(report.GameToken);
        bool[] rounds = [report.Round1, report.Round2, report.Round3];
        bool won = rounds.Count(static round => round) >= ArenaRules.RoundsToWin, hadThirdRound = report.Round1 != report.Round2;
        // The third round is fought only if the first two were split. Won, lost, won is a valid
        // report; won in all three is refused, because the first two already agree. Complete must
        // match the counted result, and a win cannot also be a surrender.
        Require(report.Complete == won && !(won && report.GiveUp) && (hadThirdRound || !report.Round3));
        // A match that reaches its end without having paid pays now. This must precede Count,
        // because UseTicket sets IsFighting and Count clears it.
        if (!game.IsTicketUsed) GameKind.Of(game.Stage).UseTicket(player, game);
        player.CloseGame(game.Token, fightsWon: rounds.Count(static round => round));
        // Scored before the ladder is read below, so the outcome, and the prize chosen from it,
        // use the new score and rank.
        int gained = Count(player, won, rounds);
        if (won) player.Report(new DuelWon(game.Stage));
        var ladder = Mode.In(Realm);
        var (score, rank) = ((int)ladder.Of(player.Id).Score, ladder.RankOf(player.Id));
        var prize = PrizeRules.Of(Mode.Type, score, rank) ?? throw Refuse(ResultCode.NotFoundKey);
        return new(score, gained, rank, player.Grant(prize.RewardItemIndex, won ? prize.PvPWinBattleCoin : prize.PvPDefeatBattleCoin, Reason.GrandArenaReward));
    }

    /// <summary>A match that was paid for and never reported is lost, and brings nothing.</summary>
    private void LoseAbandoned(Player player)
    {
        if (player.Own<ArenaRecord>() is not { IsFighting: true } own) return;
        Count(player, won: false, [false, false, false]);
        // Count has already cleared IsFighting, so the loss is not counted twice. Clearing the
        // token makes a late report of this match fail the check in End.
        own.Token = "";
    }

    /// <summary>A match that has outlasted its season moves no score.</summary>
    private int Count(Player player, bool won, bool[] rounds)
    {
        var (own, ladder) = (player.Own<ArenaRecord>(), Mode.In(Realm));
        // Start sets the opponent before a ticket can be taken, so it is present whenever a match
        // is scored.
        var other = own.Opponent!;
        // The change is worked out from the player's score now and the opponent's score at the
        // start. If the season has changed since then, it is 0, but the match is still logged.
        int gained = own.Season == ladder.Season.Number ? ladder.Count(player.Id, won, ScoreRules.Change(ladder.Of(player.Id).Score, other.Score, won)) : 0;
        // Built after the ladder has counted, so MyScore already includes MyScoreDelta.
        GrandArenaGameLog line = new()
        {
            UserId = player.Id, GameTime = Now, IsWinner = Flag(won), MyScore = ladder.Of(player.Id).Score, MyScoreDelta = gained,
            TUserId = other.Id, TName = other.Name, TImage = other.Image, TLevel = other.Level, TBattlePower = other.BattlePower,
            Round1 = Flag(rounds[0]), Round2 = Flag(rounds[1]), Round3 = Flag(rounds[2]),
        };
        (own.IsFighting, own.Log) = (false, [line, .. own.Log.Take(LogLength - 1)]);
        return gained;
    }

    private GrandArenaSeasonRewardResp PaySeason(Player player)
    {
        var (result, rewards) = Mode.In(Realm).PayReward(player, Reason.GrandArenaSeasonReward, ResultCode.NotFoundGrandArenaSeasonReward);
        return new() { Rank = result.Rank, Score = (int)result.Score, Rewards = rewards };
    }

    private static GrandArenaRankingResp Ranking(ScoreLadder ladder, GrandArenaRankingReq request) =>
        new() { RankingList = [.. ladder.Page(request.StartRanking, request.RowCount).Select(player => RowOf(player, ladder))] };

    private static GrandArenaRankingInfo RowOf(Player player, ScoreLadder ladder) =>
        player.Listed((ladder.RankOf(player.Id), ladder.Of(player.Id).Score), () =>
        {
            var (row, team) = (ladder.RowOf<GrandArenaRankingInfo>(player), ArenaTeam.Of(player));
            row.PartyList = [.. team.Decks.Select(player.DeckBrief)];
            (row.HiddenHeroes, row.HiddenHeroesPaid) = (team.Hidden, team.HiddenPaid);
            return row;
        });

    /// <summary>
    /// Each deck needs at least one member who still exists. The rule binds both sides: opponents
    /// in Match and Start, and the player himself in ArenaGames.Admit.
    /// </summary>
    public static bool CanFight(Player player) => ArenaTeam.Of(player).Decks.TrueForAll(deck => player.Members(deck).Count > 0);

    private static byte Flag(bool isSet) => (byte)(isSet ? 1 : 0);
}

[Saved("gladiator")]
internal sealed class ArenaRecord
{
    public List<long> Offered { get; set; } = [];
    public List<GrandArenaGameLog> Log { get; set; } = [];

    // The last match that he began. It has an outcome once it is over, which a repeated report is told again.
    public string Token { get; set; } = "";
    /// <summary>
    /// The season in which the match began; Count compares it with the current one.
    /// </summary>
    public int Season { get; set; }
    public ArenaOpponent? Opponent { get; set; }
    /// <summary>
    /// True from the payment of the ticket until Count has scored the match.
    /// </summary>
    public bool IsFighting { get; set; }
    public ArenaOutcome? Outcome { get; set; }
}

internal sealed record ArenaOpponent(long Id, string Name, int Image, int Level, int BattlePower, long Score);

/// <summary>
/// Kept in the record together with its rewards, so that a repeated report gets the same answer.
/// </summary>
internal sealed record ArenaOutcome(int Score, int Gained, int Rank, Rewards Rewards);

/// <summary>A match's ticket is taken when its first round begins.</summary>
internal sealed class ArenaGames : GameKind
{
    protected override DungeonType Type => DungeonType.GrandArena;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        Require(ArenaMatches.Mode.In(player.Realm).IsOpen, ResultCode.GrandArenaSeasonOff);
        Require(ArenaMatches.CanFight(player), ResultCode.IllegalCondition);
        // Only checks that a ticket is there; UseTicket takes it later.
        Require(player.Count(ItemCode.GrandArenaTicket) > 0, ResultCode.InsufficientEntryTicket);
    }

    public override void UseTicket(Player player, OpenGame game)
    {
        var own = player.Own<ArenaRecord>();
        // Only the match begun last can be paid for, since IsFighting refers to the opponent and
        // season now in the record.
        Require(own.Token == game.Token, ResultCode.IllegalCondition);
        player.Pay(ItemCode.GrandArenaTicket, 1, Reason.GrandArenaEnter);
        // Set after the payment, so a payment that throws does not leave a match to be counted as
        // lost.
        own.IsFighting = true;
    }

    /// <summary>A match ends by a message of its own.</summary>
    public override GameEndResp End(Player player, OpenGame game, GameEndReq report) => throw Refuse(ResultCode.IllegalCondition);
}
