/// <summary>A step or mission of an event.</summary>
[Table(61)]
public partial class EventDataTable
{
    public partial int Index { get; set; }
    public partial short EventContents { get; set; }
    [Default(-1)] public partial int EventTitle { get; set; }
    [Default(-1)] public partial int EventSubTitle { get; set; }
    public partial int EventGroup { get; set; }
    public partial int CountTimes { get; set; }
    [Default("0")] public partial string IconFolder { get; set; }
    [Default("0")] public partial string Icon { get; set; }
    public partial short CountType { get; set; }
    [Default("0")] public partial string EventStartDate { get; set; }
    [Default("-1")] public partial string EventEndDate { get; set; }
    public partial int RewardItem01 { get; set; }
    public partial int RewardItemNum01 { get; set; }
    public partial int RewardItem02 { get; set; }
    public partial int RewardItemNum02 { get; set; }
    public partial int ConnectEvent { get; set; }

    public EventContents eEventContents => (EventContents)EventContents;
    public CountType eCountType => (CountType)CountType;

    public int[] RewardItem => field ??= [RewardItem01, RewardItem02];
    public int[] RewardItemNum => field ??= [RewardItemNum01, RewardItemNum02];
}
