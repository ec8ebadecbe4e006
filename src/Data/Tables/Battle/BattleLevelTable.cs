/// <summary>The monsters of one dungeon with their levels and evolves; the key is the dungeon.</summary>
/// <remarks>
/// Row 10101 stands in for dungeons without a row. Unit 0 leaves a place empty; the first five are boss, two named and two normal monsters.
/// </remarks>
[Table(8)]
public partial class BattleLevelTable
{
    public partial int Index { get; set; }
    [Default(1)] public partial int MonIdx1 { get; set; }
    [Default(1)] public partial int MonIdx2 { get; set; }
    [Default(1)] public partial int MonIdx3 { get; set; }
    [Default(1)] public partial int MonIdx4 { get; set; }
    [Default(1)] public partial int MonIdx5 { get; set; }
    [Default(1)] public partial int MonIdx6 { get; set; }
    [Default(1)] public partial int MonIdx7 { get; set; }
    [Default(1)] public partial int MonIdx8 { get; set; }
    [Default(1)] public partial int MonIdx9 { get; set; }
    [Default(1)] public partial int MonIdx10 { get; set; }
    [Default(1)] public partial int MonIdx11 { get; set; }
    [Default(1)] public partial int MonIdx12 { get; set; }
    [Default(1)] public partial int MonIdx13 { get; set; }
    [Default(1)] public partial int MonIdx14 { get; set; }
    [Default(1)] public partial int MonIdx15 { get; set; }
    [Default(1)] public partial int MonIdx16 { get; set; }
    [Default(1)] public partial int MonIdx17 { get; set; }
    [Default(1)] public partial int MonIdx18 { get; set; }
    [Default(1)] public partial int MonIdx19 { get; set; }
    [Default(1)] public partial int MonIdx20 { get; set; }
    [Default(1)] public partial int BossEvolve { get; set; }
    [Default(1)] public partial int BossLv { get; set; }
    [Default(1)] public partial int NamedEvolve { get; set; }
    [Default(1)] public partial int NamedLv { get; set; }
    [Default(1)] public partial int NormalEvolve { get; set; }
    [Default(1)] public partial int NomalLv { get; set; }
}
