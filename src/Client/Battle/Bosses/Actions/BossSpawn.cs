using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>An action of a boss who follows a sequence.</summary>
public abstract class BossAction(int id) : Base(id)
{
    protected BattleActorForSeq Boss => (BattleActorForSeq)Machine.Owner!;
    protected BattleActorForSeq.SequenceParams State => Boss.SequenceParam;
    protected AnimationPlayer Clips => Boss.Agent.AnimPlayer;

    /// <summary>In a battle that several play at once, one of them decides and the others follow.</summary>
    protected static bool IsMainActor => !Qel.Flags.MultiplayGame.Instance.IsOn() || Servers.GameServer.Instance is { MasterServer: true };

    public override bool CanExecute() => !Machine.Tag.IsOn(ActorTag.IsDead) && Machine.Tag.IsOn(ActorTag.Battle);
    public override bool OnTransaction(int id, bool force) => true;
    public override void OnLeave() { }

    /// <summary>Both phases are as new, and the attacks begin with the first.</summary>
    protected void ChangePhase(int phase)
    {
        int old = State.phase;
        (State.phase, State.attackSequence, State.isOnNextPhase) = (phase, 0, false);
        State.reserveActionNodes.Clear();
        if (State.aiSequence == null) return;
        State.aiSequence.GetSequencePhase(old)?.Reset();
        State.aiSequence.GetSequencePhase(phase)?.Reset();
    }
}

public sealed class BossSpawn() : BossAction(IDs.Spawn)
{
    public override bool CanExecute() => true;

    public override bool OnEnter(object? data)
    {
        var unit = (BattleMonster)Boss.Agent;
        BattleGame.Instance!.BattleInfo.Record_Spawn(Boss);
        unit.ObjectTimeScaler.Init();
        Boss.Vehicle.Enable = false;
        unit.transform.Position = unit.SpawnInfo!.SpawnPosition;
        Clips.Play(eAniPrefix.spawn);
        var sequence = unit.AISequence;
        (State.aiSequence, State.phase, State.attackSequence) = (sequence, 0, 0);
        if (sequence != null)
        {
            foreach (var info in sequence.SkillInfos)
                if (unit.SkillManager.GetSkillData(info.SkillIndex) == null) unit.SkillManager.ParseSkill(info.SkillIndex);
            sequence.Reset();
            sequence.DeactiveSkillRanges();
        }
        // From his id alone, so that all clients draw the same ranges.
        int guid = Boss.Param.Guid;
        unit.Random.Seed = 0;
        unit.Random.ResetSeed(guid * guid);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!Clips.IsAnimationEnd)
        {
            Clips.UpdateAnimationSpeed();
            return;
        }
        if (BattleGame.Instance!.Machine.Tag.IsOn(Tags.Game.IDs.Battle)) Boss.Sequence_BattleActorBattleEnter();
        else Boss.Sequence_DoAction(IDs.Idle);
        Complete = true;
    }

    public override void OnLeave()
    {
        foreach (
            var tag in (ReadOnlySpan<ActorTag>)
                [ActorTag.EnableAttack, ActorTag.EnableBeAttack, ActorTag.EnableBeTarget, ActorTag.RaidBossImmune]
        )
            Machine.Tag.On(tag);
    }
}

public sealed class BossIdle : Idle
{
    private AnimationPlayer Clips => ((BattleActor)Machine.Owner!).Agent.AnimPlayer;

    public override bool OnEnter(object? data)
    {
        Clips.Play(eAniPrefix.idle, 1, false);
        return true;
    }

    public override void OnUpdate(float deltaTime) => Clips.UpdateAnimationSpeed();
}

public sealed class NextPhase() : BossAction(IDs.RoundEnd)
{
    public override bool CanExecute() => !Machine.Tag.IsOn(ActorTag.IsDead);

    public override bool OnEnter(object? data)
    {
        // The end of a round has the same number, and leaves the phase as it is.
        if (data is not BattleActorNextPhase change)
            return true;
        if (QelDebug.Tracing)
            QelDebug.Log(
                $"<color=red>NextPhase</color>.OnEnter (Current: {State.phase}, Evt.Next: {change.nextPhase}, Next: {change.nextPhase}) (MasterServer: {IsMainActor})"
            );
        ChangePhase(change.nextPhase);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Boss.Sequence_DoAction(IDs.BattleLogic);
        Complete = true;
    }
}
