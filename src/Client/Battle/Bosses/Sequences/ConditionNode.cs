using BattleSystem;

namespace QelAI.Condition;

public enum ConditionType { True, HP, Time, BreakProtect, TimeOutSkillHit, UseSkill }
public enum Logic { And, Or }
public enum TimeCheckType { Elapsed, Remained }

/// <summary>One test of a boss's rule.</summary>
public sealed class ConditionNode
{
    public ConditionType conditionType_;

    /// <summary>How the next test is joined to what came before.</summary>
    public Logic logic_;
    public TimeCheckType timeCheckType_;

    /// <summary>Per cent of his HP, and seconds.</summary>
    public float checkHP_ = 100, checkTime_ = 1;

    /// <summary>The hit of a shield that has broken or run out, or the skill that he has begun, since he last thought.</summary>
    public int conditionSkillIndex_;

    public bool CheckCondition(BattleActorForSeq owner) => conditionType_ switch
    {
        ConditionType.True => true,
        ConditionType.HP => owner.Agent.HP * 100.0 <= (double)checkHP_ * owner.Agent.MaxHP,
        ConditionType.Time when timeCheckType_ == TimeCheckType.Elapsed => QelTime.InitStageTime - QelTime.StageTime > checkTime_,
        ConditionType.Time => QelTime.StageTime <= checkTime_,
        ConditionType.BreakProtect => owner.SequenceParam.breakSkillHits.Contains(conditionSkillIndex_),
        ConditionType.TimeOutSkillHit => owner.SequenceParam.timeOutSkillHits.Contains(conditionSkillIndex_),
        ConditionType.UseSkill => owner.SequenceParam.useSkills.Contains(conditionSkillIndex_),
        _ => false,
    };
}

/// <summary>Tests that are read from left to right. An "and" that fails ends it, whatever follows.</summary>
public sealed class ConditionSequence
{
    public List<ConditionNode> ConditionNodes { get; } = [];

    public bool CheckConditions(BattleActorForSeq owner)
    {
        var (holds, joined) = (false, Logic.Or);
        foreach (var node in ConditionNodes)
        {
            bool next = node.CheckCondition(owner);
            if (joined == Logic.And && !(holds && next)) return false;
            (holds, joined) = (holds || next, node.logic_);
        }
        return holds;
    }
}
