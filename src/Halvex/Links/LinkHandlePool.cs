namespace Halvex;

/// <summary>The handles of all connected sessions of the process.</summary>
public static class LinkHandlePool
{
    static readonly RangedIntPool pool = new(1, Config.MaxLinkHandles, true);

    public static int Acquire() => pool.Acquire();

    public static void Release(int handle) => pool.Release(handle);
}
