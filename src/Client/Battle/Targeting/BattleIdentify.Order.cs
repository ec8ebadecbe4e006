/*
 * Ranks units, or whole players, for a target type. SortList and its variants go through SortFrom
 * to one insertion sort, which asks a key function for a number per item and puts the smallest
 * first; CalcSortKey supplies it for units and PlayerCalcSortKey for players. The Max types reuse
 * the keys of their Min partners, with the sign turned in Sort. Callers that limit a list must
 * sort it first, because the limit keeps the front.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Objects;
using Qel.Shared;

/// <summary>Who comes first among the candidates of a hit.</summary>
public static partial class BattleIdentify
{
    private const int RandomKeys = 100000;

    /// <summary>
    /// Lower means earlier, and Sort negates the result for Max types. Debuff and Buff give 0 to
    /// units that carry one and 1 to the rest, so carriers lead. The default is the gap to the
    /// body's edge: a distance of 10 with a radius of 1.5 gives 8.5. A full health of zero or less
    /// gives 0, which avoids dividing by zero.
    /// </summary>
    public static float CalcSortKey(TargetType targetType, Vector3 basePosition, Vector3 position, ZORBattleObject unit) =>
        targetType switch
        {
            TargetType.Random => Dice.Rules.Range(0, RandomKeys),
            TargetType.HPMin or TargetType.HPMax => unit.HP,
            TargetType.AttackMin or TargetType.AttackMax => unit.Status[StatusType.Attack],
            TargetType.MagicMin or TargetType.MagicMax => unit.Status[StatusType.Magic],
            TargetType.Debuff => CountAffects(unit, debuffs: true) > 0 ? 0 : 1,
            TargetType.Buff => CountAffects(unit, debuffs: false) > 0 ? 0 : 1,
            TargetType.HPMin_Rate or TargetType.HPMax_Rate => unit.Status[StatusType.HP] is > 0 and var full ? unit.HP / full : 0,
            _ => Vector3.Distance(basePosition, position) - unit.Radius,
        };

    /// <summary>The smallest key among the player's heroes on the field.</summary>
    public static float PlayerCalcSortKey(TargetType targetType, Vector3 basePosition, BattlePlayer player)
    {
        // Remains the answer if none of the heroes has a unit on the field.
        float key = float.MaxValue;
        foreach (var hero in player.Heroes)
        {
            var unit = hero == null ? null : Qel.Logics.Battle.instance.GetBattleObject(hero.HeroId);
            if (unit != null) key = MathF.Min(key, CalcSortKey(targetType, basePosition, unit.Transform.Position, unit));
        }
        return key;
    }

    /// <summary>Buffs or debuffs on a unit, those that can't be removed included.</summary>
    public static int CountAffects(ZORBattleObject unit, bool debuffs) =>
        ConditionUtil.GetConditionBuffCount(unit.BattleActor!, debuffs ? BuffType.DeBuff : BuffType.Buff)
        + ConditionUtil.GetConditionBuffCount(unit.BattleActor!, debuffs ? BuffType.Debuff_RemoveImmune : BuffType.Buff_RemoveImmune);

    /// <summary>Among equals of these types the nearer one comes first.</summary>
    public static bool IsNeedSortByDistance_(TargetType targetType) =>
        targetType is (>= TargetType.HPMin and <= TargetType.MagicMax) or (>= TargetType.Debuff and <= TargetType.HPMax_Rate);

    public static void SortList(List<ZORBattleObject>? list, ZORBattleObject unit, TargetType targetType) =>
        SortFrom(list, unit.Transform.Position, targetType);

    public static void SortList_DistanceType(List<ZORBattleObject>? list, ZORBattleObject unit, SkillHitTable hit) =>
        SortList(list, unit, hit.eTargetType);
    public static void SortList_DistanceType(List<ZORBattleObject>? list, BattleTrans pose, SkillHitTable hit) =>
        SortFrom(list, pose.pos, hit.eTargetType);

    private static void SortFrom(List<ZORBattleObject>? list, Vector3 from, TargetType targetType) =>
        Sort(list, from, targetType, static (type, at, unit) => CalcSortKey(type, at, unit.Transform.Position, unit));

    /// <summary>A stable sort in place that works each key out once.</summary>
    private static void Sort<T>(List<T>? list, Vector3 from, TargetType targetType, Func<TargetType, Vector3, T, float> keyOf)
    {
        if (list == null) return;
        // Negating turns the ascending sort round: health of 900 and 300 becomes -900 and -300, so
        // 900 leads.
        float sign = targetType
            is TargetType.RangeMax
                or TargetType.HPMax
                or TargetType.AttackMax
                or TargetType.MagicMax
                or TargetType.HPMax_Rate
            ? -1
            : 1;
        bool thenByDistance = IsNeedSortByDistance_(targetType);
        Span<(float First, float Second)> keys = stackalloc (float, float)[list.Count];
        // The span views the list's own storage, so keyOf must not add to the list or remove from
        // it.
        var items = CollectionsMarshal.AsSpan(list);
        for (int i = 0; i < list.Count; i++)
        {
            var item = items[i];
            // The distance key is not negated, so the nearer of two equals leads for Max types
            // too. Storing the keys also matters for Random, which draws anew at each call and
            // would make repeated comparisons contradict each other.
            var key = (First: sign * keyOf(targetType, from, item), Second: thenByDistance ? keyOf(TargetType.RangeMin, from, item) : 0);
            int at = i;
            // Strict comparisons keep equals in their old order: keys 5, 3, 5 become 3, 5, 5 with
            // the first 5 still ahead of the last.
            for (
                ;
                at > 0 && (keys[at - 1].First > key.First || (keys[at - 1].First == key.First && keys[at - 1].Second > key.Second));
                at--
            )
                (keys[at], items[at]) = (keys[at - 1], items[at - 1]);
            (keys[at], items[at]) = (key, item);
        }
    }
}
