namespace Server.Features;

/// <summary>Which events are on. Their rewards can't be claimed yet, so nobody makes progress in them.</summary>
internal sealed class Events : Feature
{
    private const string NoBound = "-1";

    private static readonly DateTime always = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    protected override void Open()
    {
        On<EventListReq>((_, _) =>
        {
            var now = Now;
            var live = EventAdminTable.table_.Values.Where(static row => row.Index > 0 && row.eLiveCheck != LiveCheck.Close)
                .Select(Describe).Where(info => info.StartTime <= now && now <= info.EndTime).ToList();
            return new EventListResp { EventList = live, EventProgressList = [.. live.DistinctBy(static e => e.EventType).Select(Begin)], LoginTime = now };
        });
        On<EventProgressReq>((_, r) => EventAdminTable.table_.Values.FirstOrDefault(row => row.EventData == r.EventType && row.eLiveCheck != LiveCheck.Close) is { } row
            ? new EventProgressResp { EventProgress = Begin(Describe(row)) }
            : throw Refuse(ResultCode.NotFoundKey));
    }

    private static EventInfo Describe(EventAdminTable row) => new()
    {
        EventId = row.Index, EventIndex = row.Index, EventType = row.EventData, LiveCheck = row.LiveCheck,
        StartTime = row.EventStartDate == NoBound ? DateTime.UnixEpoch : Date(row.EventStartDate),
        EndTime = row.EventEndDate == NoBound ? always : Date(row.EventEndDate),
    };

    private static EventProgress Begin(EventInfo info) => new() { EventIndex = info.EventIndex, EventType = info.EventType };

    private static DateTime Date(string text) =>
        DateTime.Parse(text, System.Globalization.CultureInfo.InvariantCulture, System.Globalization.DateTimeStyles.AssumeUniversal | System.Globalization.DateTimeStyles.AdjustToUniversal);
}
