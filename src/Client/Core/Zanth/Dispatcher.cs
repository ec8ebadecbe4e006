using System.Collections;
using Host;

namespace Zanth.Async;

/// <summary>Queues small pieces of work. Each gets one step a frame, as long as the frame has time for it.</summary>
public class Dispatcher
{
    public abstract class BaseWork
    {
        public int dispaterId;

        /// <summary>One step; false when it was the last.</summary>
        public abstract bool Step();
    }

    public class Work(Action func) : BaseWork
    {
        public override bool Step()
        {
            func();
            return false;
        }
    }

    public class Work<T>(T data, Action<T> func) : BaseWork
    {
        public override bool Step()
        {
            func(data);
            return false;
        }
    }

    /// <summary>Runs as long as the function says so.</summary>
    public class UpdateWork(Func<bool> func) : BaseWork
    {
        public override bool Step() => func();
    }

    /// <summary>A routine whose waits don't count: it goes on in the next frame whatever it yields.</summary>
    public class CoroutineWork(IEnumerator coroutine) : BaseWork
    {
        public override bool Step() => coroutine.MoveNext();
    }

    /// <summary>The one queue that all dispatchers share.</summary>
    public class Schedule : Scheduler.ISchedule
    {
        private readonly Queue<BaseWork> queue = new(100);

        public float durationTime => 0.01f;

        public void Append(BaseWork work)
        {
            lock (queue) queue.Enqueue(work);
        }

        public int CountOf(int id)
        {
            int count = 0;
            lock (queue)
                foreach (var work in queue)
                    if (work.dispaterId == id) count++;
            return count;
        }

        public void Update(float increaseTime)
        {
            double end = Clock.Now + increaseTime + durationTime;
            int left;
            lock (queue) left = queue.Count;
            while (left-- > 0 && Clock.Now < end)
            {
                BaseWork work;
                lock (queue) work = queue.Dequeue();
                if (work.Step()) Append(work);
            }
        }
    }

    public int id { get; } = Scheduler.GenerateId();

    public int Count => Scheduler.At<Schedule>().CountOf(id);

    public void Invoke(IEnumerator coroutine) => Append(new CoroutineWork(coroutine));
    public void Invoke(Func<bool> func) => Append(new UpdateWork(func));
    public void Invoke(Action func) => Append(new Work(func));
    public void Invoke<T>(T data, Action<T> func) => Append(new Work<T>(data, func));

    private void Append(BaseWork work)
    {
        work.dispaterId = id;
        Scheduler.At<Schedule>().Append(work);
    }
}
