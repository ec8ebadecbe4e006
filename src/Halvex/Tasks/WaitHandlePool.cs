namespace Halvex;

/// <summary>The numbers that pair requests with their answers.</summary>
public static class WaitHandlePool
{
    static readonly RangedIntPool pool = new(1, Config.Coroutine.MaxWaitHandles, true);

    public static int Acquire() => pool.Acquire();

    public static void Release(int handle) => pool.Release(handle);

    /// <summary>Gives all the events one fresh number.</summary>
    internal static int Pair(params ReadOnlySpan<Event> events)
    {
        int handle = Acquire();
        foreach (var e in events) e._WaitHandle = handle;
        return handle;
    }
}
