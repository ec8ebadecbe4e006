/*
 * Loads a template by its path, registers it with the pool of its type and prepares the copies
 * that the pool makes in advance. Immediate and delayed registration take the same steps: load,
 * Add, then Tag for each waiting copy. RegisterPoolAsync loads in the background and leaves the
 * rest to RegisterLater. SpawnFromResources registers a built-in effect when the pool can't give a
 * copy of it.
 */
using Host;
using Qel;

namespace Pool;

/// <summary>Registers templates with the pools of <see cref="PoolAgent"/>: at once, or spread over frames.</summary>
public static class ObjectExecutor
{
    private const string BuiltInEffects = "Rendering/Effect/";

    // Keeps the templates' packs loaded.
    private static QelResources? resources_;

    static ObjectExecutor() => World.OnReset(static () => resources_ = null);

    public static SpawnPool? GetPool(PoolItem.Type poolType) => PoolAgent.GetPool(poolType);

    /// <summary>Gives the first copy that was made in advance; nothing when the pool knows the template already.</summary>
    public static Transform? RegisterPool(PoolItem.Type poolType, string pathName, bool fromBundle, int preloadAmount)
    {
        var pool = FindPool(poolType, nameof(RegisterPool));
        // Null also stands for a missing pool, a failed load or no waiting copies, so it doesn't
        // tell whether the template is registered.
        return pool == null || pool.Find(NameOf(poolType, pathName)) is not null
            ? null
            : RegisterPool(pool, poolType, pathName, fromBundle, preloadAmount);
    }

    public static Transform? RegisterPool(SpawnPool pool, PoolItem.Type poolType, string pathName, bool fromBundle, int preloadAmount)
    {
        var template = fromBundle ? CreateFromAssetBundle(poolType, pathName) : BuiltIn.Load<SceneObject>(BuiltInEffects + pathName);
        if (template == null || Add(pool, poolType, pathName, template, preloadAmount) is not { } copies) return null;
        // Copies of damage fonts get no WillDespawn, even with a lifeTime above 0.
        foreach (var copy in copies) Tag(copy, poolType, returns: poolType != PoolItem.Type.DamageFont);
        // The template stays registered even when no copy waits; there is just nothing to return
        // or to measure.
        if (copies.Count == 0) return null;
        if (poolType != PoolItem.Type.UI && fromBundle) BufferExecutor.BuildMeshEffect(copies[0].SceneObject);
        return copies[0];
    }

    /// <summary>Gives all copies that were made in advance.</summary>
    public static IReadOnlyList<Transform> RegisterPool(PoolItem.Type poolType, string pathName, int preloadAmount)
    {
        var pool = FindPool(poolType, nameof(RegisterPool));
        return pool == null || pool.Find(NameOf(poolType, pathName)) is not null
            ? []
            : RegisterPool(pool, poolType, pathName, preloadAmount);
    }

    public static IReadOnlyList<Transform> RegisterPool(SpawnPool pool, PoolItem.Type poolType, string pathName, int preloadAmount)
    {
        var template = CreateFromAssetBundle(poolType, pathName);
        if (template == null || Add(pool, poolType, pathName, template, preloadAmount) is not { } copies) return [];
        foreach (var copy in copies) Tag(copy, poolType, returns: false);
        if (poolType != PoolItem.Type.UI && copies.Count > 0) BufferExecutor.BuildMeshEffect(copies[0].SceneObject);
        // The caller gets a list of its own, which later spawning can't change.
        return [.. copies];
    }

    /// <summary>Loads and copies while the game goes on.</summary>
    public static void RegisterPoolAsync(PoolItem.Type poolType, string pathName, int preloadAmount)
    {
        // Unlike in RegisterPool, a missing pool is passed over without an error.
        var pool = PoolAgent.GetPool(poolType);
        if (pool == null || pool.Find(NameOf(poolType, pathName)) is not null) return;
        string path = AssetPath(poolType, pathName);
        (resources_ ??= QelResources.At("PoolRoot")).LoadAssetAsync(path, loaded =>
        {
            // Registration is handed to the dispatcher instead of running in the load's callback,
            // and asks for one copy at least.
            if (loaded is SceneObject template)
                Dispatcher.BattleLoading.Invoke(() => RegisterLater(pool, poolType, pathName, template, Math.Max(preloadAmount, 1)));
            else
                QelDebug.LogError("RegisterPoolAsync path : " + path);
        });
    }

    /// <summary>A copy of a built-in effect.</summary>
    public static Transform? SpawnFromResources(PoolItem.Type poolType, string pathName, int preloadAmount)
    {
        string name = PoolHelper.GetPrefabName(pathName);
        var pool = FindPool(poolType, nameof(SpawnFromResources));
        if (pool == null) return null;
        // A copy is asked for first, and the template is registered only if none comes. What
        // RegisterPool returns is ignored, as it can be null though the template was registered.
        var instance = pool.Spawn(name);
        if (instance != null) return instance;
        RegisterPool(pool, poolType, pathName, false, preloadAmount);
        return pool.Spawn(name);
    }

    /// <summary>
    /// The name is looked up again here because two requests for one path can both pass the first
    /// look before either has loaded.
    /// </summary>
    private static void RegisterLater(SpawnPool pool, PoolItem.Type poolType, string pathName, SceneObject template, int amount)
    {
        // The scene may have ended meanwhile.
        if (pool == null || template == null || pool.Find(NameOf(poolType, pathName)) is not null) return;
        if (poolType is PoolItem.Type.Effect or PoolItem.Type.UI) BufferExecutor.BuildMeshEffect(template);
        if (Add(pool, poolType, pathName, template, amount) is not { } copies) return;
        foreach (var copy in copies) Tag(copy, poolType, returns: true);
        var projectile = poolType == PoolItem.Type.Projectile ? template.GetComponent<QelProjectile>() : null;
        if (projectile != null) projectile.PreloadEffects(amount);
    }

    private static IReadOnlyList<Transform>? Add(SpawnPool pool, PoolItem.Type poolType, string pathName, SceneObject template, int amount)
    {
        // Null means that the pool didn't take the template; an empty list means that it did, but
        // no copy waits.
        var made = pool.Register(NameOf(poolType, pathName), template, amount);
        if (made is null) return null;
        var atlas = GlintAtlasManager.instance;
        // Spawned copies are entered in the atlas too, but just the waiting ones are returned and
        // so get tagged.
        if (poolType == PoolItem.Type.Effect && atlas != null)
        {
            atlas.RegistEffectAtlas(made.Waiting);
            atlas.RegistEffectAtlas(made.Spawned);
        }
        return made.Waiting;
    }

    /// <param name="returns">An effect with a life of its own goes back when that is over.</param>
    private static void Tag(Transform copy, PoolItem.Type poolType, bool returns)
    {
        var item = copy.GetOrAddComponent<PoolItem>();
        item.type_ = poolType;
        var glint = copy.GetComponent<Glint>();
        // A copy without a Glint, or with a lifeTime of 0, gets no WillDespawn here.
        if (returns && glint != null && glint.lifeTime > 0) item.willDespawn_ = copy.GetOrAddComponent<WillDespawn>();
    }

    /// <summary>
    /// Nothing is created, in spite of the name: this gives the loaded template itself, and the
    /// pool makes copies from it.
    /// </summary>
    private static SceneObject? CreateFromAssetBundle(PoolItem.Type poolType, string pathName)
    {
        string path = AssetPath(poolType, pathName);
        if ((resources_ ??= QelResources.At("PoolRoot")).LoadAsset(path).obj is SceneObject template) return template;
        QelDebug.LogWarning("[Warning] ObjectExecutor::CreateFromAssetBundle -> asset.obj is null, Failed : " + path);
        return null;
    }

    /// <summary>
    /// A damage font "a" becomes "uis/kor/battle/a"; types without a folder use the path as it is.
    /// </summary>
    private static string AssetPath(PoolItem.Type poolType, string pathName) => poolType switch
    {
        PoolItem.Type.Effect or PoolItem.Type.UI => GlobalVariable.effectPath_,
        PoolItem.Type.Projectile => GlobalVariable.projectilePath_,
        PoolItem.Type.DamageFont => "uis/kor/battle/",
        _ => "",
    } + pathName;

    /// <summary>
    /// Lookup and registration have to use the same name, or a known template wouldn't be
    /// recognized and would be registered again.
    /// </summary>
    private static string NameOf(PoolItem.Type poolType, string pathName) =>
        poolType == PoolItem.Type.DamageFont ? pathName : PoolAgent.ConvertToName(pathName);

    private static SpawnPool? FindPool(PoolItem.Type poolType, string operation)
    {
        // Checked before GetPool, so that a type beyond the last pool is reported as such.
        if ((int)poolType >= SpawnPools.Count)
        {
            QelDebug.LogError($"ObjectExecutor::{operation} -> type is out of range, Failed");
            return null;
        }
        var pool = PoolAgent.GetPool(poolType);
        if (pool == null) QelDebug.LogError($"ObjectExecutor::{operation} -> currentPool is null, Failed");
        return pool;
    }
}
