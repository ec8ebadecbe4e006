/*
 * Runs the weekly boss raid from saving decks to paying the season's reward. A battle goes through
 * Start, which opens a game and notes its token, CountEntry, which charges the entry, and End,
 * which closes the game once and stores the outcome for repeated reports. Daily and weekly counts
 * lie in the player's WorldRaider and are reset when Raider is called, so code that needs them
 * must go through it. Season scores and ranks lie in the realm's ladder for Mode. WorldRaidGame
 * keeps the general game messages away from these battles.
 */
namespace Server.Features;

/// <summary>The world raid: a boss for each week, three battles a day, and a ranking by all the damage that a player has dealt.</summary>
internal sealed class WorldRaids : Feature
{
    private const int LogLength = 30;

    /// <summary>The boss's HP on the field; in a world raid he never falls.</summary>
    private const long BossHp = int.MaxValue;

    /// <summary>The most damage in a second that is believed, as a multiple of the party's power. Real parties deal a hundredth of it.</summary>
    private const double MostDamage = 10;

    /// <summary>What the best of the sample players has dealt.</summary>
    private const double BestSampleScore = 24_000_000;

    /// <summary>
    /// The score of a sample player rises with the cube of its strength: 0 gives 24,000, 0.5 gives
    /// 3,993,000 and 1 gives 24,000,000.
    /// </summary>
    public static readonly RankedMode Mode = new(PvPContentsType.WorldRaid, static () => 0,
        static strength => (long)(BestSampleScore * Math.Pow(0.1 + 0.9 * strength, 3)));

    protected override void Open()
    {
        On<WorldRaidSeasonReq>((player, _) => Standing(player));
        On<WorldRaidRankingReq>(Ranking);
        On<WorldRaidSeasonRewardReq>((player, _) => PaySeason(player));
        On<WorldRaidGameLogReq>((player, _) => new WorldRaidGameLogResp { LogList = player.Own<WorldRaider>().Log });
        On<WorldRaidPartyListReq>((player, _) => new WorldRaidPartyListResp { PartyList = [.. DecksOf(player).Select(player.DeckInfo)] });
        On<WorldRaidPartySaveReq, WorldRaidPartySaveResp>(Save);
        On<WorldRaidPartyChangeIdxReq, WorldRaidPartyChangeIdxResp>((player, request) => Decks.Swap(DecksOf(player), request.SrcIndexNum, request.DstIndexNum));
        On<WorldRaidStartReq>((player, _) => Start(player));
        On<WorldRaidStartCompleteReq, WorldRaidStartCompleteResp>((player, _) => CountEntry(player));
        On<WorldRaidResumeReq, WorldRaidResumeResp>((player, request) => Resume(player, request.GameToken));
        On<WorldRaidEndReq>(End);
        // Decks name heroes by id, so one that stands in a deck must be taken out before it can be
        // given up.
        When<HeroGivenUp>((player, deed) => Require(!DecksOf(player).Exists(deck => deck.Heroes!.Contains(deed.Hero.HeroId)), ResultCode.PartyContainsHero));
        // Gives the next moment to announce: the end of the season while it runs, then the start
        // of the next one, in turn.
        At("world raid", static last => Season.Weekly(last) is var season && last < season.End ? season.End : season.NextStart, Announce);
    }

    /// <summary>
    /// Bosses take turns by season number: with 3 of them, season 7 gets the one at index 1. An
    /// empty list is refused before the remainder would divide by zero.
    /// </summary>
    private static BossRaidTable BossOf(Season season) =>
        RaidRules.Bosses(RaidType.World_Raid).ToList() is [_, ..] bosses ? bosses[season.Number % bosses.Count] : throw Refuse(ResultCode.NotReady);

    /// <summary>
    /// Sample players appear in the ranking too, but their decks are made for them and not saved.
    /// </summary>
    private static List<HeroParty> DecksOf(Player player) => player.IsSample ? player.SampleDecks() : player.Own<WorldRaider>().Decks;

    /// <summary>
    /// Resets are done on access, not by a timer. The fields are changed in place, and the token,
    /// outcome, decks and log outlive both resets, so a battle can go on past midnight.
    /// </summary>
    private WorldRaider Raider(Player player)
    {
        var raider = player.Own<WorldRaider>();
        // A new player has the default time here, which is long past, so the first call sets it.
        if (Now >= raider.EntriesReturn) (raider.Entries, raider.EntriesReturn) = (0, Now.GetNextDailyResetTime(-1));
        if (Season.Weekly(Now).Number is var season && season != raider.Season) (raider.Season, raider.Battles, raider.Best) = (season, 0, 0);
        return raider;
    }

    private WorldRaidSeasonResp Standing(Player player)
    {
        // Raider comes before the answer is built, so yesterday's entries or last week's best are
        // never shown as current.
        var (ladder, raider) = (Mode.In(Realm), Raider(player));
        var last = ladder.LastResult(player.Id);
        return new()
        {
            OnSeason = ladder.IsOpen ? 1 : 0, SeasonNum = ladder.Season.Number, SeasonStartTime = ladder.Season.Start, SeasonEndTime = ladder.Season.End,
            BossTabNum = BossOf(ladder.Season).TabNum, Ranking = ladder.RankOf(player.Id), SeasonScore = ladder.Of(player.Id).Score, SeasonMaxScore = raider.Best,
            PrevRanking = last?.Rank ?? 0, PrevSeasonScore = last?.Score ?? 0, PrevSeasonReward = (byte)(ladder.RewardWaits(player.Id) ? 1 : 0),
            TotalContribCount = ladder.Places.Count, MyContribCount = raider.Entries, MyContribSeasonCount = raider.Battles,
        };
    }

    /// <summary>Pages begin at every hundredth place, so they hold one row more than the client asks for.</summary>
    private WorldRaidRankingResp Ranking(Player player, WorldRaidRankingReq request)
    {
        var ladder = Mode.In(Realm);
        // Numbered before the page is cut, so a row keeps its true place: the first row after
        // skipping 100 has index 100 and rank 101. The player's own row is found in the same list,
        // whatever page is asked for.
        var places = (request.IsPrevRanking ? ladder.LastPlaces : ladder.Places).Index().ToList();
        return new()
        {
            TotalContribCount = places.Count,
            RankingList = [.. places.Skip(request.StartRanking).Take(ScoreLadder.PageLength).Select(Row)],
            MyRanking = places.Where(place => place.Item.PlayerId == player.Id).Select(Row).FirstOrDefault() ?? new(),
        };

        GrandArenaRankingInfo Row((int Index, Standing Place) entry)
        {
            var owner = Players[entry.Place.PlayerId];
            return owner.Listed((entry.Index, entry.Place.Score), () =>
            {
                // The index counts from 0 and the rank from 1.
                var row = ladder.RowOf<GrandArenaRankingInfo>(owner);
                (row.Ranking, row.SeasonScore) = (entry.Index + 1, entry.Place.Score);
                row.PartyList = [.. DecksOf(owner).Select(owner.DeckBrief)];
                return row;
            });
        }
    }

    private WorldRaidSeasonRewardResp PaySeason(Player player)
    {
        var (result, rewards) = Mode.In(Realm).PayReward(player, Reason.WorldRaidSeasonReward, ResultCode.NotFoundWorldRaidSeasonReward);
        return new() { Rank = result.Rank, Score = result.Score, TotalContribCount = result.Total, Rewards = rewards };
    }

    private static void Save(Player player, WorldRaidPartySaveReq request)
    {
        // Makes three decks whatever the request holds; a missing one becomes a deck without
        // heroes, spirit or mastery.
        List<HeroParty> decks = [.. new[] { request.Deck1, request.Deck2, request.Deck3 }
            .Select(static deck => new HeroParty { Heroes = deck?.Heroes, SpiritId = deck?.SpiritId ?? 0, Mastery = deck?.Mastery ?? 0 })];
        // Checked before the assignment, so a refusal leaves the saved decks as they were.
        player.CheckDecks(decks);
        player.Own<WorldRaider>().Decks = decks;
    }

    private WorldRaidStartResp Start(Player player)
    {
        // The entry is only checked here and charged by CountEntry, so starting alone costs
        // nothing.
        var (season, raider) = (Season.Weekly(Now), Raider(player));
        Require(season.IsOpenAt(Now), ResultCode.WorldRaidSeasonOff);
        Require(raider.Entries < Qel.Consts.ItemConst.WorldRaidTicketMax, ResultCode.InsufficientEntryTicket);
        player.CheckDecks(raider.Decks);
        // The game is opened with the first deck, though all three count for the score. Noting the
        // token and clearing the outcome makes End close this battle instead of repeating the last
        // one.
        var game = player.StartGame(DungeonTable.GetData(BossOf(season).DungeonIndex01), raider.Decks[0]);
        (raider.Token, raider.TokenSeason, raider.Outcome) = (game.Token, season.Number, null);
        return new() { GameToken = game.Token };
    }

    /// <summary>Once for a battle, however often the client tells.</summary>
    private void CountEntry(Player player)
    {
        var raider = Raider(player);
        var game = player.GameOf(raider.Token);
        // The mark lies on the game, not on the player, so it holds across a daily reset: a battle
        // charged yesterday isn't charged again today.
        if (!game.IsTicketUsed) (game.IsTicketUsed, raider.Entries, raider.Battles) = (true, raider.Entries + 1, raider.Battles + 1);
    }

    /// <summary>The link may also have been lost between the report and its answer.</summary>
    private static void Resume(Player player, string token)
    {
        // A battle with an outcome is closed, so there is no open game to look for; End will
        // answer from what is stored. Any other token is left to GameOf.
        if (player.Own<WorldRaider>() is not { Outcome: not null } raider || raider.Token != token) player.GameOf(token);
    }

    private WorldRaidEndResp End(Player player, WorldRaidEndReq report)
    {
        var (ladder, raider) = (Mode.In(Realm), Raider(player));
        // Only the battle started last can be reported; starting another gives up the one before.
        Require(raider.Token == report.GameToken, ResultCode.NotFoundKey);
        // Close runs only while there is no outcome. A second report of the same battle gets the
        // same score and rewards, and nothing is added or paid twice.
        var (score, rewards) = raider.Outcome ??= Close(player, report, ladder);
        return new() { WorldRaidScoreDelta = score, WorldRaidScore = raider.Best, SeasonMaxScore = raider.Best, WorldRaidRank = ladder.RankOf(player.Id), Rewards = rewards };
    }

    /// <summary>A battle that runs past midnight still counts, as long as the ranks aren't final.</summary>
    private WorldRaidOutcome Close(Player player, WorldRaidEndReq report, ScoreLadder ladder)
    {
        var raider = Raider(player);
        // The ladder must still be at the season in which the battle began, or the damage would
        // count for another week's boss.
        Require(raider.TokenSeason == ladder.Season.Number, ResultCode.WorldRaidSeasonOff);
        // Charges a battle whose start was never confirmed. It must come before CloseGame, as it
        // looks up the open game.
        CountEntry(player);
        var game = player.CloseGame(report.GameToken, fightsWon: 0);
        // Each hero is clamped first, so a negative figure can't lower the sum. Two heroes with
        // 2,000,000,000 and 500,000,000 give 2,147,483,647, which also keeps the score within an
        // int for the drops below.
        long score = Math.Min(BossHp, (report.AllyStatistics ?? []).Sum(static hero => Math.Clamp(hero?.Damage ?? 0, 0, BossHp)));
        // A battle that was left open goes on for no longer than any other.
        double seconds = Math.Min((Now - game.Started).TotalSeconds, BattleTimes.AgainstMonsters(DungeonType.WorldRaid));
        // Power 50,000 over 100 seconds allows up to 50,000,000. This comes before the ladder, the
        // best score and the rewards are touched.
        player.RequirePossible(score <= raider.Decks.Sum(player.PowerOf) * seconds * MostDamage, $"{score} damage in {seconds:0.0} s");
        // SetScore takes the season's total, so the new damage is added to the old. Without damage
        // the ladder isn't written to.
        if (score > 0) ladder.SetScore(player.Id, ladder.Of(player.Id).Score + score);
        // The best is that of a single battle, unlike the total in the ladder.
        raider.Best = Math.Max(raider.Best, score);
        WorldRaidGameLog line = new()
        {
            UserId = player.Id, GameEndTime = Now, PlayTime = Math.Max(0, report.PlayTime), DunegonId = game.DungeonId, MyScore = score, MyScoreDelta = score,
            DeckInfoList = [.. raider.Decks.Select((deck, i) =>
                new WorldRaidDeckInfo { PartyIdx = (byte)i, BattlePower = player.PowerOf(deck), PartyList = player.Members(deck).ToBrief() })],
        };
        // The new line and the 29 newest old ones.
        raider.Log = [line, .. raider.Log.Take(LogLength - 1)];
        // The drops depend on the damage dealt. If no row fits, the outcome holds empty rewards,
        // not null, so that it still counts as closed.
        var row = RaidRules.DropsOf(game.Stage, (int)score);
        return new(score, row is null ? new() : Drops.Pay(player, game, isFirstWin: false, Reason.WorldRaidReward, countsMonsters: false, ownRow: row).Rewards!);
    }

    /// <summary>
    /// One job serves both moments; the clock decides which event goes out.
    /// </summary>
    private void Announce() => Realm.PushToAll(() => Season.Weekly(Now).IsOpenAt(Now) ? new WorldRaidSeasonStartEvent() : new WorldRaidSeasonEndEvent());
}

/// <summary>Battles of the world raid begin and end with messages of their own.</summary>
internal sealed class WorldRaidGame : GameKind
{
    protected override DungeonType Type => DungeonType.WorldRaid;

    /// <summary>
    /// A battle can be opened only with a deck that is saved for the world raid, as Start does.
    /// </summary>
    public override void Admit(Player player, DungeonTable stage, HeroParty party) => Require(player.Own<WorldRaider>().Decks.Contains(party), ResultCode.NotReady);

    /// <summary>
    /// Refused because CountEntry charges the entry, against the player's own daily count.
    /// </summary>
    public override void UseTicket(Player player, OpenGame game) => throw Refuse(ResultCode.NotReady);

    /// <summary>
    /// Refused because WorldRaids.End has to close the battle, or its damage would miss the ladder.
    /// </summary>
    public override GameEndResp End(Player player, OpenGame game, GameEndReq report) => throw Refuse(ResultCode.NotReady);
}

[Saved("worldraider")]
internal sealed class WorldRaider
{
    /// <summary>
    /// Starts with empty decks, so that the list can be read before anything is saved.
    /// </summary>
    public List<HeroParty> Decks { get; set; } = Features.Decks.Empty();

    /// <summary>Used today.</summary>
    public int Entries { get; set; }
    public DateTime EntriesReturn { get; set; }

    /// <summary>The season that the count of battles and the best score belong to.</summary>
    public int Season { get; set; }
    public int Battles { get; set; }
    public long Best { get; set; }

    /// <summary>The token of the last battle that was started.</summary>
    public string Token { get; set; } = "";
    /// <summary>
    /// Kept apart from Season, which moves on with the week while a battle is still open.
    /// </summary>
    public int TokenSeason { get; set; }
    /// <summary>
    /// Null from the start of a battle until it is closed.
    /// </summary>
    public WorldRaidOutcome? Outcome { get; set; }

    /// <summary>The newest first.</summary>
    public List<WorldRaidGameLog> Log { get; set; } = [];
}

/// <summary>
/// Saved with the player, so that a lost answer can be given again in full.
/// </summary>
internal sealed record WorldRaidOutcome(long Score, Rewards Rewards);
