/// <summary>How the value of a skill grows, as an expression in its level.</summary>
[Table]
public partial class SkillUpTable
{
    public partial int Index { get; set; }
    public partial int SkillIndex { get; set; }
    [Default(1551)] public partial int SkillSummary { get; set; }
    [Default("1+(Level-1)")] public partial string SkillUpValue { get; set; }
}
