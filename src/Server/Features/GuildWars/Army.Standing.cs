using Qel.Shared;

namespace Server.Features;

// How a guild stands in a season, and what rounds, weeks and seasons bring its members.
internal sealed partial record Army
{
    private const int Won = 1, Lost = 2, Drawn = 3;
    private const int FirstScore = 1000, ForWin = 40, ForDraw = 10, ForLoss = -20, LongestHistory = 50;

    /// <summary>The guilds that have fought in a season, the best first.</summary>
    public static List<(Army Army, GuildWarRankingInfo Standing)> Ranking(Realm realm, int season) =>
    [
        .. Guild.All(realm).Select(guild => (Army: new Army(guild), Standing: new Army(guild).StandingIn(season)))
            .Where(static row => row.Standing is not { WinCount: 0, LoseCount: 0, DrawCount: 0 }).OrderByDescending(static row => row.Standing.Score),
    ];

    /// <summary>0 for none.</summary>
    public int RankIn(int season) => Ranking(Realm, season).FindIndex(row => row.Army == this) + 1;

    public GuildWarRankingInfo Describe(int season, int rank)
    {
        var standing = StandingIn(season);
        return new()
        {
            GuildId = Guild.Id, GuildName = Guild.Name, GuildLevel = Guild.State.Level, GuildImage = Guild.State.Image, GuildMasterName = Guild.Master.Profile.Nickname,
            Score = standing.Score, WinCount = standing.WinCount, LoseCount = standing.LoseCount, DrawCount = standing.DrawCount, Ranking = rank,
            TotalBattlePower = (int)Math.Min(int.MaxValue, Guild.Members.Sum(static member => (long)member.Power)),
        };
    }

    /// <summary>The battle is over. Both sides are settled before either is disbanded.</summary>
    public void SettleRound(WarPhase battle)
    {
        var (other, end, standing) = (Opponent, battle.Next.Start, State.Standings[battle.Season] = StandingIn(battle.Season));
        int lead = other is null ? 1 : State.Record.Score - other.State.Record.Score, outcome = lead > 0 ? Won : lead < 0 ? Lost : Drawn;
        int change = Math.Max(-standing.Score, outcome switch { Won => ForWin, Lost => ForLoss, _ => ForDraw });
        standing.Score += change;
        if (outcome == Won) standing.WinCount++;
        else if (outcome == Lost) standing.LoseCount++;
        else standing.DrawCount++;
        State.History = [new()
        {
            Season = battle.Season, SeasonRound = battle.RoundOfSeason, GuildScore = State.Record.Score, LastGameTime = end, RoundWin = (sbyte)outcome,
            OpponentGuild = other is null ? new() : new()
            {
                GuildId = other.Guild.Id, Name = other.Guild.Name, Image = other.Guild.State.Image, Level = (short)other.Guild.State.Level, Score = other.State.Record.Score,
            },
        }, .. State.History.Take(LongestHistory - 1)];
        foreach (var entrant in Entrants)
        {
            MeritOf(entrant.Id);
            if (Realm.Players[entrant.Id] is not { IsSample: false } player) continue;
            player.Own<GuildWarPlayer>().Rounds = [new()
            {
                SeasonRound = battle.RoundOfSeason, GuildId = Guild.Id, UserId = player.Id, Score = entrant.Score, LastGameTime = end, BattlePower = entrant.Power,
                HeroProfiles = DefendersOf(player).FindAll(static hero => hero.HeroId > 0),
            }, .. player.Own<GuildWarPlayer>().Rounds.Take(LongestHistory - 1)];
            WarRewards.Promise(player, new() { RewardType = GuildRewardType.GuildWarDaily, Season = battle.Season, Score = standing.Score, ValueT = outcome, ValueU = change });
        }
        Say(GuildWarSituationType.BattleEnd, outcome: outcome);
    }

    public void SettleWeek(int season)
    {
        var lines = Contributions();
        foreach (var line in lines)
            WarRewards.Promise(Realm.Players[line.UserId],
                new() { RewardType = GuildRewardType.GuildWarWeekly, Season = season, Score = line.Score, Rank = WarRules.PlaceOf(line, lines) });
        State.Merits.Clear();
    }

    /// <summary>Pays those who have fought a round of it for this guild.</summary>
    public void SettleSeason(int season)
    {
        foreach (var member in Guild.Members.Where(member => member.Own<GuildWarPlayer>().Rounds.Exists(round => round.GuildId == Guild.Id)))
            WarRewards.Promise(member, new() { RewardType = GuildRewardType.GuildWarSeason, Season = season, Score = StandingIn(season).Score, Rank = RankIn(season) });
        State.Standings.Remove(season - 1);
        State.History.Clear();
    }

    /// <summary>The guilds of sample players come with a made-up past, so that a ranking is never empty.</summary>
    private GuildWarRankingInfo StandingIn(int season)
    {
        if (Realm.Store.Find<WarState>(Guild.Id)?.Standings.GetValueOrDefault(season) is { } standing) return standing;
        if (!Guild.Master.IsSample) return new() { Score = FirstScore };
        var luck = new Chance(season * 1000 + Guild.Id);
        int wins = 2 * Guild.State.Level + luck.Between(0, 4), losses = luck.Between(1, 6), draws = luck.Between(0, 2);
        return new() { WinCount = wins, LoseCount = losses, DrawCount = draws, Score = FirstScore + wins * ForWin + losses * ForLoss + draws * ForDraw };
    }
}
