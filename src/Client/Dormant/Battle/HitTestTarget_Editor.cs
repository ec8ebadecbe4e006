/*
 * Tests a projectile against the collider of one fixed model.
 */
using System.Numerics;

/// <summary>For tools that shoot at a model which is no unit.</summary>
public sealed class HitTestTarget_Editor(QelProjectile owner, int maxHitCount, ModelData target_) : HitTestBase(owner, maxHitCount)
{
    /// <summary>
    /// The unit is ignored: the model has none, so 0 is looked up instead.
    /// </summary>
    public override bool IsHit(ZORBattleObject unit) => HitCollections.Contains(0);

    public override bool HitTest(Vector3 nextPos, float t)
    {
        if (IsInLastHit()) return false;
        // A hit is pushed before IsHitReserver is asked, with null for the unit.
        if (QelProjectile_Utill.HitTest(target_.CharCollider.WorldBounds, owner_.hitBounds_.WorldBounds, nextPos, out var at))
            Push(new HitData(null, at));
        return IsHitReserver();
    }
}
