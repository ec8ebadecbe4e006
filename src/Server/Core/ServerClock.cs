namespace Server;

/// <summary>
/// The one clock of the server. It runs with the machine's, or with the one that it is given, and can be moved ahead. It never goes back:
/// when the machine's is set back, it goes on by itself until the other has caught up, so how long something has lasted stays true.
/// </summary>
public sealed class ServerClock(TimeProvider? source = null) : TimeProvider
{
    /// <summary>The game's first day. A machine whose clock has lost its battery starts in a year before it.</summary>
    private static readonly DateTimeOffset first = new(2026, 12, 26, 0, 0, 0, TimeSpan.Zero);

    private readonly TimeProvider source = source ?? System;
    private readonly Lock gate = new();
    private TimeSpan ahead;
    private DateTimeOffset last;
    private long lastRunning;

    public override DateTimeOffset GetUtcNow()
    {
        lock (gate)
        {
            var (date, running) = (source.GetUtcNow() + ahead, source.GetTimestamp());
            (last, lastRunning) = (date >= last ? date : last + source.GetElapsedTime(lastRunning, running), running);
            return last;
        }
    }

    /// <summary>The jobs that this makes due run before the next request is answered.</summary>
    public void Advance(TimeSpan time)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(time, TimeSpan.Zero);
        lock (gate) (ahead, last) = (ahead + time, last + time);
    }

    /// <summary>While the machine shows a date before the game's first day, this clock goes on from when the servers ran last.</summary>
    internal void GoOnFrom(DateTime lastRun)
    {
        lock (gate)
        {
            if (source.GetUtcNow() < first) (last, lastRunning) = (new[] { first, last, lastRun }.Max(), source.GetTimestamp());
        }
    }
}
