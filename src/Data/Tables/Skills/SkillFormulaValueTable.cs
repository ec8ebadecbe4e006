/*
 * Supplies the ten numbers that the formula of a hit is computed from; FuncHashCode is kept beside
 * them, but nothing here evaluates it. GetParam picks a pair of token and value by its number and
 * passes tokens other than Operand on to GetValue. GetValue answers level, rank and treasure level
 * from its arguments and sends unit tokens to OfUnit, after moving Target_ tokens onto their
 * caster counterparts. OfUnit computes current and lost HP itself and reads the other quantities
 * through StatusOf. Nothing is cached, so a result follows the status of the unit at the moment of
 * the call.
 */
using Qel.Shared.SkillFormula;

/// <summary>The formula behind the value of the hit with the same key, and its ten parameters.</summary>
[Table(7)]
public partial class SkillFormulaValueTable
{
    public partial int Index { get; set; }
    public partial int FuncHashCode { get; set; }
    /// <summary>
    /// Value1 counts only while TokenType1 is 0, Operand. With another token GetParam ignores it:
    /// Level with a value of 3 gives 5 at skill level 5, not 15. The other nine pairs work alike.
    /// </summary>
    public partial short TokenType1 { get; set; }
    [Default(1)] public partial float Value1 { get; set; }
    public partial short TokenType2 { get; set; }
    [Default(1)] public partial float Value2 { get; set; }
    public partial short TokenType3 { get; set; }
    [Default(1)] public partial float Value3 { get; set; }
    public partial short TokenType4 { get; set; }
    [Default(1)] public partial float Value4 { get; set; }
    public partial short TokenType5 { get; set; }
    [Default(1)] public partial float Value5 { get; set; }
    public partial short TokenType6 { get; set; }
    [Default(1)] public partial float Value6 { get; set; }
    public partial short TokenType7 { get; set; }
    [Default(1)] public partial float Value7 { get; set; }
    public partial short TokenType8 { get; set; }
    [Default(1)] public partial float Value8 { get; set; }
    public partial short TokenType9 { get; set; }
    [Default(1)] public partial float Value9 { get; set; }
    public partial short TokenType10 { get; set; }
    [Default(1)] public partial float Value10 { get; set; }

    /// <summary>
    /// The cast does not check the number: one without a name, such as 99, still passes, and
    /// GetValue then counts it as 1.
    /// </summary>
    public TokenType eTokenType1 => (TokenType)TokenType1;
    public TokenType eTokenType2 => (TokenType)TokenType2;
    public TokenType eTokenType3 => (TokenType)TokenType3;
    public TokenType eTokenType4 => (TokenType)TokenType4;
    public TokenType eTokenType5 => (TokenType)TokenType5;
    public TokenType eTokenType6 => (TokenType)TokenType6;
    public TokenType eTokenType7 => (TokenType)TokenType7;
    public TokenType eTokenType8 => (TokenType)TokenType8;
    public TokenType eTokenType9 => (TokenType)TokenType9;
    public TokenType eTokenType10 => (TokenType)TokenType10;

    /// <param name="number">Which of the ten parameters, from 1.</param>
    public decimal GetParam(int number, int skillLevel, int treasureLevel, int casterRank, IStatus? casterStatus, IStatus? targetStatus)
    {
        // A number outside 1 to 10, such as 0 or 11, throws before a token is looked at.
        var (token, value) = number switch
        {
            1 => (eTokenType1, Value1),
            2 => (eTokenType2, Value2),
            3 => (eTokenType3, Value3),
            4 => (eTokenType4, Value4),
            5 => (eTokenType5, Value5),
            6 => (eTokenType6, Value6),
            7 => (eTokenType7, Value7),
            8 => (eTokenType8, Value8),
            9 => (eTokenType9, Value9),
            10 => (eTokenType10, Value10),
            _ => throw new ArgumentOutOfRangeException(nameof(number)),
        };
        // Going from float to decimal keeps about seven significant digits, so 0.1f becomes 0.1,
        // and throws OverflowException on NaN, infinity or a number too large for decimal. Rates
        // from GetValue are fractions, not percentages: 250 HP of 1000 gives 0.25 for
        // CurrentHPRate and 0.75 for LostHPRate.
        return token == TokenType.Operand ? (decimal)value : GetValue(token, skillLevel, treasureLevel, casterRank, casterStatus, targetStatus);
    }

    /// <summary>What a token stands for. One that names no quantity counts as 1, and so does an unknown one.</summary>
    public static decimal GetValue(TokenType tokenType, int skillLevel, int treasureLevel, int casterRank, IStatus? casterStatus, IStatus? targetStatus) => tokenType switch
    {
        TokenType.Level => skillLevel,
        TokenType.Rank => casterRank,
        TokenType.Level_Treasure => treasureLevel,
        >= TokenType.Attack and <= TokenType.CriticalDefence => OfUnit(tokenType, casterStatus),
        >= TokenType.Target_Attack and <= TokenType.Target_CriticalDefence => OfUnit(tokenType - TokenType.Target_Attack + TokenType.Attack, targetStatus),
        _ => 1
    };

    /// <summary>Descriptions are worked out without any unit: its values are 0 there.</summary>
    static decimal OfUnit(TokenType token, IStatus? unit) => unit == null ? 0 : token switch
    {
        TokenType.CurrentHP => unit.HP,
        TokenType.LostHP => unit.MaxHP - unit.HP,
        TokenType.CurrentHPRate => unit.MaxHP == 0 ? 0 : (decimal)unit.HP / unit.MaxHP,
        TokenType.LostHPRate => unit.MaxHP == 0 ? 0 : (decimal)(unit.MaxHP - unit.HP) / unit.MaxHP,
        _ => (decimal)unit[StatusOf(token)]
    };

    /// <summary>
    /// Maps by name because the two enums number the same quantities differently: Defence is 17 as
    /// a token but 9 as a StatusType, where 17 is CooldownRate. Only CriticalDefence reaches the
    /// last arm today, as OfUnit answers the current and lost HP tokens itself. A token added to
    /// the unit range without its own arm would read CriticalDefence too.
    /// </summary>
    static StatusType StatusOf(TokenType token) => token switch
    {
        TokenType.Attack => StatusType.Attack,
        TokenType.HP => StatusType.HP,
        TokenType.Defence => StatusType.Defence,
        TokenType.AttackPenRate => StatusType.AttackPenRate,
        TokenType.AttackDamageReduce => StatusType.AttackDamageReduce,
        TokenType.CriticalDamage => StatusType.CriticalDamage,
        TokenType.CriticalProb => StatusType.CriticalProb,
        TokenType.AttackSpeed => StatusType.AttackSpeed,
        TokenType.MoveSpeed => StatusType.MoveSpeed,
        TokenType.DodgeProb => StatusType.DodgeProb,
        TokenType.AddAttackAmount => StatusType.AddAttackAmount,
        TokenType.CooldownRate => StatusType.CooldownRate,
        _ => StatusType.CriticalDefence
    };
}
