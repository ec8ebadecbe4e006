/// <summary>One number that a feature reads by a fixed key: a limit, cost, time or rate.</summary>
[Table(35)]
public partial class GlobalTable
{
    public partial int Index { get; set; }
    [Default("버그방지 용")] public partial string Type { get; set; }
    public partial double Value { get; set; }
}
