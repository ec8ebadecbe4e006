using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Where a projectile starts, where it aims, and whom it may hit.</summary>
public static partial class QelProjectile_Utill
{
    // The aim lies this far inside the target's box.
    private const float AimInset = 0.05f;
    private const int Everybody = 999;

    public static void CalcPositionSpawn(QelProjectile owner, ref Vector3 position, ref Vector3 rotation)
    {
        var (caster, rule) = (owner.CasterData, owner.startPositionInfo_);
        if (caster.Transform == null) return;
        var from = caster.ModelData != null ? caster.ModelData[rule.bone_] : caster.Transform;
        position = from.Position + caster.Transform.Direction(rule.offset_);
        rotation = caster.Transform.WorldAngles + rule.rotationOffSet_;
        if (rule.random_ <= 0) return;
        var (sin, cos) = MathF.SinCos(Dice.Rules.Range(0, MathF.Tau));
        position += new Vector3(cos, sin, 0) * (MathF.Sqrt(Dice.Rules.Value) * rule.random_);
    }

    /// <summary>A point on the near, upper side of the target as it will stand after that time.</summary>
    /// <param name="bipPos">The point of its body to which the aim belongs.</param>
    public static Vector3 GetFutureTargetPosition(QelProjectile owner, float afterTime, out Vector3 bipPos)
    {
        var (model, rule) = (owner.TargetData.ModelData, owner.targetPositionInfo_);
        bipPos = default;
        if (model == null) return default;
        if (rule.bone_ is eModelBone.Dummy_Root or eModelBone.Bip001_Head)
        {
            bipPos = model[eModelBone.Bip001].Position;
            return model[rule.bone_].Position;
        }
        bipPos = model.GetFutureHitPoint(afterTime);
        var from = owner.transform.Position;
        var any = Dice.Rules.InsideSphere().Normalized();
        var side = Vector3.Transform(new Vector3(any.X, MathF.Abs(any.Y), -MathF.Abs(any.Z)), Angles.LookRotation(bipPos - from));
        var box = model.CharCollider.GetWorldBounds(bipPos);
        box = box with { Size = Vector3.Max(box.Size - new Vector3(2 * AimInset), Vector3.Zero) };
        var near = box.ClosestPoint(from);
        near.Y = MathF.Max(near.Y, bipPos.Y);
        return Vector3.Lerp(near, bipPos + side * box.Extents, rule.random_);
    }

    public static List<ZORBattleObject> GetProjectileTargetList(QelProjectile owner, SplineTableData tableData, int maxHitCount)
    {
        var caster = owner.CasterData.BattleObject;
        if (caster == null || owner.SkillHitTable is not { } row) return [];
        return tableData.skillTarget_ switch
        {
            SkillTarget.Self => [caster],
            SkillTarget.Ally or SkillTarget.Party or SkillTarget.Ally_SelfExcept or SkillTarget.Party_Selfexcept
                or SkillTarget.Ally_Currentexcept or SkillTarget.Party_Currentexcept =>
                BattleIdentify.GetAllyList(caster, row, tableData.targetType_, tableData.skillTarget_, maxHitCount, true),
            SkillTarget.Enemy or SkillTarget.Enemy_Currentexcept =>
                BattleIdentify.GetEnemyList_Projectile(caster, row, tableData.targetType_, tableData.skillTarget_, maxHitCount, true),
            _ => [],
        };
    }

    /// <param name="ignoreObj">The id of a unit that is spared.</param>
    public static List<HitData> Splash(QelProjectile owner, SplineTableData tableData, int ignoreObj)
    {
        var caught = new List<HitData>();
        var center = owner.hitBounds_.Center;
        foreach (var unit in GetProjectileTargetList(owner, tableData, Everybody))
        {
            var near = BoundsOf(unit).ClosestPoint(center);
            if (IdOf(unit) != ignoreObj && Vector3.Distance(center, near) < tableData.endSplashRadius_) caught.Add(new(unit, near));
        }
        return caught;
    }

    /// <summary>The living on the side at which the caster shoots.</summary>
    internal static List<ZORBattleObject> SideOf(ZORBattleObject caster, SkillTarget target) =>
        target == SkillTarget.Enemy ? BattleIdentify.GetEnemyList(caster, true) : BattleIdentify.GetAllyList(caster, true);

    internal static int IdOf(ZORBattleObject? unit) => unit != null && unit.BattleActor != null ? unit.BattleActor.Guid : 0;

    internal static Bounds BoundsOf(ZORBattleObject unit) => unit.ModelData.CharCollider.WorldBounds;
}
