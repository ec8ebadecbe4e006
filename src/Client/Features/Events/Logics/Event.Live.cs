using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

// Which of the announced events count now.
public partial class Event
{
    private const int NoTab = -1;

    public static bool IsMonthlyGiftDue =>
        UserInfoData.attendanceData_ is { IsAttendance: true }
        && IsValidEventTime(instance.GetEventInfo(EventData.Login_28Days, false), TimeHelper.GetUtcNow());

    /// <summary>The first event of a kind that can be used.</summary>
    public EventInfo? GetEventInfo(EventData kind, bool isShowCheck)
    {
        foreach (var info in eventInfoData_)
            if (info.EventType == (short)kind && (!isShowCheck || IsShowEvent(info)) && !IsClosed(info)) return info;
        return null;
    }

    public List<EventInfo> GetEventInfoList(bool isShowCheck) => [.. eventInfoData_.Where(info => !isShowCheck || IsShowEvent(info))];

    /// <summary>The shown event of that row.</summary>
    public EventInfo? GetEventInfo(int adminIndex) =>
        eventInfoData_.FirstOrDefault(info => info.EventIndex == adminIndex && IsShowEvent(info));

    /// <summary>The shown events that have a tab, in the order of their tabs.</summary>
    public List<EventInfo> GetValidEventInfoList() =>
        [.. GetEventInfoList(isShowCheck: true).Where(static info => TabOf(info) != NoTab).OrderBy(TabOf)];

    /// <summary>The shown events whose rows name that one as their parent; none at all if there are no such rows.</summary>
    public List<EventInfo>? GetSubEventInfoList(int parentIndex) =>
        EventAdminTable.table_.Values.Where(row => row.EventDataValue01 == parentIndex).ToList() is [_, ..] rows
            ?
            [
                .. rows.Where(static row => row.eLiveCheck != LiveCheck.Close)
                    .Select(row => GetEventInfo(row.eEventData, true))
                    .OfType<EventInfo>(),
            ]
            : null;

    public static bool IsValidCheckTime(EventAdminTable? row, int extraMinutes)
    {
        if (row?.eLiveCheck is not (LiveCheck.Test or LiveCheck.Live)) return row is { eLiveCheck: not LiveCheck.Close };
        var now = TimeHelper.GetUtcNow();
        return !(
            now <= EventCalendar.DateOf(row.EventStartDate) || now >= EventCalendar.DateOf(row.EventEndDate)?.AddMinutes(extraMinutes)
        );
    }

    public bool IsShowEvent(EventInfo? info)
    {
        if (info is null || (LiveCheck)info.LiveCheck == LiveCheck.Close || !IsBetween(info, TimeHelper.GetUtcNow())) return false;
        // The board of the first week ends with its last day.
        return info.EventType != (short)EventData.Login_7Days || UserInfoData.attendanceData_ is not { } attendance
            || attendance.Cnt < GetLoginRewardTableListCount(EventAdminTable.GetData(info.EventIndex).EventDataValue01);
    }

    public static bool IsValidEventTime(EventInfo? info, DateTime time) => info is not null && !IsClosed(info) && IsBetween(info, time);

    /// <summary>Whether the town marks the contents of that kind.</summary>
    public bool GetEventChecker(EventData kind)
    {
        var now = TimeHelper.GetUtcNow();
        if (!IsValidEventTime(GetEventInfo(kind, true), now)) return false;
        return kind switch
        {
            >= EventData.GuideMission and <= EventData.MileageEvent or EventData.HotTimeGold or EventData.HotTimeExp => true,
            EventData.HotTimeEvent => IsValidEventTime(GetEventInfo(EventData.HotTimeExp, true), now)
                || IsValidEventTime(GetEventInfo(EventData.HotTimeGold, true), now),
            _ => false,
        };
    }

    /// <summary>Days of the special week are left.</summary>
    public static bool IsRemainSpecialLogin() =>
        instance.GetEventInfo(EventData.Special_7Days, false) is not null
        && instance.GetEventProgress(EventData.Special_7Days) is { } progress
        && EventAdminTable.table_.FindData(progress.EventIndex) is { } row
        && progress.Progress < GetLoginRewardTableListCount(row.EventDataValue01);

    /// <summary>Something that can be found in battles now belongs to an event.</summary>
    public bool IsOnEventItem() => eventInfoData_.Any(info => IsShowEvent(info) && EventAdminTable.GetData(info.EventIndex).EventItemDrop);

    private static int TabOf(EventInfo info) => EventAdminTable.table_.FindData(info.EventIndex)?.TabNum ?? NoTab;

    private static bool IsBetween(EventInfo info, DateTime time) => info.StartTime <= time && time <= info.EndTime;

    // Hot times have no row of their own to close them.
    private static bool IsClosed(EventInfo info) => (EventData)info.EventType is EventData.HotTimeGold or EventData.HotTimeExp
        ? (LiveCheck)info.LiveCheck == LiveCheck.Close
        : EventAdminTable.table_.FindData(info.EventIndex) is not { Index: > 0 } row || row.eLiveCheck == LiveCheck.Close;

    /// <summary>The rows of the shown events of a kind.</summary>
    public List<EventAdminTable> GetEventAdminList(EventData kind) =>
        [
            .. GetEventInfoList(isShowCheck: true)
                .Select(static info => EventAdminTable.GetData(info.EventIndex))
                .Where(row => row.eEventData == kind),
        ];
}
