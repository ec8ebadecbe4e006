/*
 * Moves a unit to a single destination and then passes control on. WalkTo starts the run and
 * stores the pace, OnUpdate holds that pace until the vehicle reports its end position, and
 * OnArrived chooses what follows. Subclasses work out the destination in OnEnter and may replace
 * OnArrived.
 */
using System.Numerics;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Host;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A walk to one place at the pace that the unit had when it set out.</summary>
public abstract class Walking(int id) : Base(id)
{
    private float moveSpeed;

    public override void OnUpdate(float deltaTime)
    {
        KeepPace(moveSpeed);
        if (Vehicle.IsEndPosition) OnArrived();
    }

    protected bool WalkTo(Vector3 destination)
    {
        // The speed is stored here and reused in each update, so later changes to WalkSpeed don't
        // affect a walk under way.
        RunTo(destination, moveSpeed = WalkSpeed);
        return true;
    }

    protected virtual void OnArrived()
    {
        Animation.Play(eAniPrefix.idle);
        Post(IDs.BattleLogic);
    }
}

/// <summary>A short step aside for a hero who has taken this one's place in the formation.</summary>
public sealed class FormationMove() : Walking(IDs.FormationMove)
{
    private const float formationMoveTime_ = 0.5f;

    public override bool CanExecute() => IsFighting && Tag.IsOn(ActorTag.EnableMove);

    public override bool OnEnter(object? data)
    {
        var places = BattlePositionManager.instance;
        if (data is not BattleActorFormationMove move || places == null) return HandOver(IDs.BattleLogic);
        var slot = places.GetHeroFormation(Unit);
        // A guid of -1 means that no hero has moved in, and the centre hero is used instead.
        bool invaded = move.invasionHeroGuid != -1;
        var other = BattleIdentify.UnitOf(invaded ? move.invasionHeroGuid : move.centerHeroGuid);
        // An invader pushes the unit away from the invader's slot; a centre hero draws it towards
        // where that hero stands; with neither found, it goes towards its own position. With the
        // slot at x = 4 and the invader's at x = 1, it ends one formation radius beyond 4.
        var away = other == null ? Position - slot : invaded ? slot - places.GetHeroFormation(other) : other.Transform.Position - slot;
        return WalkTo(slot + away.Normalized() * BattlePositionManager.heroFormationRadius_);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (LeaveIfWon()) return;
        // Time ends the step even if the unit hasn't reached its point.
        if (progressTime > formationMoveTime_)
        {
            OnArrived();
            return;
        }
        base.OnUpdate(deltaTime);
        if (BattleGame.Instance != null) BattleGame.Instance.BattleActorAgent.FleeMove(Owner, BattleActor.Team.All);
    }

    public override void OnLeave() => Vehicle.Enable = false;
}

/// <summary>A walk that a scripted scene has ordered.</summary>
public sealed class EventMove() : Walking(IDs.EventMove)
{
    public override bool CanExecute() => IsAlive;

    public override bool OnEnter(object? data)
    {
        if (data is not BattleActorEventMove move) return HandOver(IDs.Idle);
        UpdateTime = BattleMove.Interval;
        Owner.ConditionHitEffect.JustEffectActive(false);
        Unit.ModelData.StopLoopEffect();
        WalkTo(move.pos);
        // A negative angle means that the scene asks for no particular facing.
        if (move.angle >= 0) Vehicle.SetRotation(Angles.ToRotation(0, move.angle, 0));
        return true;
    }

    public override void OnLeave() => Vehicle.Enable = false;

    protected override void OnArrived()
    {
        // Read once before the hand-over, so that the next action and the broadcast rest on the
        // same answer. The broadcast is sent only in battle.
        bool inBattle = Tag.IsOn(ActorTag.Battle);
        HandOver(inBattle ? IDs.BattleLogic : IDs.Idle);
        if (!inBattle) return;
        UnitMoveTriggerEnd.TempInstance.obj = Owner;
        UnitMoveTriggerEnd.TempInstance.BroadCast();
    }
}
