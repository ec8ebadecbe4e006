namespace Halvex;

/// <summary>A sink that lives in a flow: it binds its handlers when the flow starts and loses them when the flow stops.</summary>
public abstract class Case : EventSink, ICase
{
    protected Case() { }

    public virtual void Setup(Flow holder)
    {
        Flow = holder;
        RunIn(holder, SetupInternal);
    }

    public virtual void Teardown(Flow holder)
    {
        RunIn(holder, TeardownInternal);
        Dispose();
    }

    public virtual void Start() => OnStart();

    public virtual void Stop() => OnStop();

    protected virtual void Setup() { }

    protected virtual void SetupInternal() => Setup();

    protected virtual void Teardown() { }

    protected virtual void TeardownInternal() => Teardown();

    protected virtual void OnStart() { }

    protected virtual void OnStop() { }

    static void RunIn(Flow holder, Action hook)
    {
        var previous = Flow.CurrentFlow;
        Flow.CurrentFlow = holder;
        try
        {
            hook();
        }
        finally
        {
            Flow.CurrentFlow = previous;
        }
    }
}
