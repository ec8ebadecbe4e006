/// <summary>A mission on which heroes are sent from the pub.</summary>
[Table(30)]
public partial class PubTable
{
    public partial int Index { get; set; }
    public partial int QuestGroup { get; set; }
    public partial short Evolve { get; set; }
    public partial short Grade { get; set; }
    public partial float Probability { get; set; }
    public partial int Name { get; set; }
    public partial int Description { get; set; }
    public partial short Condition { get; set; }
    public partial int ConditionValue { get; set; }
    public partial int time { get; set; }
    public partial int RewardEXP { get; set; }
    public partial int RewardItem1 { get; set; }
    public partial int RewardItem1_Count { get; set; }
    public partial int RewardItem2 { get; set; }
    public partial int RewardItem2_Count { get; set; }
    public partial short Heroes { get; set; }
    public partial int RewardItem3 { get; set; }
    /// <summary>
    /// Only the third reward has a chance column; the first two carry just an item and a count.
    /// </summary>
    public partial float RewardItem3_Prob { get; set; }
    public partial int RewardItem3_Count { get; set; }

    /// <summary>
    /// Tells how to understand ConditionValue: 1 is Evolve, 2 BattleType, 3 Rank and 4 Power. Count
    /// is 4 as well, so the text of the enum value may be either name; log the number when it
    /// matters.
    /// </summary>
    public Condition eCondition => (Condition)Condition;
}
