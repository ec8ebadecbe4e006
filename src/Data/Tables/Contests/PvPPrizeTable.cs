/// <summary>A grade or prize of a ranked content.</summary>
[Table(16)]
public partial class PvPPrizeTable
{
    public partial int Index { get; set; }
    public partial short PvPContentsType { get; set; }
    /// <summary>
    /// This column is read through SeasonRewardType, which has another name than the column.
    /// PvPRewardTable uses the same enum, so a changed number there changes the meaning of rows in
    /// both tables.
    /// </summary>
    public partial short RewardType { get; set; }
    public partial int Grade { get; set; }
    public partial int GradeStage { get; set; }
    public partial int GradeName { get; set; }
    public partial int PvPRateMin { get; set; }
    public partial int PvPRateMax { get; set; }
    [Default("0")] public partial string IconFolder { get; set; }
    /// <summary>
    /// Text here, while PvPRewardTable keeps its Icon as an int; the default is the string "0".
    /// </summary>
    [Default("0")] public partial string Icon { get; set; }
    public partial int RewardItemIndex { get; set; }
    public partial int PvPWinBattleCoin { get; set; }
    public partial int PvPDefeatBattleCoin { get; set; }
    public partial int PvPRankRewardMin { get; set; }
    public partial int PvPRankRewardMax { get; set; }
    public partial int KeepGrade { get; set; }
    public partial short PvPRewardTimeType { get; set; }
    /// <summary>
    /// Three pairs of item and number follow, joined by their last digit: WeeklyReward2 goes with
    /// WeeklyRewardNum2.
    /// </summary>
    public partial int WeeklyReward1 { get; set; }
    public partial int WeeklyRewardNum1 { get; set; }
    public partial int WeeklyReward2 { get; set; }
    public partial int WeeklyRewardNum2 { get; set; }
    public partial int WeeklyReward3 { get; set; }
    public partial int WeeklyRewardNum3 { get; set; }

    /// <summary>
    /// For example, a stored 4 becomes GuildRaid here, but Score in eRewardType and Season in
    /// ePvPRewardTimeType.
    /// </summary>
    public PvPContentsType ePvPContentsType => (PvPContentsType)PvPContentsType;
    public SeasonRewardType eRewardType => (SeasonRewardType)RewardType;
    public PvPRewardTimeType ePvPRewardTimeType => (PvPRewardTimeType)PvPRewardTimeType;
}
