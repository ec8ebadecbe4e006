/*
 * Keeps the hub's ordered list of cases and walks it when the hub starts and stops. Add, Insert
 * and Remove swap in a new array under the gate, so Setup and Teardown can walk the one they read
 * without a lock. Start calls Setup before it starts the flows, and Stop calls Teardown after
 * stopping them.
 */
namespace Halvex;

public sealed partial class Hub
{
    /// <summary>Something that is set up when the hub starts and torn down when it has stopped.</summary>
    public abstract class Case
    {
        protected internal virtual void Setup() { }

        protected internal virtual void Teardown() { }
    }

    public Hub Add(Case @case)
    {
        if (Place(@case, int.MaxValue) >= 0) Trace.Debug("hub: added case {0}", @case.GetType().Name);
        return this;
    }

    public Hub Insert(int index, Case @case)
    {
        int at = Place(@case, index);
        if (at >= 0) Trace.Debug("hub: inserted case {0} at index {1}", @case.GetType().Name, at);
        return this;
    }

    public Hub Remove(Case @case)
    {
        ArgumentNullException.ThrowIfNull(@case);
        lock (gate) cases = [.. cases.Where(c => c != @case)];
        Trace.Debug("hub: removed case {0}", @case.GetType().Name);
        return this;
    }

    /// <summary>
    /// An exception from a case isn't caught here, so it ends Start before a flow is started.
    /// </summary>
    public void Setup()
    {
        foreach (var @case in cases)
        {
            Trace.Log("hub: setting up case {0}", @case.GetType().Name);
            @case.Setup();
        }
    }

    /// <summary>
    /// Goes backwards, so that a case is torn down before those it was placed after. A failure is
    /// logged and the rest still get their turn.
    /// </summary>
    public void Teardown()
    {
        foreach (var @case in cases.Reverse())
        {
            Trace.Log("hub: tearing down case {0}", @case.GetType().Name);
            try
            {
                @case.Teardown();
            }
            catch (Exception error)
            {
                Trace.Warn("hub: error tearing down case {0} : {1}", @case.GetType().Name, error);
            }
        }
    }

    int Place(Case @case, int index)
    {
        ArgumentNullException.ThrowIfNull(@case);
        lock (gate)
        {
            if (cases.Contains(@case)) return -1;
            // An index outside the list moves to the nearest end: with two cases, int.MaxValue
            // from Add becomes 2 and appends, while -3 becomes 0.
            int at = Math.Clamp(index, 0, cases.Length);
            cases = [.. cases[..at], @case, .. cases[at..]];
            return at;
        }
    }
}
