using System.Collections;

namespace Host;

/// <summary>
/// A running step-wise task. Yielded values: nothing resumes in the next frame; a
/// <see cref="WaitObject"/> when it is done; another routine or task once that has ended; any other
/// value counts as nothing.
/// </summary>
public sealed class StepTask
{
    // Most tasks have one routine only; those that wait for an inner one are kept apart.
    private IEnumerator? running;
    private Stack<IEnumerator>? outer;
    private object? waitingFor;
    private StepTask? waiter;
    private int frame;

    internal StepTask(Component owner, IEnumerator routine)
    {
        Owner = owner;
        running = routine;
    }

    internal Component Owner { get; }

    public bool Done { get; private set; }

    internal TaskPhase Phase => waitingFor switch
    {
        WaitEndOfFrame => TaskPhase.EndOfFrame,
        WaitFixedStep => TaskPhase.FixedStep,
        _ => TaskPhase.Frame,
    };

    /// <summary>Goes on if what the task waits for is over.</summary>
    internal void Step()
    {
        if (Done) return;
        switch (waitingFor)
        {
            case StepTask:
            case null when frame == Clock.Frame:
                return;
            case WaitObject wait:
                bool over;
                try { over = wait.Poll(); }
                catch (Exception e) { Fail(e); return; }
                if (!over || Done) return;
                break;
        }
        Advance();
    }

    internal void Advance()
    {
        frame = Clock.Frame;
        while (!Done)
        {
            var routine = running!;
            bool more;
            try { more = routine.MoveNext(); }
            catch (Exception e) { Fail(e); return; }
            if (Done) return;
            if (!more)
            {
                LeaveRoutine();
                if (running is not null) continue;
                Finish();
                return;
            }
            switch (routine.Current)
            {
                case StepTask { Done: false } inner when inner.waiter is null:
                    inner.waiter = this;
                    waitingFor = inner;
                    return;
                case StepTask { Done: false } inner:
                    waitingFor = WaitFor(inner);
                    return;
                case StepTask:
                    continue;
                case WaitObject wait:
                    waitingFor = wait.Begin();
                    return;
                case IEnumerator nested:
                    (outer ??= new()).Push(routine);
                    running = nested;
                    continue;
                default:
                    waitingFor = null;
                    return;
            }
        }
    }

    // By itself, since the closure would be made at every step of the loop above.
    private static WaitUntil WaitFor(StepTask other) => new(() => other.Done);

    /// <summary>Ends the task where it stands. A task that waits for it goes on.</summary>
    public void Stop()
    {
        if (!Done) Finish();
    }

    private void LeaveRoutine() => running = outer is { Count: > 0 } ? outer.Pop() : null;

    private void Fail(Exception e)
    {
        Log.Exception(e, Owner);
        if (!Done) Finish();
    }

    private void Finish()
    {
        Done = true;
        waitingFor = null;
        while (running is { } routine)
        {
            LeaveRoutine();
            (routine as IDisposable)?.Dispose();
        }
        if (waiter is not { Done: false } next) return;
        next.waitingFor = null;
        next.Advance();
    }
}

internal enum TaskPhase { Frame, FixedStep, EndOfFrame }
