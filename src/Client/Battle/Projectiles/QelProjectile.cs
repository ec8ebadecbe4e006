using System.Numerics;
using Host;
using Pool;
using Qel.Shared;

/// <summary>A pooled projectile: what its template says, and who shot it at whom. While it flies, a component of its kind moves
/// it.</summary>
public partial class QelProjectile : ZOR<string>
{
    /// <summary>Seconds from the activation until the flight ends, wherever it is.</summary>
    [Set] public float lifeTime_ = 2.5f;
    [Set] public float delayTimeForActivate_;

    /// <summary>After the end, how long head and tail stay and then take to fade.</summary>
    [Set] public float bulletStayTime_ = 0.02f, bulletFadeTime_ = 0.08f, tailStayTime_ = 0.02f, tailFadeTime_ = 0.1f;

    /// <summary>Seconds between a hit and its report, and between a hit and the next leg.</summary>
    [Set] public float hitDeley_, reTargetDeley_;
    [Set] public QelProjectileBounds hitBounds_ = new(new(0.1f));
    [Set] public QelProjectile_PositionInfo startPositionInfo_ = new();
    [Set]
    public QelProjectile_PositionInfo targetPositionInfo_ = new()
    {
        positionType_ = ePositionType.Target,
        bone_ = eModelBone.Bip001_Spine1,
    };
    [Set] public QelProjectile_Effect projectileEffect_ = new();
    [Set] public QelProjectile_Spline projectileSpline_ = new();

    /// <summary>A projectile that lands on the ground shows where it will.</summary>
    [Set] public bool showIndicator_;
    [Set] public float indicatorRadius_ = 3;
    [Set] public Material? indicatorMaterial_;

    public ClipEvent? evt_;
    public Vector3 targetGroundPos_;

    private QelProjectileObjectData casterData_, targetData_;

    public QelProjectileObjectData CasterData => casterData_;
    public QelProjectileObjectData TargetData => targetData_;
    public SkillTable? SkillTable { get; private set; }
    public SkillHitTable? SkillHitTable { get; set; }
    public bool IsCritical { get; private set; }

    /// <summary>It can strike only one, who has fallen, so that nobody needs to see it.</summary>
    public bool IsInVain =>
        SkillHitTable is { eProjectile: Projectile.Target or Projectile.Guide, ExpRange01: <= 0 }
        && targetData_.BattleObject is var target
        && target != null
        && target.IsDead;

    /// <summary>Lent to each flight, which fits it to its way.</summary>
    internal QelSpline FlownPath { get; } = new();

    /// <summary>A copy of a template, hidden until it is launched; nothing when the pool has none.</summary>
    public static QelProjectile? Take(string template, int layer)
    {
        var spawned = PoolAgent.Spawn(PoolItem.Type.Projectile, template, false);
        if (spawned == null) return null;
        var projectile = spawned.GetOrAddComponent<QelProjectile>();
        projectile.SetLayerRecursively(layer);
        projectile.gameObject.SetActive(false);
        return projectile;
    }

    public void StartProjectile(
        SceneObject? owner,
        SceneObject? target,
        SkillTable? skillTable,
        SkillHitTable? skillHitTable,
        float delayTimeAdd,
        ClipEvent evt,
        bool isCritical,
        int splineIndex
    )
    {
        evt_ = evt;
        CopyCasterClipData(evt);
        transform.LocalScale = new(evt.scaleOffSet_);
        casterData_.SetObject(owner);
        targetData_.SetObject(target);
        (SkillTable, SkillHitTable, IsCritical) = (skillTable, skillHitTable, isCritical);
        StartProjectile(splineIndex, delayTimeAdd);
    }

    public void StartProjectile(
        SceneObject? owner,
        Vector3 targetPos,
        SkillTable? skillTable,
        SkillHitTable? skillHitTable,
        float delayTimeAdd,
        ClipEvent evt,
        bool isCritical,
        int splineIndex
    )
    {
        targetGroundPos_ = targetPos;
        StartProjectile(owner, null, skillTable, skillHitTable, delayTimeAdd, evt, isCritical, splineIndex);
    }

    /// <summary>The projectile on the first path sends a copy along each further one.</summary>
    public void StartProjectile(int splineIndex, float delayTimeAdd)
    {
        var paths = projectileSpline_.multiSpline_;
        if (paths.Count == 0) paths.Add(projectileSpline_.spline_);
        if (splineIndex >= paths.Count)
        {
            PoolAgent.Despawn(transform, false);
            return;
        }
        projectileSpline_.spline_ = paths[splineIndex];
        QelProjectile_Factory.ProjectileFactory(this).Play(delayTimeForActivate_ + delayTimeAdd, lifeTime_);
        for (int i = 1; splineIndex == 0 && i < paths.Count; i++) CreateSubProjectile(i);
    }

    public void CreateSubProjectile(int splineIndex)
    {
        var copy = Take(Name.Split("(Clone)")[0], gameObject.Layer);
        if (copy == null) return;
        copy.targetGroundPos_ = targetGroundPos_;
        copy.StartProjectile(casterData_.GameObject, targetData_.GameObject, SkillTable, SkillHitTable, 0, evt_!, IsCritical, splineIndex);
    }

    public void CopyCasterClipData(ClipEvent evt)
    {
        var start = startPositionInfo_;
        if (start.positionType_ != ePositionType.CasterClipData) return;
        start.bone_ = evt.targetBone_;
        start.offset_ = evt.offSet_;
        start.rotationOffSet_ = evt.RotationOffSet_;
        start.random_ = 0;
    }

    public void ResetTargetObject(SceneObject? target) => targetData_.SetObject(target);

    /// <summary>From now on the flight goes by the time of this caster, and its hits are his.</summary>
    public void ResetCasterObject(SceneObject? caster) => casterData_.SetObject(caster);

    public void PreloadEffects(int spawnCount)
    {
        foreach (string name in projectileEffect_.Names) PreloadEffect(name, spawnCount);
    }

    public void PreloadEffect(string name, int count)
    {
        if (name.Length > 0) ObjectExecutor.RegisterPoolAsync(PoolItem.Type.Effect, name, count);
    }

    protected override void OnCreated()
    {
        hitBounds_.Init(transform);
        (bulletStayTime_, bulletFadeTime_) = (MathF.Max(bulletStayTime_, 0), MathF.Max(bulletFadeTime_, 0));
        (tailStayTime_, tailFadeTime_) = (MathF.Max(tailStayTime_, 0), MathF.Max(tailFadeTime_, 0));
    }
}
