/// <summary>For tests that what happens all the time makes no garbage.</summary>
internal static class Allocations
{
    private const int Rounds = 5;

    /// <summary>The runtime's own work and a beat of the clock count too, now and then; what the act itself allocated would show in every round.</summary>
    public static void AssertNone(Action act) => Assert.Contains(0L, Enumerable.Range(0, Rounds).Select(_ => Of(act)));

    private static long Of(Action act)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        act();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
