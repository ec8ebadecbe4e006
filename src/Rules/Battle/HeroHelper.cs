/*
 * Reads ranges, level caps and base values out of the design tables. Both range lookups that know
 * a battle line try the range for that line first; if it isn't above 0 they log an error and take
 * the range of the line where the unit's class belongs. The class keeps no state of its own.
 */
using Qel.Tables;

namespace Qel.Shared;

/// <summary>Ranges, level caps and base values that follow from a unit's row.</summary>
public static class HeroHelper
{
    private const float DefaultRange = 2.5f;
    /// <summary>
    /// Says that a position came in which the hero can't take, so that the range would be 0 and is
    /// corrected.
    /// </summary>
    private const string WrongLine = "영웅이 들어갈 수 없는 포지션이 넘어와서 range가 0이 되므로 보정 처리!";
    private static readonly int[] levelCapKeys = [1592, 1593, 1594, 1595, 1596, 1661];

    /// <summary>
    /// Takes the front range whatever the line, and doesn't replace a 0 from the row.
    /// </summary>
    public static float GetAttackRange(UnitTable? table) => NormalAttack(table)?.SKillRangeFront ?? DefaultRange;

    public static float GetAttackRange(UnitTable? table, BattleArrayLine type, long heroId)
    {
        if (table == null || NormalAttack(table) is not { } attack) return DefaultRange;
        float range = RangeIn(attack, type);
        if (range > 0) return range;
        DataHost.LogError($"HeroHelper-GetAttackRange() : {WrongLine} (HeroId: {heroId}, Unit: {table.Index}, FormationType: {type})");
        // This second result isn't checked, so it is still 0 if the row has 0 there too.
        return RangeIn(attack, HomeLine(table, type));
    }

    public static float GetSkillRange(SkillTable? skillTable, BattleArrayLine type, UnitTable unitTable)
    {
        if (skillTable == null) return DefaultRange;
        float range = RangeIn(skillTable, type);
        if (range > 0) return range;
        DataHost.LogError($"HeroHelper-GetSkillRange() : {WrongLine} [ unit : {unitTable.Index} ]");
        return RangeIn(skillTable, HomeLine(unitTable, type));
    }

    /// <summary>
    /// Steps count from 1, so step 1 reads the first key and step 6 the last. Anything outside
    /// gives 0.
    /// </summary>
    public static int GetMaxLevel(int evolve) => evolve >= 1 && evolve <= levelCapKeys.Length ? Global.Int(levelCapKeys[evolve - 1]) : 0;

    /// <summary>The level counted through all earlier evolve steps.</summary>
    public static int AccrueLevel(int evolve, int level)
    {
        // With caps of 30 and 40 for the first two steps, level 10 at step 3 counts as 10 + 30 +
        // 40 = 80. At step 1 the level stays as it is.
        for (int step = 1; step < evolve; step++) level += GetMaxLevel(step);
        return level;
    }

    public static float GetTableStatusValue(StatusType statusType, UnitTable? unitTable) => unitTable == null ? 0 : statusType switch
    {
        StatusType.Attack => unitTable.Attack,
        StatusType.AttackPenRate => unitTable.AttackPenRate,
        StatusType.CriticalDamage => unitTable.CriticalDamage,
        StatusType.CriticalProb => unitTable.CriticalProb,
        StatusType.HP => unitTable.HP,
        StatusType.Defence => unitTable.Defence,
        StatusType.AttackDamageReduce => unitTable.AttackDamageReduce,
        StatusType.MoveSpeed => unitTable.MoveSpeed,
        StatusType.AttackSpeed => unitTable.AttackSpeed,
        StatusType.DodgeProb => unitTable.DodgeProb,
        _ => 0,
    };

    private static SkillTable? NormalAttack(UnitTable? unit) => unit?.PasSkill01 > 0 ? SkillTable.table_.FindData(unit.PasSkill01) : null;

    /// <summary>
    /// A line other than these three gives the default, which is above 0 and so logs no error.
    /// </summary>
    private static float RangeIn(SkillTable skill, BattleArrayLine line) => line switch
    {
        BattleArrayLine.Front => skill.SKillRangeFront,
        BattleArrayLine.Middle => skill.SKillRangeCenter,
        BattleArrayLine.Back => skill.SKillRangeBack,
        _ => DefaultRange,
    };

    /// <summary>
    /// A class without a home keeps the line asked for, so the second lookup repeats the first.
    /// </summary>
    private static BattleArrayLine HomeLine(UnitTable unit, BattleArrayLine otherwise) => unit.eBattleType switch
    {
        BattleType.Defence or BattleType.Physical => BattleArrayLine.Front,
        BattleType.Support => BattleArrayLine.Middle,
        BattleType.Magic or BattleType.Shooter => BattleArrayLine.Back,
        _ => otherwise,
    };
}
