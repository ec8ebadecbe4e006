/*
 * Spawns and despawns pooled objects for the static `PoolAgent`. A spawn by path finds the
 * `SpawnPool` of the type, turns the path into a template name and asks for a copy; if that gives
 * nothing, the template is registered with one copy and asked for again. The copy is then stamped
 * with a `PoolItem`, from which the despawns without a type argument learn its pool. `Initialize`
 * has to run first, since `FindPool` refuses types while no pools exist.
 */
using System.Numerics;
using Host;
using Rendering;

namespace Pool;

public partial class PoolAgent
{
    // An effect that starts again within this time and distance shows once. The last is how long its start is remembered.
    private const float OverlapTime = 0.28f, OverlapDistance = 0.5f, OverlapMemory = 0.5f;

    /// <summary>A copy of a template that the pool knows.</summary>
    public static Transform? Spawn(PoolItem.Type poolType, Transform prefab)
    {
        var pool = FindPool(poolType, "Spawn", "Spawn");
        if (pool == null) return null;
        // Looks up by the template's own name, without registering it or stamping a `PoolItem`. A
        // copy that carries no `PoolItem` has to go back through a `Despawn` that takes the type.
        var instance = pool.Spawn(prefab.Name);
        if (instance != null) RegistAtlas(poolType, instance);
        return instance;
    }

    public static Transform? Spawn(PoolItem.Type poolType, string pathName, bool keepParent) =>
        Spawn(poolType, pathName, keepParent, fromBundle: true);

    public static Transform? SpawnFromResources(PoolItem.Type poolType, string pathName, bool keepParent) =>
        Spawn(poolType, pathName, keepParent, fromBundle: false);

    /// <param name="isOverlabCheck">Gives nothing when the same effect has just begun near the position.</param>
    public static Transform? Spawn(PoolItem.Type poolType, string pathName, Vector3 position, bool isOverlabCheck)
    {
        // An empty path skips the check, so that the shared `Spawn` reports it. Null here may just
        // mean a suppressed effect.
        if (pathName.Length > 0 && isOverlabCheck && IsOverlapCheck(Clock.Time, pathName, position)) return null;
        return Spawn(poolType, pathName, false, fromBundle: true);
    }

    /// <summary>
    /// Also records: the first call for a path stores its time and position and gives false. Later
    /// calls compare with that entry and don't renew it. With a start at 10.0, a call at 10.2 from
    /// 0.3 away gives true, and one at 10.3 gives false because 0.3 isn't below 0.28.
    /// </summary>
    public static bool IsOverlapCheck(float currentTime, string pathName, Vector3 position)
    {
        if (!effectOverlapList_.TryGetValue(pathName, out var last))
        {
            effectOverlapList_[pathName] = new() { createTime_ = currentTime, createPosition_ = position };
            return false;
        }
        float elapsed = currentTime - last.createTime_;
        if (elapsed > OverlapMemory) effectOverlapList_.Remove(pathName);
        return elapsed < OverlapTime && Vector3.Distance(last.createPosition_, position) < OverlapDistance;
    }

    /// <summary>Prepares an effect or projectile with the amount that its table says; gives the first copy.</summary>
    public static Transform? RegisterPool(PoolItem.Type poolType, string pathName)
    {
        if (!Check("RegisterPool", effectTable_, "effectTable")) return null;
        return ObjectExecutor.RegisterPool(poolType, pathName, true, PreloadAmount(pathName));
    }

    /// <param name="force">Takes back even one that isn't in use.</param>
    public static void Despawn(Transform? instance, bool force)
    {
        // `Max_Types` fails `IsPool`, so such an item is passed over without an error in the log.
        if (ItemOf(instance) is not { } item || !IsPool(item.type_)) return;
        var pool = FindPool(item.type_, "Despawn", "Despawn");
        if (pool == null) return;
        var glint = instance!.GetComponent<Glint>();
        // Cleared so that a waiting copy doesn't keep a reference to the caster of its last use.
        if (glint != null) glint.caster_ = null;
        if (pool.IsSpawned(instance)) pool.Despawn(instance);
        else if (force && instance != null) instance.SceneObject.SetActive(false);
    }

    /// <summary>
    /// A copy in use is switched off and then moved under the parent; one that already waits isn't
    /// moved.
    /// </summary>
    public static void Despawn(Transform? instance, Transform? parent)
    {
        if (ItemOf(instance) is not { } item) return;
        var pool = FindPool(item.type_, "Despawn", "Despawn");
        if (pool != null) pool.Despawn(instance!, parent);
    }

    public static void Despawn(PoolItem.Type poolType, Transform instance)
    {
        var pool = FindPool(poolType, "Despawn", "Despawn");
        if (pool != null) pool.Despawn(instance);
    }

    /// <summary>
    /// `SpawnPool` notes the current use along with the due time. A copy that is returned and
    /// spawned again before then isn't cut short by the old request.
    /// </summary>
    public static void Despawn(PoolItem.Type poolType, Transform instance, float seconds)
    {
        var pool = FindPool(poolType, "Despawn", "Despawn");
        if (pool != null) pool.Despawn(instance, seconds);
    }

    /// <summary>
    /// The copies and templates stay, ready for the next spawn; `Clear` is what destroys them.
    /// </summary>
    public static void AllDespawn(PoolItem.Type poolType)
    {
        var pool = FindPool(poolType, "Despawn", "Despawn");
        if (pool != null) pool.DespawnAll();
    }

    private static Transform? Spawn(PoolItem.Type poolType, string pathName, bool keepParent, bool fromBundle)
    {
        if (string.IsNullOrEmpty(pathName))
        {
            QelDebug.LogError("PoolAgent::Spawn -> pathName is null, Failed");
            return null;
        }
        var pool = FindPool(poolType, "Spawn", "SpawnAgent");
        if (pool == null) return null;
        // Damage numbers go by the whole path, the other types by its last part: "fx/hit/spark"
        // becomes "spark". Paths of one type that end alike therefore meet the same template.
        string name = poolType == PoolItem.Type.DamageFont ? pathName : ConvertToName(pathName);
        var instance = pool.Spawn(name, keepParent);
        // A null from the first try means the name is unknown to the pool. If registering fails
        // too, the caller gets null.
        if (instance == null && ObjectExecutor.RegisterPool(pool, poolType, pathName, fromBundle, 1) != null)
            instance = pool.Spawn(name, keepParent);
        if (instance == null) return null;

        var item = instance.GetOrAddComponent<PoolItem>();
        // Stamped at each spawn, because `Despawn` picks the pool by this value.
        item.type_ = poolType;
        if (item.willDespawn_ == null) item.willDespawn_ = instance.GetComponent<WillDespawn>();
        RegistAtlas(poolType, instance);
        return instance;
    }

    /// <summary>
    /// The battle set is asked first, and a path in neither set gives 1. Battle records are stored
    /// whatever their amount, so 0 can come out too.
    /// </summary>
    private static int PreloadAmount(string path) =>
        preloadforBattle_.TryGetValue(path, out var record) || preloadEffects_.TryGetValue(path, out record) ? record.preload : 1;

    private static void RegistAtlas(PoolItem.Type poolType, Transform instance)
    {
        var atlas = GlintAtlasManager.instance;
        if (poolType == PoolItem.Type.Effect && atlas != null) atlas.RegistEffectAtlas(instance, true);
    }

    private static PoolItem? ItemOf(Transform? instance) => instance == null ? null : instance.GetComponent<PoolItem>();

    private static SpawnPool? FindPool(PoolItem.Type poolType, string operation, string place)
    {
        // The count is 0 until `Initialize` has made the pools, so even `Effect` is refused before
        // that. A negative type passes here but gets null from `GetPool`.
        if ((int)poolType >= SpawnPools.Count)
        {
            QelDebug.LogError($"PoolAgent::{operation} -> type is out of range, Failed");
            return null;
        }
        var pool = GetPool(poolType);
        if (pool == null) QelDebug.LogError($"PoolAgent::{place} -> currentPool is null, Failed");
        return pool;
    }
}
