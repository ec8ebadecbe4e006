/*
 * Checks the clock rules for attendance days and free treasure draws, where the day turns at a
 * reset time and not at midnight. Times are written as a day of May and an hour, which At turns
 * into dates, so the day must have one digit.
 */
using System.Globalization;
using Qel.Shared;

namespace Protocol.Tests.Rules;

public class TimeRulesTests
{
    /// <param name="text">A day of May and a time, as in "2 05:00".</param>
    static DateTime At(string text) => DateTime.ParseExact("2024-05-0" + text, "yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>
    /// 300 minutes put the reset at 05:00. Until 04:59 the next calendar day still belongs to the
    /// attendance day before.
    /// </summary>
    [Theory]
    [InlineData("1 23:00", "2 02:00", false)]
    [InlineData("1 23:00", "2 04:59", false)]
    [InlineData("1 23:00", "2 05:00", true)]
    public void An_attendance_day_begins_at_the_reset(string last, string now, bool next) =>
        Assert.Equal(next, At(last).IsNextAttendanceTime(At(now), resetMinutes: 300));

    /// <summary>
    /// Free draws split the day into equal parts, counted from the reset: three a day give 8 hours,
    /// so 13:00, 21:00 and 05:00. A count of 0 acts like one draw a day.
    /// </summary>
    [Theory]
    [InlineData("1 22:30", 3, "2 05:00")]
    [InlineData("1 20:00", 3, "1 21:00")]
    [InlineData("1 21:00", 3, "2 05:00")] // on a boundary: the one after it
    [InlineData("1 20:00", 0, "2 05:00")]
    [InlineData("1 20:30", 100, "1 21:00")] // never more often than hourly
    public void The_next_free_draw_follows_the_last_one(string last, int freeCount, string next) =>
        Assert.Equal(At(next), At(last).NextFreeTreasureTime(At("2 05:00"), freeCount));

    /// <summary>
    /// The reset is the one before the time here, and the boundaries are counted forward from it. A
    /// time exactly on a boundary still gets the one before: 13:00 gives 05:00.
    /// </summary>
    [Theory]
    [InlineData("1 14:00", 3, "1 13:00")]
    [InlineData("1 13:00", 3, "1 05:00")]
    [InlineData("1 14:00", 0, "1 05:00")]
    public void The_open_free_draw_began_at_a_boundary(string time, int freeCount, string opened) =>
        Assert.Equal(At(opened), At(time).LastFreeTreasureTime(At("1 05:00"), freeCount));
}
