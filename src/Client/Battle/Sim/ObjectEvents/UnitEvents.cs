/*
 * Defines the events that tell what happened to units in battle, one pooled class for each kind. A
 * sender takes one with Pop, fills its fields and calls EventOn, which queues it with the manager
 * or, without a manager, returns it to the pool at once. DestroySelf resets an event before it
 * goes back, so neither sender nor listener may keep it or read it afterwards: its fields are
 * cleared and may soon describe something else.
 */
namespace BattleObjectEvent;

/// <summary>
/// The class passes itself as T, which gives it its own pool and makes the cast in DestroySelf
/// valid. The constructor fixes the event type, so a listener can tell the class by EventType.
/// </summary>
public sealed class OnSpawnEvent() : BattleEventBase<OnSpawnEvent>(eEventType.Spawn)
{
    public ZORBattleObject? actor;

    public override void Reset() => actor = null;
}

public sealed class OnDeadEvent() : BattleEventBase<OnDeadEvent>(eEventType.Dead)
{
    public ZORBattleObject? actor;
    public ZORBattleObject? caster;
    public int skillTableIndex;
    public bool isDoneDead;

    /// <summary>
    /// Both tuples go by position, so a new field needs its place on both sides. One left out would
    /// carry its old value into the next event taken from the pool.
    /// </summary>
    public override void Reset() => (actor, caster, skillTableIndex, isDoneDead) = (null, null, 0, false);
}

public sealed class OnRevivalEvent() : BattleEventBase<OnRevivalEvent>(eEventType.Revival)
{
    public ZORBattleObject? actor;
    public ZORBattleObject? caster;
    public int skillTableIndex;
    public int skillHitTableIndex;

    public override void Reset() => (actor, caster, skillTableIndex, skillHitTableIndex) = (null, null, 0, 0);
}

public sealed class OnExecuteSkillEvent() : BattleEventBase<OnExecuteSkillEvent>(eEventType.ExecuteSkill)
{
    public ZORBattleObject? actor;
    public int skillTableIndex;

    public override void Reset() => (actor, skillTableIndex) = (null, 0);
}

public sealed class OnNormalAttackEvent() : BattleEventBase<OnNormalAttackEvent>(eEventType.NormalAttack)
{
    public ZORBattleObject? actor;
    public int skillTableIndex;

    public override void Reset() => (actor, skillTableIndex) = (null, 0);
}

/// <summary>
/// The unit that is hit is called target here and in OnDodgeEvent; the other events name their unit
/// actor.
/// </summary>
public sealed class OnSkillHitEvent() : BattleEventBase<OnSkillHitEvent>(eEventType.SkillHit)
{
    public ZORBattleObject? target;
    public ZORBattleObject? caster;
    public int skillHitTableIndex;
    public Qel.Shared.SkillType skillType;

    public override void Reset() => (target, caster, skillHitTableIndex, skillType) = (null, null, 0, default);
}

public sealed class OnDamageEvent() : BattleEventBase<OnDamageEvent>(eEventType.Damage)
{
    public ZORBattleObject? actor;
    public ZORBattleObject? caster;
    public int skillTableIndex;
    public int skillHitTableIndex;
    /// <summary>
    /// Both values are kept rather than the difference: 100 before and 70 after means a loss of 30.
    /// </summary>
    public int beforeHP;
    public int afterHP;
    public bool isCritical;

    public override void Reset() =>
        (actor, caster, skillTableIndex, skillHitTableIndex, beforeHP, afterHP, isCritical) = (null, null, 0, 0, 0, 0, false);
}

public sealed class OnDodgeEvent() : BattleEventBase<OnDodgeEvent>(eEventType.Dodge)
{
    public ZORBattleObject? target;
    public ZORBattleObject? caster;

    public override void Reset() => (target, caster) = (null, null);
}

public sealed class OnConditionOnEvent() : BattleEventBase<OnConditionOnEvent>(eEventType.ConditionOn)
{
    public ZORBattleObject? actor;
    public ZORBattleObject? caster;
    public int skillTableIndex;
    public int skillHitTableIndex;
    public int overlapCount;

    public override void Reset() => (actor, caster, skillTableIndex, skillHitTableIndex, overlapCount) = (null, null, 0, 0, 0);
}

/// <summary>
/// Has no caster, so a listener learns only whose SP changed and from what to what.
/// </summary>
public sealed class OnRecoverSPEvent() : BattleEventBase<OnRecoverSPEvent>(eEventType.RecoverSP)
{
    public ZORBattleObject? actor;
    public int beforeSP;
    public int afterSP;

    public override void Reset() => (actor, beforeSP, afterSP) = (null, 0, 0);
}

public sealed class OnHealEvent() : BattleEventBase<OnHealEvent>(eEventType.Heal)
{
    public ZORBattleObject? actor;
    public ZORBattleObject? caster;
    public int beforeHP;
    public int afterHP;

    /// <summary>
    /// Clearing the references also keeps a waiting event in the pool from holding on to battle
    /// objects.
    /// </summary>
    public override void Reset() => (actor, caster, beforeHP, afterHP) = (null, null, 0, 0);
}
