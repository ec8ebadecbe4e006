/*
 * Brings a unit to a place near its target and then back to BattleLogic. OnEnter stores the target
 * and the gap between it and the destination; each update runs Step, which ends the move on
 * arrival, or has Follow shift the destination along with the target. Follow also claims places
 * through the owner, and isOverlap_ carries its answer to OnLeave, which decides whether the
 * vehicle stops.
 */
using System.Numerics;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Host;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>Walks into range of a target, and follows it when it moves.</summary>
public sealed class BattleMove() : Base(IDs.BattleMove)
{
    public const float Interval = 0.0666f;

    private int targetGuid_;

    /// <summary>The place is taken: the unit runs on while it looks for another.</summary>
    private bool isOverlap_;

    /// <summary>Where the destination lies as seen from the target.</summary>
    public Vector3 Gap { get; set => field = value with { Y = 0 }; }

    private bool IsSpirit => Owner.IsTeam(BattleActor.Team.Spirit);

    public override bool CanExecute() => IsFighting && Tag.IsOn(ActorTag.EnableMove);

    public override bool OnEnter(object? data)
    {
        UpdateTime = Interval;
        isOverlap_ = false;
        if (LeaveIfWon() || StandAside()) return false;
        if (data is not BattleActorBattleMove move) return HandOver(IDs.BattleLogic);

        targetGuid_ = move.targetGuid;
        var target = BattleActorAgent.FindActor(targetGuid_);
        Gap = target == null ? Vector3.Zero : move.pos - target.Transform.Position;
        // A vehicle still running from an overlapping move keeps its clip, which would otherwise
        // start again.
        if (!Vehicle.Enable)
        {
            Animation.Play(eAniPrefix.run);
            Vehicle.Enable = true;
        }
        Vehicle.Speed = WalkSpeed * Unit.TimeScale;
        Vehicle.Destination = move.pos;
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (LeaveIfWon()) return;
        Step();
        if (!Complete) KeepPace(WalkSpeed);
    }

    public override void OnLeave()
    {
        // After an overlap the vehicle stays on, so the unit doesn't halt while BattleLogic
        // chooses again.
        if (!isOverlap_) Vehicle.Enable = false;
        if (!IsSpirit || BattleGame.Instance == null) return;
        // A spirit ends its move facing the party; standing exactly in the middle, it has no
        // direction to turn to and keeps its own.
        var toParty = BattleGame.Instance.BattleActorAgent.CalcTeamCenterPosition(SpiritBattleLogic.Party) - Position;
        if (toParty != Vector3.Zero) Unit.Transform.Forward = toParty.Normalized();
    }

    private void Step()
    {
        if (Vehicle.IsEndPosition)
        {
            Position = Vehicle.Destination;
            Stop();
            return;
        }
        // Arrival counts for all, but only the client that controls the unit may follow, stop
        // early or claim places.
        if (!Owner.IsMultiPlayControlActor) return;

        var target = BattleGame.Instance == null ? null : BattleGame.Instance.BattleActorAgent.FindAliveActor(targetGuid_);
        if (target != null)
        {
            if (target.Machine.Tag.IsOn(ActorTag.EnableBeAttack)) Follow(target);
            else Stop();
        }
        else if (!IsSpirit || BattleGame.Instance == null)
        {
            // The target is dead or gone, so its guid must not be used again. A spirit doesn't get
            // here during a battle and runs on to its place.
            Owner.Param.SetTargetGuid(-1);
            Stop();
        }
    }

    private void Follow(BattleActor target)
    {
        var there = target.Transform.Position;
        float distance = BattleUtil.CalcDistance(Position, there, true);
        // Keeps the side but limits the length: with radii of 0.5 each, a gap of 4 and a distance
        // of 3 give 3, while a distance of 0.4 gives 1. The unit is thus not sent farther out than
        // it stands, nor into the target's body.
        Gap = Gap.Normalized() * MathF.Max(Unit.Radius + target.Agent.Radius, MathF.Min(Gap.Length(), distance));

        if (distance <= Unit.AttackRange)
        {
            // In range the move ends either way; the answer only settles whether the vehicle keeps
            // running.
            isOverlap_ = Owner.PossessPosition(Vehicle.Position, target);
            HandOver(IDs.BattleLogic);
        }
        else if (Owner.PossessDestination(Vehicle.Destination, target, out _))
        {
            isOverlap_ = true;
            HandOver(IDs.BattleLogic);
        }
        else
        {
            Vehicle.Destination = there + Gap;
            // Taken back from the vehicle, so that the next step starts from the destination it
            // really holds.
            Gap = Vehicle.Destination - there;
        }
    }

    private void Stop()
    {
        Animation.Play(eAniPrefix.idle);
        HandOver(IDs.BattleLogic);
    }
}
