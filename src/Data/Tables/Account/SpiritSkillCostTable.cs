/// <summary>How many essences one use of a spirit's skill takes.</summary>
[Table(29)]
public partial class SpiritSkillCostTable
{
    [Default(1000)] public partial int Index { get; set; }
    public partial sbyte Evolve { get; set; }
    public partial sbyte Level { get; set; }
    public partial int Essence { get; set; }
}
