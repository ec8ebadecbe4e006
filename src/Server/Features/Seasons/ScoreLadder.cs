namespace Server.Features;

/// <summary>The ranking of a <see cref="RankedMode"/>. The sample players always stand on it, anybody else from his first result of the season.</summary>
internal sealed class ScoreLadder
{
    public const int PageLength = 100;

    private readonly RankedMode mode;
    private readonly Realm realm;
    private readonly Standings standings;

    public ScoreLadder(RankedMode mode, Realm realm)
    {
        (this.mode, this.realm, Season) = (mode, realm, Season.Weekly(realm.Now));
        standings = realm.Store.Get<Standings>((long)mode.Type);
        standings.Places.RemoveAll(place => realm.Players.Find(place.PlayerId) is null);
        if (standings.Season < Season.Number) Settle();
        standings.Season = Season.Number;
        if (standings.Places.Count == 0) SeatSamples();
    }

    public Season Season { get; }

    /// <summary>False while the season is being settled.</summary>
    public bool IsOpen => Season.IsOpenAt(realm.Now);

    /// <summary>The best first.</summary>
    public IReadOnlyList<Standing> Places => standings.Places;

    /// <summary>How the season before this one ended.</summary>
    public IReadOnlyList<Standing> LastPlaces => standings.LastPlaces.FindAll(place => realm.Players.Find(place.PlayerId) is not null);

    /// <summary>From 1; 0 for who has no result yet.</summary>
    public int RankOf(long playerId) => standings.Places.FindIndex(place => place.PlayerId == playerId) + 1;

    /// <summary>To be read only; it changes through <see cref="Count"/> and <see cref="SetScore"/>.</summary>
    public Standing Of(long playerId) => standings.Places.Find(place => place.PlayerId == playerId) ?? new() { PlayerId = playerId, Score = mode.StartScore() };

    /// <param name="start">How many places to leave out.</param>
    public IEnumerable<Player> Page(int start, int count = PageLength) =>
        Places.Skip(start).Take(Math.Min(count, PageLength)).Select(place => realm.Players[place.PlayerId]);

    /// <summary>Everybody else on the ladder, those with the most similar score first.</summary>
    public IEnumerable<Player> Near(long playerId)
    {
        long score = Of(playerId).Score;
        return Places.Where(place => place.PlayerId != playerId).OrderBy(place => Math.Abs(place.Score - score)).Select(place => realm.Players[place.PlayerId]);
    }

    /// <summary>The head of a player's row in any ranking.</summary>
    public T RowOf<T>(Player player) where T : BaseBattleProfile, new() => new()
    {
        Ranking = RankOf(player.Id), SeasonScore = Of(player.Id).Score,
        UserId = player.Id, NickName = player.Profile.Nickname, Image = player.Profile.Image, Level = player.Profile.Level,
    };

    /// <summary>A match of that player, for him alone; <see cref="ScoreRules.Change"/> says what it is worth.</summary>
    /// <returns>How far his score has really moved, as it never falls below 0.</returns>
    public int Count(long playerId, bool won, int scoreChange)
    {
        long before = Of(playerId).Score;
        var place = SetScore(playerId, before + scoreChange);
        if (won) (place.Won, place.StraightWins, place.StraightLosses) = (place.Won + 1, place.StraightWins + 1, 0);
        else (place.Lost, place.StraightWins, place.StraightLosses) = (place.Lost + 1, 0, place.StraightLosses + 1);
        return (int)(place.Score - before);
    }

    public Standing SetScore(long playerId, long score)
    {
        var (place, places) = (Of(playerId), standings.Places);
        if (place.Score == score && places.Contains(place)) return place;
        places.Remove(place);
        place.Score = Math.Max(0, score);
        places.Insert(places.FindLastIndex(other => other.Score >= place.Score) + 1, place);
        return place;
    }

    /// <summary>The result of the last season in which the player took part.</summary>
    public SeasonResult? LastResult(long playerId) => standings.Results.Find(result => result.PlayerId == playerId);

    public bool RewardWaits(long playerId) => LastResult(playerId) is { RewardWaits: true };

    /// <summary>Once, from the row that the client shows for the result.</summary>
    /// <param name="refusal">The result code when nothing waits.</param>
    public (SeasonResult Result, Rewards Rewards) PayReward(Player player, int reason, int refusal)
    {
        var (result, row) = TakeReward(player.Id) ?? throw Refuse(refusal);
        return (result, player.GrantSeasonPrize(row, reason));
    }

    /// <summary>For a caller who pays in a way of his own. Nothing when nothing waits.</summary>
    public (SeasonResult Result, PvPPrizeTable Row)? TakeReward(long playerId)
    {
        if (LastResult(playerId) is not { RewardWaits: true } result) return null;
        var row = mode.Type == PvPContentsType.WorldRaid
            ? PrizeRules.OfShare(result.Rank, result.Total)
            : PrizeRules.Of(mode.Type, result.Score, result.Rank);
        if (row is null) return null;
        standings.Results[standings.Results.IndexOf(result)] = result with { RewardWaits = false };
        return (result, row);
    }

    private void Settle()
    {
        foreach (var (index, place) in Places.Index().Where(entry => !realm.Players[entry.Item.PlayerId].IsSample))
        {
            standings.Results.RemoveAll(result => result.PlayerId == place.PlayerId);
            standings.Results.Add(new(place.PlayerId, standings.Season, index + 1, place.Score, Places.Count, RewardWaits: true));
        }
        standings.LastPlaces = standings.Season == Season.Number - 1 ? standings.Places : [];
        standings.Places = [];
    }

    private void SeatSamples()
    {
        var samples = realm.Players.Samples;
        foreach (var (index, sample) in samples.Index()) SetScore(sample.Id, mode.SampleScore(index / Math.Max(1.0, samples.Count - 1)));
    }
}

internal static class SeasonPrizes
{
    public static Rewards GrantSeasonPrize(this Player player, PvPPrizeTable row, int reason) =>
        player.Grant(PrizeRules.RewardsOf(row).Select(static reward => new Prize(reward.Item, reward.Count)), reason);
}
