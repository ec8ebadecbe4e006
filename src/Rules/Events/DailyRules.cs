/*
 * Decides which daily gifts a player may take: for time played, finished daily missions, running
 * access events and days of attendance. UpdateProgress is more than a query in these classes,
 * because it first restarts a record whose day, round or event is over and only then reads it.
 * SetRewardReceived stores the claim that the next call is judged by. LoginRewards is a separate
 * lookup of attendance rows by type.
 */
namespace Qel.Shared;

/// <summary>Gifts for the time played today. The record holds the seconds of earlier log-ins; each row adds its own to those before it.</summary>
public class EventPlayTime() : SteppedEventContent(EventData.PlayTime)
{
    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        var (rows, record, index) = (query.Rows, query.Record, query.Step - 1);
        if (index < 0 || index >= rows.Count) return EventState.Ended;
        // The restart has to come before Progress and the taken steps are read, or those of an
        // earlier day would count.
        RestartDaily(record, query.Time, DayBegins);
        // With rows of 600 and 1200 seconds, the second gift has before 600 and need 1200. At 500
        // seconds played it is NextStep, at 900 it shows 300 of 1200, and from 1800 it can be
        // claimed.
        int need = rows[index].CountTimes, before = rows.Take(index).Sum(static row => row.CountTimes);
        // The clock is read only if the stored seconds are not enough; a taken gift skips it too.
        if (!Get(record, index) && record.Progress < before + need)
        {
            var since = GetPlayTimeCheckPoint(record, query.User.GetLoginTime());
            // A check point that is not in the past would add no time or negative time.
            if (since >= query.Time) return EventState.InProgress;
            int played = record.Progress + (int)(query.Time - since).TotalSeconds;
            if (played < before) return EventState.NextStep;
            progress = played - before;
            if (progress < need) return EventState.InProgress;
        }
        // Play beyond the goal is not shown, so progress never exceeds need.
        progress = need;
        return Get(record, index) ? EventState.Rewarded : EventState.Rewardable;
    }

    public override void Logout(DateTime time, EventProgress record, IEventUserInfo user)
    {
        RestartDaily(record, time, DayBegins);
        // Moves the seconds of this session into the record, where the next session adds to them.
        // Math.Max keeps a check point after the log-out from taking seconds away.
        record.Progress += Math.Max(0, (int)(time - GetPlayTimeCheckPoint(record, user.GetLoginTime())).TotalSeconds);
    }
}

/// <summary>A reward for each day with enough daily missions, seven in a row.</summary>
public class EventGuideMission() : EventContent(EventData.GuideMission)
{
    private const int Days = 7;

    // Both lists name the missions in the same order, in two runs.
    private const int FirstRun = AchievementContents.D_AdventureDungeon_Clear - (AchievementContents)EventContents.E_AdventureDungeon_Clear,
        SecondRun = AchievementContents.D_Suppression_Clear - (AchievementContents)EventContents.E_Suppression_Clear;

    public static AchievementContents MapAchievementContents(EventContents contents) => contents switch
    {
        >= EventContents.E_AdventureDungeon_Clear and <= EventContents.E_HeroLvUp_AllCount => (AchievementContents)contents + FirstRun,
        >= EventContents.E_Suppression_Clear and <= EventContents.E_ContentsShop_Buy => (AchievementContents)contents + SecondRun,
        _ => AchievementContents.None,
    };

    /// <summary>
    /// Searches by trying the forward mapping on each value, so the two directions can't disagree.
    /// A mission without a partner gives the value 0.
    /// </summary>
    public static EventContents MapEventContents(AchievementContents contents) =>
        Enum.GetValues<EventContents>().FirstOrDefault(mission => MapAchievementContents(mission) == contents);

    public static bool IsDayRow(EventDataTable row) => row.eEventContents == EventContents.E_DailyMission_Clear;

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        var state = StateOf(query);
        progress = state is EventState.Rewardable or EventState.Rewarded ? 1 : 0;
        return state;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record) =>
        (record.Reward, record.LastRewardedTime, record.Progress) = (step, time, 0);

    private static EventState StateOf(EventQuery query)
    {
        var (rows, record, step, time) = (query.Rows, query.Record, query.Step, query.Time);
        if (step == 0 || step > rows.Count) return EventState.Ended;
        // A GuideMission record starts over at the first daily reset after its seventh claim.
        // Records of other types go by the week comparison of their StartTime instead.
        bool isOver = record.EventType == (short)EventData.GuideMission
            ? record.Reward == Days && record.LastRewardedTime.GetNextDailyResetTime(DayBegins) <= time
            : !record.StartTime.EqualsDailyResetTimeWeekOfYear(time, DayBegins);
        // Must run before Reward is read: a finished round would otherwise answer Rewarded for all
        // seven steps.
        if (isOver) Restart(record, time);
        if (record.Reward >= step) return EventState.Rewarded;
        // Only the step after the last claimed one is judged further. With Reward 2, steps 1 and 2
        // are Rewarded, 3 goes on and 4 is NextStep.
        if (step != record.Reward + 1) return EventState.NextStep;
        // A claim blocks the next step until the daily comparison with its time comes out above 0,
        // so missed days can't be claimed together.
        if (time.GetDailyResetCompare(record.LastRewardedTime, DayBegins) <= 0) return EventState.InProgress;
        // The rows hold days and missions mixed. The missions become achievement numbers for the
        // player's count, and the day rows alone are indexed by step below.
        List<short> missions = [.. rows.Where(static row => !IsDayRow(row)).Select(static row => (short)MapAchievementContents(row.eEventContents))];
        return rows.Where(IsDayRow).ElementAtOrDefault(step - 1) is { } day && query.User.GetDailyMissionClearCount(missions) >= day.CountTimes
            ? EventState.Rewardable : EventState.InProgress;
    }
}

/// <summary>Up to three gifts a day, each while an event of its own runs.</summary>
public class EventAccessEvent() : SteppedEventContent(EventData.Access_event)
{
    private const int MostSteps = 3;

    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        progress = 0;
        int step = query.Step;
        // An event without login rewards counts as having none, so each step is Ended.
        if (step is 0 or > MostSteps || step > (query.Tables.GetLoginReward(query.Record.EventIndex)?.Count ?? 0)) return EventState.Ended;
        RestartDaily(query.Record, query.Time, -1);
        bool isTaken = Get(query.Record, step - 1);
        // A taken gift is not checked against its event and stays Rewarded after that ends. Step 2
        // looks for a running event whose type is EventType + 2.
        if (!isTaken && !query.Events.GetEvents((short)(EventType + step)).Exists(info => EventInfoData.Holds(info, query.Time))) return EventState.InProgress;
        progress = 1;
        return isTaken ? EventState.Rewarded : EventState.Rewardable;
    }
}

/// <summary>One gift for each day of attendance, in order.</summary>
public class EventSpecialAttendance(EventData kind) : EventContent(kind)
{
    public override EventState UpdateProgress(EventQuery query, out int progress)
    {
        var (record, running) = (query.Record, query.Running);
        // With no running event the left side is null and differs from any number, so progress
        // also falls to 0 then.
        if (running?.EventIndex != record.EventIndex) record.Progress = 0;
        progress = record.Progress;
        if (running is null) return EventState.Ended;
        // Stored so that the next call finds the same event and keeps the progress.
        record.EventIndex = running.EventIndex;
        // Only the day after the last claimed one can be Rewardable; days already taken are
        // reported as InProgress, not Rewarded.
        return record.LastRewardedTime.IsNextAttendanceTime(query.Time, DayBegins) && query.Step == progress + 1 ? EventState.Rewardable : EventState.InProgress;
    }

    public override void SetRewardReceived(byte step, DateTime time, EventProgress record) => (record.LastRewardedTime, record.Progress) = (time, step);
}

/// <summary>The days of the boards of attendance.</summary>
public static class LoginRewards
{
    public const int MonthType = 3;

    private static readonly TableIndex<LoginRewardTable, Dictionary<int, List<LoginRewardTable>>> byType =
        LoginRewardTable.table_.Index(static rows => rows.Lists(static row => (int)row.RewardType));

    /// <summary>
    /// An unknown type gives an empty list, so callers need no null check. A known type gives the
    /// list held in the index itself, which callers must not change.
    /// </summary>
    public static List<LoginRewardTable> Of(int rewardType) => byType.Value.GetValueOrDefault(rewardType) ?? [];
}
