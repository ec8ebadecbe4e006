using System.Globalization;
using Host;
using Qel.Shared;

namespace Qel.Helpers;

/// <summary>The server's clock, by which everything goes that has a date. The device's own is never read.</summary>
public static partial class TimeHelper
{
    private const int DailyReset = 1455;

    private const string NoBound = "-1";

    /// <summary>A minute of the day.</summary>
    public static int DailyResetTime => Global.Int(DailyReset);

    public static DateTime GetUtcNow() => AuthNetwork.LogonTime.AddSeconds(Clock.RealTime - AuthNetwork.Startup);

    public static DateTime GetLocalNow() => GetUtcNow().ToLocalTime();

    public static DateTime GetUtcTimeToTime(DateTime utcTime) => utcTime.ToLocalTime();
    public static DateTime GetUtcTimeToTime(string utcTime) => GetUtcTimeToTime(ConvertToDateTime(utcTime));

    /// <summary>How the game writes a moment, by the player's own clock.</summary>
    public static string GetDateText(DateTime utcTime) =>
        GetUtcTimeToTime(utcTime).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>A moment without what goes without saying: the year, and today's date.</summary>
    public static string GetShortDateText(DateTime utcTime) => GetUtcTimeToTime(utcTime) is var time && time.Date == GetLocalNow().Date
        ? time.ToString("HH:mm", CultureInfo.InvariantCulture)
        : time.ToString("MM-dd HH:mm", CultureInfo.InvariantCulture);

    public static string GetDayText(DateTime utcTime) => GetUtcTimeToTime(utcTime).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>A date of the design tables.</summary>
    public static DateTime ConvertToDateTime(string date) =>
        DateTime.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    /// <summary>Whether a row with such a mark is on now. "-1" stands for no bound.</summary>
    public static bool IsLive(LiveCheck liveCheck, string begin, string end) => liveCheck switch
    {
        LiveCheck.Close => false,
        LiveCheck.Test or LiveCheck.Live => (begin == NoBound || ConvertToDateTime(begin) < GetUtcNow())
            && (end == NoBound || GetUtcNow() < ConvertToDateTime(end)),
        _ => true,
    };

    public static DateTime ConvertToDateTimeStart(DailyScheduleTable row) => Today(row.StartSchedule);
    public static DateTime ConvertToDateTimeEnd(DailyScheduleTable row) => Today(row.EndSchedule);

    /// <summary>Negative when the time is over.</summary>
    public static TimeSpan GetUtcRemainTime(DateTime utcTime) => utcTime - GetUtcNow();

    /// <summary>When it was last that minute of the day, which may be this very moment.</summary>
    public static DateTime GetUtcCheckTime(double checkMinutes)
    {
        var now = GetUtcNow();
        var time = now.Date.AddMinutes(checkMinutes);
        return time > now ? time.AddDays(-1) : time;
    }

    public static TimeSpan GetTimeSpan(int min) => TimeSpan.FromMinutes(min);

    /// <summary>The next reset; during its first second that one still counts as the next.</summary>
    public static DateTime GetDailyResetTime()
    {
        var now = GetUtcNow();
        var reset = now.Date.AddMinutes(DailyResetTime);
        return now >= reset.AddSeconds(1) ? reset.AddDays(1) : reset;
    }

    /// <summary>The last reset before that time.</summary>
    public static DateTime GetDailyResetTime(DateTime standTime)
    {
        var reset = standTime.Date.AddMinutes(DailyResetTime);
        return reset < standTime ? reset : reset.AddDays(-1);
    }

    /// <summary>A season begins on the day on which the last one ended, at the time of day at which that one began.</summary>
    public static DateTime NextSeason(DateTime start, DateTime end) => GetUtcNow() < start ? start : end.Date + start.TimeOfDay;

    public static string GetRemainText(DateTime endTime) => GetRemainText(GetUtcRemainTime(endTime));

    public static string GetRemainText(TimeSpan span) => span switch
    {
        { Days: >= 1 } => string.Format(10.zorSystemString(), span.Days, span.Hours),
        { Hours: < 1, Minutes: < 1 } => 13.zorSystemString(),
        { Hours: < 1 } => string.Format(12.zorSystemString(), span.Minutes, span.Seconds),
        _ => string.Format(11.zorSystemString(), span.Hours, span.Minutes),
    };

    public static string GetLeftText(DateTime endTime) => GetLeftText(GetUtcRemainTime(endTime));
    public static string GetLeftText(TimeSpan span) => string.Format(Texts.Left.zorSystemString(), GetRemainText(span));

    public static string GetAgoText(DateTime utcTime) => (GetUtcNow() - utcTime) switch
    {
        { Days: >= 1 } ago => string.Format(Texts.DaysAgo.zorSystemString(), ago.Days),
        { Hours: >= 1 } ago => string.Format(Texts.HoursAgo.zorSystemString(), ago.Hours),
        var ago => string.Format(Texts.MinutesAgo.zorSystemString(), Math.Max(1, ago.Minutes)),
    };

    /// <summary>Minutes and seconds, as a stopwatch shows them; the hours only if there are any.</summary>
    public static string GetClockText(TimeSpan span) => span.TotalHours < 1 ? $"{span.Minutes:00}:{span.Seconds:00}" : Utill.DateTime(span);
    public static string GetClockText(double seconds) => GetClockText(TimeSpan.FromSeconds(seconds));

    /// <summary>The clock of a battle, whose minutes have as many digits as they need.</summary>
    public static string GetBattleClockText(double seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    private static DateTime Today(string schedule) => OpeningHours.OnDayOf(GetUtcNow(), schedule);
}
