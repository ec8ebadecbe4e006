/*
 * Checks the arithmetic of TimeHelper around noon of a fixed Wednesday: resets of the day, week
 * and month, and the texts for past and remaining time. Tests set the server's time or the reset
 * minutes and compare the results. The texts don't exist here, so Told gets the number of the
 * wanted one from the error that its absence causes.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Client.Tests.Player;

public class TimeHelperTests : PlayerWorld
{
    /// <summary>
    /// Minutes after midnight, which makes 05:00.
    /// </summary>
    private const int Five = 300; // in the morning

    private static DateTime At(string time, int day = 0) => Noon.Date.AddDays(day) + TimeSpan.Parse(time, null);

    [Fact]
    public void The_clock_is_the_servers_and_goes_on_in_real_time()
    {
        // Stops the scaled time of the game, so that only real time can move the clock.
        Host.Clock.Scale = 0;
        Step(1, 60.5f);
        Assert.Equal(60.5, (TimeHelper.GetUtcNow() - Noon).TotalSeconds, 3);
        Assert.Equal(TimeSpan.FromSeconds(-60.5), TimeHelper.GetUtcRemainTime(Noon), new Near());
    }

    private sealed class Near : IEqualityComparer<TimeSpan>
    {
        public bool Equals(TimeSpan a, TimeSpan b) => (a - b).Duration() < TimeSpan.FromMilliseconds(1);
        /// <summary>
        /// Values that are merely close can't be given equal hashes by their content, so all share
        /// one.
        /// </summary>
        public int GetHashCode(TimeSpan span) => 0;
    }

    /// <summary>
    /// At 05:00:00 exactly the reset still lies ahead and the last one was yesterday's. A second
    /// later both move on by a day.
    /// </summary>
    [Theory]
    [InlineData("04:59:59", "05:00", 0, "05:00", -1)]
    [InlineData("05:00:00", "05:00", 0, "05:00", -1)]
    [InlineData("05:00:01", "05:00", 1, "05:00", 0)]
    public void The_clients_day_turns_a_second_late(string now, string next, int nextDay, string last, int lastDay)
    {
        Set((1455, Five));
        SetTime(At(now));
        Assert.Equal((At(next, nextDay), At(last, lastDay)), (TimeHelper.GetDailyResetTime(), TimeHelper.GetDailyResetTime(At(now))));
    }

    /// <summary>
    /// With -1 the reset minute comes from the globals, here 05:00, while the shop turns at
    /// midnight. So 04:00 and 06:00 of the day before are one day for the first and two for the
    /// shop.
    /// </summary>
    [Fact]
    public void Resets_cut_days_weeks_and_months()
    {
        Set((2201, Five), (2125, 0));
        Assert.Equal((At("05:00", -1), At("05:00"), At("05:00", 1)),
            (At("04:00").GetLastDailyResetTime(-1), At("05:00").GetLastDailyResetTime(-1), At("05:00").GetNextDailyResetTime(Five)));
        Assert.Equal((1, 0, 1, 0), (At("06:00").GetDailyResetCompare(At("04:00"), -1), At("04:00").GetDailyResetCompare(At("06:00", -1), Five),
            At("04:00").GetShopResetCompare(At("06:00", -1)), At("04:00").GetDailyResetCompare(At("04:00"), 1440 + Five)));
        // The base is the midnight from which the offset counts. Offset -1140 from tomorrow's
        // midnight is 05:00 today, the last occurrence before 06:00.
        Assert.Equal((At("00:00"), At("00:00", 1)), (At("06:00").GetUtcOccurrenceBase(0, 1), At("06:00").GetUtcOccurrenceBase(Five - 1440, 1)));
        // Wednesday and the next Tuesday, Sunday and Monday, a week later
        Assert.Equal((true, false, false), (At("12:00").EqualsDailyResetTimeWeekOfYear(At("12:00", -2), 0),
            At("12:00").EqualsDailyResetTimeWeekOfYear(At("12:00", 5), 0), At("12:00").EqualsDailyResetTimeWeekOfYear(At("12:00", 364), 0)));
        // Fifteen days on it is still May. After 366 days it is May again but of another year,
        // which must not be equal.
        Assert.Equal((true, false), (At("12:00").EqualsDailyResetTimeMonth(At("12:00", 15), 0), At("12:00").EqualsDailyResetTimeMonth(At("12:00", 366), 0)));
    }

    /// <summary>
    /// Minute 720 is noon itself and counts as reached; 721 is still to come, so its last time was
    /// yesterday.
    /// </summary>
    [Fact]
    public void A_minute_of_the_day_was_last_today_or_yesterday() =>
        Assert.Equal((Noon, At("12:01", -1)), (TimeHelper.GetUtcCheckTime(720), TimeHelper.GetUtcCheckTime(721)));

    /// <summary>
    /// Seconds, hours and days each have a text of their own, and 23:59 is still told in hours.
    /// </summary>
    [Theory]
    [InlineData("00:00:20", 1099)]
    [InlineData("23:59:00", 1100)]
    [InlineData("9.23:00:00", 1101)]
    public void What_is_past_is_told_in_one_unit(string span, int text)
    {
        TimeHelper.GetAgoText(Noon - TimeSpan.Parse(span, null));
        Assert.Equal([text], Told());
    }

    /// <summary>
    /// The largest unit that isn't zero picks the text: days, hours, minutes. Below a minute there
    /// is one text, and time that has run out gets the same.
    /// </summary>
    [Theory]
    [InlineData("1.03:20:00", 10)]
    [InlineData("02:05:00", 11)]
    [InlineData("00:04:30", 12)]
    [InlineData("00:00:59", 13)]
    [InlineData("-01:00:00", 13)]
    public void What_is_left_is_told_in_two_units(string span, int text)
    {
        TimeHelper.GetRemainText(TimeSpan.Parse(span, null));
        Assert.Equal([text], Told());
    }
}
