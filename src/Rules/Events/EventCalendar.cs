using System.Globalization;

namespace Qel.Shared;

/// <summary>Which events the tables announce at a time, and their rows.</summary>
public static class EventCalendar
{
    public const string NoBound = "-1";

    private const int Week = 7;

    private static readonly DateTime always = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime firstMonday = DateTime.UnixEpoch.AddDays(4);
    private static readonly TimeSpan hotTime = TimeSpan.FromHours(4);

    private static readonly TableIndex<EventDataTable, Dictionary<int, List<EventDataTable>>> steps =
        EventDataTable.table_.Index(static rows => rows.Lists(static row => row.ConnectEvent));

    public static List<EventDataTable> RowsOf(int eventIndex) => steps.Value.GetValueOrDefault(eventIndex) ?? [];

    public static bool IsHotTime(EventData kind) => kind is EventData.HotTimeGold or EventData.HotTimeExp;

    /// <summary>
    /// Gauges take turns, a week each, with the missions that fill them. A hot time comes every day, at the minute in its row's first value and with the percent in its
    /// second, and is announced for the whole day.
    /// </summary>
    public static List<EventInfo> Announced(DateTime now)
    {
        var rows = EventAdminTable.table_.Values.Where(row => row.Index > 0 && row.eLiveCheck != LiveCheck.Close && EventInfoData.Holds(Describe(row), now)).ToList();
        var gauges = rows.FindAll(static row => row.eEventData == EventData.Mission_FullMoon);
        var events = new List<EventInfo>();
        foreach (var row in rows)
        {
            var info = Describe(row);
            if (IsHotTime(row.eEventData))
            {
                info.StartTime = now.Date.AddMinutes(row.EventDataValue01);
                (info.EndTime, info.EventRate) = (info.StartTime + hotTime, 1 + row.EventDataValue02 / 100f);
            }
            else if (gauges.Count > 1 && GaugeOf(row, gauges) is { } gauge)
            {
                int weeks = now.GetDailyResetCompare(firstMonday.AddMinutes(EventContent.DayBegins), EventContent.DayBegins) / Week;
                if (gauges[weeks % gauges.Count] != gauge) continue;
                info.StartTime = firstMonday.AddDays(weeks * Week).AddMinutes(EventContent.DayBegins);
                info.EndTime = info.StartTime.AddDays(Week);
            }
            events.Add(info);
        }
        return events;
    }

    /// <summary>The rows of its missions follow its own.</summary>
    private static EventAdminTable? GaugeOf(EventAdminTable row, List<EventAdminTable> gauges) =>
        gauges.Contains(row) || EventCrescent.FillsGauge(row.eEventData) ? gauges.FindLast(gauge => gauge.Index <= row.Index) : null;

    private static EventInfo Describe(EventAdminTable row) => new()
    {
        EventId = row.Index, EventIndex = row.Index, EventType = row.EventData, LiveCheck = row.LiveCheck,
        StartTime = DateOf(row.EventStartDate) ?? DateTime.UnixEpoch, EndTime = DateOf(row.EventEndDate) ?? always,
    };

    public static DateTime? DateOf(string text) =>
        text == NoBound ? null : DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
}
