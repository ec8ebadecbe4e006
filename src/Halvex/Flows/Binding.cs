namespace Halvex;

/// <summary>
/// The handlers of one flow by the patterns they are bound to. A pattern is an event: it matches the events of its class
/// and of derived classes that carry every property it sets, with an equal value.
/// </summary>
public sealed partial class Binding
{
    readonly Lock gate = new();
    readonly Dictionary<Event, HandlerSet> handlerMap = [];
    readonly Filter filter = new();

    public Binding() => Diag = new(this);

    public Diagnostics Diag { get; }

    public Token Bind(Event pattern, Handler handler)
    {
        var token = new Token(pattern, handler);
        Bind(token);
        return token;
    }

    public void Bind(Token token)
    {
        var sink = token.Value.Action.Target as EventSink;
        if (sink is { Disposed: true })
        {
            WarnDisposed(token);
            return;
        }
        lock (gate)
        {
            if (!handlerMap.TryGetValue(token.Key, out var handlers)) handlerMap[token.Key] = handlers = new();
            if (!handlers.Add(token.Value)) return;
            filter.Add(token.Key.GetTypeId(), token.Key.GetFingerprint());
        }
        if (sink == null || sink.AddBinding(token)) return;
        // The sink was disposed of in the meantime and would never remove this one.
        UnbindInternal(token);
        WarnDisposed(token);
    }

    public Token Unbind(Event pattern, Handler handler)
    {
        var token = new Token(pattern, handler);
        Unbind(token);
        return token;
    }

    public void Unbind(Token token)
    {
        UnbindInternal(token);
        (token.Value.Action.Target as EventSink)?.RemoveBinding(token);
    }

    /// <summary>Removes the binding without telling the sink that owns its handler.</summary>
    internal void UnbindInternal(Token token)
    {
        lock (gate)
        {
            if (!handlerMap.TryGetValue(token.Key, out var handlers) || !handlers.Remove(token.Value)) return;
            if (handlers.Count == 0) handlerMap.Remove(token.Key);
            filter.Remove(token.Key.GetTypeId(), token.Key.GetFingerprint());
        }
    }

    /// <summary>
    /// Appends the handlers of every pattern that the event matches, from its own class up to the base event. One look-up
    /// for each set of properties that patterns of a class use finds them, however many patterns there are.
    /// </summary>
    public int BuildHandlerChain(Event e, EventEquivalent probe, List<Handler> chain)
    {
        var carried = e.GetFingerprint();
        lock (gate)
        {
            for (var tag = e.GetTypeTag() as Event.Tag; tag != null; tag = tag.Base as Event.Tag)
            {
                if (filter.Get(tag.TypeId) is not { } slots) continue;
                foreach (var slot in slots)
                {
                    if (!slot.Fingerprint.Equivalent(carried)) continue;
                    probe.InnerEvent = e;
                    probe.InnerTypeId = tag.TypeId;
                    probe.SetFingerprint(slot.Fingerprint);
                    if (handlerMap.TryGetValue(probe, out var handlers)) chain.AddRange(handlers.GetList());
                }
            }
        }
        return chain.Count;
    }

    static void WarnDisposed(Token token) =>
        Trace.Warn("tried to bind with disposed : {0} {1}", token.Key.Label(), token.Value);
}
