/*
 * Runs the hooks of components. Enabling a component queues its start if it has one pending and
 * registers it in a list for each hook its class overrides; each Run method then walks one list.
 * Turn numbers set the order in those lists.
 */
namespace Host;

/// <summary>The lists of components that take part in a frame, in the order in which they were added.</summary>
internal static class Loop
{
    private static readonly List<Component> starting = [];
    private static readonly HookList frame = new(), late = new(), fixedStep = new(), paused = new(), quit = new();

    private static long lastTurn;

    public static long NextTurn() => Interlocked.Increment(ref lastTurn);

    /// <summary>
    /// Sorting by the old turns first keeps the group's own order: with 9 as the last turn, turns 5
    /// and 2 become 11 and 10. The caller's list is left sorted.
    /// </summary>
    public static void MoveToEnd(List<Component> components)
    {
        components.Sort(static (a, b) => a.turn.CompareTo(b.turn));
        foreach (var c in components) c.turn = NextTurn();
        foreach (var list in (ReadOnlySpan<HookList>)[frame, late, fixedStep, paused, quit]) list.TurnsChanged();
    }

    public static void QueueStart(Component c) => starting.Add(c);

    /// <summary>
    /// Called at each enabling; HookList ignores a component it already holds, so that one keeps
    /// its place.
    /// </summary>
    public static void Register(Component c)
    {
        if (c is ISizeChanged) SizeWatch.Add(c);
        if (c.hooks.Frame) frame.Add(c);
        if (c.hooks.LateFrame) late.Add(c);
        if (c.hooks.FixedStep) fixedStep.Add(c);
        if (c.hooks.Paused) paused.Add(c);
        if (c.hooks.Quit) quit.Add(c);
    }

    /// <summary>
    /// A component disabled before its start is dropped here unstarted, and its next enabling
    /// queues it again.
    /// </summary>
    public static void RunStarts()
    {
        // A start step may add components; their own start belongs to this frame too.
        for (int i = 0; i < starting.Count; i++) starting[i].Start();
        starting.Clear();
    }

    public static void RunFixedSteps()
    {
        // Disabling doesn't take a component off the list, so running is checked just before each
        // call, which also covers one disabled earlier in the same walk.
        foreach (var c in fixedStep.Sweep()) if (c.running) c.FixedStep();
    }

    public static void RunFrames()
    {
        foreach (var c in frame.Sweep()) if (c.running) c.Frame();
    }

    public static void RunLateFrames()
    {
        foreach (var c in late.Sweep()) if (c.running) c.LateFrame();
    }

    public static void RunPause(bool isPaused)
    {
        foreach (var c in paused.Sweep()) if (c.running) c.Paused(isPaused);
    }

    public static void RunQuit()
    {
        // Tests created instead of running, so a registered component that is now disabled still
        // hears the quit.
        foreach (var c in quit.Sweep()) if (c.created && !c.Destroyed) c.Quit();
    }

    public static void Clear()
    {
        starting.Clear();
        foreach (var list in (HookList[])[frame, late, fixedStep, paused, quit]) list.Clear();
    }
}
