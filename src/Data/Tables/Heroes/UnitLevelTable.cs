/// <summary>One level of the experience curve that heroes of one evolve share.</summary>
[Table(31)]
public partial class UnitLevelTable
{
    public partial int Index { get; set; }
    public partial short Category { get; set; }
    [Default(1)] public partial short Evolve { get; set; }
    [Default(1)] public partial short Level { get; set; }
    public partial int NeedExp { get; set; }
    public partial int AccumExp { get; set; }

    public CategoryType eCategory => (CategoryType)Category;
}
