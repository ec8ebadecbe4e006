using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Actions.Actor;

/// <summary>A training target stands still, and looks now and then whether it has been pushed off its post.</summary>
public sealed class SandBag() : Base(IDs.SandBag)
{
    private const float Interval = 0.5f;

    public override bool CanExecute() => IsAlive;
    public override bool OnTransaction(int id, bool force) => IdleBefore(id);

    public override bool OnEnter(object? data)
    {
        Play(eAniPrefix.idle);
        UpdateTime = Interval;
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Animation.UpdateAnimationSpeed();
        Post(IDs.BattleLogic);
    }
}

/// <summary>A training target walks back to its post.</summary>
public sealed class ComeBack() : Walking(IDs.ComeBack)
{
    private const float Sight = 10;

    public override bool CanExecute() => IsFighting && Tag.IsOn(ActorTag.EnableMove);
    public override bool OnTransaction(int id, bool force) => IdleBefore(id);
    public override bool OnEnter(object? data) => WalkTo(Owner.Param.MovePosition);

    public override void OnLeave()
    {
        Vehicle.Enable = false;
        if (BattleIdentify.GetEnemyList(Unit, Unit, TargetType.RangeMin, 1, ScaleType.Circle, Sight, Sight) is [var nearest, ..])
            Unit.Transform.LookAt(nearest.Transform.Position);
    }
}
