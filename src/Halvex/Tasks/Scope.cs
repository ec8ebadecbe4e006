using System.Diagnostics;

namespace Halvex;

/// <summary>Posts an event when a piece of work is done, and reports work that kept its flow for too long.</summary>
public class Scope : IDisposable
{
    readonly Flow? flow;
    readonly long start = Stopwatch.GetTimestamp();

    public Scope() => flow = Flow.CurrentFlow;

    /// <summary>A scope that only announces its end; its time doesn't count.</summary>
    public Scope(Event e) => Event = e;

    public delegate void CleanupHandler(Event? e);

    public event CleanupHandler? Cleanup;

    /// <summary>A binding to make again at the end, such as that of a handler that takes one event at a time.</summary>
    public Binding.Token? BindingToken { get; set; }

    public Event? Event { get; set; }

    public double TotalMillis { get; private set; }

    public void Dispose()
    {
        Cleanup?.Invoke(Event);
        if (BindingToken is { Value.Action.Target: EventSink { Disposed: false } } token) Flow.Bind(token);
        Event?.Post();
        TotalMillis = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (flow != null && (int)TotalMillis >= flow.SlowScopeLogThreshold)
            Trace.Emit(flow.SlowScopeTraceLevel, "{0} slow scope {1:#,0}ms on {2}", flow.Name, TotalMillis, Event?.Label());
        OnDispose();
        GC.SuppressFinalize(this);
    }

    protected virtual void OnDispose() { }
}
