/*
 * Names the numbers in the division, attribute, flag and protection columns of SkillTable, whose
 * typed views cast to these enums. Stored rows depend on the numbers, so members must keep them.
 */
namespace Qel.Shared;

public enum SkillDirection
{
    None = 0, Ultimate = 1, Active1 = 2, Active2 = 3, Passive = 4, Max = 5, Count = 4
}

/// <summary>
/// ALL at 0 is a usable member, so Count equals Max; the other enums here start with None and have
/// a Count one below Max.
/// </summary>
public enum SkillAttribute
{
    ALL = 0, Attack = 1, Magic = 2, Max = 3, Count = 3
}

public enum SkillFlagKey
{
    None = 0, NormalAttack = 1, Skill_Kill = 2, Self_Death = 3, Ally_Death = 4, Enemy_Death = 5, Party_Death = 6, Character_Death = 7,
    Self_StackCount = 8, Enemy_StackCount = 9, Pre_SkillAct = 10, Self_HP_Down = 11, Enemy_HP_Down = 12, Party_HP_Down = 13,
    Ally_HP_Down = 14, Critical_Hit = 15, Critical_Attack = 16, Receive_Hit = 17, Self_Receive_SkillTypeCount = 18,
    Enemy_Receive_SkillTypeCount = 19, Ally_Receive_SkillTypeCount = 20, Party_Receive_SkillTypeCount = 21, Self_SkillHitCount = 22,
    Enemy_SkillHitCount = 23, Ally_SkillHitCount = 24, Party_SkillHitCount = 25, Self_Dodge = 26, Self_Receive_Buff = 27,
    Self_Receive_DeBuff = 28, Self_Receive_SkillTypeGroup = 29, Max = 30, Count = 29
}

public enum FlagKeyCal
{
    None = 0, And = 1, Or = 2, Max = 3, Count = 2
}

public enum SkillProtect
{
    None = 0, All = 1, Cast = 2, Skill = 3, Max = 4, Count = 3
}
