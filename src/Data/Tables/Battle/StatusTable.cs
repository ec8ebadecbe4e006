/// <summary>One coefficient of the status formulas.</summary>
[Table(22)]
public partial class StatusTable
{
    public partial int Index { get; set; }
    public partial float Value { get; set; }
}
