namespace Server.Features;

/// <summary>A mode that ranks its players by score, week by week. Its feature keeps one of these in a static field.</summary>
/// <param name="StartScore">What everybody has when a season begins.</param>
/// <param name="SampleScore">What a sample player begins with instead, by his strength from 0 to 1.</param>
internal sealed record RankedMode(PvPContentsType Type, Func<long> StartScore, Func<double, long> SampleScore)
{
    /// <summary>For the current transaction. A season that has ended since the last look is settled first.</summary>
    public ScoreLadder In(Realm realm) => new(this, realm);
}

/// <summary>Saved under the number of its mode.</summary>
[Saved("standings")]
internal sealed class Standings
{
    public int Season { get; set; }

    /// <summary>The best first; of equals, who had the score first.</summary>
    public List<Standing> Places { get; set; } = [];
    public List<Standing> LastPlaces { get; set; } = [];

    /// <summary>For each player, the last season in which he took part.</summary>
    public List<SeasonResult> Results { get; set; } = [];
}

/// <summary>One player in the running season.</summary>
internal sealed class Standing
{
    public long PlayerId { get; set; }
    public long Score { get; set; }
    public int Won { get; set; }
    public int Lost { get; set; }
    public int StraightWins { get; set; }
    public int StraightLosses { get; set; }
}

/// <param name="Total">How many were ranked.</param>
internal sealed record SeasonResult(long PlayerId, int Season, int Rank, long Score, int Total, bool RewardWaits);
