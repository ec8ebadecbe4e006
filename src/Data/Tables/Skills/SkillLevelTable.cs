/// <summary>What a skill level costs.</summary>
[Table]
public partial class SkillLevelTable
{
    public partial int Index { get; set; }
    public partial int GoldCost { get; set; }
    /// <summary>
    /// Each SP cost is an sbyte, so 127 is the highest that one column holds; GoldCost has the int
    /// range.
    /// </summary>
    public partial sbyte SPCost01 { get; set; }
    public partial sbyte SPCost02 { get; set; }
    public partial sbyte SPCost03 { get; set; }
    public partial sbyte SPCost04 { get; set; }
    public partial sbyte SPCost05 { get; set; }
}
