using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>An effect that only holds the value of its latest hit, a percentage, for others to ask for.</summary>
public abstract class ValueEntity : ActorEntity
{
    public override string GetDescription() => $"{Condition.GetType().Name} value : {SkillInfo.SkillValue}%";

    protected override void Apply(BattleActorSkillAffect affect) => SkillInfo.SkillValue = HitValue();
}
