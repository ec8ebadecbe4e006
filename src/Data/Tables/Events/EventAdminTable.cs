/// <summary>An event: its kind, time and pictures.</summary>
/// <remarks>
/// "-1" in a date means no limit on that side. Times are UTC.
/// </remarks>
[Table(60)]
public partial class EventAdminTable
{
    public partial int Index { get; set; }
    public partial int EventTitle { get; set; }
    public partial int EventSubTitle { get; set; }
    public partial sbyte TabNum { get; set; }
    [Default("None")] public partial string EventImage { get; set; }
    [Default("None")] public partial string EventSubImage { get; set; }
    public partial short EventData { get; set; }
    [Default(-1)] public partial int EventDataValue01 { get; set; }
    [Default(-1)] public partial int EventDataValue02 { get; set; }
    [Default("-1")] public partial string EventStartDate { get; set; }
    [Default("-1")] public partial string EventEndDate { get; set; }
    [Default(2)] public partial short LiveCheck { get; set; }
    public partial bool EventItemDrop { get; set; }

    public EventData eEventData => (EventData)EventData;
    public LiveCheck eLiveCheck => (LiveCheck)LiveCheck;
}
