/*
 * Tests a flight against a single, replaceable unit, and only from 0.6 of the path on.
 */
using System.Numerics;

/// <summary>Hits one unit, and only late in the flight.</summary>
public sealed class HitTestTarget(QelProjectile owner, int maxHitCount, ZORBattleObject? target_) : HitTestBase(owner, maxHitCount)
{
    private const float checkNorTime_ = 0.6f;

    public override void ReTarget(ZORBattleObject target) => target_ = target;

    public override bool HitTest(Vector3 nextPos, float t)
    {
        if (t < checkNorTime_ || IsInLastHit() || target_ == null) return false;
        if (QelProjectile_Utill.HitTest(QelProjectile_Utill.BoundsOf(target_), owner_.hitBounds_.WorldBounds, nextPos, out var at))
            Push(new HitData(target_, at));
        // Also true while an earlier hit still waits to be popped, even if this step met nothing.
        return IsHitReserver();
    }
}
