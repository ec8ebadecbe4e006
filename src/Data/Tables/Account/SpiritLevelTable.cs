/// <summary>What it costs a spirit to reach a level.</summary>
[Table(28)]
public partial class SpiritLevelTable
{
    [Default(1000)] public partial int Index { get; set; }
    public partial sbyte Evolve { get; set; }
    public partial sbyte Level { get; set; }
    public partial int Card { get; set; }
    public partial int Gold { get; set; }
}
