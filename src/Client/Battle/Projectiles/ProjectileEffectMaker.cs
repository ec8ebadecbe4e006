/*
 * Spawns pooled effects for the stages of a projectile's flight, at the projectile or on its
 * target, under the names in data_; an empty name shows nothing. MakeProjectileEffect takes the
 * number by which the flight's look is chosen, so it has to run before the bursts that should
 * match it. An effect with a life of its own is scheduled to return to the pool, while the others
 * are collected until Release fades them and hands them back.
 */
using System.Numerics;
using Host;
using Pool;

/// <summary>Shows the effects of one flight, and takes back those that wouldn't end by themselves.</summary>
public sealed class ProjectileEffectMaker(QelProjectile projectile_, QelProjectile_Effect data_)
{
    private const float FloorSearch = 5, LastFade = 0.2f, ReturnDelay = 0.01f, HeldOut = 0.65f;

    /// <param name="spawnRotation">Angles in degrees.</param>
    /// <param name="isOverlab">It is left out where the same effect has just begun.</param>
    public readonly record struct SpawnEffectParam(
        string effectName,
        ZORBattleObject? ownerObject,
        Vector3 spawnPosition,
        Vector3 spawnRotation,
        Transform? attachTransfrom = null,
        bool isOverlab = false
    );

    /// <summary>
    /// Shared by all flights, so successive ones get successive numbers for InTurn.
    /// </summary>
    private static int flights;

    // Of its flight and what it bursts into.
    private int turn;

    /// <summary>
    /// Only effects that Release must return; those with a scheduled despawn are not in here.
    /// </summary>
    private readonly List<Glint> projectileEffects_ = [];
    /// <summary>
    /// The projectile's own look, the one that the fade methods act on.
    /// </summary>
    private Glint? projectileEffect_;

    /// <summary>Seconds from the end of the flight until everything has faded.</summary>
    public float DestroyTime =>
        MathF.Max(projectile_.bulletStayTime_ + projectile_.bulletFadeTime_, projectile_.tailStayTime_ + projectile_.tailFadeTime_);

    private Transform Place => projectile_.transform;

    /// <summary>At the weapon, which is held out towards the target.</summary>
    public void MakeSpawnEffect()
    {
        var target = projectile_.TargetData.Transform;
        // Height is dropped so that the offset stays level. Without a target, or with one straight
        // above, the way is zero and is not normalized, since that would give NaN.
        var way = target == null ? Vector3.Zero : (target.Position - Place.Position) with { Y = 0 };
        Show(data_.spawnEffectName_, Place.Position + (way == Vector3.Zero ? way : Vector3.Normalize(way) * HeldOut));
    }

    public void MakeActivateEffect() => Show(data_.activateEffectName_, Place.Position);
    public void MakeHitEffect()
    {
        var burst = Show(data_.hitEffectName_, Place.Position, data_.hitEffectOnFloor_, once: true);
        // No blow is shown on the target when no burst was spawned, be it for an empty name or
        // because the same effect has just begun.
        if (burst == null) return;
        if (projectile_.TargetData.BattleObject is { } struck) struck.ShowBlow(burst, projectile_.CasterData.BattleObject);
    }

    public void MakeExplosionEffect() => Show(data_.explosionEffectName_, Place.Position, data_.explosionOnFloor_, once: true);

    public void MakeProjectileEffect()
    {
        // Kept for the whole flight, so that Show picks the bursts with the same number.
        turn = flights++;
        string look = ProjectileTemplates.InTurn(Dressed(data_.projectileEffectName_), turn);
        projectileEffect_ = SpawnEffect(
            new(look, projectile_.CasterData.BattleObject, Place.Position, Place.WorldAngles, Place)
        );
        if (projectileEffect_ != null && projectile_.CasterData.BattleObject is { } caster)
        {
            caster.BeginBlow();
            projectileEffect_.Striker = caster;
        }
        // The look has to last as long as the flight, so it waits for Release even if it has a
        // lifetime.
        SetWillDespawn(projectileEffect_, ignoreLifeTime: true);
    }

    public void MakeTargetEffect()
    {
        var target = projectile_.TargetData;
        if (data_.targetEffectName_.Length == 0 || target.ModelData == null) return;
        var bone = target.ModelData[data_.targetEffectOnFloor_ ? eModelBone.Dummy_Root : eModelBone.Dummy_NonRotSpine];
        // On the floor the effect sits at the root bone; otherwise it takes the hit point for its
        // place and the spine bone only for its angles.
        var at = data_.targetEffectOnFloor_ ? bone.Position : target.ModelData.GetHitPoint();
        SetWillDespawn(
            SpawnEffect(new(data_.targetEffectName_, target.BattleObject, at, bone.WorldAngles, data_.targetEffectToAttach_ ? bone : null)),
            false
        );
    }

    public void MakeAllHitEffect(Vector3 hitPosition)
    {
        MakeHitEffect();
        MakeHitTargetEffect(hitPosition);
    }

    public void MakeHitTargetEffect(Vector3 hitPosition)
    {
        if (data_.hitTargetEffectName_.Length == 0) return;
        var model = projectile_.TargetData.ModelData;
        // For surface the point moves to the nearest one of the target's box, for Breast to its
        // hit point; with another setting, or without a model, it stays where the caller put it.
        if (model != null && data_.hitTargetEffectPos_ == eEffectPosition.surface)
            hitPosition = model.CharCollider.WorldBounds.ClosestPoint(hitPosition);
        if (model != null && data_.hitTargetEffectPos_ == eEffectPosition.Breast) hitPosition = model.GetHitPoint();
        Show(data_.hitTargetEffectName_, hitPosition, data_.hitTargetEffectOnFloor_);
    }

    public void MakeHitAttachEffect(Vector3 offset)
    {
        var target = projectile_.TargetData;
        if (data_.hitAttachEffectName_.Length == 0 || target.ModelData == null) return;
        var at = target.ModelData.GetHitPoint() + offset;
        // Hung on a bone of the target, so it moves along with the unit after the projectile is
        // gone.
        SetWillDespawn(
            SpawnEffect(new(data_.hitAttachEffectName_, target.BattleObject, at, Place.WorldAngles, target.ModelData[eModelBone.Bip001])),
            false
        );
    }

    public void FadeBulletHead()
    {
        FadeEffect("bullet", projectile_.bulletFadeTime_);
        FadeEffect("head", projectile_.bulletFadeTime_);
    }

    public void FadeBulletTail() => FadeEffect("tail", projectile_.tailFadeTime_);

    public void FadeEffect(float time)
    {
        if (projectileEffect_ != null) projectileEffect_.StopSmoothly(time);
    }

    public void FadeEffect(string name, float time)
    {
        if (projectileEffect_ == null) return;
        var layers = projectileEffect_.Layers;
        // Matches part of a layer's name in any case, so "tail" also stops a layer called
        // "Tail_01".
        for (int i = 0; i < layers.Count; i++)
            if (layers[i].Name.Contains(name, StringComparison.OrdinalIgnoreCase)) layers[i].StopSmoothly(time);
    }

    public void Release()
    {
        FadeEffect(LastFade);
        var pool = PoolAgent.GetPool(PoolItem.Type.Effect);
        foreach (var kept in projectileEffects_)
        {
            if (kept == null || pool == null) continue;
            // Kept effects may hang on the projectile or on a target's bone. They move under the
            // pool first, so that they don't share the fate of that parent during the delay.
            kept.transform.SetParent(pool.Transform);
            PoolHelper.SetWillDespawn(kept.gameObject, ReturnDelay);
        }
        // Emptied even when there is no pool, so a second Release finds nothing to return.
        projectileEffects_.Clear();
        projectileEffect_ = null;
    }

    /// <summary>
    /// Looks for walkable ground within 5 units and changes only the height; where none is found,
    /// the height is 0.
    /// </summary>
    public static Vector3 GetFloorPosition(Vector3 at) =>
        at with
        {
            Y = WalkGround.Nearest(at, out var ground, FloorSearch) ? ground.Y : 0,
        };

    public Glint? SpawnEffect(in SpawnEffectParam wanted)
    {
        if (wanted.effectName.Length == 0) return null;
        var spawned = PoolAgent.Spawn(PoolItem.Type.Effect, wanted.effectName, wanted.spawnPosition, wanted.isOverlab);
        if (spawned == null) return null;
        // A pooled object may still have its Glint from earlier use, so one is added only if it is
        // missing.
        var effect = spawned.GetOrAddComponent<Glint>();
        if (wanted.attachTransfrom != null)
        {
            // The parent is set before position and angles, so those hold whatever the change of
            // parent does to the transform.
            spawned.SetParent(wanted.attachTransfrom);
            effect.SetLayer(projectile_.gameObject.Layer);
        }
        if (wanted.ownerObject != null) effect.caster_ = wanted.ownerObject.ModelData;
        (spawned.Position, spawned.WorldAngles) = (wanted.spawnPosition, wanted.spawnRotation);
        effect.SetScaleCustom(1);
        // Comes last, when owner, layer, place and scale are set.
        effect.Active();
        return effect;
    }

    /// <summary>An effect goes back after its own life; one without, with the flight.</summary>
    public void SetWillDespawn(Glint? effect, bool ignoreLifeTime)
    {
        if (effect == null) return;
        // A lifetime of 1.5 returns the effect after 1.5 seconds; one of 0 would never run out, so
        // the effect is kept for Release.
        if (ignoreLifeTime || effect.lifeTime <= 0) projectileEffects_.Add(effect);
        else PoolHelper.SetWillDespawn(effect.gameObject, effect.lifeTime);
    }

    // What is meant for the player's side has something red. Where heroes shoot at heroes, all that comes from the other side has.
    private string Dressed(string effect)
    {
        // Only names that begin with the Shots prefix have variants; others are used as they are.
        if (!effect.StartsWith(ProjectileTemplates.Shots, StringComparison.Ordinal)) return effect;
        // The variant depends on the caster's body and side, so without an actor's Param or a
        // model the name stays unchanged.
        if (projectile_.CasterData is not { BattleObject: { BattleActor.Param: not null } caster, ModelData: { } body }) return effect;
        string shot = ProjectileTemplates.Of(body.matter_, effect);
        // An enemy's shot at a hero is marked, and so is an enemy's shot at anyone in a duel.
        // Outside a duel, an enemy's shot at another enemy, or without a known target, is not.
        bool isFoes =
            IsEnemy(caster)
            && (
                BattleSystem.BattleMode.IsDuel
                || projectile_.TargetData.BattleObject is { BattleActor.Param: not null } target && !IsEnemy(target)
            );
        return isFoes ? shot + "_" + StrokeEffects.Enemy : shot;
    }

    private static bool IsEnemy(ZORBattleObject unit) => unit.IsTeam(BattleSystem.BattleActor.Team.Enemy);

    private Glint? Show(string name, Vector3 at, bool onFloor = false, bool once = false)
    {
        if (name.Length == 0 || projectile_.IsInVain) return null;
        var angles = Place.WorldAngles;
        // Only the turn about the vertical axis is kept, so the effect lies level however steeply
        // the projectile came in.
        if (onFloor) (at, angles) = (GetFloorPosition(at), new(0, angles.Y, 0));
        string look = ProjectileTemplates.InTurn(Dressed(name), turn);
        var effect = SpawnEffect(new(look, projectile_.CasterData.BattleObject, at, angles, isOverlab: once));
        if (effect != null) effect.Striker = projectile_.CasterData.BattleObject;
        // Accepts the null of a failed spawn, which the caller then receives too.
        SetWillDespawn(effect, false);
        return effect;
    }
}
