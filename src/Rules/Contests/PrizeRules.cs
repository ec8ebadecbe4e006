namespace Qel.Shared;

/// <summary>Grades and prizes of ranked contents. A limit of -1 stands for none, and in every search the first row counts.</summary>
public static class PrizeRules
{
    private const int TopGrade = 6; // whoever has it is ranked by places
    private const int NoLimit = -1;
    private const int Share = 1000; // a place among many is told in thousandths

    public static IEnumerable<PvPPrizeTable> RowsOf(PvPContentsType type) => PvPPrizeTable.table_.Values.Where(row => row.ePvPContentsType == type);

    public static PvPPrizeTable? Of(PvPContentsType type, long score, int rank) => RowsOf(type).FirstOrDefault(row =>
        IsWithin(score, row.PvPRateMin, row.PvPRateMax) && IsWithin(rank, row.PvPRankRewardMin, row.PvPRankRewardMax));

    public static PvPPrizeTable? GradeOf(PvPContentsType type, long score) => RowsOf(type).FirstOrDefault(row => IsWithin(score, row.PvPRateMin, row.PvPRateMax));

    public static PvPPrizeTable? ByGrade(PvPContentsType type, int grade, int gradeStage, PvPRewardTimeType period) =>
        RowsOf(type).FirstOrDefault(row => row.eRewardType == SeasonRewardType.Grade && row.ePvPRewardTimeType == period
            && row.Grade == grade && row.GradeStage == gradeStage);

    public static PvPPrizeTable? ByRank(PvPContentsType type, int rank) => RowsOf(type).FirstOrDefault(row => IsPlace(row, rank));

    public static PvPPrizeTable? ByRank(PvPContentsType type, int rank, PvPRewardTimeType period) =>
        RowsOf(type).FirstOrDefault(row => row.ePvPRewardTimeType == period && IsPlace(row, rank));

    /// <summary>Here the row of the highest scores has a limit of its own.</summary>
    public static PvPPrizeTable? ByScore(PvPContentsType type, int score, int rank, PvPRewardTimeType period) =>
        PlaceAtTheTop(type, rank, RowsOf(type).FirstOrDefault(row => row.eRewardType == SeasonRewardType.Grade && row.ePvPRewardTimeType == period
            && row.PvPRateMin <= score && score <= row.PvPRateMax));

    /// <summary>The world raid's prize of a place among so many players; few count as if there were a thousand.</summary>
    public static PvPPrizeTable? OfShare(int rank, int total)
    {
        int standing = rank < 1 ? Share : Math.Max(1, (int)Math.Round((double)Share * rank / Math.Max(Share, total)));
        // The share falls from the first limit to the second.
        return PlaceAtTheTop(PvPContentsType.WorldRaid, rank, PvPPrizeTable.table_.Values.FirstOrDefault(row =>
            row.eRewardType == SeasonRewardType.Ratio && row.PvPRateMax <= standing && standing <= row.PvPRateMin));
    }

    /// <summary>What a row pays at the end of its period.</summary>
    public static IEnumerable<(int Item, int Count)> RewardsOf(PvPPrizeTable row) =>
        new (int Item, int Count)[] { (row.WeeklyReward1, row.WeeklyRewardNum1), (row.WeeklyReward2, row.WeeklyRewardNum2), (row.WeeklyReward3, row.WeeklyRewardNum3) }
            .Where(static reward => reward is ( > 0, > 0));

    private static PvPPrizeTable? PlaceAtTheTop(PvPContentsType type, int rank, PvPPrizeTable? row) => row is { Grade: TopGrade } ? ByRank(type, rank) ?? row : row;

    private static bool IsPlace(PvPPrizeTable row, int rank) =>
        row.eRewardType == SeasonRewardType.Rank && IsWithin(rank, row.PvPRankRewardMin, row.PvPRankRewardMax);

    private static bool IsWithin(long value, int min, int max) => min <= value && (max == NoLimit || value <= max) || min == NoLimit && max == NoLimit;
}
