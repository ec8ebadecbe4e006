/*
 * Runs a boss from an AI sequence and keeps his copies on other clients in step. The Sequence_
 * methods don't act: they post events, and OnBattleEventProc carries these out when they come
 * back. Skill, phase change and shown attack are handled on all sides, while sync events and the
 * current phase are applied only where Follows is true. SequenceParam holds the sequence, the
 * phase and the turn counter, and sync events find their node through that phase.
 */
using BattleSystem.Actions.Actor;
using BattleSystem.Events;
using BattleSystem.Servers;
using QelAI;
using QelAI.Skill;
using ActionId = BattleSystem.Actions.Actor.IDs;

namespace BattleSystem;

/// <summary>A boss who follows a written sequence. In a shared battle the master runs it, and the others keep step by its events.</summary>
public class BattleActorForSeq : BattleActor
{
    /// <summary>
    /// Negative because 0 is a real phase, the one Reset begins with.
    /// </summary>
    private const int NoPhase = -1;

    public class SequenceParams
    {
        public AISequence? aiSequence;
        public int phase;
        /// <summary>
        /// NextAttack takes the remainder, so 5 with three turns means index 2. A negative value
        /// could throw there.
        /// </summary>
        public int attackSequence;
        public SkillInfo? skillInfo;
        public readonly List<QelAI.Action.ActionNode> reserveActionNodes = [];
        public bool isOnNextPhase;
        public int nextPhase = NoPhase;

        /// <summary>What the conditions of the sequence watch.</summary>
        public readonly List<int> breakSkillHits = [], timeOutSkillHits = [], useSkills = [];

        /// <summary>The next of the attacks that he makes in turn.</summary>
        public SkillSequence.SkillSequenceInfo? NextAttack =>
            aiSequence != null && aiSequence.GetSequencePhase(phase)?.SkillSequence.skillSequenceInfos is { Count: > 0 } turns
                ? turns[attackSequence % turns.Count]
                : null;

        public SkillInfo? NextSkill => NextAttack is { } next ? aiSequence!.GetSkillInfoByGuid(next.SkillInfo_Guid) : null;

        public void Reset()
        {
            (aiSequence, skillInfo, phase, attackSequence, isOnNextPhase, nextPhase) = (null, null, 0, 0, false, NoPhase);
            reserveActionNodes.Clear();
            ClearConditions();
        }

        /// <summary>
        /// Separate from Reset, so that the watched lists can be emptied without losing sequence
        /// and phase.
        /// </summary>
        public void ClearConditions()
        {
            breakSkillHits.Clear();
            timeOutSkillHits.Clear();
            useSkills.Clear();
        }
    }

    public SequenceParams SequenceParam { get; set; } = null!;

    /// <summary>
    /// False without a server, so a boss in an unshared battle counts as his own master.
    /// </summary>
    private static bool Follows => GameServer.Instance is { MasterServer: false };

    public override void Regist(ZORBattleObject agent)
    {
        base.Regist(agent);
        SequenceParam = new();
    }

    public override void UnRegist()
    {
        // The base releases the machine while SequenceParam still exists, so what runs during the
        // release can read it.
        base.UnRegist();
        SequenceParam = null!;
    }

    public override void Reset()
    {
        // Cleared first: base.Reset puts the machine on None and ends the conditions, and what
        // runs then sees an empty sequence.
        SequenceParam.Reset();
        base.Reset();
    }

    public void Sequence_BattleActorUseBossSkill(int skillInfo_Guid)
    {
        var evt = BattleActorUseBossSkill.Pop();
        evt.skillInfo_Guid = skillInfo_Guid;
        // The text is built only while tracing; null tells Post to log nothing.
        Post(evt, QelDebug.Tracing ? $"SkillInfoGuid: {skillInfo_Guid}" : null);
    }

    public void Sequence_BattleActorCurrentPhase()
    {
        var evt = BattleActorCurrentPhase.Pop();
        // Sends the phase as it is now; followers copy it and need it to find nodes by guid.
        evt.currentPhase = SequenceParam.phase;
        Post(evt, QelDebug.Tracing ? $"Current: {SequenceParam.phase}" : null);
    }

    public void Sequence_BattleActorShowAttack() =>
        Post(BattleActorShowAttack.Pop(), QelDebug.Tracing ? $"Current: {SequenceParam.phase}" : null);

    /// <summary>
    /// Leaves SequenceParam alone; the change begins with the RoundEnd action when the event comes
    /// back.
    /// </summary>
    public void Sequence_BattleActorNextPhase(int nextPhase)
    {
        var evt = BattleActorNextPhase.Pop();
        evt.nextPhase = nextPhase;
        Post(evt, QelDebug.Tracing ? $"NextPhase: {nextPhase}" : null);
    }

    public void Sequence_AISequenceSyncCondition(int nodeGuid, AISequenceNode.NodeState state, int activeCount)
    {
        var evt = AISequenceSyncCondition.Pop();
        (evt.nodeGuid, evt.state, evt.activeCount) = (nodeGuid, state, activeCount);
        Post(evt, QelDebug.Tracing ? $"NodeGuid : {nodeGuid}, state : {state}, activeCount : {activeCount}" : null);
    }

    /// <summary>
    /// For one action. The index must be at least 1, since Follow takes anything lower as the end
    /// of all the node's actions.
    /// </summary>
    public void Sequence_AISequenceSyncAction(int nodeGuid, int actionIndex)
    {
        var evt = AISequenceSyncAction.Pop();
        (evt.nodeGuid, evt.actionIndex, evt.completeAll) = (nodeGuid, actionIndex, false);
        Post(evt, QelDebug.Tracing ? $"NodeGuid : {nodeGuid}, ActionIdx : {actionIndex}" : null);
    }

    public void Sequence_AISequenceSyncAction(int nodeGuid, bool completeAll)
    {
        // All three fields are written, so nothing from an earlier use of the event can remain.
        // Index -1 makes Follow complete the node's actions.
        var evt = AISequenceSyncAction.Pop();
        (evt.nodeGuid, evt.actionIndex, evt.completeAll) = (nodeGuid, -1, completeAll);
        Post(evt, QelDebug.Tracing ? $"NodeGuid : {nodeGuid}, CompleteAll : {completeAll}" : null);
    }

    public override void OnBattleEventProc(Events.Base evt)
    {
        base.OnBattleEventProc(evt);
        switch (evt)
        {
            case BattleActorUseBossSkill use:
                if (QelDebug.Tracing) Trace(evt, $", Action: PassiveSkill, SkillGuid: {use.skillInfo_Guid}, Force: {evt.force}");
                Machine.ImmediatelyAction(ActionId.PassiveSkill, evt, evt.force);
                break;
            case BattleActorNextPhase change:
                if (QelDebug.Tracing) Trace(evt, $". Action: RoundEnd, NextPhase: {change.nextPhase}");
                Machine.ImmediatelyAction(ActionId.RoundEnd, evt, evt.force);
                break;
            // Called on the master too, for the trace; the method itself checks Follows before it
            // writes.
            case AISequenceSyncCondition sync: Follow(sync); break;
            case AISequenceSyncAction sync when Follows: Follow(sync); break;
            case BattleActorCurrentPhase current when Follows: SequenceParam.phase = current.currentPhase; break;
            case BattleActorShowAttack:
                // Null unless BossAttack is the current action; an event that comes too late then
                // changes nothing.
                var attack = Machine.GetCurrent<BossAttack>();
                if (QelDebug.Tracing)
                    QelDebug.Log(
                        $"[레이드 테스트] {(attack == null ? "false " : "")}BattleActorShowAttack ShowAttack currentID : {Machine.Current?.Id}"
                    );
                attack?.ShowAttack();
                break;
        }
    }

    /// <summary>
    /// Replaces the base list instead of adding to it, so the machine gets only these actions. One
    /// of them must answer to ActionId.None, which OnCreated and Reset make the default.
    /// </summary>
    protected override FSMachine.Action[] CreateActions() =>
        [
            new None(),
            new BossSpawn(),
            new BossIdle(),
            new BossAttack(),
            new BossSkill(),
            new Dead(),
            new SandBag(),
            new SequenceLogic(),
            new NextPhase(),
        ];

    private void Follow(AISequenceSyncCondition sync)
    {
        if (QelDebug.Tracing)
            Trace(
                sync,
                $", SeqPhase: {SequenceParam.phase}, NodeGuid: {sync.nodeGuid}, NodeState: {sync.state}, ActiveCnt: {sync.activeCount}"
            );
        if (Follows && NodeOf(sync.nodeGuid) is { } node) (node.State, node.ActiveCount) = (sync.state, sync.activeCount);
    }

    private void Follow(AISequenceSyncAction sync)
    {
        // Nodes are looked up in the current phase only, so an event for another phase is dropped
        // without a log.
        if (NodeOf(sync.nodeGuid) is not { } node) return;
        var action = sync.actionIndex < 1 ? null : node.ActionSequence.GetActionNode(sync.actionIndex);
        string Details() => $", SeqPhase: {SequenceParam.phase}, NodeGuid: {sync.nodeGuid}, ActionNode: {sync.actionIndex}";
        if (sync.actionIndex >= 1 && action == null)
        {
            QelDebug.LogError(
                $"BAForSeq.OnBattleEventProc - Cannot find actionNode!! (EventId: <color=magenta>{sync.Id}</color>{Details()})"
            );
            return;
        }
        if (QelDebug.Tracing) Trace(sync, Details());
        if (action == null)
        {
            // Completion comes first, so that CheckRepeat sees finished actions. The path for a
            // single action below doesn't ask for a repeat.
            node.ActionSequence.SetCompleteActions();
            node.CheckRepeat();
            return;
        }
        action.SyncDoAction(this);
        action.SetComplete();
    }

    private AISequenceNode? NodeOf(int guid) =>
        SequenceParam.aiSequence == null
            ? null
            : SequenceParam.aiSequence.GetSequencePhase(SequenceParam.phase)?.GetSequenceNodeByGuid(guid);

    private void Post(Events.Base evt, string? trace)
    {
        if (trace != null) QelDebug.Log($"Sequence_<color=cyan>{evt.Id}</color> ({trace})");
        Post(evt);
    }

    private static void Trace(Events.Base evt, string details) =>
        QelDebug.Log($"BAForSeq.OnBattleEventProc (EventId: <color=magenta>{evt.Id}</color>{details})");
}
