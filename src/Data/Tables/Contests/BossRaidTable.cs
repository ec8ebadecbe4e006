/// <summary>A boss of the raid, the guild raid or the world raid, with a dungeon for each difficulty.</summary>
[Table(43)]
public partial class BossRaidTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// The default -1 is RaidType.None. The enum has no name for 0, so a test for "no raid" has to
    /// compare with -1.
    /// </summary>
    [Default(-1)] public partial short RaidType { get; set; }
    public partial int DungeonName { get; set; }
    public partial int DungeonDes { get; set; }
    [Default(-1)] public partial sbyte TabNum { get; set; }
    [Default(-1)] public partial int Btnimage { get; set; }
    [Default("-1")] public partial string RaidImage { get; set; }
    public partial int NeedDungeon { get; set; }
    public partial int AchievementTableIdx { get; set; }
    public partial int GroupID { get; set; }
    public partial int DungeonIndex01 { get; set; }
    public partial int DungeonIndex02 { get; set; }
    public partial int DungeonIndex03 { get; set; }
    public partial int DungeonIndex04 { get; set; }
    public partial int DungeonIndex05 { get; set; }
    public partial int DungeonIndex06 { get; set; }
    public partial int DungeonIndex07 { get; set; }
    public partial int DungeonIndex08 { get; set; }
    public partial int DungeonIndex09 { get; set; }
    public partial int DungeonIndex10 { get; set; }
    public partial short MvpItemBonus01 { get; set; }
    public partial short MvpItemBonus02 { get; set; }
    public partial int MvpGoldBonus { get; set; }

    /// <summary>
    /// A cast without a check, so a number that RaidType doesn't name comes out unchanged.
    /// </summary>
    public RaidType eRaidType => (RaidType)RaidType;

    /// <summary>
    /// Built from the ten columns at the first read and then kept, so a column set later doesn't
    /// show in it. Position 0 holds DungeonIndex01 and position 9 DungeonIndex10. The length is 10
    /// even if columns hold no dungeon, and callers share one array, so they must not write to it.
    /// </summary>
    public int[] DungeonIndex => field ??= [
        DungeonIndex01, DungeonIndex02, DungeonIndex03, DungeonIndex04, DungeonIndex05, DungeonIndex06, DungeonIndex07, DungeonIndex08,
        DungeonIndex09, DungeonIndex10
    ];
}
