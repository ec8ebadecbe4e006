/*
 * Decides whether a body lies within a hit's shape, seen from a pose. The entry points turn units,
 * records and hit rows into Pose and Shape, and the private CheckRange does the geometry for them.
 * KeepInside applies it to a list and hands the shape to the gizmo manager if there is one. What
 * Length and Width mean depends on the scale, so read the matching case before changing a caller.
 */
using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>The shapes in which a hit reaches its targets. A body counts as soon as it touches the shape.</summary>
public static partial class BattleIdentify
{
    /// <summary>Where a hit comes from.</summary>
    private readonly record struct Pose(Vector3 Position, Vector3 Forward, Vector3 Right)
    {
        public static Pose Of(ZORBattleObject unit) => new(unit.Transform.Position, unit.Transform.Forward, unit.Transform.Right);
        public static Pose Of(BattleTrans record) => new(record.pos, record.forword, record.right);
    }

    /// <summary>With the hit range, a circle on the ground tests the place where it lies; without, it lets everybody through.</summary>
    private readonly record struct Shape(
        SkillType SkillType,
        ScaleType Scale,
        float Length,
        float Width,
        float RangeMin,
        float RangeMax,
        bool IsCheckHitRange
    )
    {
        public static Shape Of(SkillHitTable hit, bool isCheckHitRange) =>
            new(hit.eSkillType, hit.eScale, hit.ScaleRange01, hit.ScaleRange02, hit.ExpRange01, hit.ExpRange02, isCheckHitRange);

        /// <summary>
        /// Damage isn't a ground skill, so a circle built here surrounds the pose, and the two
        /// range values are not read.
        /// </summary>
        public static Shape Plain(ScaleType scale, float length, float width) => new(SkillType.Damage, scale, length, width, 0, -1, false);
    }

    public static bool IsGroundSkill(SkillType type) =>
        type is SkillType.GroundSkill or SkillType.WorldGroundSkill or SkillType.GroundSkillProjectile;

    public static bool CheckRange(
        Vector3 forward,
        Vector3 right,
        Vector3 actorPosition,
        Vector3 targetPosition,
        float targetRadius,
        SkillHitTable hit,
        bool isCheckHitRange
    ) => CheckRange(new Pose(actorPosition, forward, right), Shape.Of(hit, isCheckHitRange), targetPosition, targetRadius);

    public static void RemoveAll_CheckRange(List<ZORBattleObject> list, ZORBattleObject unit, SkillHitTable hit, bool isCheckHitRange) =>
        KeepInside(list, Pose.Of(unit), Shape.Of(hit, isCheckHitRange));

    private static void KeepInside(List<ZORBattleObject> list, Pose pose, Shape shape)
    {
        // These two scales have no bounds; returning early also skips the gizmo.
        if (shape.Scale is ScaleType.None or ScaleType.Area) return;
        if (SkillGizmoManager.instance is { } aid)
            aid.Show(new(shape.Scale, pose.Position, pose.Forward, pose.Right, shape.Length, shape.Width));
        Keep(list, (pose, shape), static (unit, area) => CheckRange(area.pose, area.shape, unit.Transform.Position, unit.Radius));
    }

    private static bool CheckRange(Pose pose, Shape shape, Vector3 target, float radius)
    {
        var toTarget = target - pose.Position;
        switch (shape.Scale)
        {
            case ScaleType.None or ScaleType.Area:
                return true;
            case ScaleType.Box:
                // The box begins at the pose and grows by the radius ahead and sideways, not
                // behind. Length 4, Width 2 and radius 0.5 reach 4.5 ahead and 1.5 to each side.
                var far = pose.Forward.Normalized() * (shape.Length + radius);
                var side = pose.Right.Normalized() * (shape.Width / 2 + radius);
                // The two triangles share the diagonal from far - side to side and together fill
                // the rectangle.
                return Utill.PointInTriangle(toTarget, far - side, far + side, side)
                    || Utill.PointInTriangle(toTarget, far - side, -side, side);
            case ScaleType.Sector:
                // Width is the whole angle, so 90 allows 45 on each side of forward. The radius
                // extends the reach but not the angle.
                return toTarget.Length() <= shape.Length + radius && Angles.Between(toTarget, pose.Forward) <= shape.Width / 2;
            // Must stand before the plain Circle case, which takes the ground skills that are
            // left.
            case ScaleType.Circle when !IsGroundSkill(shape.SkillType):
                return toTarget.Length() <= shape.Length + radius;
            case ScaleType.Circle:
                // For ground skills Length and Width place the centre, while RangeMin and RangeMax
                // size the circle.
                var center = pose.Position + BattleUtil.RotateDirection(pose.Forward with { Y = 0 }, shape.Width, shape.Length);
                float distance = BattleUtil.CalcDistance(center, target, true);
                // Either range test is enough. With RangeMax 3 and radius 0.5, a distance of 3.4
                // passes the last one and 3.6 doesn't.
                return !shape.IsCheckHitRange || distance + radius <= shape.RangeMin || distance <= shape.RangeMax + radius;
            default:
                return false;
        }
    }
}
