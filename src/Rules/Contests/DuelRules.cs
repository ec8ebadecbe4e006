namespace Qel.Shared;

/// <summary>The ladder of duels against stored parties.</summary>
public static class DuelRules
{
    public const int Stage = 400001, Opponents = 3;

    /// <summary>From the best ranks down.</summary>
    public static IEnumerable<PvPPrizeTable> Prizes => PvPPrizeTable.table_.Values
        .Where(static row => row is { Index: > 0, ePvPContentsType: PvPContentsType.OccupyPVP, eRewardType: SeasonRewardType.Rank })
        .OrderBy(static row => row.PvPRankRewardMin);

    public static PvPPrizeTable? PrizeOf(int rank) => Prizes.FirstOrDefault(row => row.PvPRankRewardMin <= rank && rank <= row.PvPRankRewardMax);
}
