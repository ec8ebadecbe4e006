using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>Which events the town's menus show now.</summary>
internal static class TownEvents
{
    private const int Week = 7;

    public static bool IsOn(EventData kind) => Event.IsValidEventTime(Event.instance.GetEventInfo(kind, false), TimeHelper.GetUtcNow());

    /// <summary>The board of the first week, or of the week after an absence.</summary>
    public static bool HasWeeklyAttendance => UserInfoData.attendanceData_ is { Type: 1 or 2, Cnt: < Week } && IsOn(EventData.Login_7Days);

    /// <summary>How many of today's missions are done, without the one that asks for all others.</summary>
    public static (int Done, int All) DailyTasks
    {
        get
        {
            int done = 0, all = 0;
            foreach (var row in AchievementTable.table_.Values)
            {
                if (
                    row.eAchievementType != AchievementType.DailyMission
                    || row.eAchievementContents == AchievementContents.D_DailyMission_Clear
                )
                    continue;
                all++;
                if (Achievement.instance.IsCompleted(row.Index)) done++;
            }
            return (done, all);
        }
    }

    public static bool HasSpecialAttendance => IsOn(EventData.Special_7Days) && Event.IsRemainSpecialLogin();
}
