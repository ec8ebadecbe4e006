using BattleSystem;
using QelAI.Skill;

namespace QelAI;

/// <summary>What a boss does: his skills, and phases with their attacks and with rules that fire. <see cref="SequenceText"/> reads
/// it.</summary>
public class AISequence : QelScenelet
{
    public List<SkillInfo> SkillInfos { get; } = [];
    public List<AISequencePhase> SequencePhases { get; } = [];

    /// <summary>After the last phase he stays in it.</summary>
    public AISequencePhase? GetSequencePhase(int index) =>
        SequencePhases.Count == 0 ? null : SequencePhases[Math.Clamp(index, 0, SequencePhases.Count - 1)];

    public SkillInfo? GetSkillInfoByGuid(int guid) => SkillInfos.Find(info => info.Guid == guid);

    public void Reset()
    {
        foreach (var info in SkillInfos) info.Reset();
        foreach (var phase in SequencePhases) phase.Reset();
    }

    public void DeactiveSkillRanges()
    {
        foreach (var info in SkillInfos) info.DeactiveSkillRanges();
    }
}

public sealed class AISequencePhase
{
    public SkillSequence SkillSequence { get; } = new();
    public List<AISequenceNode> SequenceNodes { get; } = [];

    public AISequenceNode? GetSequenceNodeByGuid(int guid) => SequenceNodes.Find(node => node.Guid == guid);

    public void Reset()
    {
        foreach (var node in SequenceNodes) node.Reset();
    }
}

/// <summary>A rule of a phase: when its conditions hold, its actions run.</summary>
public sealed class AISequenceNode(int guid, string name)
{
    public enum NodeState { Deactive, Active, DoAction }

    public int Guid => guid;
    public string NodeName => name;
    public NodeState InitState { get; set; } = NodeState.Active;

    /// <summary>How often it may fire in its phase; 0 for no limit.</summary>
    public int MaxActiveCount { get; set; } = 1;
    public Condition.ConditionSequence ConditionSequence { get; } = new();
    public Action.ActionSequence ActionSequence { get; } = new();
    public NodeState State { get; set; } = NodeState.Active;
    public int ActiveCount { get; set; }

    public void Reset()
    {
        (State, ActiveCount) = (InitState, 0);
        ActionSequence.Reset();
    }

    public void ActiveSequenceNode()
    {
        if (State == NodeState.Deactive) State = NodeState.Active;
    }

    /// <summary>Puts the rule back to how it is at the beginning of its phase, which need not be off.</summary>
    public void DeactiveSequenceNode() => Reset();

    public bool CheckCheckConditions(BattleActorForSeq owner)
    {
        if (State != NodeState.Active || !ConditionSequence.CheckConditions(owner)) return false;
        State = NodeState.DoAction;
        ActiveCount++;
        return true;
    }

    public void DoActions(BattleActorForSeq owner)
    {
        if (State != NodeState.DoAction || !ActionSequence.DoActions(guid, owner)) return;
        owner.Sequence_AISequenceSyncAction(guid, true);
        CheckRepeat();
    }

    /// <summary>After its actions a node waits for its conditions again, if it may still fire.</summary>
    public void CheckRepeat()
    {
        State = MaxActiveCount <= 0 || ActiveCount < MaxActiveCount ? NodeState.Active : NodeState.Deactive;
        ActionSequence.Reset();
    }
}
