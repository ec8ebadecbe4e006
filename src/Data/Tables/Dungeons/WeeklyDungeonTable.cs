/// <summary>A weekly dungeon and its difficulties.</summary>
[Table(12)]
public partial class WeeklyDungeonTable
{
    public partial int Index { get; set; }
    public partial int DungeonTitle { get; set; }
    public partial int DefaultSchedule { get; set; }
    public partial int DungeonDes { get; set; }
    public partial int RewardItem { get; set; }
    public partial int DungeonIndex01 { get; set; }
    public partial int DungeonIndex02 { get; set; }
    public partial int DungeonIndex03 { get; set; }
    public partial int DungeonIndex04 { get; set; }
    public partial int DungeonIndex05 { get; set; }
    public partial int DungeonIndex06 { get; set; }
    public partial int ScheduleIndex { get; set; }
    public partial int KeyValue { get; set; }
    public partial short BattleType { get; set; }

    public BattleType eBattleType => (BattleType)BattleType;
}
