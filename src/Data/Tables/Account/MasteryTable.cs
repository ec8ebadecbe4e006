/// <summary>Three mastery skills that open together at an account level.</summary>
[Table(18)]
public partial class MasteryTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial int AccountLevel { get; set; }
    [Default(99)] public partial int Lane1_Skill { get; set; }
    [Default(1001)] public partial int Lane2_Skill { get; set; }
    [Default(1002)] public partial int Lane3_Skill { get; set; }
}
