/*
 * Fills pools ahead of use. The coroutines first check that a table is there and then yield after
 * every few entries, which spreads the work over frames. The lobby and damage number methods check
 * that the agent is initialised and do their work in one go. CheckPathGlintUI stands apart and
 * tests the path of a screen effect.
 */
using System.Collections;

namespace Pool;

public partial class PoolAgent
{
    public static IEnumerator CoPreloadEffectFromClipEvent(List<string> paths)
    {
        if (!Check("CoPreloadEffectFromClipEvent", projectileTable_, "projectileTable_")) yield break;
        for (int i = 0; i < paths.Count; i++)
        {
            RegisterPool(PoolItem.Type.Effect, paths[i]);
            // Yields after index 9, 19 and so on, thus after every tenth path.
            if (i % 10 == 9) yield return null;
        }
    }

    public static IEnumerator CoPreloadProjectile(List<string> paths)
    {
        if (!Check("PreloadProjectile", projectileTable_, "projectileTable_")) yield break;
        for (int i = 0; i < paths.Count; i++)
        {
            // Paths without a record or already registered are passed over, but still count
            // towards the yield.
            if (preloadProjectiles_.TryGetValue(paths[i], out var record) && !IsRegistered(PoolItem.Type.Projectile, paths[i]))
            {
                int amount = Halved(record.preload);
                var made = ObjectExecutor.RegisterPool(PoolItem.Type.Projectile, paths[i], true, amount);
                var projectile = made == null ? null : made.GetComponent<QelProjectile>();
                if (projectile != null) projectile.PreloadEffects(amount);
            }
            if (i % 5 == 4) yield return null;
        }
    }

    public static IEnumerator CoPreloadAllForBattle()
    {
        if (!Check("CoPreloadAllForBattle", effectTable_, "effectTable")) yield break;
        int handled = 0;
        // The loop yields, and a table changed in the meantime would make its enumerator throw;
        // the array is a copy that can't change.
        foreach (var record in preloadforBattle_.Values.ToArray())
        {
            // A record is registered here just when SpawnMissing answers false.
            if (!SpawnMissing(record)) Register(PoolItem.Type.Effect, record);
            if (++handled % 5 == 0) yield return null;
        }
        foreach (var record in preloadforBattleUI_.Values) Register(PoolItem.Type.UI, record);
    }

    public static void PreloadLobbyEffect()
    {
        if (!CheckInitialized("PoolAgent -> bInitialize is false, Failed")) return;
        var pool = GetPool(PoolItem.Type.UI);
        // Emptied first, so that the lobby's records start from an empty pool.
        if (pool != null) pool.Clear();
        foreach (var record in lobbyUIAll_.Values) Register(PoolItem.Type.UI, record);
    }

    /// <summary>Makes damage numbers in advance and lets them wait among the interface's own objects.</summary>
    public static void PreloadUIObject(string path, int spawnCount, bool clearFirst)
    {
        if (!CheckInitialized("PoolAgent -> bInitialize is false, Failed")) return;
        var pool = GetPool(PoolItem.Type.DamageFont);
        if (pool == null) return;
        if (clearFirst) pool.Clear();
        ObjectExecutor.RegisterPool(PoolItem.Type.DamageFont, path, true, spawnCount);

        // Without an interface manager or a parent, the objects go through the loop without being
        // moved.
        var parent = UIManager.instance == null ? null : UIManager.instance.poolParent_;
        // The number of children is read once, since Spawn and Despawn can change it while the
        // loop runs.
        for (int count = pool.Transform.ChildCount; count > 0; count--)
        {
            var made = Spawn(PoolItem.Type.DamageFont, path, false);
            if (made == null) continue;
            if (parent != null) parent.AddChildObject(made);
            pool.Despawn(made);
        }
    }

    /// <summary>Whether a screen effect lies in the folder of an edition; a path without one is set right.</summary>
    public static bool CheckPathGlintUI(ref string path)
    {
        if (!path.Contains("ui/", StringComparison.Ordinal))
        {
            QelDebug.LogError($"Invalid GlintUI path (Path: <color=cyan>{path}</color>)");
            return false;
        }
        if (path.Contains("ui/kor/", StringComparison.Ordinal) || path.Contains("ui/jpn/", StringComparison.Ordinal)) return true;
        QelDebug.LogError($"Invalid GlintUI path (Path: <color=red>{path}</color>)");
        // "ui/hit" becomes "ui/kor/hit" for the caller, yet the answer is still false.
        path = path.Replace("ui/", "ui/kor/");
        return false;
    }
}
