/*
 * Passes the lifecycle calls of a flow on to its cases. Each call walks a snapshot taken under the
 * lock, so a case may add or remove cases from its own hook without upsetting the loop, and no
 * case runs while the lock is held. Setup and Teardown go through a flag that makes them
 * alternate, while Start and Stop reach the cases on every call.
 */
namespace Halvex;

/// <summary>The cases of a flow: set up and started in the order in which they were added, the other way round at the end.</summary>
public sealed class CaseStack : ICase
{
    readonly Lock gate = new();
    readonly List<ICase> cases = [];
    bool activated;

    /// <summary>
    /// Only joins the list: a case added after Setup has run is not set up here.
    /// </summary>
    public void Add(ICase @case)
    {
        ArgumentNullException.ThrowIfNull(@case);
        lock (gate)
        {
            if (!cases.Contains(@case)) cases.Add(@case);
        }
    }

    public void Remove(ICase @case)
    {
        lock (gate) cases.Remove(@case);
    }

    public void Setup(Flow holder)
    {
        if (!Activate(true)) return;
        foreach (var @case in Copy())
        {
            Trace.Log("casestack: setting up case {0}", @case.GetType().Name);
            @case.Setup(holder);
        }
    }

    public void Teardown(Flow holder)
    {
        if (!Activate(false)) return;
        foreach (var @case in Copy().Reverse())
        {
            Trace.Log("casestack: tearing down case {0}", @case.GetType().Name);
            // A failure is logged here so that the cases added earlier are still torn down.
            try
            {
                @case.Teardown(holder);
            }
            catch (Exception error)
            {
                Trace.Warn("{0} {1} Teardown: {2}", holder.Name, @case.GetType().Name, error);
            }
        }
    }

    public void Start()
    {
        foreach (var @case in Copy()) @case.Start();
    }

    public void Stop()
    {
        foreach (var @case in Copy().Reverse())
        {
            try
            {
                @case.Stop();
            }
            catch (Exception error)
            {
                Trace.Warn("casestack: error stopping case {0} : {1}", @case.GetType().Name, error);
            }
        }
    }

    /// <summary>
    /// Returns false when the flag already has the value, which turns a second Setup, or a Teardown
    /// without a Setup, into a no-op.
    /// </summary>
    bool Activate(bool value)
    {
        lock (gate)
        {
            if (activated == value) return false;
            activated = value;
            return true;
        }
    }

    ICase[] Copy()
    {
        lock (gate) return [.. cases];
    }
}
