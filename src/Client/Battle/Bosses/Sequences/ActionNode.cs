using BattleSystem;

namespace QelAI.Action;

public enum ActionType { Nothing, NextPhase, Activate_SeqNode, UseSkill, GotoTargetPhase, ShowSimplePopup }
public enum ProcessType { Sequential, Parallel }

/// <summary>One thing that a boss's rule does. All are done at once but a skill, which is done when he has cast it.</summary>
public sealed class ActionNode
{
    public ActionType actionType_;

    /// <summary>The rule that is switched on, or back.</summary>
    public int seqNode_Guid_;
    public bool isActivateSeqNode = true;
    public int SkillInfo_Guid;

    /// <summary>Below 0 for the one that follows.</summary>
    public int nextPhase_ = -1;

    /// <summary>The text of the banner and its seconds.</summary>
    public int StringIndex;
    public float durationTime_ = 5;

    private bool started, IsComplete_;

    public bool IsCompleteAction() => IsComplete_;
    public void SetComplete() => IsComplete_ = true;
    public void Reset() => started = IsComplete_ = false;

    public void DoAction(int nodeGuid, int actionIndex, BattleActorForSeq owner)
    {
        if (IsComplete_) return;
        if (!started)
        {
            started = true;
            Start(owner);
            owner.Sequence_AISequenceSyncAction(nodeGuid, actionIndex);
        }
        IsComplete_ = !owner.SequenceParam.reserveActionNodes.Contains(this);
    }

    /// <summary>What the clients that only follow must do themselves.</summary>
    public void SyncDoAction(BattleActorForSeq owner)
    {
        var state = owner.SequenceParam;
        if (actionType_ != ActionType.Activate_SeqNode || state.aiSequence == null) return;
        var node = state.aiSequence.GetSequencePhase(state.phase)?.GetSequenceNodeByGuid(seqNode_Guid_);
        if (isActivateSeqNode) node?.ActiveSequenceNode();
        else node?.DeactiveSequenceNode();
    }

    private void Start(BattleActorForSeq owner)
    {
        var state = owner.SequenceParam;
        switch (actionType_)
        {
            case ActionType.NextPhase or ActionType.GotoTargetPhase: (state.isOnNextPhase, state.nextPhase) = (true, nextPhase_); break;
            case ActionType.Activate_SeqNode: SyncDoAction(owner); break;
            case ActionType.UseSkill: state.reserveActionNodes.Add(this); break;
            case ActionType.ShowSimplePopup: uBossRaid_SimplePopup.Announce(StringIndex, durationTime_); break;
        }
    }
}

public sealed class ActionSequence
{
    public ProcessType processType_;

    public List<ActionNode> ActionNodes { get; } = [];

    public ActionNode? GetActionNode(int index) => index >= 0 && index < ActionNodes.Count ? ActionNodes[index] : null;

    public void Reset()
    {
        foreach (var action in ActionNodes) action.Reset();
    }

    public void SetCompleteActions()
    {
        foreach (var action in ActionNodes) action.SetComplete();
    }

    /// <summary>True when all are done. One after the other, a skill holds back those behind it.</summary>
    public bool DoActions(int nodeGuid, BattleActorForSeq owner)
    {
        bool done = true;
        for (int i = 0; i < ActionNodes.Count && (done || processType_ == ProcessType.Parallel); i++)
        {
            ActionNodes[i].DoAction(nodeGuid, i, owner);
            done &= ActionNodes[i].IsCompleteAction();
        }
        return done;
    }
}
