/*
 * Numbers the pieces of a skill formula: the operand, operators, and quantities of the skill and
 * the units. SkillFormulaValueTable stores these numbers and also relies on their order.
 */
namespace Qel.Shared.SkillFormula;

/// <summary>
/// The 17 caster tokens from Attack and the 17 from Target_Attack must stay in the same order.
/// GetValue shifts between them: Target_Defence gives 34 - 28 + 11 = 17, Defence.
/// </summary>
public enum TokenType
{
    Operand = 0, Exponent = 1, Multiply = 2, Divide = 3, Add = 4, Subtract = 5, ParenthesisL = 6, ParenthesisR = 7, Keyword = 8,
    Level = 9, Rank = 10, Attack = 11, HP = 12, CurrentHP = 13, LostHP = 14, CurrentHPRate = 15, LostHPRate = 16, Defence = 17,
    AttackPenRate = 18, AttackDamageReduce = 19, CriticalDamage = 20, CriticalProb = 21, AttackSpeed = 22, MoveSpeed = 23, DodgeProb = 24,
    AddAttackAmount = 25, CooldownRate = 26, CriticalDefence = 27, Target_Attack = 28, Target_HP = 29, Target_CurrentHP = 30,
    Target_LostHP = 31, Target_CurrentHPRate = 32, Target_LostHPRate = 33, Target_Defence = 34, Target_AttackPenRate = 35,
    Target_AttackDamageReduce = 36, Target_CriticalDamage = 37, Target_CriticalProb = 38, Target_AttackSpeed = 39, Target_MoveSpeed = 40,
    Target_DodgeProb = 41, Target_AddAttackAmount = 42, Target_CooldownRate = 43, Target_CriticalDefence = 44, Level_Treasure = 45,
    Max = 46
}
