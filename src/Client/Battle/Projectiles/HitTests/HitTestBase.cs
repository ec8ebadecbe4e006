using System.Numerics;

public readonly record struct HitData(ZORBattleObject? hitObj_, Vector3 hitPos_);

/// <summary>Counts the hits of one flight and keeps those that wait to be reported. By itself it finds none.</summary>
public class HitTestBase(QelProjectile owner, int maxHitCount)
{
    protected readonly QelProjectile owner_ = owner;

    private readonly Queue<HitData> hits_ = new(1);

    public int MaxHitCount => maxHitCount;

    /// <summary>The ids of all who were hit, in order.</summary>
    public List<int> HitCollections { get; } = [];

    public int GetLastHit() => HitCollections.Count > 0 ? HitCollections[^1] : -1;
    public int RemainCount() => maxHitCount - HitCollections.Count;
    public bool IsHitReserver() => hits_.Count > 0;
    public bool IsInLastHit() => IsHitReserver() && RemainCount() < 1;
    public bool IsEnd() => !IsHitReserver() && RemainCount() < 1;

    public virtual void ReTarget(ZORBattleObject target) { }

    public virtual bool IsHit(ZORBattleObject unit) => HitCollections.Contains(QelProjectile_Utill.IdOf(unit));

    /// <param name="t">How much of the path is behind.</param>
    public virtual bool HitTest(Vector3 nextPos, float t) => false;

    public void Push(HitData hit)
    {
        HitCollections.Add(QelProjectile_Utill.IdOf(hit.hitObj_));
        hits_.Enqueue(hit);
    }

    public void Push(List<HitData> hits)
    {
        foreach (var hit in hits) Push(hit);
    }

    public bool Pop(out HitData hit) => hits_.TryDequeue(out hit);
}
