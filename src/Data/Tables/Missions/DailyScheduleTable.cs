/// <summary>Hours of the day (UTC) at which a content is open.</summary>
[Table(67)]
public partial class DailyScheduleTable
{
    public partial int Index { get; set; }
    [Default("0")] public partial string StartSchedule { get; set; }
    [Default("0")] public partial string EndSchedule { get; set; }
    public partial short TownConctents { get; set; }

    public TownContents eTownConctents => (TownContents)TownConctents;
}
