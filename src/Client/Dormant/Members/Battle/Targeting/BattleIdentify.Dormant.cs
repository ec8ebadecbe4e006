/*
 * Sorts and filters lists of battle objects around a pose, and collects opponents by their state
 * of life. The range filters return nothing, so callers see the outcome in the list they passed
 * in; the collecting methods start from a new list instead.
 */
using Qel.Shared;

public static partial class BattleIdentify
{
    public static void SortList_DistanceType(List<ZORBattleObject>? list, BattleTrans pose, TargetType targetType) =>
        SortFrom(list, pose.pos, targetType);

    /// <summary>
    /// Takes the shape from the hit row, while the overload below builds a plain one from type,
    /// length and width.
    /// </summary>
    public static void RemoveAll_CheckRange(List<ZORBattleObject> list, BattleTrans pose, SkillHitTable hit, bool isCheckHitRange) =>
        KeepInside(list, Pose.Of(pose), Shape.Of(hit, isCheckHitRange));

    public static void RemoveAll_CheckRange(List<ZORBattleObject> list, BattleTrans pose, ScaleType scaleType, float length, float width) =>
        KeepInside(list, Pose.Of(pose), Shape.Plain(scaleType, length, width));

    public static List<ZORBattleObject> GetEnemyDyingObjects(bool withSummons) => AddDying([], withSummons);
    public static List<ZORBattleObject> GetEnemyDeathObjects() => AddOpponents([], Life.Dead);

    /// <summary>The opponents of the heroes that are still to be seen.</summary>
    public static List<ZORBattleObject> GetEnemyListByHero() => FillEnemyListByHero([]);
}
