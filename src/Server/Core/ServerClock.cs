namespace Server;

/// <summary>
/// The one clock of the server. It runs with the machine's, or with the one that it is given, and can be moved ahead. When the machine's is
/// set back, this one goes on from where it was: how long something has lasted stays true.
/// </summary>
public sealed class ServerClock(TimeProvider? source = null) : TimeProvider
{
    private readonly Lock gate = new();
    private TimeSpan ahead;
    private DateTimeOffset last;

    public override DateTimeOffset GetUtcNow()
    {
        lock (gate)
        {
            var now = (source ?? System).GetUtcNow() + ahead;
            if (now < last) ahead += last - now;
            else last = now;
            return last;
        }
    }

    /// <summary>The jobs that this makes due run before the next request is answered.</summary>
    public void Advance(TimeSpan time)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(time, TimeSpan.Zero);
        lock (gate) ahead += time;
    }
}
