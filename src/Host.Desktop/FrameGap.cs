namespace Host.Desktop;

/// <summary>How long ago the last frame was. While a machine sleeps its date goes on, but on most systems not its running time.</summary>
internal sealed class FrameGap(TimeProvider time)
{
    private (long Running, DateTimeOffset Date) last = (time.GetTimestamp(), time.GetUtcNow());

    /// <summary>Seconds since the last call.</summary>
    public double Measure()
    {
        var (running, date) = last;
        last = (time.GetTimestamp(), time.GetUtcNow());
        return Math.Max(time.GetElapsedTime(running, last.Running).TotalSeconds, (last.Date - date).TotalSeconds);
    }
}
