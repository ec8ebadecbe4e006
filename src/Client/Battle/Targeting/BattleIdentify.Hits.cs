using System.Globalization;
using Qel.Shared;

/// <summary>The targets of one hit row: a side, narrowed and ordered as the row says, and who steps in when nobody is left.</summary>
public static partial class BattleIdentify
{
    /// <summary>The first of those who were taken out of a list because they can't be targeted, and because they can't be
    /// attacked.</summary>
    private struct Reserve
    {
        public ZORBattleObject? Untargetable, Unattackable;

        /// <summary>
        /// Initialisers run in written order, so a unit that fails both tests is recorded as
        /// untargetable only. Taking [0] relies on the removers answering null rather than an empty
        /// list, and it yields the best-ranked unit if the list is already sorted.
        /// </summary>
        public static Reserve SplitOff(List<ZORBattleObject> list, ZORBattleObject unit) =>
            new() { Untargetable = RemoveAll_UnableBeTarget(list)?[0], Unattackable = RemoveAll_UnableBeAttack(list, unit)?[0] };

        public void AddSelected(List<ZORBattleObject> list, ZORBattleObject unit)
        {
            AddSelectedTarget(list, unit);
            if (RemoveAll_UnableBeAttack(list, unit) is [var first, ..] && Unattackable == null) Unattackable = first;
        }

        /// <summary>A projectile needs somebody to fly at, even one whom it can't hurt.</summary>
        public readonly List<ZORBattleObject> StepIn(List<ZORBattleObject> list, SkillHitTable hit)
        {
            if (list.Count > 0) return list;
            // An unattackable opponent steps in for any hit, an untargetable one just for rows
            // with a projectile. Neither is tested against the shape.
            if (Unattackable != null) list.Add(Unattackable);
            else if (hit.Projectile != 0 && Untargetable != null) list.Add(Untargetable);
            return list;
        }
    }

    public static List<ZORBattleObject> GetAllyList(ZORBattleObject unit, SkillHitTable hit, bool isLimited) =>
        GetAllyList(unit, Pose.Of(unit), hit, isLimited, false);

    public static List<ZORBattleObject> GetAllyList(
        ZORBattleObject unit,
        BattleTrans pose,
        SkillHitTable hit,
        bool isLimited,
        bool isCheckHitRange
    ) => GetAllyList(unit, Pose.Of(pose), hit, isLimited, isCheckHitRange);

    /// <summary>The allies that a projectile may fly to, whatever their class and distance.</summary>
    public static List<ZORBattleObject> GetAllyList(
        ZORBattleObject unit,
        SkillHitTable hit,
        TargetType targetType,
        SkillTarget skillTarget,
        int skillApplyCount,
        bool isLimited
    )
    {
        var list = PreferStatus(AllySeed(unit, targetType, skillTarget), hit);
        SortList(list, unit, targetType);
        // Whoever is removed here is not held in reserve; when the list runs dry, OrSelf falls
        // back to the unit itself.
        RemoveAll_UnableBeTarget(list);
        RemoveAll_LimitCount(list, skillApplyCount, isLimited);
        return OrSelf(list, unit, hit);
    }

    public static List<ZORBattleObject> GetEnemyList(ZORBattleObject unit, SkillHitTable hit, bool limitedCount) =>
        GetEnemyList(unit, Pose.Of(unit), hit, limitedCount, false);

    public static List<ZORBattleObject> GetEnemyList(
        ZORBattleObject unit,
        BattleTrans pose,
        SkillHitTable hit,
        bool limitedCount,
        bool isCheckHitRange
    ) => GetEnemyList(unit, Pose.Of(pose), hit, limitedCount, isCheckHitRange);

    /// <summary>The opponents that a projectile may fly at, whatever their class and distance.</summary>
    public static List<ZORBattleObject> GetEnemyList_Projectile(
        ZORBattleObject unit, SkillHitTable hit, TargetType targetType, SkillTarget skillTarget, int skillApplyCount, bool limitedCount)
    {
        // Allies among the remembered targets stay in, and they also pass the attackability
        // filter, which lets everyone through who isn't an enemy.
        var list = EnemySeed(unit, targetType, removeAllies: false);
        if (skillTarget == SkillTarget.Enemy_Currentexcept) RemoveCurrentTarget(list, unit);
        SortList(list, unit, targetType);
        var reserve = Reserve.SplitOff(list, unit);
        RemoveAll_LimitCount(PreferStatus(list, hit), skillApplyCount, limitedCount);
        // A strict row returns here even with nobody left. Otherwise Selected rows and empty lists
        // go on, to bring in the current opponent.
        if (IsStrict(hit.eTargetPriority) || (targetType != TargetType.Selected && list.Count > 0)) return list;

        reserve.AddSelected(list, unit);
        // The insertion can exceed the count by one. With a count of 3, [A, B, C] and opponent D
        // become [D, A, B, C], then [D, A, B].
        RemoveAll_LimitCount(list, skillApplyCount, limitedCount);
        return reserve.StepIn(list, hit);
    }

    /// <summary>The unit's opponents in a shape around another unit.</summary>
    public static List<ZORBattleObject> GetEnemyList(
        ZORBattleObject unit,
        ZORBattleObject sortBaseObject,
        TargetType targetType,
        int count,
        ScaleType scaleType,
        float length,
        float width
    )
    {
        // Distance and shape are measured from sortBaseObject, while sides and the current
        // opponent are those of unit.
        var (pose, shape) = (Pose.Of(sortBaseObject), Shape.Plain(scaleType, length, width));
        var list = EnemySeed(unit, targetType, removeAllies: true);
        SortFrom(list, pose.Position, targetType);
        var reserve = Reserve.SplitOff(list, unit);
        Narrow(list, pose, shape, count, true);
        if (targetType != TargetType.Selected && list.Count > 0) return list;

        reserve.AddSelected(list, unit);
        // The opponent just added has not been tested against the shape, so shape and count are
        // applied again.
        Narrow(list, pose, shape, count, true);
        // Here the untargetable one takes precedence, the reverse of StepIn, and no projectile is
        // needed.
        var standIn = reserve.Untargetable != null ? reserve.Untargetable : reserve.Unattackable;
        if (list.Count == 0 && standIn != null) list.Add(standIn);
        return list;
    }

    /// <summary>The opponent that a unit turns to when it strikes.</summary>
    public static ZORBattleObject? GetTargetEnemy(ZORBattleObject unit, BattleTrans pose, SkillHitTable hit)
    {
        // Starts from the living opponents without a shape, count or status test, so the answer
        // may be out of the hit's reach.
        var list = Remove_CheckBattleType(GetEnemyList(unit, true), hit.eClassType);
        SortList_DistanceType(list, pose, hit);
        return Reserve.SplitOff(list, unit).StepIn(list, hit) is [var first, ..] ? first : null;
    }

    /// <summary>The nearest opponent who bears the mark that the row names; without a mark, whom the caster has chosen.</summary>
    public static ZORBattleObject? GetLockOnTarget(ZORBattleObject unit, int casterGuid, SkillHitTable hit)
    {
        // Text that isn't a whole number, or a value of zero or less, means no mark. Then the
        // first of the caster's PreTargets is the answer, or null if the caster isn't found or has
        // none.
        if (!int.TryParse(hit.SkillValue, CultureInfo.InvariantCulture, out int mark) || mark <= 0)
            return UnitOf(casterGuid) is { SkillManager.PreTargets: [var chosen, ..] } ? chosen : null;

        var marked = GetEnemyList(unit, true);
        Keep(marked, mark, HasConditionEntity);
        // Nearness is measured from unit, not from the caster.
        SortList(marked, unit, TargetType.RangeMin);
        return marked is [var nearest, ..] ? nearest : null;
    }

    private static List<ZORBattleObject> GetAllyList(
        ZORBattleObject unit,
        Pose pose,
        SkillHitTable hit,
        bool isLimited,
        bool isCheckHitRange
    )
    {
        // The class is preferred among those whom the status step leaves, so swapping the two
        // changes results. If A has just the class and B just the status, this order yields [B],
        // the other [A].
        var list = Remove_CheckBattleType(PreferStatus(AllySeed(unit, hit.eTargetType, hit.eSkillTarget), hit), hit.eClassType);
        SortFrom(list, pose.Position, hit.eTargetType);
        RemoveAll_UnableBeTarget(list);
        Narrow(list, pose, Shape.Of(hit, isCheckHitRange), hit.TargetCount, isLimited);
        return OrSelf(list, unit, hit);
    }

    private static List<ZORBattleObject> GetEnemyList(
        ZORBattleObject unit,
        Pose pose,
        SkillHitTable hit,
        bool limitedCount,
        bool isCheckHitRange
    )
    {
        var list = EnemySeed(unit, hit.eTargetType, removeAllies: true);
        if (hit.eSkillTarget == SkillTarget.Enemy_Currentexcept) RemoveCurrentTarget(list, unit);
        SortFrom(Remove_CheckBattleType(PreferStatus(list, hit), hit.eClassType), pose.Position, hit.eTargetType);
        var reserve = Reserve.SplitOff(list, unit);
        var shape = Shape.Of(hit, isCheckHitRange);
        Narrow(list, pose, shape, hit.TargetCount, limitedCount);
        // With the hit-range check or a strict priority nobody steps in, so callers must accept an
        // empty list.
        if (isCheckHitRange || IsStrict(hit.eTargetPriority)) return list;

        // Selected rows come here even with targets in hand, so that the current opponent moves to
        // the front before the second cut.
        if (list.Count == 0 || hit.eTargetType == TargetType.Selected)
        {
            reserve.AddSelected(list, unit);
            Narrow(list, pose, shape, hit.TargetCount, limitedCount);
        }
        return reserve.StepIn(list, hit);
    }

    private static List<ZORBattleObject> AllySeed(ZORBattleObject unit, TargetType targetType, SkillTarget skillTarget)
    {
        // Remembered targets are taken whatever their side, and skillTarget is not looked at.
        if (targetType == TargetType.Pre_Target) return Present(unit.SkillManager.PreTargets);
        if (skillTarget is SkillTarget.Party or SkillTarget.Party_Selfexcept or SkillTarget.Party_Currentexcept)
            return GetAllyPartyList(
                unit,
                skillTarget == SkillTarget.Party_Selfexcept,
                skillTarget == SkillTarget.Party_Currentexcept,
                true
            );
        // The callers turn this empty seed into the unit itself through OrSelf, unless the
        // priority is strict.
        if (!IsAllyTarget(skillTarget)) return [];

        var allies = GetAllyList(unit, true);
        if (skillTarget == SkillTarget.Ally_SelfExcept) allies.Remove(unit);
        else if (skillTarget == SkillTarget.Ally_Currentexcept) RemoveCurrentTarget(allies, unit);
        return allies;
    }

    private static List<ZORBattleObject> EnemySeed(ZORBattleObject unit, TargetType targetType, bool removeAllies)
    {
        if (targetType is not (TargetType.Pre_Target or TargetType.Pre_AniTarget)) return GetEnemyList(unit, true);
        var earlier = Present(targetType == TargetType.Pre_Target ? unit.SkillManager.PreTargets : unit.SkillManager.AniTargets.GetPrev());
        if (removeAllies) Remove_Ally(earlier, unit);
        // If no remembered target is left, the living opponents take their place.
        return earlier.Count > 0 ? earlier : GetEnemyList(unit, true);
    }

    /// <summary>
    /// FindAll makes a new list, so later filtering leaves the remembered one untouched. Units
    /// without a BattleActor go because the filters dereference it.
    /// </summary>
    private static List<ZORBattleObject> Present(List<ZORBattleObject> remembered) =>
        remembered.FindAll(static unit => unit != null && unit.BattleActor != null);

    private static List<ZORBattleObject> PreferStatus(List<ZORBattleObject> list, SkillHitTable hit) =>
        Remove_StatusTarget(list, hit.eTargetPriority, hit.eStatusTarget, hit.StatusTargetType);

    private static void Narrow(List<ZORBattleObject> list, Pose pose, Shape shape, int count, bool isLimited)
    {
        // Shape comes before count, or units out of reach would use up places. With a count of 2
        // and [A, B, C] where A is outside, the result is [B, C], not [B].
        KeepInside(list, pose, shape);
        RemoveAll_LimitCount(list, count, isLimited);
    }

    private static List<ZORBattleObject> OrSelf(List<ZORBattleObject> list, ZORBattleObject unit, SkillHitTable hit)
    {
        if (list.Count == 0 && !IsStrict(hit.eTargetPriority)) list.Add(unit);
        return list;
    }
}
