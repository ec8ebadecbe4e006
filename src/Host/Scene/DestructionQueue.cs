namespace Host;

/// <summary>What waits for its destruction at the end of a frame.</summary>
internal static class DestructionQueue
{
    private static readonly List<(HostObject Target, double Due)> waiting = [];

    public static void Add(HostObject target, float delay) =>
        waiting.Add((target, delay <= 0 ? double.NegativeInfinity : Clock.TimeExact + delay));

    public static void DestroyDue()
    {
        // Destruction hooks may add more; those with no delay go in the same frame.
        for (int i = 0; i < waiting.Count; i++)
        {
            var (target, due) = waiting[i];
            if (due > Clock.TimeExact) continue;
            waiting[i] = (target, double.NaN);
            if (!target.Destroyed) target.Release();
        }
        waiting.RemoveAll(w => double.IsNaN(w.Due));
    }

    public static void Clear() => waiting.Clear();
}
