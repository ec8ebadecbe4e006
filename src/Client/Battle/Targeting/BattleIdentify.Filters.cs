using BattleSystem;
using BattleSystem.Conditions.Actor;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

/// <summary>Filters. Each works in place and keeps the order of who remains.</summary>
public static partial class BattleIdentify
{
    /// <summary>In strict priority a requirement removes whoever fails it, and nobody steps in when none is left.</summary>
    public static bool IsStrict(TargetPriority priority) => priority is TargetPriority.ClassType or TargetPriority.TargetType;

    /// <summary>
    /// Drops whoever is on the unit's own team; without a running battle the list stays as it is.
    /// The listed units must have a BattleActor.
    /// </summary>
    public static void Remove_Ally(List<ZORBattleObject> list, ZORBattleObject unit)
    {
        if (BattleGame.Instance != null) Keep(list, unit, static (other, self) => !self.IsTeam(other.BattleActor!.Param.Team));
    }

    /// <summary>Prefers a class: the others go only if one of that class lives.</summary>
    public static List<ZORBattleObject> Remove_CheckBattleType(List<ZORBattleObject> list, BattleType battleType)
    {
        // It takes a living member of the class to trigger the filter, but once it runs, dead
        // members stay too. A unit without a UnitTable matches no class.
        if (Any(list, battleType, static (unit, type) => unit.UnitTable?.eBattleType == type && !unit.IsDead))
            Keep(list, battleType, static (unit, type) => unit.UnitTable?.eBattleType == type);
        return list;
    }

    public static List<ZORBattleObject> Remove_StatusTarget(
        List<ZORBattleObject> list,
        TargetPriority targetPriority,
        StatusTarget statusTarget,
        string? statusTargetType
    )
    {
        if (statusTarget == StatusTarget.None || string.IsNullOrWhiteSpace(statusTargetType) || statusTargetType == "None") return list;
        var requirement = (statusTarget, statusTargetType);
        // With [A, B, C] where only B meets the requirement, [B] is left. Where nobody meets it, a
        // strict priority empties the list and any other leaves all three.
        if (IsStrict(targetPriority) || Any(list, requirement, Meets)) Keep(list, requirement, Meets);
        return list;

        // CheckStatusTarget is true for a failure, so its answer is turned round here.
        static bool Meets(ZORBattleObject unit, (StatusTarget Kind, string Ids) wanted) =>
            !CheckStatusTarget(unit, wanted.Kind, wanted.Ids);
    }

    /// <summary>True when the unit fails the requirement.</summary>
    public static bool CheckStatusTarget(ZORBattleObject unit, StatusTarget statusTarget, string statusTargetType) => statusTarget switch
    {
        StatusTarget.SkillType => !HasAnyCondition(unit, statusTargetType),
        StatusTarget.SkillHitindex => !HasAnyHit(unit, statusTargetType),
        StatusTarget.Except_SkillType => HasAnyCondition(unit, statusTargetType),
        StatusTarget.Except_SkillHitindex => HasAnyHit(unit, statusTargetType),
        _ => false,
    };

    /// <summary>Answers who was removed, or null.</summary>
    public static List<ZORBattleObject>? RemoveAll_UnableBeTarget(List<ZORBattleObject> list) =>
        SplitOff(
            list,
            0,
            static (unit, _) => unit.BattleActor!.Machine.Tag is var tag && tag.IsOn(ActorTag.Battle) && tag.IsOn(ActorTag.EnableBeTarget)
        );

    /// <summary>Answers who was removed, or null. Only enemies are.</summary>
    public static List<ZORBattleObject>? RemoveAll_UnableBeAttack(List<ZORBattleObject> list, ZORBattleObject unit) =>
        SplitOff(
            list,
            unit,
            static (other, self) => other.BattleActor!.Machine.Tag.IsOn(ActorTag.EnableBeAttack) || GetIFF(self, other) != IFF.Enemy
        );

    public static void RemoveAll_LimitCount(List<ZORBattleObject> list, int limitCount, bool isLimit)
    {
        // A negative limit counts as zero, since RemoveRange would throw on it. With five units
        // and a limit of 2, RemoveRange(2, 3) drops the last three, so sort the list first.
        int kept = Math.Max(limitCount, 0);
        if (isLimit && list.Count > kept) list.RemoveRange(kept, list.Count - kept);
    }

    /// <summary>Puts the opponent that the unit is fighting first.</summary>
    public static void AddSelectedTarget(List<ZORBattleObject> list, ZORBattleObject unit)
    {
        if (GetCurrentTarget(unit) is not { } target || target.IsTeam(unit.BattleActor!.Param.Team)) return;
        int at = list.IndexOf(target);
        // A target that was filtered out or cut off earlier can come back here, so callers repeat
        // their attackability, shape and count checks afterwards.
        if (at < 0) list.Insert(0, target);
        else list.Swap(0, at);
    }

    private static bool HasAnyCondition(ZORBattleObject unit, string names)
    {
        // One held condition is enough; a missing condition, or one without an entity, counts as
        // not held.
        foreach (var id in ConditionUtil.GetImmuneIDs(names))
            if (unit.BattleActor!.Machine.GetCondition((int)id)?.HasEntity() == true) return true;
        return false;
    }

    private static bool HasAnyHit(ZORBattleObject unit, string indices)
    {
        foreach (int index in ConditionUtil.GetIndices(indices))
            if (HasConditionEntity(unit, index)) return true;
        return false;
    }

    // The tests take what they compare with as an argument, so that no closure is made for each hit.
    private static bool Any<T>(List<ZORBattleObject> list, T with, Func<ZORBattleObject, T, bool> test)
    {
        foreach (var unit in list)
            if (test(unit, with)) return true;
        return false;
    }

    private static void Keep<T>(List<ZORBattleObject> list, T with, Func<ZORBattleObject, T, bool> stays) =>
        SplitOff(list, with, stays, collect: false);

    /// <summary>
    /// Answers null, never an empty list, when nobody was removed; Reserve takes element 0 on that
    /// promise.
    /// </summary>
    private static List<ZORBattleObject>? SplitOff<T>(
        List<ZORBattleObject> list,
        T with,
        Func<ZORBattleObject, T, bool> stays,
        bool collect = true
    )
    {
        List<ZORBattleObject>? removed = null;
        // Never runs ahead of i, so a survivor is written only to a slot already read. For [A, B,
        // C, D] with B and D failing, C moves to slot 1, the tail from 2 is cut, and [B, D] is
        // returned.
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
        {
            var unit = list[i];
            if (stays(unit, with)) list[kept++] = unit;
            else if (collect) (removed ??= []).Add(unit);
        }
        list.RemoveRange(kept, list.Count - kept);
        return removed;
    }
}
