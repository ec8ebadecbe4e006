using System.Globalization;

namespace Qel.Shared;

/// <summary>The hours of each day in which a content can be entered, by the server's clock.</summary>
public static class OpeningHours
{
    private const string Unused = "-1";

    public static bool IsOpen(TownContents content, DateTime now) => DailyScheduleTable.table_.Values.Any(row => row.eTownConctents == content && Covers(row, now));

    public static bool IsUsed(DailyScheduleTable row) => row.StartSchedule != Unused && row.EndSchedule != Unused;

    /// <summary>The content pauses at midnight for no more than a minute.</summary>
    public static bool LastsAllDay(DailyScheduleTable row) =>
        IsUsed(row) && OnDayOf(default, row.EndSchedule) - OnDayOf(default, row.StartSchedule) >= TimeSpan.FromDays(1) - TimeSpan.FromMinutes(1);

    public static bool Covers(DailyScheduleTable row, DateTime now) => IsUsed(row) && OnDayOf(now, row.StartSchedule) <= now && now < OnDayOf(now, row.EndSchedule);

    /// <param name="schedule">Hours and minutes, as in "20:30".</param>
    public static DateTime OnDayOf(DateTime now, string schedule)
    {
        string[] parts = schedule.Split(':');
        return now.Date + new TimeSpan(Number(parts[0]), Number(parts[1]), 0);

        static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }
}
