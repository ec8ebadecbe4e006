namespace Host.Desktop;

/// <summary>How long ago the last frame was. While a machine sleeps its date goes on, but on most systems not its running time.</summary>
internal sealed class FrameGap(TimeProvider time)
{
    private const double Tolerance = 5; // seconds, which no player notices

    private (long Running, DateTimeOffset Date) last = (time.GetTimestamp(), time.GetUtcNow());

    /// <summary>Seconds since the last call, and whether only the date says so: then somebody may have corrected it instead.</summary>
    public (double Seconds, bool IsDoubtful) Measure()
    {
        var (running, date) = last;
        last = (time.GetTimestamp(), time.GetUtcNow());
        double ran = time.GetElapsedTime(running, last.Running).TotalSeconds, passed = (last.Date - date).TotalSeconds;
        return (Math.Max(ran, passed), passed - ran > Tolerance);
    }
}
