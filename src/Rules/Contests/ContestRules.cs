namespace Qel.Shared;

/// <summary>Grades and prizes of the contests that players fight at the same time. Of two rows that fit, the later one counts.</summary>
public static class ContestRules
{
    private const int FirstScoreKey = 1463, NoLimit = -1;

    public static int FirstScore => Global.Int(FirstScoreKey);

    public static IEnumerable<PvPPrizeTable> Prizes(PvPContentsType contest) => PvPPrizeTable.table_.Values.Where(row => row.Index > 0 && row.ePvPContentsType == contest);

    public static PvPPrizeTable? GradeOf(PvPContentsType contest, long score) => Prizes(contest).LastOrDefault(row =>
        row.eRewardType == SeasonRewardType.Grade && row.PvPRateMin <= Math.Max(score, 0) && (row.PvPRateMax == NoLimit || Math.Max(score, 0) <= row.PvPRateMax));

    public static PvPPrizeTable? PrizeOfRank(PvPContentsType contest, int rank) => Prizes(contest).LastOrDefault(row =>
        row.eRewardType == SeasonRewardType.Rank && row.PvPRankRewardMin <= rank && rank <= row.PvPRankRewardMax);
}
