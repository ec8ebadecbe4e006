using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>One applied effect of a skill.</summary>
public interface IActorSkillInfo
{
    int Caster { get; }
    int SkillIndex { get; }
    int SkillHitIndex { get; }
    float SkillValue { get; }
    SkillHitTable SkillHitTable { get; }
    SkillTable SkillTable { get; }
    FSMachine.ConditionEntity ConditionEntity { get; }
    bool IsCritical { get; }
}

/// <summary>The record of one entity. It belongs to the entity for good, and says something only while that is in use.</summary>
public partial class ActorSkillInfo : IActorSkillInfo
{
    public int Caster { get; private set; }
    public int SkillIndex { get; private set; }
    public int SkillHitIndex { get; private set; }
    public float SkillValue { get; set; }
    public SkillHitTable SkillHitTable { get; private set; } = null!;
    public SkillTable SkillTable { get; private set; } = null!;
    public FSMachine.ConditionEntity ConditionEntity { get; private set; } = null!;
    public bool IsCritical { get; private set; }

    public bool IsRoundStartSkill => SkillTable?.SkillGroup == (int)eSkillGroup.RoundStart;

    public void Setup(FSMachine.ConditionEntity entity, BattleActorSkillAffect affect)
    {
        ConditionEntity = entity;
        Caster = affect.casterGuid;
        SkillValue = 0;
        IsCritical = affect.critical;
        (SkillTable, SkillHitTable) = (affect.skillTable!, affect.skillHitTable!);
        (SkillIndex, SkillHitIndex) = (SkillTable.Index, SkillHitTable.Index);
    }

    public void Reset() => (Caster, SkillIndex, SkillHitIndex, SkillValue, SkillTable, ConditionEntity) = (0, 0, 0, 0, null!, null!);
}
