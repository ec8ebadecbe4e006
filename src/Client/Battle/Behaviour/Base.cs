using System.Numerics;
using BattleSystem.Tags.Actor;
using Host;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>
/// One thing that a unit does. An action never starts another: it posts an event, and the switch comes when the battle's server hands that
/// back.
/// </summary>
public abstract class Base(int id) : FSMachine.Action(id)
{
    /// <summary>All of the ground but three kinds of area that nobody may be sent or pushed into.</summary>
    public const int OpenGround = -32775;

    protected BattleActor Owner => (BattleActor)Machine.Owner!;
    protected ZORBattleObject Unit => Owner.Agent;
    protected SkillSystem.SkillManager Skills => Unit.SkillManager;
    protected AnimationPlayer Animation => Unit.AnimPlayer;
    protected Vehicle Vehicle => Owner.Vehicle;
    protected FSMachine.Tag Tag => Machine.Tag;
    protected Vector3 Position { get => Unit.Transform.Position; set => Unit.Transform.Position = value; }

    protected bool IsAlive => !Tag.IsOn(ActorTag.IsDead);
    protected bool IsFighting => IsAlive && Tag.IsOn(ActorTag.Battle);

    /// <summary>The unit's pace in world units a second, before its own clock is applied.</summary>
    protected float WalkSpeed => BattleObjectStatus.CorrectMoveSpeed(Unit.Status[Qel.Shared.StatusType.MoveSpeed]);

    protected static BattleInfo? Info => BattleGame.Instance == null ? null : BattleGame.Instance.BattleInfo;
    protected static int RoundIndex => Info?.roundIdx ?? 0;
    protected static Qel.Shared.DungeonType Mode => Qel.Logics.Dungeon.instance.BattleDungeonType;
    protected static Qel.Logics.Battle Setting => Qel.Logics.Battle.instance;
    protected static bool IsBossAppearing => IsGameTagOn(GameTag.BossSpawn);

    public override bool CanExecute() => true;
    public override bool OnEnter(object? data) => true;
    public override void OnLeave() { }
    public override void OnUpdate(float deltaTime) { }
    public override bool OnTransaction(int id, bool force) => true;

    /// <summary>A change of pace that the last action's clip asked for ends with that action.</summary>
    public override void OnBaseEnter()
    {
        if (QelAniTimeEventManager.instance != null && Unit != null) QelAniTimeEventManager.instance.Remove(Unit);
    }

    public override void OnPrintLog() => QelDebug.LogError($"Action => {this}<{Owner.Guid} : {Unit}>");

    protected static bool IsGameTagOn(int tag) => BattleGame.Instance != null && BattleGame.Instance.Machine.Tag.IsOn(tag);

    protected void Post(int actionId) => Owner.Sequence_DoAction(actionId);

    /// <summary>Asks for the next action and does nothing more until it comes. Always false, for an entry that fails.</summary>
    protected bool HandOver(int actionId)
    {
        Post(actionId);
        Complete = true;
        return false;
    }

    /// <summary>The player's side leaves the fight by itself once the last enemy of the group has fallen.</summary>
    protected bool LeaveIfWon()
    {
        if (Info is not { groupEnemyCount: <= 0 } || !Owner.IsTeam(BattleActor.Team.Ally)) return false;
        Owner.Sequence_BattleActorBattleLeave();
        return Complete = true;
    }

    /// <summary>Nobody fights while a boss appears, and a training target only keeps its post.</summary>
    protected bool StandAside()
    {
        const float AtItsPost = 0.1f;
        if (IsBossAppearing)
        {
            if (!Unit.IsDead) Post(IDs.Idle);
            return true;
        }
        if (!Tag.IsOn(ActorTag.SandBag)) return false;
        Post(Vector3.Distance(Position, Owner.Param.MovePosition) > AtItsPost ? IDs.ComeBack : IDs.SandBag);
        return true;
    }

    protected void Play(eAniPrefix clip, float speed = 1) => Animation.Play(clip, speed, true, false);

    /// <summary>The player itself would fall back to idling, which hits nobody and never ends.</summary>
    protected bool TryPlay(eAniPrefix clip)
    {
        if (!Animation.GetAnimation(clip, out _)) return false;
        Play(clip);
        return true;
    }

    /// <summary>For the change of action: the unit thinks standing still.</summary>
    protected bool IdleBefore(int nextId)
    {
        if (nextId == IDs.BattleLogic) Play(eAniPrefix.idle);
        return true;
    }

    protected void RunTo(Vector3 destination, float speed)
    {
        Vehicle.Enable = true;
        Vehicle.Speed = speed * Unit.TimeScale;
        Vehicle.Destination = destination;
        Play(eAniPrefix.run);
    }

    /// <summary>Keeps legs and body at one pace while the unit's clock changes.</summary>
    protected void KeepPace(float speed, float factor = 1)
    {
        const float StridesPerUnit = 5;
        Animation.UpdateAnimationSpeed(Unit.BattleStatus.GetRunAniSpeed(speed * StridesPerUnit) * factor);
        Vehicle.Speed = speed * factor * Unit.TimeScale;
    }

    protected void TurnLike(Host.Component? mark)
    {
        if (mark != null) Vehicle.SetRotation(mark.Transform.Rotation);
    }

    /// <summary>False when there is no such mark.</summary>
    protected bool TurnTowards(Host.Component? mark)
    {
        if (mark == null) return false;
        var way = (mark.Transform.Position - Position) with { Y = 0 };
        if (way != Vector3.Zero) Vehicle.SetRotation(Angles.LookRotation(way));
        return true;
    }
}

public sealed class None() : Base(IDs.None);
