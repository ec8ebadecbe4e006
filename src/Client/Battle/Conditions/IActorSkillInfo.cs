namespace BattleSystem.Conditions.Actor;

/// <summary>One applied effect of a skill.</summary>
public interface IActorSkillInfo
{
    int Caster { get; }
    int SkillIndex { get; }
    int SkillHitIndex { get; }
    float SkillValue { get; }
    bool IsCritical { get; }
}
