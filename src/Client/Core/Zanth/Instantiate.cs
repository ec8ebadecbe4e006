/*
 * Spreads the copying of templates over frames. Invoke puts a Work into one of three shared queues
 * by priority, and the Scheduler calls Schedule.Update, which makes one copy per step until the
 * time is used up. Unfinished work goes back into its queue. The id of each Instantiate marks its
 * work, so that Count finds only its own.
 */
using Host;

namespace Zanth.Async;

/// <summary>Makes copies of templates a few at a time, the most urgent first.</summary>
public class Instantiate
{
    public enum Priority { high, normal, low }

    /// <summary>What has been made so far. Each call back gets a copy.</summary>
    public struct Handle
    {
        /// <summary>
        /// One array for the whole work: the Handle is copied for each callback, but the copies
        /// share objs. Slots from created onwards are still null.
        /// </summary>
        public SceneObject?[] objs;
        public bool complete;
        public int created;
    }

    /// <summary>The queues that all users share.</summary>
    public class Schedule : Scheduler.ISchedule
    {
        public struct Work
        {
            public int instantiateId;
            public Transform parent;
            public SceneObject source;
            public Action<Handle>? callback;
            public Handle handle;

            /// <summary>One copy; false when it was the last, or when there is nothing to copy any more.</summary>
            public bool Step()
            {
                // When the template or the parent is gone, the work ends without another callback.
                if (source == null || parent == null) return false;
                handle.objs[handle.created++] = source.Copy(parent.SceneObject);
                // With an amount of 3, created goes 1, 2, 3 and complete turns true on the third
                // callback.
                handle.complete = handle.created == handle.objs.Length;
                callback?.Invoke(handle);
                return !handle.complete;
            }
        }

        /// <summary>
        /// Indexed by Priority, so the order of the enum's values is the order of urgency.
        /// </summary>
        private readonly Queue<Work>[] queue = [new(120), new(120), new(120)];

        public float durationTime => 0.02f;

        public void Append(Priority priority, Work work)
        {
            var of = queue[(int)priority];
            lock (of) of.Enqueue(work);
        }

        public int CountOf(int id)
        {
            int count = 0;
            foreach (var of in queue)
                lock (of)
                    foreach (var work in of)
                        if (work.instantiateId == id) count++;
            return count;
        }

        public void Update(float increaseTime)
        {
            double end = Clock.Now + increaseTime + durationTime;
            // All three queues share one end time; a lower one gets its turn only when those
            // before it have run empty.
            foreach (var of in queue)
            {
                // Time is checked between copies, so a single slow copy can run past the end.
                while (Clock.Now < end)
                {
                    Work work;
                    lock (of)
                        if (!of.TryDequeue(out work)) break;
                    if (!work.Step()) continue;
                    // Work is a struct, so this local holds the advanced count and has to be
                    // stored again. It joins the back, and works of equal priority take turns.
                    lock (of) of.Enqueue(work);
                }
            }
        }
    }

    public int id { get; } = Scheduler.GenerateId();

    public int Count => Scheduler.At<Schedule>().CountOf(id);

    public void Invoke(SceneObject source, Transform parent, Action<Handle>? callback = null) =>
        Invoke(source, parent, Priority.normal, callback);

    public void Invoke(SceneObject source, Transform parent, Priority priority, Action<Handle>? callback) =>
        Invoke(source, parent, priority, 1, callback);

    public void Invoke(SceneObject source, Transform parent, Priority priority, int amount, Action<Handle>? callback) =>
        Scheduler.At<Schedule>().Append(priority, new()
        {
            instantiateId = id,
            parent = parent,
            source = source,
            callback = callback,
            handle = new() { objs = new SceneObject?[Math.Max(amount, 1)] },
        });
}
