/// <summary>A box of rewards and the group that it draws from.</summary>
[Table(33)]
public partial class RandomBoxTable
{
    public partial int Index { get; set; }
    public partial int Count { get; set; }
    public partial float CountProb { get; set; }
    public partial int GradeID { get; set; }
    public partial int TierGroupID { get; set; }
    public partial int GroupID { get; set; }
    /// <summary>
    /// The default 2 is SealCheck.FALSE. Do not treat the number as a boolean: a test for non-zero
    /// is met by TRUE and FALSE alike, and only PASS is 0.
    /// </summary>
    [Default(2)] public partial short SealCheck { get; set; }
    public partial short BattleType { get; set; }
    [Default(true)] public partial bool ItemDeduplication { get; set; }

    /// <summary>
    /// In the brackets the name means the enum, after them the short column.
    /// </summary>
    public SealCheck eSealCheck => (SealCheck)SealCheck;
    public BattleType eBattleType => (BattleType)BattleType;
}
