/*
 * Gives each registered schedule a turn per frame. At finds a schedule by type or makes it on
 * first request, and OnFrame then updates them in the order they were made. Setup has to come
 * first, since At throws without an instance.
 */
using Host;

namespace Zanth.Async;

/// <summary>Runs work that is spread over frames. A frame that comes late anyway gets none.</summary>
public class Scheduler : Component
{
    /// <summary>A kind of work with its share of each frame.</summary>
    public interface ISchedule
    {
        /// <summary>Seconds.</summary>
        float durationTime { get; }

        void Update(float increaseTime);
    }

    private const double LateFrame = 0.2;

    private static int generateId;

    private readonly List<ISchedule> schedules = [];
    private double previousTime;

    public static Scheduler? instance { get; private set; }

    public static void Setup(SceneObject owner)
    {
        // A second call keeps the scheduler that is already there.
        if (instance == null) instance = owner.AddComponent<Scheduler>();
    }

    public static int GenerateId() => ++generateId;

    public static T At<T>() where T : class, ISchedule, new()
    {
        var schedules = (instance != null ? instance : throw new InvalidOperationException("No scheduler was set up.")).schedules;
        foreach (var schedule in schedules)
            if (schedule is T found) return found;
        var made = new T();
        schedules.Add(made);
        return made;
    }

    protected override void OnStart() => previousTime = Clock.Now;

    protected override void OnFrame()
    {
        // A gap of 0.25 seconds skips the work for this frame; 0.05 lets it run.
        if (Clock.Now - previousTime < LateFrame)
        {
            foreach (var schedule in schedules)
            {
                // Caught one by one, so a schedule that throws doesn't take the turn from those
                // after it.
                try { schedule.Update(0); }
                catch (Exception e) { Log.Exception(e, this); }
            }
        }
        // Taken after the work, so its own duration isn't part of the next gap.
        previousTime = Clock.Now;
    }

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }
}
