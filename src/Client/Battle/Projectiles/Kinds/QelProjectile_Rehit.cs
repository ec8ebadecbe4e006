/*
 * Sends the projectile back and forth through one target. After a hit the inherited handler pauses
 * and enters ReTarget, which flies 2 units beyond the end of the path and there starts a new leg
 * to the same unit.
 */
using System.Numerics;
using Host;

/// <summary>Flies through its target, turns and hits it again.</summary>
public class QelProjectile_Rehit : QelProjectile_Cushion
{
    private const float reTargetDist_ = 2, Arrived = 0.1f;

    private Vector3 reTargetPoint_;

    /// <summary>
    /// There is nobody to look for; true makes the inherited hit handler schedule the next state.
    /// </summary>
    public override bool ReTarget() => true;

    protected override void OnEnterReTarget() => reTargetPoint_ = moverInfo_.endPos_ + moverInfo_.lastHeading_.Normalized() * reTargetDist_;

    protected override void OnReTarget(float deltaTime)
    {
        if (Target == null || IsDeadTarget() || IsLostTarget())
        {
            State = SplineState.MoveComplated;
            return;
        }
        SetTrChange(Vectors.MoveTowards(moverInfo_.curPos_, reTargetPoint_, moveData_.speed_ * deltaTime), deltaTime);
        if (Vector3.Distance(moverInfo_.curPos_, reTargetPoint_) >= Arrived) return;
        // Must come before SplineMove, which lays its path from the origin set here.
        ReTarget(Target);
        State = SplineState.SplineMove;
    }
}
