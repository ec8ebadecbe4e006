using Host;

namespace Qel;

/// <summary>Pools of scene objects by their template.</summary>
[Pending("pools of scene objects")]
public class PoolSystem
{
    [Pending("pools of scene objects")]
    public static PoolSystem Create(Transform? parent)
    {
        Pending.Note();
        return new();
    }

    [Pending("pools of scene objects")]
    public static void DestroyAll() => Pending.Note();
}
