using System.Globalization;

namespace Qel.Shared;

/// <summary>
/// Days, weeks and months that begin with a reset. A reset is given in minutes after midnight UTC; a negative one stands for
/// the usual reset.
/// </summary>
public static class DateTimeExtensions
{
    private const int UsualReset = 2201, ShopReset = 2125;
    private const int Day = 24 * 60;

    /// <summary>The reset day so many days after the time. A reset at midnight needs no offset, so none is applied.</summary>
    public static DateTime GetUtcOccurrenceBase(this DateTime dateTime, int resetMinutes, int dayOffset)
    {
        int reset = MinuteOfDay(resetMinutes);
        return reset == 0 ? dateTime.Date : dateTime.AddDays(dayOffset).AddMinutes(-reset).Date;
    }

    /// <summary>The last reset, which may be this very moment.</summary>
    public static DateTime GetLastDailyResetTime(this DateTime dateTime, int resetMinutes)
    {
        int reset = OrUsual(resetMinutes);
        return dateTime.AddMinutes(-reset).Date.AddMinutes(reset);
    }

    public static DateTime GetNextDailyResetTime(this DateTime dateTime, int resetMinutes) =>
        dateTime.GetLastDailyResetTime(resetMinutes).AddDays(1);

    /// <summary>How many resets lie between the second time and the first.</summary>
    public static int GetDailyResetCompare(this DateTime dateTime1, DateTime dateTime2, int resetMinutes)
    {
        int reset = MinuteOfDay(resetMinutes);
        return (dateTime1.AddMinutes(-reset).Date - dateTime2.AddMinutes(-reset).Date).Days;
    }

    public static int GetShopResetCompare(this DateTime dateTime1, DateTime dateTime2) =>
        dateTime1.GetDailyResetCompare(dateTime2, Global.Int(ShopReset));

    public static bool EqualsDailyResetTimeWeekOfYear(this DateTime t1, DateTime t2, int resetMinutes) =>
        FallTogether(t1, t2, resetMinutes, 7, static day =>
            CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(day, CalendarWeekRule.FirstFullWeek, DayOfWeek.Monday));

    public static bool EqualsDailyResetTimeMonth(this DateTime t1, DateTime t2, int resetMinutes) =>
        FallTogether(t1, t2, resetMinutes, 31, static day => day.Month);

    private static bool FallTogether(DateTime t1, DateTime t2, int resetMinutes, int days, Func<DateTime, int> numberOf) =>
        t1 == t2 || (t1 - t2).Duration() <= TimeSpan.FromDays(days)
        && numberOf(t1.GetUtcOccurrenceBase(resetMinutes, 1)) == numberOf(t2.GetUtcOccurrenceBase(resetMinutes, 1));

    private static int OrUsual(int resetMinutes) => resetMinutes < 0 ? Global.Int(UsualReset) : resetMinutes;

    private static int MinuteOfDay(int resetMinutes) => (OrUsual(resetMinutes) % Day + Day) % Day;
}
