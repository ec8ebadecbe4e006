/*
 * Names the numbers that the columns of a hit row hold; SkillHitTable casts its short values to
 * these enums. The numbers are therefore data: renumbering a member changes what existing rows
 * mean. Max is one past the last usable number, and Count is how many usable members there are
 * without None. A new member goes before Max, and both closing numbers move up with it.
 */
namespace Qel.Shared;

/// <summary>
/// Count has the same number as the last usable member, here 6 for NoAppDefNoCri, so turning 6 into
/// text may give either name.
/// </summary>
public enum ReferenceType
{
    None = 0, AppDef = 1, AppDefNoCri = 2, AppDefCri = 3, NoAppDef = 4, NoAppDefCri = 5, NoAppDefNoCri = 6, Max = 7, Count = 6
}

public enum ConditionType
{
    None = 0, Critical_Hit = 1, Self_LostHP_Rate = 2, Max = 3, Count = 2
}

/// <summary>
/// StatusOf picks members of this enum to index a unit's status, so its numbers need not agree with
/// those of TokenType.
/// </summary>
public enum StatusType
{
    None = 0, Attack = 1, Magic = 2, AttackPenRate = 3, MagicPenRate = 4, CriticalDamage = 5, CriticalProb = 6, HP = 7, HPRecovery = 8,
    Defence = 9, Resist = 10, AttackDamageReduce = 11, MagicDamageReduce = 12, MoveSpeed = 13, AttackSpeed = 14, AttackRange = 15,
    DodgeProb = 16, CooldownRate = 17, CooldownAmount = 18, AddAttackAmount = 19, DamageReduceAmount = 20, CriticalDefence = 21,
    BattlePower = 22, UserEnergy = 23, HeroEXP = 24, Package = 25, HeroLink = 26, GachaLink = 27, DungeonSkip = 28, Megaphone = 29,
    Max = 30, Count = 29
}

/// <summary>
/// Without a None, Self at 0 is a usable member, so Count equals Max at 18 instead of being one
/// less.
/// </summary>
public enum SkillTarget
{
    Self = 0, Ally = 1, Enemy = 2, Party = 3, Ally_SelfExcept = 4, Party_Selfexcept = 5, FrontLine = 6, MiddleLine = 7, BackLine = 8,
    AbsFrontLine = 9, AbsMiddleLine = 10, AbsBackLine = 11, Ally_Currentexcept = 12, Enemy_Currentexcept = 13, Party_Currentexcept = 14,
    EnemyParty_Seq = 15, World_PlayerParty = 16, World_OtherParty = 17, Max = 18, Count = 18
}

public enum TargetType
{
    None = 0, Random = 1, RangeMin = 2, RangeMax = 3, HPMin = 4, HPMax = 5, AttackMin = 6, AttackMax = 7, MagicMin = 8, MagicMax = 9,
    Selected = 10, Pre_Target = 11, Pre_TargetGround = 12, Debuff = 13, Buff = 14, HPMin_Rate = 15, HPMax_Rate = 16, Pre_AniTarget = 17,
    Max = 18, Count = 17
}

public enum StatusTarget
{
    None = 0, SkillType = 1, SkillHitindex = 2, Except_SkillType = 3, Except_SkillHitindex = 4, Max = 5, Count = 4
}

public enum TargetPriority
{
    None = 0, ClassType = 1, TargetType = 2, StatusTarget = 3, Max = 4, Count = 3
}

public enum PastTarget
{
    None = 0, Refresh = 1, Max = 2, Count = 1
}

public enum Projectile
{
    None = 0, Target = 1, Straight = 2, Pass = 3, Cushion = 4, Return = 5, Guide = 6, Floor = 7, Reverse = 8, Rehit = 9, Instant = 10,
    SubSplash = 11, Max = 12, Count = 11
}

public enum ScaleType
{
    None = 0, Box = 1, Sector = 2, Circle = 3, Area = 4, Max = 5, Count = 4
}

public enum BuffType
{
    None = 0, Buff = 1, DeBuff = 2, Buff_RemoveImmune = 3, Debuff_RemoveImmune = 4, Max = 5, Count = 4
}
