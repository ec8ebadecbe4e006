/// <summary>A grade or prize of an earlier, single ranking.</summary>
[Table(15)]
public partial class PvPRewardTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// The same numbers as in PvPPrizeTable, but this table has no column for the content or the
    /// reward time, so a row can't tell which content it belongs to.
    /// </summary>
    public partial short RewardType { get; set; }
    public partial int Grade { get; set; }
    public partial int GradeStage { get; set; }
    public partial int GradeName { get; set; }
    public partial int PvPRateMin { get; set; }
    public partial int PvPRateMax { get; set; }
    [Default("0")] public partial string IconFolder { get; set; }
    /// <summary>
    /// An int, though IconFolder is text, so it has to be turned into a string before the two can
    /// form a path.
    /// </summary>
    public partial int Icon { get; set; }
    public partial int PvPWinBattleCoin { get; set; }
    public partial int PvPRankRewardMin { get; set; }
    public partial int PvPRankRewardMax { get; set; }
    public partial int RewardDia { get; set; }
    public partial int KeepGrade { get; set; }
    public partial int WeeklyReward1 { get; set; }
    public partial int WeeklyRewardNum1 { get; set; }
    public partial int WeeklyReward2 { get; set; }
    public partial int WeeklyRewardNum2 { get; set; }
    public partial int WeeklyReward3 { get; set; }
    public partial int WeeklyRewardNum3 { get; set; }

    /// <summary>
    /// A stored 2 becomes Rank; a number without a name is kept as it is.
    /// </summary>
    public SeasonRewardType eRewardType => (SeasonRewardType)RewardType;
}
