using BattleSystem.Tags.Actor;
using Qel;
using QelAI;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A boss thinks: he runs the rules of his phase, and attacks when none of them has anything for him.</summary>
public sealed class SequenceLogic() : BossAction(IDs.BattleLogic)
{
    // He has asked for his next action, which may take a while to come back from a room.
    private bool InDoAction_;

    public override bool OnEnter(object? data)
    {
        Clips.Play(eAniPrefix.idle, 1, false);
        InDoAction_ = false;
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Clips.UpdateAnimationSpeed();
        if (!IsMainActor) return;
        if (Flag.IsOn(eFlag.battle_end))
            Boss.Sequence_DoAction(IDs.Idle);
        else if (Machine.Tag.IsOn(ActorTag.SandBag))
            Boss.Sequence_DoAction(IDs.SandBag);
        else if (Machine.Tag.IsOn(ActorTag.EnableAttack) && !InDoAction_ && State.aiSequence != null)
            Think(State.aiSequence.GetSequencePhase(State.phase));
    }

    private void Think(AISequencePhase? phase)
    {
        if (phase is null) return;
        foreach (var node in phase.SequenceNodes)
            if (node.CheckCheckConditions(Boss)) Boss.Sequence_AISequenceSyncCondition(node.Guid, node.State, node.ActiveCount);
        State.ClearConditions();
        foreach (var node in phase.SequenceNodes) node.DoActions(Boss);

        if (State.isOnNextPhase)
        {
            Boss.Sequence_BattleActorNextPhase(State.nextPhase >= 0 ? State.nextPhase : State.phase + 1);
            InDoAction_ = true;
        }
        else if (State.reserveActionNodes is [var ordered, ..])
        {
            Boss.Sequence_BattleActorUseBossSkill(ordered.SkillInfo_Guid);
            InDoAction_ = true;
        }
        else
        {
            Boss.Sequence_BattleActorAttack(State.phase, ref InDoAction_);
            if (QelDebug.Tracing) QelDebug.Log($"[레이드 테스트]Sequence_BattleActorAttack : {State.phase}");
        }
    }
}
