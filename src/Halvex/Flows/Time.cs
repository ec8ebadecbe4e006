/*
 * Measures the time between frames from the system clock: Initialize sets the starting point, then
 * BeforeUpdate and AfterUpdate enclose each frame.
 */
namespace Halvex;

/// <summary>The clock of a frame-based flow: it stands still within a frame.</summary>
public sealed class Time
{
    public const long TicksInMillisecond = 10_000;
    public const long TicksInSecond = 10_000_000;

    long lastTicks;

    public long CurrentTicks { get; private set; }
    public long DeltaTicks { get; private set; }

    /// <summary>
    /// A delta of 160,000 ticks gives 0.016 seconds.
    /// </summary>
    public double DeltaTime => (double)DeltaTicks / TicksInSecond;
    public DateTime UtcNow => new(CurrentTicks, DateTimeKind.Utc);
    public DateTime Now => UtcNow.ToLocalTime();

    public void Initialize() => lastTicks = CurrentTicks = DateTime.UtcNow.Ticks;

    public void BeforeUpdate()
    {
        CurrentTicks = DateTime.UtcNow.Ticks;
        DeltaTicks = CurrentTicks - lastTicks;
    }

    /// <summary>
    /// Makes this frame's time the base of the next delta; without it, deltas would go on growing
    /// from the same start.
    /// </summary>
    public void AfterUpdate() => lastTicks = CurrentTicks;
}
