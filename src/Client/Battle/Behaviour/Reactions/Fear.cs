using System.Globalization;
using System.Numerics;
using Host;

namespace BattleSystem.Actions.Actor;

/// <summary>The unit runs away from the caster, and on along the wall where the ground ends. The hit's value is its pace in
/// percent.</summary>
public sealed class Fear() : Reaction(IDs.Fear)
{
    private const float RayLength = 100;

    private Vector3 nextDirection_;
    private float moveSpeed_;

    public override void OnUpdate(float deltaTime)
    {
        if (!Vehicle.Enable) base.OnUpdate(deltaTime);
        else if (Vehicle.IsEndPosition) Flee(nextDirection_);
        else KeepPace(moveSpeed_);
    }

    protected override bool Begin(BattleActor? caster)
    {
        if (!float.TryParse(Hit.SkillValue, CultureInfo.InvariantCulture, out float percent))
        {
            QelDebug.LogError($"Cannot parse SkillHitTable.SkillValue into float format (SkillHitTable: {Hit.Index})");
            return false;
        }
        moveSpeed_ = WalkSpeed * percent * 0.01f;
        Flee(caster == null ? Vector3.Zero : Position - caster.Transform.Position);
        return true;
    }

    protected override void End() => Vehicle.Enable = false;

    /// <summary>With nowhere to run, the unit cowers.</summary>
    private void Flee(Vector3 direction)
    {
        nextDirection_ = direction = (direction with { Y = 0 }).Normalized();
        if (direction == Vector3.Zero)
        {
            Vehicle.Enable = false;
            Play(eAniPrefix.groggy);
            return;
        }
        var destination = Position + direction * RayLength;
        if (WalkGround.Blocked(Position, destination, out var wall, OpenGround))
        {
            destination = wall - direction * Unit.Radius;
            nextDirection_ = wall - WalkGround.NearestEdge(destination, OpenGround);
        }
        RunTo(destination, moveSpeed_);
    }
}
