/// <summary>A hero dungeon and its difficulties.</summary>
[Table(42)]
public partial class HeroDungeonTable
{
    public partial int Index { get; set; }
    [Default(-1)] public partial int DungeonTitle { get; set; }
    [Default(-1)] public partial int DungeonDes { get; set; }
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
    public partial int ScheduleIndex { get; set; }
    /// <summary>
    /// Begin and end are kept as text with the default "0", so they need parsing before they can be
    /// compared as times.
    /// </summary>
    [Default("0")] public partial string ScheduleBegin { get; set; }
    [Default("0")] public partial string ScheduleEnd { get; set; }
    [Default(2)] public partial short LiveCheck { get; set; }

    public LiveCheck eLiveCheck => (LiveCheck)LiveCheck;

    /// <summary>
    /// Made once, at the first read, and handed to each caller as the same array: fill the columns
    /// first and don't write to it. DungeonIndex[0] is DungeonIndex01, and the length stays 10
    /// however many difficulties the dungeon has.
    /// </summary>
    public int[] DungeonIndex => field ??= [
        DungeonIndex01, DungeonIndex02, DungeonIndex03, DungeonIndex04, DungeonIndex05, DungeonIndex06, DungeonIndex07, DungeonIndex08,
        DungeonIndex09, DungeonIndex10
    ];
}
