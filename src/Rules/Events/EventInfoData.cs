using System.Collections;

namespace Qel.Shared;

/// <summary>The events that are on, in the order in which they were announced.</summary>
public class EventInfoData : IEnumerable<EventInfo>
{
    private readonly List<EventInfo> none = [];
    private List<EventInfo> eventData = [];
    private Dictionary<short, List<EventInfo>> eventTypeGroup = [];

    public void UpdateData(List<EventInfo> events) => (eventTypeGroup, eventData) = (events.Lists(static info => info.EventType), [.. events]);

    public List<EventInfo> GetEvents(short eventType) => eventTypeGroup.GetValueOrDefault(eventType) ?? none;
    public List<EventInfo> GetEvents(short eventType, int eventIndex) => GetEvents(eventType).FindAll(info => info.EventIndex == eventIndex);

    /// <summary>The event in which the record was begun.</summary>
    public EventInfo? GetEvent(EventProgress record) => GetEvents(record.EventType, record.EventIndex).Find(info => Holds(info, record.StartTime));

    /// <summary>The event of a record, if it still runs.</summary>
    public EventInfo? GetEvent(EventProgress record, DateTime time) =>
        GetEvents(record.EventType, record.EventIndex).Find(info => Runs(info, record.StartTime) && Runs(info, time));

    /// <summary>The first of a kind that runs at that time.</summary>
    public EventInfo? GetRunning(short eventType, DateTime time) => GetEvents(eventType).Find(info => Runs(info, time));

    public static bool Holds(EventInfo info, DateTime time) => info.StartTime <= time && time < info.EndTime;

    private static bool Runs(EventInfo info, DateTime time) => Holds(info, time) || (LiveCheck)info.LiveCheck == LiveCheck.Test;

    public IEnumerator<EventInfo> GetEnumerator() => eventData.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
