namespace BattleSystem.Events;

// The sequence of a boss.

public sealed class BattleActorUseBossSkill() : Allocator<BattleActorUseBossSkill>(IDs.BattleActorUseBossSkill)
{
    public int skillInfo_Guid;

    protected override void OnReset() => skillInfo_Guid = 0;
}

public sealed class BattleActorNextPhase() : Allocator<BattleActorNextPhase>(IDs.BattleActorNextPhase)
{
    public int nextPhase = -1;

    protected override void OnReset() => nextPhase = -1;
}

public sealed class AISequenceSyncCondition() : Allocator<AISequenceSyncCondition>(IDs.AISequenceSyncCondition)
{
    public int nodeGuid;
    public QelAI.AISequenceNode.NodeState state = QelAI.AISequenceNode.NodeState.Active;
    public int activeCount;

    protected override void OnReset() => (nodeGuid, state, activeCount) = (0, QelAI.AISequenceNode.NodeState.Active, 0);
}

public sealed class AISequenceSyncAction() : Allocator<AISequenceSyncAction>(IDs.AISequenceSyncAction)
{
    public int nodeGuid;
    public int actionIndex = -1;
    public bool completeAll;

    protected override void OnReset() => (nodeGuid, actionIndex, completeAll) = (0, -1, false);
}

public sealed class BattleActorCurrentPhase() : Allocator<BattleActorCurrentPhase>(IDs.BattleActorCurrentPhase)
{
    public int currentPhase = -1;

    protected override void OnReset() => currentPhase = -1;
}

public sealed class BattleActorShowAttack() : Allocator<BattleActorShowAttack>(IDs.BattleActorShowAttack);
