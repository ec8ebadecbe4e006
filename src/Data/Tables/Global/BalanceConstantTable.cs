/// <summary>One number behind the level-up screens of heroes and equipment.</summary>
[Table(47)]
public partial class BalanceConstantTable
{
    public partial int Index { get; set; }
    [Default("버그방지 용")] public partial string Type { get; set; }
    public partial float Value { get; set; }
}
