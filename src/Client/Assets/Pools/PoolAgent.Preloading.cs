/*
 * Registers effects and projectiles with the pools before they are needed. CoPreloadEffect matches
 * the words from AddPreloadList against the effect table, while the other methods take paths or
 * the records kept for battle. It loads at once and spreads the words over frames; the others go
 * through RegisterPoolAsync. Check stops them with an error when the agent isn't initialized.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Pool;

// What a battle or the lobby will need is registered before it begins.
public partial class PoolAgent
{
    private const int HalvedAbove = 3;

    private static readonly List<string> preloadEffectList_ = new(15);

    /// <summary>Forgets what the last battle needed.</summary>
    public static void ClearBattlePreload()
    {
        // Has to run before the lists for the next battle are filled, or their entries are lost.
        preloadEffectList_.Clear();
        preloadPortraitList_.Clear();
        spriteUltimateSkill_.Clear();
        spriteActiveSkill_.Clear();
    }

    /// <summary>Effects with the word in their path belong to the battle.</summary>
    public static void AddPreloadList(string word) => preloadEffectList_.Add(word);

    public static void PreloadAllEffect()
    {
        if (this_ != null) this_.StartTask(CoPreloadEffect());
    }

    public static IEnumerator CoPreloadEffect()
    {
        if (!Check("CoPreloadEffect", projectileTable_, "projectileTable_")) yield break;
        // An index and not foreach, as the list may change while the task waits for a frame.
        for (int i = 0; i < preloadEffectList_.Count; i++)
        {
            string word = preloadEffectList_[i];
            // A record that matches two words is registered once, since Register skips known
            // names. The match is case-sensitive.
            foreach (var record in effectTable_!.records.Values)
                if (!IsOfLobby(record.path) && record.path.Contains(word, StringComparison.Ordinal)) Register(PoolItem.Type.Effect, record);
            // Waits after the second, fourth and sixth word and so on, so a frame handles two at
            // most.
            if (i % 2 == 1) yield return null;
        }
        preloadEffectList_.Clear();
    }

    public static void PreloadEffectFromClipEvent(List<string> paths)
    {
        if (!Check("CoPreloadEffectFromClipEvent", effectTable_, "effectTable_")) return;
        foreach (string path in paths) ObjectExecutor.RegisterPoolAsync(PoolItem.Type.Effect, path, PreloadAmount(path));
    }

    public static void PreloadProjectile(List<string> paths)
    {
        if (!Check("PreloadProjectile", projectileTable_, "projectileTable_")) return;
        foreach (string path in paths)
            ObjectExecutor.RegisterPoolAsync(
                PoolItem.Type.Projectile,
                path,
                preloadProjectiles_.TryGetValue(path, out var record) ? Halved(record.preload) : 1
            );
    }

    public static void PreloadAllForBattle()
    {
        if (!Check("CoPreloadAllForBattle", effectTable_, "effectTable")) return;
        // Known effects get more copies if they have too few; known UI templates are left as they
        // are.
        foreach (var record in preloadforBattle_.Values)
            if (!SpawnMissing(record)) RegisterLater(PoolItem.Type.Effect, record);
        foreach (var record in preloadforBattleUI_.Values) RegisterLater(PoolItem.Type.UI, record);

        static void RegisterLater(PoolItem.Type type, EffectTable.Record record)
        {
            if (!IsRegistered(type, record.path)) ObjectExecutor.RegisterPoolAsync(type, record.path, Math.Max(record.preload, 1));
        }
    }

    /// <summary>A template that is there with too few copies gets as many again, in use at once.</summary>
    private static bool SpawnMissing(EffectTable.Record record)
    {
        var pool = GetPool(PoolItem.Type.Effect);
        // False tells the caller that the template still has to be registered.
        if (pool == null || pool.Find(ConvertToName(record.path)) is not { } known) return false;
        if (known.TotalCount >= record.preload) return true;
        // With a preload of 5 and 2 copies there, Spawn is called 5 times, not 3.
        for (int i = 0; i < record.preload; i++) pool.Spawn(ConvertToName(record.path));
        return true;
    }

    private static void Register(PoolItem.Type type, EffectTable.Record record)
    {
        // At least one copy, since RegisterPool needs one to return and to make mesh arrays from.
        if (!IsRegistered(type, record.path)) ObjectExecutor.RegisterPool(type, record.path, true, Math.Max(record.preload, 1));
    }

    private static bool IsRegistered(PoolItem.Type type, string path)
    {
        var pool = GetPool(type);
        // ObjectExecutor registers effects, UI and projectiles under this converted name, but
        // damage fonts under their plain path.
        return pool != null && pool.Find(ConvertToName(path)) is not null;
    }

    /// <summary>
    /// 3 stays 3, 4 becomes 2 and 7 becomes 3.
    /// </summary>
    private static int Halved(int amount) => amount > HalvedAbove ? amount / 2 : amount;

    private static bool Check(string operation, [NotNullWhen(true)] EffectTable? table, string name)
    {
        if (!CheckInitialized($"PoolAgent::{operation} -> bInitialize is false, call the Initialize function, Failed")) return false;
        if (table is not null) return true;
        QelDebug.LogError($"PoolAgent::{operation} -> {name} is null, call the Initialize function, Failed");
        return false;
    }

    private static bool CheckInitialized(string message)
    {
        if (!bInitialize_) QelDebug.LogError(message);
        return bInitialize_;
    }
}
