using Host;

namespace Pool;

/// <summary>The objects that a battle uses again and again.</summary>
[Pending("the spawn pools")]
public static class PoolAgent
{
    [Pending("the spawn pools")]
    public static void Initialize() => Pending.Note();

    [Pending("the spawn pools")]
    public static bool Clear()
    {
        Pending.Note();
        return true;
    }
}
