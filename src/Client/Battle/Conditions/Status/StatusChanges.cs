/*
 * Adds an amount to one status of a unit while an effect lasts, and takes it off afterwards.
 * StatusChangeEntity does the bookkeeping: StatusValue is the signed total now in BattleStatus,
 * and each Apply or Undo removes exactly that before it changes the field. StatusUp and StatusDown
 * differ in sign and in how HP is fitted. Changes to cooldown statuses also need the unit's skills
 * retimed, which OnEntered does on the way in and Undo on the way out.
 */
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>Raises or lowers one status of the unit.</summary>
public abstract class StatusChange<TEntity>(int id) : ActorCondition<TEntity>(id) where TEntity : StatusChangeEntity, new()
{
    /// <summary>
    /// The data has to be the affect that brought the hit, with its hit table set; the cast allows
    /// nothing else.
    /// </summary>
    public override void OnEntered(object? data) =>
        StatusChangeEntity.RetimeSkills(Owner.Agent, ((BattleActorSkillAffect)data!).skillHitTable!);

    /// <summary>Only what a round begins with counts for the first cooldown of a skill.</summary>
    protected static float RoundStartSum(IBattleMachine unit, int id, StatusType type)
    {
        float sum = 0;
        // StatusValue already has its sign and its stacks, so sums for StatusDown need no negation
        // by the caller.
        foreach (var entity in On(unit.Machine, id))
            if (entity.Hit.eStatusType == type && entity.SkillInfo.IsRoundStartSkill) sum += entity.StatusValue;
        return sum;
    }
}

/// <summary>Holds the value of the latest hit, once for each stack, and takes exactly that back.</summary>
public abstract class StatusChangeEntity(bool isStatusUp) : ActorEntity
{
    /// <summary>
    /// The amount now added to the status, negative for a lowering one, for all stacks together.
    /// </summary>
    public float StatusValue { get; private set; }

    protected override Stacking Stacks => Stacking.UpToOverlap;

    public static void RetimeSkills(ZORBattleObject unit, SkillHitTable hit)
    {
        if (hit.eStatusType is StatusType.CooldownRate or StatusType.CooldownAmount) unit.SkillManager.ApplySkillCooltimeRateAll();
    }

    /// <summary>
    /// Scales the passing time rather than the life time: at a rate of 0.5, a step of 0.1 counts as
    /// 0.05. Statuses other than attack and defence run at normal speed.
    /// </summary>
    public override float GetDeltaTime(float deltaTime) =>
        Hit.eStatusType is StatusType.Attack or StatusType.Defence
            ? deltaTime * ConditionUtil.GetBuffDebuffDurationRate(Owner, isStatusUp)
            : deltaTime;

    public override string GetDescription() =>
        $"{(isStatusUp ? "Status Value" : "status value")} : {StatusValue} ({StatusValue / EnterCount} * {EnterCount})";

    protected override void Apply(BattleActorSkillAffect affect)
    {
        // Kept because the field is overwritten below, while the HP step needs the difference. It
        // is 0 on the first hit.
        float before = StatusValue;
        Unit.BattleStatus.RemoveConditionStatusValue(Hit.eStatusType, before);
        // The total is built anew, not added to. If ChainValue leaves a hit value of 10 as it is,
        // the second stack takes off 10 and puts on 20.
        StatusValue = ChainValue(isStatusUp ? HitValue() : -HitValue(), affect) * EnterCount;
        Unit.BattleStatus.AddConditionStatusValue(Hit.eStatusType, StatusValue);
        // A raise passes on what was gained, 10 in a step from 10 to 20; a lowering passes 0.
        if (Hit.eStatusType == StatusType.HP) ConditionUtil.FitHP(Unit, isStatusUp ? (int)(StatusValue - before) : 0);
        if (affect.saveOriginStatus) Unit.BattleStatus.SaveOriginStatus();
    }

    protected override void Undo()
    {
        Unit.BattleStatus.RemoveConditionStatusValue(Hit.eStatusType, StatusValue);
        // Cleared so that another Apply on this entity does not take the same amount off again.
        StatusValue = 0;
        if (isStatusUp && Hit.eStatusType == StatusType.HP) ConditionUtil.FitHP(Unit, 0);
        RetimeSkills(Unit, Hit);
    }
}

[Kind(Name = Texts.StatusUp)]
public class StatusUp() : StatusChange<StatusUp.Entity>(IDs.StatusUp)
{
    public static float GetRoundStartSkillCooldownRate(IBattleMachine unit) => RoundStartSum(unit, IDs.StatusUp, StatusType.CooldownRate);
    public static float GetRoundStartSkillCooldownAmount(IBattleMachine unit) =>
        RoundStartSum(unit, IDs.StatusUp, StatusType.CooldownAmount);

    public class Entity() : StatusChangeEntity(isStatusUp: true);
}

[Kind(Traits.Harms, Name = Texts.StatusDown)]
public class StatusDown() : StatusChange<StatusDown.Entity>(IDs.StatusDown)
{
    public static float GetRoundStartSkillCooldownRate(IBattleMachine unit) => RoundStartSum(unit, IDs.StatusDown, StatusType.CooldownRate);
    public static float GetRoundStartSkillCooldownAmount(IBattleMachine unit) =>
        RoundStartSum(unit, IDs.StatusDown, StatusType.CooldownAmount);

    public class Entity() : StatusChangeEntity(isStatusUp: false);
}
