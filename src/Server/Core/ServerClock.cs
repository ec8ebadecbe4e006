namespace Server;

/// <summary>The one clock of the server. It runs with the machine's, or with the one that it is given, and can be moved ahead.</summary>
public sealed class ServerClock(TimeProvider? source = null) : TimeProvider
{
    private long ahead;

    public override DateTimeOffset GetUtcNow() => (source ?? System).GetUtcNow().AddTicks(Interlocked.Read(ref ahead));

    /// <summary>The jobs that this makes due run before the next request is answered.</summary>
    public void Advance(TimeSpan time)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(time, TimeSpan.Zero);
        Interlocked.Add(ref ahead, time.Ticks);
    }
}
