namespace Qel.Shared;

/// <summary>What a rule is asked: how a step of the record's event stands at a time.</summary>
public readonly record struct EventQuery(byte Step, DateTime Time, EventInfoData Events, EventProgress Record, IEventDataTable Tables, IEventUserInfo User)
{
    public List<EventDataTable> Rows => Tables.GetEventData(Record.EventIndex) ?? [];
    public EventAdminTable? Admin => Tables.GetEventAdmin(Record.EventIndex);
    public EventInfo? Running => Events.GetRunning(Record.EventType, Time);
}

/// <summary>The rule of one kind of event.</summary>
public abstract class EventContent(EventData kind)
{
    private const int DayKey = 1455;

    /// <summary>The minute at which the days of events, missions and attendance begin.</summary>
    public static int DayBegins => Global.Int(DayKey);

    public short EventType => (short)kind;
    protected EventData Kind => kind;

    /// <summary>May begin the record anew, as when its day is over.</summary>
    /// <param name="progress">What a screen shows of the step.</param>
    public abstract EventState UpdateProgress(EventQuery query, out int progress);

    public abstract void SetRewardReceived(byte step, DateTime time, EventProgress record);

    public virtual void Logout(DateTime time, EventProgress record, IEventUserInfo user) { }

    /// <summary>Begins the next turn; false for kinds that have none.</summary>
    public virtual bool Reset(DateTime time, EventProgress record) => false;

    /// <summary>The rules that client and server both run.</summary>
    public static IEnumerable<EventContent> Shared() => Enum.GetValues<EventData>().Distinct().Select(static EventContent? (kind) => kind switch
    {
        EventData.PlayTime => new EventPlayTime(),
        EventData.GuideMission => new EventGuideMission(),
        EventData.DrawingBoardEvent or EventData.BlueMarbleEvent => new EventDrawingBoard(kind),
        EventData.Mission_FullMoon or EventData.ServiceTransfer_Mission_Clear => new EventFullMoon(kind),
        >= EventData.Payback and <= EventData.Payback_Group_04 => new EventPaybackGroup(kind),
        >= EventData.MissionShop_All and <= EventData.MissionShop_Bronze => new EventShopPurchase(kind),
        EventData.Roulette_Costume => new EventRouletteEvent(kind),
        _ when EventSealSummonEvent.Serves(kind) => new EventSealSummonEvent(kind),
        _ when EventCrescent.FillsGauge(kind) || EventCrescent.IsOnList(kind) => new EventCrescent(kind),
        _ => null,
    }).OfType<EventContent>();

    public static DateTime GetPlayTimeCheckPoint(EventProgress record, DateTime time) => time < record.StartTime ? record.StartTime : time;

    protected static void Restart(EventProgress record, DateTime start) =>
        (record.StartTime, record.Progress, record.Reward, record.LastRewardedTime) = (start, 0, 0, DateTime.UnixEpoch);

    protected static void RestartDaily(EventProgress record, DateTime time, int minute)
    {
        if (time.GetDailyResetCompare(record.StartTime, minute) != 0) Restart(record, GetPlayTimeCheckPoint(record, time.GetLastDailyResetTime(minute)));
    }
}

/// <summary>A rule that keeps a bit for each step that was claimed.</summary>
public abstract class SteppedEventContent(EventData kind, int length = 31) : EventContent(kind)
{
    public bool Get(EventProgress record, int index) => (record.Reward & Bit(index)) != 0;
    public void Touch(EventProgress record, int index) => record.Reward |= Bit(index);

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record)
    {
        Touch(record, step - 1);
        record.LastRewardedTime = time;
    }

    private int Bit(int index) => index >= 0 && index < length ? 1 << index : throw new ArgumentOutOfRangeException(nameof(index));
}
