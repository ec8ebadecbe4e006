using System.Collections;

namespace Halvex;

public enum CoroutineStatus
{
    Ok,
    Error,
    Timeout,
    Canceled,
}

/// <summary>
/// A task that runs a routine step by step on the thread of one flow. Each step ends by yielding a wait, which makes the
/// task go on when it is over and leaves its outcome in <see cref="Result"/> and <see cref="Status"/>.
/// </summary>
public sealed class Coroutine(Coroutine? parent = null)
{
    IEnumerator? routine;
    bool running;
    bool started;

    public object? Result { get; set; }

    public CoroutineStatus Status { get; set; }

    public static void Start(Func<Coroutine, IEnumerator?> routine)
    {
        var task = new Coroutine();
        task.Start(routine(task));
    }

    public static void Start<T>(Func<Coroutine, T, IEnumerator?> routine, T argument) =>
        Start(task => routine(task, argument));

    public static void Start<T1, T2>(Func<Coroutine, T1, T2, IEnumerator?> routine, T1 first, T2 second) =>
        Start(task => routine(task, first, second));

    public static void Start<T1, T2, T3>(Func<Coroutine, T1, T2, T3, IEnumerator?> routine, T1 first, T2 second, T3 third) =>
        Start(task => routine(task, first, second, third));

    /// <summary>Runs the routine up to its first wait.</summary>
    public void Start(IEnumerator? routine)
    {
        this.routine = routine;
        running = routine != null;
        // A parent is never resumed within its own step, so it has to wait for the next turn.
        if (!Continue() && parent != null) _ = new WaitForNext(parent, Result, Status);
    }

    /// <summary>Runs the next step; false when the routine has ended.</summary>
    public bool Continue()
    {
        if (!running) return false;
        bool waits = false;
        try
        {
            waits = routine!.MoveNext();
        }
        finally
        {
            running = waits;
        }
        if (waits)
        {
            started = true;
            return true;
        }
        if (started && parent != null)
        {
            parent.Result = Result;
            parent.Status = Status;
            parent.Continue();
        }
        return false;
    }
}
