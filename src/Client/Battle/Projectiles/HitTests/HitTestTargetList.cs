using System.Numerics;

/// <summary>Hits whoever is in the way of the side for whom the hit is meant that the projectile carries then, each once, the nearest
/// first.</summary>
public sealed class HitTestTargetList(QelProjectile owner, SplineTableData carried) : HitTestBase(owner, carried.hitCount_)
{
    private const float checkNorTime_ = 0.1f;

    private readonly List<HitData> met = [];

    public override bool HitTest(Vector3 nextPos, float t)
    {
        var caster = owner_.CasterData.BattleObject;
        if (t < checkNorTime_ || IsInLastHit() || caster == null) return false;
        var own = owner_.hitBounds_.WorldBounds;
        met.Clear();
        foreach (var unit in QelProjectile_Utill.SideOf(caster, carried.skillTarget_))
        {
            if (IsHit(unit) || !QelProjectile_Utill.HitTest(QelProjectile_Utill.BoundsOf(unit), own, nextPos, out var at)) continue;
            int place = met.Count;
            while (place > 0 && Vector3.DistanceSquared(met[place - 1].hitPos_, own.Center) > Vector3.DistanceSquared(at, own.Center))
                place--;
            met.Insert(place, new(unit, at));
        }
        for (int i = 0; i < met.Count && RemainCount() > 0; i++) Push(met[i]);
        return IsHitReserver();
    }
}
