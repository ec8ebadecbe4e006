/*
 * Sets up and tears down the static state behind spawning. `Initialize` reads both tables, sorts
 * their records by path into dictionaries and creates one `SpawnPool` per name in `poolString_`;
 * `GetPool` then leads from a type to its pool. The component itself exists so that its
 * destruction ends the pools through `Terminate`. `Clear` empties the pools but keeps them, while
 * a world reset wipes the static state.
 */
using Host;
using Rendering;

namespace Pool;

/// <summary>
/// Hands out effects, projectiles, screen effects and damage numbers by path and takes them back. A template that no
/// pool knows yet is registered when it is first asked for.
/// </summary>
public partial class PoolAgent : QelScenelet
{
    public const string EFFECT_TABLE_PATH = "Table/EffectTable";
    public const string PROJECTILE_TABLE_PATH = "Table/ProjectileTable";

    /// <summary>
    /// Indexed by `PoolItem.Type`, so the order must match the enum: `Projectile` is 1 and finds
    /// "Projectile". The length is also the limit that `IsPool` checks.
    /// </summary>
    private static readonly string[] poolString_ = ["Effect", "Projectile", "UI", "DamageFont"];

    // Effects of the lobby are loaded with the lobby.
    private static readonly string[] ignoreFilterName_ = ["lobby", "xbtn"];

    private static readonly Dictionary<string, EffectOverlapElement> effectOverlapList_ = [];
    /// <summary>
    /// Keyed by path. Filled with `TryAdd`, so the first record of a path wins and reading a table
    /// again does no harm.
    /// </summary>
    private static readonly Dictionary<string, EffectTable.Record> lobbyUIAll_ = [], preloadforBattle_ = [], preloadforBattleUI_ = [];
    private static readonly Dictionary<string, EffectTable.Record> preloadEffects_ = [], preloadProjectiles_ = [];
    /// <summary>
    /// Template names by path, kept by `ConvertToName` so that a spawn doesn't cut the string each
    /// time.
    /// </summary>
    private static readonly Dictionary<string, string> recordElement_ = [];
    private static bool bInitialize_;
    private static PoolAgent? this_;
    private static EffectTable? effectTable_, projectileTable_;

    /// <summary>
    /// Static fields outlive the world, so they are emptied by hand when it resets.
    /// </summary>
    static PoolAgent() => World.OnReset(static () =>
    {
        bInitialize_ = false;
        this_ = null;
        effectTable_ = projectileTable_ = null;
        foreach (
            var set in (Dictionary<string, EffectTable.Record>[])
                [lobbyUIAll_, preloadforBattle_, preloadforBattleUI_, preloadEffects_, preloadProjectiles_]
        )
            set.Clear();
        effectOverlapList_.Clear();
        recordElement_.Clear();
        ClearBattlePreload();
    });

    protected override void OnEnabled() => this_ = this;
    protected override void OnDestroyed()
    {
        // An older component that has been replaced in `this_` must not tear down the pools of the
        // current one.
        if (ReferenceEquals(this_, this)) Terminate();
    }

    /// <summary>Reads the tables and makes the pools, once; they live as long as the scene.</summary>
    public static bool Initialize()
    {
        if (bInitialize_) return true;
        effectTable_ ??= new();
        // A failed read leaves `bInitialize_` false, so a later call tries again from the start.
        if (!Read(effectTable_, EFFECT_TABLE_PATH)) return false;
        foreach (var record in effectTable_.records.Values) Sort(record);

        projectileTable_ ??= new();
        if (!Read(projectileTable_, PROJECTILE_TABLE_PATH)) return false;
        foreach (var record in projectileTable_.records.Values) preloadProjectiles_.TryAdd(record.path, record);

        // The new component puts itself into `this_` in `OnEnabled`.
        if (this_ == null) new SceneObject(nameof(PoolAgent)).AddComponent<PoolAgent>();
        bInitialize_ = true;
        // `Create` gives back a pool that already exists under the name, so none is doubled.
        foreach (string name in poolString_) SpawnPools.Create(name, persists: false);
        return true;
    }

    public static void Terminate()
    {
        // Ends every pool in `SpawnPools`. The sorted records stay, but spawning needs
        // `Initialize` again.
        if (SpawnPools.Count > 0) SpawnPools.DestroyAll();
        bInitialize_ = false;
    }

    /// <summary>Destroys what the pools hold; they fill again with what is asked for.</summary>
    public static bool Clear()
    {
        // Before `Initialize` there is nothing to empty: this logs and still returns true.
        if (!CheckClear()) return true;
        foreach (string name in poolString_) Clear(name);
        BufferExecutor.Clear();
        ClearBattlePreload();
        return true;
    }

    public static bool Clear(PoolItem.Type poolType)
    {
        if (CheckClear() && IsPool(poolType)) Clear(poolString_[(int)poolType]);
        return true;
    }

    /// <summary>
    /// Null for a type outside the names, and for a pool that isn't there or has been destroyed.
    /// </summary>
    public static SpawnPool? GetPool(PoolItem.Type poolType) => IsPool(poolType) ? SpawnPools.Find(poolString_[(int)poolType]) : null;

    /// <summary>The name of a path's template.</summary>
    public static string ConvertToName(string path)
    {
        if (!recordElement_.TryGetValue(path, out string? name)) recordElement_[path] = name = PoolHelper.GetPrefabName(path);
        return name;
    }

    private static bool Read(EffectTable table, string path) => BuiltIn.Load<TextAsset>(path) is { } text && table.LoadText(text.Text);

    private static void Sort(EffectTable.Record record)
    {
        // A lobby record isn't finished here: it can also land in a set below, unless its path
        // holds one of the ignored parts.
        if (record.producetime.Contains("LOBBY", StringComparison.Ordinal)) lobbyUIAll_.TryAdd(record.path, record);
        ConvertToName(record.path);
        if (IsOfLobby(record.path)) return;
        // Battle records split by whether "ui" occurs anywhere in the path, in lower case. The
        // others are kept from an amount of 1 up; with 0 they are left to be registered on
        // request.
        if (record.producetime.Contains("BATTLE", StringComparison.Ordinal))
            (record.path.Contains("ui", StringComparison.Ordinal) ? preloadforBattleUI_ : preloadforBattle_).TryAdd(record.path, record);
        else if (record.preload >= 1) preloadEffects_.TryAdd(record.path, record);
    }

    private static bool IsOfLobby(string path) => Array.Exists(ignoreFilterName_, part => path.Contains(part, StringComparison.Ordinal));

    /// <summary>
    /// The cast turns a negative value into a huge one, -1 into 4294967295, so one comparison
    /// refuses both ends.
    /// </summary>
    private static bool IsPool(PoolItem.Type poolType) => (uint)poolType < (uint)poolString_.Length;

    private static bool CheckClear()
    {
        if (!bInitialize_) QelDebug.Log("PoolAgent::Clear -> bInitialize_ is false, Failed");
        return bInitialize_;
    }

    private static void Clear(string name)
    {
        var pool = SpawnPools.Find(name);
        if (pool != null) pool.Clear();
    }
}
