using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>Changes the cooldowns of one division of the unit's skills, also of those that are running.</summary>
public abstract class CooldownRateCondition<TEntity>(int id) : ActorCondition<TEntity>(id) where TEntity : CooldownRateEntity, new()
{
    public override void OnEntered(object? data)
    {
        foreach (var entity in Entities) entity.Retime();
    }

    protected static float RateOf(IBattleMachine unit, int id, int skillIndex)
    {
        float sum = 0;
        foreach (var entity in On(unit.Machine, id))
            if (
                entity is { Rate: > 0, LifeTime: > 0, IsRelease: false }
                && entity.Division == SkillTable.GetData(skillIndex).eSkillDivision
            )
                sum += entity.Rate;
        return sum;
    }
}

public abstract class CooldownRateEntity : ValueEntity
{
    public float Rate => SkillInfo.SkillValue / 100;
    public SkillDirection Division => (SkillDirection)Hit.AddResultValue01;

    /// <summary>The entity is about to leave, and counts no more.</summary>
    public bool IsRelease { get; private set; }

    protected override Stacking Stacks => Stacking.UpToOverlap;

    public override string GetDescription() => $"{Condition.GetType().Name} value : {Rate}";

    public override void OnRelease()
    {
        IsRelease = true;
        Retime();
    }

    /// <summary>While a skill is replaced, the replacement is timed in its place.</summary>
    public void Retime()
    {
        foreach (var skill in Unit.SkillManager.GetSkillDataOfSkillDivision(Division))
            if (ChangeSkill.GetChangeSkillInfo(Owner, skill.SkillIndex) != null ? skill.RootSkillIndex >= 0 : skill.RootSkillIndex < 1)
                Unit.SkillManager.SetSkillCooltime(skill, true);
    }

    protected override void Begin() => IsRelease = false;
}

public class SkillCooldownRate() : CooldownRateCondition<SkillCooldownRate.Entity>(IDs.SkillCooldownRate)
{
    /// <summary>-0.2 for a cooldown that is a fifth shorter.</summary>
    public static float GetSkillCoolDownRateValue(IBattleMachine unit, int skillIndex) => -RateOf(unit, IDs.SkillCooldownRate, skillIndex);

    public class Entity : CooldownRateEntity;
}

public class SkillCoolupRate() : CooldownRateCondition<SkillCoolupRate.Entity>(IDs.SkillCoolupRate)
{
    public static float GetSkillCoolUpRateValue(IBattleMachine unit, int skillIndex) => RateOf(unit, IDs.SkillCoolupRate, skillIndex);

    public class Entity : CooldownRateEntity;
}

/// <summary>Sets what is left of the running cooldowns of active skills to a share of their length.</summary>
public class CooltimeControl() : ActorCondition<CooltimeControl.Entity>(IDs.CooltimeControl)
{
    public class Entity : ActorEntity
    {
        protected override float Duration(BattleActorSkillAffect affect) => 0;
        protected override void Apply(BattleActorSkillAffect affect) =>
            Unit.SkillManager.SetActiveSkillCooltime((SkillInfo.SkillValue = HitValue()) / 100);
    }
}
