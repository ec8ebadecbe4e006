/*
 * Waits that a routine yields to be resumed by its flow's next turn, by a timer or by the end of a
 * child routine. The first two subscribe to an event keyed by the wait itself, have it published
 * or reserved, and resume the task from the handler. The last needs no event of its own, since the
 * child coroutine continues its parent.
 */
using System.Collections;

namespace Halvex;

/// <summary>Lets the flow dispatch what already waits before the task goes on with the given result.</summary>
public sealed class WaitForNext : Yield
{
    readonly object? result;
    readonly CoroutineStatus status;
    readonly LocalEvent turn;

    public WaitForNext(Coroutine coroutine, object? result = null, CoroutineStatus status = CoroutineStatus.Ok) : base(coroutine)
    {
        this.result = result;
        this.status = status;
        // The wait is the key, so that several waits on one flow can be told apart.
        turn = new() { Key = this };
        Flow.Subscribe(turn, OnTurn);
        Flow.Publish(turn);
    }

    void OnTurn(LocalEvent e)
    {
        // Unsubscribed first, because Resume runs the task's next step, which may throw or begin
        // other waits.
        Flow.Unsubscribe(turn, OnTurn);
        Resume(result, status);
    }
}

public sealed class WaitForSeconds : Yield
{
    readonly TimeoutEvent signal;

    public WaitForSeconds(Coroutine coroutine, double seconds) : base(coroutine)
    {
        signal = new() { Key = this };
        Flow.Subscribe(signal, OnTimeout);
        Flow.Hub.TimeFlow.Reserve(signal, seconds);
    }

    void OnTimeout(TimeoutEvent e)
    {
        Flow.Unsubscribe(signal, OnTimeout);
        // The task finds the timeout event itself as its result.
        Resume(e);
    }
}

/// <summary>Runs a routine as a child task and goes on with the child's result and status.</summary>
public class WaitForCompletion : Yield
{
    public WaitForCompletion(Coroutine coroutine, Func<Coroutine, IEnumerator?> routine) : base(coroutine)
    {
        var child = new Coroutine(coroutine);
        // A child that waits at least once hands over its result when it ends. One that ends
        // within this call would find the parent still inside its own step, so Start resumes the
        // parent through a WaitForNext instead.
        child.Start(routine(child));
    }
}

public sealed class WaitForCompletion<T>(Coroutine coroutine, Func<Coroutine, T, IEnumerator?> routine, T argument)
    : WaitForCompletion(coroutine, child => routine(child, argument));

public sealed class WaitForCompletion<T1, T2>(
    Coroutine coroutine, Func<Coroutine, T1, T2, IEnumerator?> routine, T1 first, T2 second)
    : WaitForCompletion(coroutine, child => routine(child, first, second));

public sealed class WaitForCompletion<T1, T2, T3>(
    Coroutine coroutine, Func<Coroutine, T1, T2, T3, IEnumerator?> routine, T1 first, T2 second, T3 third)
    : WaitForCompletion(coroutine, child => routine(child, first, second, third));
