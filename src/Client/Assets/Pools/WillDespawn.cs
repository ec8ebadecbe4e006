/*
 * Counts the time of a pooled object and returns it through `PoolAgent.Despawn` when
 * `destroyTime_` has passed. `PoolHelper.SetWillDespawn` starts it; disabling clears both times.
 */
using Host;

namespace Pool;

/// <summary>Gives an object back to its pool after some time, at the pace of its effect.</summary>
public class WillDespawn : Component
{
    private Glint? glint;

    /// <summary>Seconds; 0 for never.</summary>
    public float destroyTime_;
    public float elapseTime_ { get; private set; }

    protected override void OnCreated() => glint = GetComponent<Glint>();

    protected override void OnEnabled() => elapseTime_ = 0;
    protected override void OnDisabled() => destroyTime_ = elapseTime_ = 0;

    protected override void OnFrame()
    {
        if (destroyTime_ <= 0) return;
        // At a time scale of 0.5, a `destroyTime_` of 2 lasts 4 seconds.
        elapseTime_ += QelTime.DeltaTime * (glint != null && !glint.ignoreTimeScale ? glint.CustomTimeScale : 1);
        if (elapseTime_ <= destroyTime_) return;
        destroyTime_ = elapseTime_ = 0;
        Enabled = false;
        PoolAgent.Despawn(Transform, false);
    }

    protected override void OnDestroyed()
    {
        destroyTime_ = elapseTime_ = 0;
        var item = GetComponent<PoolItem>();
        // The pools may be gone already; asking first avoids an error in the log.
        if (item != null && PoolAgent.GetPool(item.type_) != null) PoolAgent.Despawn(Transform, false);
    }
}
