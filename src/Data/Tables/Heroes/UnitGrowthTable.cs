/// <summary>What one step of one kind of growth costs, in up to six items.</summary>
[Table(23)]
public partial class UnitGrowthTable
{
    public partial int Index { get; set; }
    public partial short BattleType { get; set; }
    [Default(1)] public partial short GrowthType { get; set; }
    public partial short GrowthStep { get; set; }
    [Default(-1)] public partial short ItemValue { get; set; }
    [Default(-1)] public partial int ItemIndex1 { get; set; }
    [Default(-1)] public partial int ItemCount1 { get; set; }
    public partial int ItemIndex2 { get; set; }
    public partial int ItemCount2 { get; set; }
    public partial int ItemIndex3 { get; set; }
    public partial int ItemCount3 { get; set; }
    public partial int ItemIndex4 { get; set; }
    public partial int ItemCount4 { get; set; }
    public partial int ItemIndex5 { get; set; }
    public partial int ItemCount5 { get; set; }
    public partial int ItemIndex6 { get; set; }
    public partial int ItemCount6 { get; set; }

    public BattleType eBattleType => (BattleType)BattleType;
    public GrowthType eGrowthType => (GrowthType)GrowthType;
}
