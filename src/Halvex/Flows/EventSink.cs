/*
 * Ties the lifetime of handlers to the object whose methods they are. Binding goes through the
 * flow to its Binding, which reports each new token back through AddBinding to the sink that is
 * the target of the handler's delegate. Dispose takes the collected tokens and removes them from
 * the flow. The token list is also the lock that guards it and orders binding against disposal.
 */
using System.Collections;

namespace Halvex;

/// <summary>An owner of handlers on one flow. Whatever was bound with its own methods is unbound when it is disposed of.</summary>
public class EventSink : IDisposable
{
    readonly List<Binding.Token> bindings = [];
    /// <summary>
    /// Weak, so that a sink does not keep its flow alive; once the flow is collected, Flow reads
    /// null.
    /// </summary>
    readonly WeakReference<Flow?> flow;
    volatile bool disposed;

    public EventSink() : this(Flow.CurrentFlow) { }

    public EventSink(Flow? flow) => this.flow = new(flow);

    public bool Disposed => disposed;

    public Flow? Flow
    {
        get => flow.TryGetTarget(out var target) ? target : null;
        protected set
        {
            EnsureNotDisposed();
            // Tokens are removed from the one current flow on disposal, so the flow may change
            // only while none are held.
            lock (bindings)
            {
                if (bindings.Count > 0) throw new InvalidOperationException("the sink still has handlers on another flow");
                flow.SetTarget(value);
            }
        }
    }

    /// <summary>
    /// Does nothing when there is no flow; the overloads that return a token then return null.
    /// </summary>
    public void Bind(Binding.Token token) => Flow?.Subscribe(token);

    public void Unbind(Binding.Token token) => Flow?.Unsubscribe(token);

    /// <summary>
    /// A lambda that captures locals has a closure as its target, not this sink, so its token is
    /// not recorded here and must be unbound by hand.
    /// </summary>
    public Binding.Token? Bind<T>(T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event =>
        Flow?.Subscribe(pattern, action, predicate);

    public Binding.Token? Unbind<T>(T pattern, Action<T> action, Func<T, bool>? predicate = null) where T : Event =>
        Flow?.Unsubscribe(pattern, action, predicate);

    public Binding.Token? Bind<T>(T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event => Flow?.Subscribe(pattern, routine, predicate);

    public Binding.Token? Unbind<T>(T pattern, Func<Coroutine, T, IEnumerator> routine, Func<T, bool>? predicate = null)
        where T : Event => Flow?.Unsubscribe(pattern, routine, predicate);

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        Binding.Token[] owned;
        Flow? owner;
        lock (bindings)
        {
            if (disposed) return;
            // Set under the lock that AddBinding takes: a token is either in the list copied below
            // or refused, and then Binding removes it itself.
            disposed = true;
            owner = Flow;
            if (owner == null) return;
            owned = [.. bindings];
            bindings.Clear();
            flow.SetTarget(null);
        }
        try
        {
            // Runs outside the lock, and by the internal route, because the list is already empty
            // and the sink need not be told.
            foreach (var token in owned) owner.UnsubscribeInternal(token);
        }
        catch (Exception error)
        {
            Trace.Warn("error removing EventSink bindings : {0}", error);
        }
    }

    protected void EnsureNotDisposed() => ObjectDisposedException.ThrowIf(disposed, this);

    /// <summary>False when the sink is disposed of and so will not remove the binding.</summary>
    internal bool AddBinding(Binding.Token token)
    {
        lock (bindings)
        {
            if (disposed) return false;
            bindings.Add(token);
            return true;
        }
    }

    internal void RemoveBinding(Binding.Token token)
    {
        lock (bindings) bindings.Remove(token);
    }
}
