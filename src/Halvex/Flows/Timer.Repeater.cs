/*
 * Keeps repeating schedules and calls back for those that are due. Tick collects the due states
 * under the gate, moving each schedule on, and calls back after releasing it. Add replaces the
 * schedule of an equal state, so a state has one at most.
 */
namespace Halvex;

public sealed partial class Timer
{
    /// <summary>The schedule of one repetition. The offset, in minutes, counts until the repetition has fired once.</summary>
    public sealed class Tag(DateTime nextUtcTime, TimeSpan interval, int offset = 0)
    {
        public Tag(TimeSpan interval) : this(DateTime.UtcNow + interval, interval) { }

        public DateTime NextUtcTime { get; set; } = nextUtcTime;
        public TimeSpan Interval { get; set; } = interval;
        public int Offset { get; set; } = offset;
    }

    /// <summary>The repetitions, one for each equal object.</summary>
    public sealed class Repeater(Action<object?> callback)
    {
        readonly Lock gate = new();
        readonly Dictionary<object, Tag> map = [];
        readonly List<object?> due = [];
        /// <summary>
        /// The schedule of the null state, which a dictionary can't take as a key.
        /// </summary>
        Tag? defaultCase;

        public void Add(object? state, Tag tag)
        {
            lock (gate)
            {
                if (state == null) defaultCase = tag;
                else map[state] = tag;
            }
        }

        public void Remove(object? state)
        {
            lock (gate)
            {
                if (state == null) defaultCase = null;
                else map.Remove(state);
            }
        }

        public void Tick(DateTime utcNow)
        {
            lock (gate)
            {
                if (defaultCase != null) TryFire(utcNow, null, defaultCase);
                foreach (var (state, tag) in map) TryFire(utcNow, state, tag);
            }
            // Called without the lock, so that a callback may change the repetitions.
            foreach (var state in due) callback(state);
            due.Clear();
        }

        void TryFire(DateTime utcNow, object? state, Tag tag)
        {
            // With a next time of 12:00, an interval of 10 minutes and an offset of 3, the first
            // firing is due at 12:03 and the second at 12:10, because the interval is added to
            // 12:00.
            if (utcNow < tag.NextUtcTime.AddMinutes(tag.Offset)) return;
            tag.Offset = 0;
            // Counts from the scheduled time, not from now, so late ticks cause no drift. Missed
            // turns are made up one per tick: due at 12:00:00 every 10 seconds and first ticked at
            // 12:00:25, it fires in three quick ticks in a row.
            tag.NextUtcTime += tag.Interval;
            due.Add(state);
        }
    }
}
