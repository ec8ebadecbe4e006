namespace Qel.Shared;

public static partial class SharedExtensions
{
    /// <summary>Whether a new attendance day has begun since the last attendance.</summary>
    /// <param name="resetMinutes">When the day begins, in minutes after midnight (global value 1455).</param>
    public static bool IsNextAttendanceTime(this DateTime lastAttendance, DateTime now, int resetMinutes)
    {
        var reset = TimeSpan.FromMinutes(resetMinutes);
        return (now - reset).Date > (lastAttendance - reset).Date;
    }

    /// <summary>When the next free draw opens, for a draw that is free several times between two daily resets.</summary>
    public static DateTime NextFreeTreasureTime(this DateTime lastFree, DateTime nextReset, int freeCount) =>
        nextReset - FreeDrawsWithin(nextReset - lastFree, freeCount);

    /// <summary>When the free draw that is open at a time has opened.</summary>
    public static DateTime LastFreeTreasureTime(this DateTime time, DateTime lastReset, int freeCount) =>
        lastReset + FreeDrawsWithin(time - lastReset, freeCount);

    /// <summary>The whole steps of a free draw that fit into a time without filling it.</summary>
    static TimeSpan FreeDrawsWithin(TimeSpan time, int freeCount)
    {
        if (freeCount < 1 || time <= TimeSpan.Zero)
            return TimeSpan.Zero;
        var step = TimeSpan.FromHours(Math.Max(24 / freeCount, 1));
        return (time.Ticks - 1) / step.Ticks * step;
    }
}
