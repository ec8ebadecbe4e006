/// <summary>What the defeat screen suggests after a lost battle of one kind and grade.</summary>
[Table(73)]
public partial class FailGuideTable
{
    public partial int Index { get; set; }
    [Default(-1)] public partial short DungeonType { get; set; }
    [Default(-1)] public partial sbyte Guide_DungeonGrade_Min { get; set; }
    [Default(-1)] public partial sbyte Guide_DungeonGrade_Max { get; set; }
    [Default(1040)] public partial int Guide_Contentsindex01 { get; set; }
    [Default(1041)] public partial int Guide_Contentsindex02 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex03 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex04 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex05 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex06 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex07 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex08 { get; set; }
    [Default(-1)] public partial int Guide_Contentsindex09 { get; set; }

    public DungeonType eDungeonType => (DungeonType)DungeonType;

    public int[] Guide_Contentsindex => field ??= [
        Guide_Contentsindex01, Guide_Contentsindex02, Guide_Contentsindex03, Guide_Contentsindex04, Guide_Contentsindex05,
        Guide_Contentsindex06, Guide_Contentsindex07, Guide_Contentsindex08, Guide_Contentsindex09
    ];
}
