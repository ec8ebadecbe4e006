/*
 * Holds one-time reservations in a queue by due time and leaves repetitions to the Repeater, which
 * shares the callback. The one-time overloads come down to ReserveAtUniversalTime, the repeating
 * ones to ReserveRepititionAddOffset. Nothing fires by itself: Tick calls back on the thread that
 * calls it, first for the reservations, then for the repetitions.
 */
namespace Halvex;

/// <summary>Calls back with an object when its time has come. Whoever owns it calls <see cref="Tick"/> in short intervals.</summary>
public sealed partial class Timer(Action<object?> callback, TimeProvider? clock = null)
{
    readonly TimeProvider clock = clock ?? TimeProvider.System;
    readonly Lock gate = new();
    readonly PriorityQueue<DateTime, object?> reserved = new();
    readonly Repeater repeater = new(callback);

    DateTime UtcNow => clock.GetUtcNow().UtcDateTime;

    public Token Reserve(object? state, double seconds) => Reserve(state, TimeSpan.FromSeconds(seconds));

    public Token Reserve(object? state, TimeSpan delay) => ReserveAtUniversalTime(state, UtcNow + delay);

    /// <summary>
    /// ToUniversalTime takes a time of unspecified kind as local and leaves a UTC one as it is.
    /// </summary>
    public Token ReserveAtLocalTime(object? state, DateTime time) => ReserveAtUniversalTime(state, time.ToUniversalTime());

    /// <summary>
    /// The time is compared with UTC as given, whatever its kind. One already past is accepted and
    /// fires from Tick like the others.
    /// </summary>
    public Token ReserveAtUniversalTime(object? state, DateTime time)
    {
        lock (gate) reserved.Enqueue(time, state);
        return new(time, state);
    }

    public void Cancel(Token token)
    {
        lock (gate) reserved.Remove(token.Key, token.Value);
    }

    public void Cancel(object? state)
    {
        lock (gate) reserved.Remove(state);
    }

    /// <summary>
    /// The first firing is due after one interval, not at once.
    /// </summary>
    public void ReserveRepetition(object? state, TimeSpan interval) =>
        ReserveRepetition(state, UtcNow + interval, interval);

    public void ReserveRepetition(object? state, DateTime nextUtcTime, TimeSpan interval) =>
        ReserveRepititionAddOffset(state, nextUtcTime, interval, 0);

    public void ReserveRepititionAddOffset(object? state, DateTime nextUtcTime, TimeSpan interval, int offset) =>
        repeater.Add(state, new(nextUtcTime, interval, offset));

    public void CancelRepetition(object? state) => repeater.Remove(state);

    /// <summary>Fires what is due at the earliest time reserved, and every repetition that is due, once.</summary>
    public void Tick()
    {
        // Read once, so that reservations and repetitions are judged by the same moment.
        var now = UtcNow;
        List<object?>? due = null;
        lock (gate)
        {
            // Taken out under the lock but called back outside it, so that a callback may reserve
            // or cancel. Cancelling an entry already taken out doesn't stop its callback.
            // Reservations for 12:00:01 and 12:00:02 need two ticks, even when both times are
            // past.
            if (reserved.Count > 0 && reserved.Peek() <= now) due = reserved.DequeueBundle();
        }
        if (due != null)
            foreach (var state in due)
                callback(state);
        repeater.Tick(now);
    }

    /// <summary>One reservation: when, and of what.</summary>
    public readonly record struct Token(DateTime Key, object? Value);
}
