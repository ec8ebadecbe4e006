namespace Server.Features;

/// <summary>Which events are on. Only the wheel of costumes gives rewards yet.</summary>
internal sealed class Events : Feature
{
    private const string NoBound = "-1";

    private static readonly DateTime always = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    protected override void Open()
    {
        On<EventListReq>((player, _) =>
        {
            var now = Now;
            var live = EventAdminTable.table_.Values.Where(static row => row.Index > 0 && row.eLiveCheck != LiveCheck.Close)
                .Select(Describe).Where(info => info.StartTime <= now && now <= info.EndTime).ToList();
            return new EventListResp { EventList = live, EventProgressList = [.. live.DistinctBy(static e => e.EventType).Select(info => Begin(player, info))], LoginTime = now };
        });
        On<EventProgressReq>((player, r) => EventAdminTable.table_.Values.FirstOrDefault(row => row.EventData == r.EventType && row.eLiveCheck != LiveCheck.Close) is { } row
            ? new EventProgressResp { EventProgress = Begin(player, Describe(row)) }
            : throw Refuse(ResultCode.NotFoundKey));
        On<EventRewardReq>((player, r) => new EventRewardResp { Rewards = CostumeWheel.Spin(player, Wheel(r.EventType), Chance), RewardedTime = Now });
        On<EventResetReq>((player, r) => new EventResetResp
        {
            Cost = CostumeWheel.Reset(player, Wheel(r.EventType), Chance), EventProgress = Begin(player, Describe(Wheel(r.EventType))),
        });
    }

    private static EventInfo Describe(EventAdminTable row) => new()
    {
        EventId = row.Index, EventIndex = row.Index, EventType = row.EventData, LiveCheck = row.LiveCheck,
        StartTime = row.EventStartDate == NoBound ? DateTime.UnixEpoch : Date(row.EventStartDate),
        EndTime = row.EventEndDate == NoBound ? always : Date(row.EventEndDate),
    };

    private EventAdminTable Wheel(short kind) => EventAdminTable.table_.Values.FirstOrDefault(row => kind == CostumeWheel.Kind && row.EventData == kind
        && row.eLiveCheck != LiveCheck.Close && Describe(row).StartTime <= Now && Now <= Describe(row).EndTime) ?? throw Refuse(ResultCode.NotFoundKey);

    private static EventProgress Begin(Player player, EventInfo info) =>
        new() { EventIndex = info.EventIndex, EventType = info.EventType, Progress = info.EventType == CostumeWheel.Kind ? CostumeWheel.Seed(player) : 0 };

    private static DateTime Date(string text) =>
        DateTime.Parse(text, System.Globalization.CultureInfo.InvariantCulture, System.Globalization.DateTimeStyles.AssumeUniversal | System.Globalization.DateTimeStyles.AdjustToUniversal);
}
