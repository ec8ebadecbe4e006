/*
 * Runs ranked duels against stored parties, from the offer of opponents to the daily season prize.
 * Match stores the offered ids, Start accepts only one of them and notes token and opponent on the
 * Duelist, and End settles that duel once. DuelGames.UseTicket marks the duel as fighting in
 * between, and Count clears the mark, whether the duel was reported or abandoned. The Ladder holds
 * the order of all players and outlives the season, while SettleSeason resets the win counts and
 * leaves a prize to be collected.
 */
namespace Server.Features;

/// <summary>Occupation: duels against the parties of those who stand near on the ladder, and a prize for each day on which one has fought.</summary>
internal sealed class Duels : Feature
{
    private const int LogLength = 30, PageLength = 100;

    /// <summary>Opponents come from this share of the ranks above, and from a few below.</summary>
    private const int ReachDivisor = 3, RanksBelow = 2;

    protected override void Open()
    {
        On<PvPSeasonReq>((player, _) => SeasonOf(player));
        On<PvPMatchReq>((player, _) => Match(player));
        On<PvPStartReq>(Start);
        On<PvPEndReq>(End);
        On<PvPLogReq>((player, _) => new PvPLogResp { List = player.Own<Duelist>().Log });
        On<PvPRankingReq>(Ranking);
        On<PvPGameSeasonRewardReq>(PaySeason);
        When<GameStarted>((player, _) => LoseAbandoned(player));
        At("occupation", static last => Season.Daily(last).NextStart, SettleSeason);
    }

    private PvPSeasonResp SeasonOf(Player player)
    {
        var duelist = player.Own<Duelist>();
        return new()
        {
            SeasonEndTime = Season.Daily(Now).End, PvPRank = Ladder.With(player).RankOf(player.Id), Won = duelist.Won, Lost = duelist.Lost,
            StraightWins = duelist.StraightWins, PrevSeasonRank = duelist.PrevSeasonRank, PrevSeasonReward = duelist.RewardWaits,
        };
    }

    private PvPMatchResp Match(Player player)
    {
        Require(Season.Daily(Now).IsOpenAt(Now), ResultCode.PvPSeasonOff);
        LoseAbandoned(player);
        var (ladder, duelist) = (Ladder.With(player), player.Own<Duelist>());
        // The window reaches at least Opponents ranks up, but not past the top. If Opponents is 3,
        // rank 30 looks 10 up and 2 down, ranks 20 to 32, himself filtered out. Rank 1 has nobody
        // above, so the line below widens the lower side to 3.
        int rank = ladder.RankOf(player.Id), above = Math.Min(rank - 1, Math.Max(DuelRules.Opponents, rank / ReachDivisor));
        var near = ladder.Places.Skip(rank - 1 - above).Take(above + 1 + Math.Max(RanksBelow, DuelRules.Opponents - above))
            .Where(id => id != player.Id && Defenders(Players[id]).Count > 0);
        duelist.HasLostRank = false;
        // Start checks the chosen opponent against this list, so it must hold just what is sent.
        duelist.Offered = [.. Chance.Shuffled(near).Take(DuelRules.Opponents)];
        var opponents = duelist.Offered.ConvertAll(id => AsOpponent(Players[id], PartyOf(Players[id]), ladder));
        return new() { MyRank = rank, StraightWins = duelist.StraightWins, MatchingList = opponents };
    }

    private PvPStartResp Start(Player player, PvPStartReq request)
    {
        var (ladder, duelist) = (Ladder.With(player), player.Own<Duelist>());
        var opponent = (duelist.Offered.Contains(request.OpponentId) ? Players.Find(request.OpponentId) : null) ?? throw Refuse(ResultCode.NotFoundMatchTarget);
        // The token has to be stored with the opponent: UseTicket compares it before taking the
        // ticket, and Count needs the opponent later. Clearing the outcome lets End settle the new
        // duel.
        var game = player.StartGame(DungeonTable.GetData(DuelRules.Stage), player.ChooseParty(PartyType.OccupyPVP, request.PartyIndex));
        (duelist.Token, duelist.Opponent, duelist.Outcome) = (game.Token, opponent.Id, null);
        return new()
        {
            GameToken = game.Token, MyRank = ladder.RankOf(player.Id), TargetUserId = opponent.Id, TargetRank = ladder.RankOf(opponent.Id),
            Skills = opponent.BattleSetUp(opponent.PartyFor(PartyType.OccupyPVP)),
        };
    }

    private PvPEndResp End(Player player, PvPEndReq report)
    {
        var duelist = player.Own<Duelist>();
        Require(duelist.Token == report.GameToken, ResultCode.NotFoundKey);
        // Close runs once for each duel, so a repeated report neither moves the ladder nor pays
        // again.
        duelist.Outcome ??= Close(player, report);
        var (rank, climbed, rewards) = duelist.Outcome;
        return new() { PvPRank = rank, PvPRankDelta = climbed, Rewards = rewards, StraightWins = duelist.StraightWins };
    }

    private DuelOutcome Close(Player player, PvPEndReq report)
    {
        var game = player.GameOf(report.GameToken);
        // One can give up before the fight has begun.
        if (!game.IsTicketUsed) GameKind.Of(game.Stage).UseTicket(player, game);
        bool won = report is { Complete: true, GiveUp: false };
        player.CloseGame(game.Token, fightsWon: won ? 1 : 0);
        // Count must come first, since it moves the winner. Climbing from 30 to 24 gives climbed 6
        // and rank 24, and the prize row is that of rank 24.
        int climbed = Count(player, won), rank = Ladder.With(player).RankOf(player.Id);
        if (won) player.Report(new DuelWon(game.Stage));
        var prize = DuelRules.PrizeOf(rank) ?? throw Refuse(ResultCode.NotFoundKey);
        // The loser is paid as well, with the smaller or larger count his rank's row names for a
        // defeat.
        return new(rank, climbed, player.Grant(prize.RewardItemIndex, won ? prize.PvPWinBattleCoin : prize.PvPDefeatBattleCoin, Reason.OccupyPvPReward));
    }

    /// <summary>A duel that was paid for and never reported is lost, and brings nothing.</summary>
    private void LoseAbandoned(Player player)
    {
        // IsFighting is set when the ticket is taken. Count reads the stored opponent, so the loss
        // has to be booked before another duel replaces him.
        if (player.Own<Duelist>() is not { IsFighting: true } duelist) return;
        Count(player, won: false);
        duelist.Token = "";
    }

    private int Count(Player player, bool won)
    {
        var duelist = player.Own<Duelist>();
        duelist.IsFighting = false;
        // The streak is a byte on the wire and in the store, so it stays at 255 instead of
        // wrapping to 0.
        duelist.StraightWins = (byte)(won ? Math.Min(duelist.StraightWins + 1, byte.MaxValue) : 0);
        if (won) duelist.Won++;
        else duelist.Lost++;
        // With the opponent gone the result still counts for the player, but no places change and
        // no log line is written.
        if (Players.Find(duelist.Opponent) is not { } opponent) return 0;
        // Beating somebody who stands lower gives 0, as Conquer only swaps upwards.
        int climbed = won ? Ladder.With(player).Conquer(player.Id, opponent.Id) : 0;
        if (climbed > 0) opponent.Own<Duelist>().HasLostRank = true;
        Note(player, opponent, attacked: true, won, climbed);
        // The defender's line mirrors the attacker's: a climb of 6 is logged for him as -6. His
        // Won and Lost stay as they are, for they count attacks only.
        Note(opponent, player, attacked: false, !won, -climbed);
        return climbed;
    }

    private void Note(Player player, Player other, bool attacked, bool won, int climbed)
    {
        var (duelist, profile) = (player.Own<Duelist>(), other.Profile);
        // Written after the swap, so Score is the other's new rank: who climbed from 30 to 24 sees
        // his opponent at 30.
        PvPLogRecord line = new()
        {
            Attack = attacked, Result = won, Time = Now, ScoreDelta = climbed, BattlePower = other.PowerOf(PartyOf(other)),
            // Occupation has no score; the emblem of the line goes by the rank.
            Score = Ladder.Of(Realm).RankOf(other.Id),
            UserProfile = new() { Id = other.Id, Nickname = profile.Nickname, Level = profile.Level, Image = profile.Image },
            GameRecord = new() { AllyHeroBriefs = Defenders(player).ToBrief(), EnemyHeroBriefs = Defenders(other).ToBrief() },
        };
        // Newest first; the oldest line drops out once there are 30.
        duelist.Log = [line, .. duelist.Log.Take(LogLength - 1)];
    }

    private PvPRankingResp Ranking(Player player, PvPRankingReq request)
    {
        var ladder = Ladder.With(player);
        // StartIndex counts from 0, so 50 begins at rank 51. A start past the end gives an empty
        // page.
        var page = ladder.Places.Skip(request.StartIndex).Take(Math.Min(request.Count, PageLength))
            .Select(id => Players[id])
            .Select(ranked => ranked.Listed(ladder.RankOf(ranked.Id), () => RowOf<PvPGameRankingInfo>(ranked, PartyOf(ranked), ladder)));
        return new() { StartIndex = request.StartIndex, MyRank = ladder.RankOf(player.Id), Ranking = [.. page] };
    }

    private void SettleSeason()
    {
        var ladder = Store.Get<Ladder>();
        foreach (long id in Store.Keys<Duelist>())
        {
            var duelist = Store.Get<Duelist>(id);
            // Who has not attacked keeps his earlier rank and any prize still waiting. For the
            // others the new season's result replaces both.
            if (duelist.Won + duelist.Lost == 0) continue;
            (duelist.PrevSeasonRank, duelist.RewardWaits, duelist.Won, duelist.Lost, duelist.StraightWins) = (ladder.RankOf(id), true, 0, 0, 0);
        }
    }

    private static PvPGameSeasonRewardResp PaySeason(Player player, PvPGameSeasonRewardReq request)
    {
        if (request.BattleType != PartyBattleType.OccupyPVP) return Contests.PaySeason(player, request.BattleType);
        var duelist = player.Own<Duelist>();
        // No prize waiting and no row for the rank are refused alike, before the flag is cleared.
        var row = (duelist.RewardWaits ? DuelRules.PrizeOf(duelist.PrevSeasonRank) : null) ?? throw Refuse(ResultCode.NotFoundOccupyPvpSeasonReward);
        duelist.RewardWaits = false;
        var rewards = player.GrantSeasonPrize(row, Reason.OccupyPvpSeasonReward);
        return new() { BattleType = request.BattleType, Rank = duelist.PrevSeasonRank, Rewards = rewards };
    }

    private static HeroParty PartyOf(Player player) => player.PartyFor(PartyType.OccupyPVP);

    private static List<Hero> Defenders(Player player) => player.Members(PartyOf(player));

    public static OccupyPvPMatchingInfo AsOpponent(Player player, HeroParty party, Ladder ladder)
    {
        var info = RowOf<OccupyPvPMatchingInfo>(player, party, ladder);
        // A slot whose hero isn't found gets a blank profile, so the others keep their positions.
        info.HeroProfiles = [.. party.Heroes!.Select(id => player.Hero(id)?.ToProfile() ?? new())];
        // Battle numbers skip the blanks: hero, blank, hero are numbered 1 and 2, with the blank
        // left out.
        foreach (var (i, hero) in info.HeroProfiles.Where(static hero => hero.HeroId > 0).Index()) hero.BattleHeroIdx = (byte)(i + 1);
        return info;
    }

    private static T RowOf<T>(Player player, HeroParty party, Ladder ladder) where T : PvPGameRankingInfo, new()
    {
        // Members are packed from Hero1 on; with fewer than five the remaining fields stay at
        // their default.
        var (profile, heroes) = (player.Profile, player.Members(party).ToBrief());
        return new()
        {
            Ranking = ladder.RankOf(player.Id), UserId = player.Id, NickName = profile.Nickname, Image = profile.Image, Level = profile.Level, BattlePower = player.PowerOf(party),
            Hero1 = heroes.ElementAtOrDefault(0), Hero2 = heroes.ElementAtOrDefault(1), Hero3 = heroes.ElementAtOrDefault(2),
            Hero4 = heroes.ElementAtOrDefault(3), Hero5 = heroes.ElementAtOrDefault(4),
        };
    }
}
