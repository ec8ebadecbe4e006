/*
 * Tests reservations and repetitions of the timer against a clock that is set by hand. Nothing
 * fires by itself: a test moves the clock and calls Tick, and the callback notes the state with
 * the minutes since start at that moment, not the minute it was due.
 */
namespace Halvex.Tests;

public class TimerTests
{
    static readonly DateTime start = new(2020, 1, 1, 10, 0, 0, DateTimeKind.Utc);

    readonly Clock clock = new();
    readonly List<string> fired = [];
    readonly Timer timer;

    public TimerTests() => timer = new(state => fired.Add($"{state}@{(clock.Now - start).TotalMinutes}"), clock);

    [Fact]
    public void WhatIsDueAtOneTimeFiresTogetherAndTheNextTimeOnTheNextTick()
    {
        timer.Reserve("c", TimeSpan.FromMinutes(2));
        timer.Reserve("a", TimeSpan.FromMinutes(1));
        timer.Reserve("b", TimeSpan.FromMinutes(1));
        var token = timer.Reserve("a", TimeSpan.FromMinutes(3));
        timer.Reserve("d", TimeSpan.FromMinutes(3));
        timer.Cancel(token);
        timer.Tick();
        clock.Now = start.AddMinutes(5);
        // Three due times have passed, and each takes one tick: a and b, then c, then d. The
        // cancelled token removes only the later "a".
        for (int i = 0; i < 5; i++) timer.Tick();
        Assert.Equal(["a@5", "b@5", "c@5", "d@5"], fired);
    }

    [Fact]
    public void ARepetitionKeepsItsScheduleAfterALateStartAndAStall()
    {
        timer.ReserveRepititionAddOffset("hour", start, TimeSpan.FromHours(1), 5);
        timer.ReserveRepetition("gone", TimeSpan.FromMinutes(1));
        timer.CancelRepetition("gone");
        foreach (int minute in (int[])[0, 4, 5, 6, 59, 60, 190, 190, 190, 240])
        {
            clock.Now = start.AddMinutes(minute);
            timer.Tick();
        }
        // It first fires at minute 5 but then on the full hours after start, not at 65. At 190
        // both 120 and 180 are overdue and take a tick each, so the third tick finds nothing.
        Assert.Equal(["hour@5", "hour@60", "hour@190", "hour@190", "hour@240"], fired);
    }

    sealed class Clock : TimeProvider
    {
        public DateTime Now { get; set; } = start;

        /// <summary>
        /// The conversion relies on the UTC kind of start, which AddMinutes keeps; a time without a
        /// kind would be taken as local.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
