/*
 * Turns the player's move orders into walks. TouchMove goes to the given point; DirectionMove
 * works out the hero's place in the formation and goes a stride beyond it. Both use Walking for
 * the movement itself and hand over to BattleLogic if the order's data doesn't fit.
 */
using System.Numerics;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Host;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A walk that the player steers. One order follows another without a halt; after the last the unit faces the boss
/// again.</summary>
public abstract class Steering(int id) : Walking(id)
{
    public override bool CanExecute() => IsAlive && Tag.IsOn(ActorTag.EnableMove) && !Tag.IsOn(ActorTag.MindControl);

    /// <summary>
    /// Lets every action in, but has side effects: unless another steering order follows, it turns
    /// the unit and stops the vehicle. That happens here because OnLeave isn't told which action
    /// comes next.
    /// </summary>
    public override bool OnTransaction(int id, bool force)
    {
        if (id is IDs.TouchMove or IDs.DirectionMove) return true;
        TurnTowards(Setting.GetRaidTrigger());
        Vehicle.Enable = false;
        return true;
    }
}

public sealed class TouchMove() : Steering(IDs.TouchMove)
{
    public override bool OnEnter(object? data) => data is BattleActorTouchMove touch ? WalkTo(touch.position) : HandOver(IDs.BattleLogic);
}

/// <summary>The whole party moves one way and keeps its formation.</summary>
public sealed class DirectionMove() : Steering(IDs.DirectionMove)
{
    private const float Stride = 5, SnapDistance = 10;

    public override bool OnEnter(object? data)
    {
        var level = Setting.GetLevelEventData();
        if (data is not BattleGameDirectionMove move || level == null || level.BattleFormation == null) return HandOver(IDs.BattleLogic);

        var formation = level.BattleFormation;
        var place = move.targetPos with { Y = formation.Transform.Position.Y };
        var boss = Setting.GetRaidTrigger();
        // Without a boss the formation isn't turned.
        var look = boss == null ? Quaternion.Identity : Angles.LookRotation(boss.Transform.Position - place);
        if (Unit is BattleHero hero)
        {
            // The player's own heroes take their place from the formation; for another user's
            // hero, the offset is turned by look and added to the target.
            place = Owner.Param.UserID == Qel.Logics.User.MyId
                ? formation.GetHeroPosition(hero, look)
                : place + Vector3.Transform(formation.GetHeroOffset(Owner.Param.UserID, Owner.Param.PartyIndex, hero.HeroPos), look);
        }
        // An angle of 0 leads 5 units along +Z from the place; other angles turn that stride about
        // the vertical axis.
        var destination = place + Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0, move.angle, 0)) * Stride;
        // If no ground is found within SnapDistance, the unit heads for the raw point.
        return WalkTo(WalkGround.Nearest(destination, out var onGround, SnapDistance, OpenGround) ? onGround : destination);
    }

    // Elsewhere the unit stands until the next order.
    protected override void OnArrived()
    {
        if (Mode == Qel.Shared.DungeonType.WorldRaid) base.OnArrived();
    }
}
