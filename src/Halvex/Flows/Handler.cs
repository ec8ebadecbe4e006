/*
 * Wraps typed callbacks so that Binding can store and call them alike. For picks one of four
 * classes, by callback kind and by whether there is a predicate; the conditional ones test the
 * event and then defer to their base class. Equality rests on the callback, which lets Unbind find
 * a handler through a newly built one.
 */
using System.Collections;

namespace Halvex;

/// <summary>A callback bound to a pattern. Handlers of one class with the same callback are equal, whatever their predicates.</summary>
public abstract class Handler
{
    public abstract Delegate Action { get; }

    public abstract void Invoke(Event e);

    public static Handler For<T>(Action<T> action, Func<T, bool>? predicate) where T : Event =>
        predicate == null ? new MethodHandler<T>(action) : new ConditionalMethodHandler<T>(action, predicate);

    public static Handler For<T>(Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate) where T : Event =>
        predicate == null ? new CoroutineHandler<T>(routine) : new ConditionalCoroutineHandler<T>(routine, predicate);

    /// <summary>
    /// The exact class must match, including T, so a plain and a conditional handler of the same
    /// method differ and can both be bound to one pattern.
    /// </summary>
    public override bool Equals(object? obj) =>
        ReferenceEquals(this, obj) || obj is Handler handler && handler.GetType() == GetType() && handler.Action.Equals(Action);

    /// <summary>
    /// Leaves the class out, which is allowed: equal handlers still have equal hashes.
    /// </summary>
    public override int GetHashCode() => Action.GetHashCode();

    public override string ToString() => GetType().Name;
}

public class MethodHandler<T>(Action<T> action) : Handler where T : Event
{
    public override Delegate Action => action;

    /// <summary>
    /// The cast holds for handlers bound through Subscribe, as a matching event is of the pattern's
    /// class or derived from it.
    /// </summary>
    public override void Invoke(Event e) => action((T)e);
}

public sealed class ConditionalMethodHandler<T>(Action<T> action, Func<T, bool> predicate) : MethodHandler<T>(action) where T : Event
{
    public override void Invoke(Event e)
    {
        if (predicate((T)e)) base.Invoke(e);
    }
}

/// <summary>Starts a task of its own for each event.</summary>
public class CoroutineHandler<T>(Func<Coroutine, T, IEnumerator> routine) : Handler where T : Event
{
    public override Delegate Action => routine;

    public override void Invoke(Event e) => Coroutine.Start(routine, (T)e);
}

public sealed class ConditionalCoroutineHandler<T>(Func<Coroutine, T, IEnumerator> routine, Func<T, bool> predicate)
    : CoroutineHandler<T>(routine) where T : Event
{
    public override void Invoke(Event e)
    {
        // Tested before the base call, so a refused event starts no task.
        if (predicate((T)e)) base.Invoke(e);
    }
}
