/*
 * Offers binding in two forms: static methods that act on the flow running on the calling thread,
 * and instance methods that act on a given flow. Both end in the flow's Binding, the typed ones
 * after wrapping the callback with Handler.For. The returned token holds the pattern and handler,
 * and can be passed back later to unbind.
 */
using System.Collections;

namespace Halvex;

public abstract partial class Flow
{
    /// <summary>
    /// Throws where no flow is current, unlike EventSink, whose methods then do nothing.
    /// </summary>
    static Flow Bound => CurrentFlow ?? throw new InvalidOperationException("this thread runs no flow to bind on");

    public static void Bind(Binding.Token token) => Bound.Subscribe(token);

    public static void Unbind(Binding.Token token) => Bound.Unsubscribe(token);

    public static Binding.Token Bind<T>(T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event =>
        Bound.Subscribe(pattern, action, predicate);

    public static Binding.Token Unbind<T>(T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event =>
        Bound.Unsubscribe(pattern, action, predicate);

    public static Binding.Token Bind<T>(T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event => Bound.Subscribe(pattern, routine, predicate);

    public static Binding.Token Unbind<T>(T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event => Bound.Unsubscribe(pattern, routine, predicate);

    /// <summary>
    /// Binding a handler equal to one already there for the same pattern changes nothing, so the
    /// first predicate stays in force.
    /// </summary>
    public void Subscribe(Binding.Token token) => binding.Bind(token);

    public void Unsubscribe(Binding.Token token) => binding.Unbind(token);

    /// <summary>Has the action called for every event that matches the pattern and, if given, the predicate.</summary>
    public Binding.Token Subscribe<T>(T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event =>
        binding.Bind(pattern, Handler.For(action, predicate));

    /// <summary>
    /// Builds a new handler that is matched by equality, so the same method on the same target
    /// finds the old one. The predicate counts only by its presence: a handler bound with one is
    /// removed by passing any non-null predicate, but not by passing null.
    /// </summary>
    public Binding.Token Unsubscribe<T>(T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event =>
        binding.Unbind(pattern, Handler.For(action, predicate));

    /// <summary>Has the routine started as a task of its own for every event that matches.</summary>
    public Binding.Token Subscribe<T>(T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event => binding.Bind(pattern, Handler.For(routine, predicate));

    public Binding.Token Unsubscribe<T>(T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event => binding.Unbind(pattern, Handler.For(routine, predicate));

    /// <summary>
    /// For a sink being disposed of, which has already dropped its own tokens.
    /// </summary>
    internal void UnsubscribeInternal(Binding.Token token) => binding.UnbindInternal(token);
}
