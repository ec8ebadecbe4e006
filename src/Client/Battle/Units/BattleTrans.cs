using System.Numerics;

/// <summary>Where somebody stood and which way he looked. Whoever takes one gives it back.</summary>
public class BattleTrans : QelDataPool<BattleTrans>
{
    public Vector3 pos;
    public Quaternion rotation;
    public Vector3 forword;
    public Vector3 right;

    public static BattleTrans Pop(ZORBattleObject? unit) => Pop().SetTrans(unit);
    public static BattleTrans Pop(BattleTrans? other) => Pop().SetTrans(other);
    public static BattleTrans Pop(Vector3 position) => Pop().SetTrans(position);

    public BattleTrans SetTrans(ZORBattleObject? unit) => unit == null ? this : Set(unit.Transform.Position, unit.Transform.Rotation);
    public BattleTrans SetTrans(Vector3 position) => Set(position, Quaternion.Identity);

    public BattleTrans SetTrans(BattleTrans? other)
    {
        if (other != null) (pos, rotation, forword, right) = (other.pos, other.rotation, other.forword, other.right);
        return this;
    }

    protected override void OnReset() { }

    private BattleTrans Set(Vector3 position, Quaternion facing)
    {
        (pos, rotation, forword, right) = (
            position,
            facing,
            Vector3.Transform(Vector3.UnitZ, facing),
            Vector3.Transform(Vector3.UnitX, facing)
        );
        return this;
    }
}
