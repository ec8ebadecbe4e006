using Host;

namespace Pool;

/// <summary>The spawn pools by name.</summary>
public static class SpawnPools
{
    private static readonly Dictionary<string, SpawnPool> pools = [];

    static SpawnPools() => World.OnReset(pools.Clear);

    public static int Count => pools.Count;

    public static bool Contains(string name) => Find(name) != null;

    public static SpawnPool? Find(string name) => pools.TryGetValue(name, out var pool) && pool != null ? pool : null;

    /// <summary>A pool on an object of its own; the one that is there already, if any.</summary>
    /// <param name="persists">The pool outlives scene changes.</param>
    public static SpawnPool Create(string name, bool persists)
    {
        if (Find(name) is { } known) return known;
        var holder = new SceneObject(name);
        if (persists) holder.Persist();
        return pools[name] = holder.AddComponent<SpawnPool>();
    }

    public static void DestroyAll()
    {
        foreach (var pool in pools.Values)
            if (pool != null) HostObject.Destroy(pool.SceneObject);
        pools.Clear();
    }
}
