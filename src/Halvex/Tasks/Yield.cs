using System.Collections;

namespace Halvex;

/// <summary>
/// What a task yields to wait. Making one arranges for the task to go on; the task doesn't look at it, and a host that
/// takes it for a routine finds nothing to run.
/// </summary>
public abstract class Yield(Coroutine coroutine) : IEnumerator
{
    private protected readonly Coroutine coroutine = coroutine;

    /// <summary>The flow that the task runs on, which all handlers of the wait are bound to.</summary>
    protected Flow Flow { get; } =
        Flow.CurrentFlow ?? throw new InvalidOperationException("a task can only wait on the thread of a flow");

    object? IEnumerator.Current => null;

    public bool Continue() => ((IEnumerator)this).MoveNext();

    bool IEnumerator.MoveNext() => false;

    void IEnumerator.Reset() => throw new NotSupportedException();

    /// <summary>
    /// Set when the wait ends. Its handlers may be called once more, since a flow finds all handlers of an event before it
    /// calls the first.
    /// </summary>
    protected bool Ended { get; set; }

    protected void Resume(object? result)
    {
        coroutine.Result = result;
        coroutine.Continue();
    }

    protected void Resume(object? result, CoroutineStatus status)
    {
        coroutine.Status = status;
        Resume(result);
    }
}
