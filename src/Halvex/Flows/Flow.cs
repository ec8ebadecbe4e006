using System.Diagnostics;

namespace Halvex;

/// <summary>
/// Events on their way to the handlers bound to them, with the cases that own such handlers. The kinds of flow differ
/// in the thread that calls the handlers.
/// </summary>
public abstract partial class Flow
{
    [ThreadStatic] static Flow? currentFlow;
    [ThreadStatic] static EventEquivalent? equivalent;
    [ThreadStatic] static List<Handler>? handlerChain;

    readonly Binding binding = new();
    int channelRefCount;

    protected Flow() => Name = GetType().Name;

    /// <summary>The flow whose handlers run on this thread.</summary>
    public static Flow? CurrentFlow
    {
        get => currentFlow;
        set => currentFlow = value;
    }

    /// <summary>What flows created from now on do about a failed handler: they give up the event it failed on.</summary>
    public static Action<string, Exception> DefaultExceptionHandler { get; set; } = OnException;

    public Action<string, Exception> ExceptionHandler { get; set; } = DefaultExceptionHandler;

    public string Name { get; protected init; }

    /// <summary>The hub that feeds this flow and takes what it publishes.</summary>
    public Hub Hub { get; internal set; } = Hub.Instance;

    public TraceLevel SlowHandlerTraceLevel { get; set; } = Config.Flow.Logging.SlowHandler.TraceLevel;
    public int SlowHandlerLogThreshold { get; set; } = Config.Flow.Logging.SlowHandler.Threshold;
    public TraceLevel SlowScopeTraceLevel { get; set; } = Config.Flow.Logging.SlowScope.TraceLevel;
    public int SlowScopeLogThreshold { get; set; } = Config.Flow.Logging.SlowScope.Threshold;
    public TraceLevel LongQueueTraceLevel { get; set; } = Config.Flow.Logging.LongQueue.TraceLevel;
    public int LongQueueLogThreshold { get; set; } = Config.Flow.Logging.LongQueue.Threshold;

    protected CaseStack CaseStack { get; } = new();

    public abstract Flow Start();

    public abstract void Stop();

    public abstract void Feed(Event e);

    public void Publish(Event e) => Hub.Feed(e);

    public Flow Attach()
    {
        Hub.Attach(this);
        return this;
    }

    public Flow Detach()
    {
        Hub.Detach(this);
        return this;
    }

    public Flow SubscribeTo(string channel)
    {
        Hub.Subscribe(this, channel);
        return this;
    }

    public Flow UnsubscribeFrom(string channel)
    {
        Hub.Unsubscribe(this, channel);
        return this;
    }

    public Flow Add(ICase @case)
    {
        CaseStack.Add(@case);
        Trace.Debug("flow {0}: added case {1}", Name, @case.GetType().Name);
        return this;
    }

    public Flow Remove(ICase @case)
    {
        CaseStack.Remove(@case);
        Trace.Debug("flow {0}: removed case {1}", Name, @case.GetType().Name);
        return this;
    }

    internal int AddChannelRef() => Interlocked.Increment(ref channelRefCount);

    internal int RemoveChannelRef() => Interlocked.Decrement(ref channelRefCount);

    internal int ResetChannelRef() => Interlocked.Exchange(ref channelRefCount, 0);

    /// <summary>Calls the handlers whose patterns the event matches, the most derived class's first.</summary>
    protected void Dispatch(Event e)
    {
        // The list is taken while it is in use, so that a handler may itself dispatch.
        var chain = handlerChain ?? [];
        handlerChain = null;
        try
        {
            int count = binding.BuildHandlerChain(e, equivalent ??= new(), chain);
            for (int i = 0; i < count; i++) Invoke(chain[i], e);
        }
        finally
        {
            chain.Clear();
            handlerChain = chain;
        }
    }

    /// <summary>Dispatches one of several waiting events: its failure is logged and does not cost the others.</summary>
    protected void DispatchNext(Event e)
    {
        try
        {
            Dispatch(e);
        }
        catch (Exception error)
        {
            Trace.Error("{0} gave up event {1} : {2}", Name, e.Label(), error);
        }
    }

    void Invoke(Handler handler, Event e)
    {
        try
        {
            long start = Stopwatch.GetTimestamp();
            handler.Invoke(e);
            long millis = (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (millis >= SlowHandlerLogThreshold && SlowHandlerTraceLevel >= Config.TraceLevel)
            {
                var method = handler.Action.Method;
                Trace.Emit(SlowHandlerTraceLevel, "{0} slow handler {1:#,0}ms {2}.{3} on {4}",
                    Name, millis, method.DeclaringType?.Name, method.Name, e.Label());
            }
        }
        catch (Exception error)
        {
            ExceptionHandler($"{Name} {handler} {e.Label()}", error);
        }
    }

    static void OnException(string message, Exception error) => throw new InvalidOperationException(message, error);
}
