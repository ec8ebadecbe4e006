/*
 * Names the effects that a hit can have. SkillHitTable reads its SkillType column through this
 * enum, and SkillResultTable reads ConditionMark through it, so changing a number alters the
 * meaning of rows in both tables. A new effect takes 90, and Max and Count then become 91.
 */
namespace Qel.Shared;

/// <summary>
/// Damage sits at 0 and there is no None, so a zero in a column reads as Damage. For the same
/// reason Count is equal to Max: the 90 usable numbers run from 0 to 89.
/// </summary>
public enum SkillType
{
    Damage = 0, Heal = 1, Protect = 2, StatusUp = 3, StatusDown = 4, Immolation = 5, DamageOverTime = 6, HealOverTime = 7, Charge = 8,
    ChangeSkill = 9, SplashDamage = 10, Revival = 11, Summons = 12, Metamorphoses = 13, On_Hit = 14, GroundSkill = 15,
    WorldGroundSkill = 16, BigManaBall = 17, Probability = 18, Stack = 19, Stun = 20, Knockback = 21, Pulling = 22, Focus = 23,
    Sleep = 24, Silence = 25, Invincible = 26, Grow = 27, Entangle = 28, MindControl = 29, Teleport = 30, Escape = 31, Airborne = 32,
    Down = 33, Blind = 34, Gravity = 35, RearMove = 36, FrontMove = 37, ReturnMove = 38, RemoveBuff = 39, RemoveDeBuff = 40, Reflect = 41,
    HpKeep = 42, HpSuction = 43, Damage_Suction = 44, SplashDamage_Suction = 45, SplashPulling = 46, ConveySkillCaster = 47, Mana = 48,
    Mana_sumskill = 49, Steal_Buff = 50, Immune = 51, Increase_Heal = 52, Decrease_Heal = 53, Heal_Immune = 54, Debuff_Immune = 55,
    Buff_Immune = 56, Burn = 57, Poison = 58, Bleed = 59, Frostbite = 60, Shock = 61, CooltimeControl = 62, DOT_HpSuction = 63,
    DurationUpRate = 64, DurationDownRate = 65, SkillCoolupRate = 66, SkillCooldownRate = 67, LinkHeal = 68, LinkDamage = 69,
    BossProtect = 70, ExSkillType01 = 71, ExSkillType02 = 72, ExSkillType03 = 73, DMGTransfer = 74, BuffCountTransform = 75,
    DebuffCountTransform = 76, LockOn = 77, RangeChange = 78, BuffDurationRate01 = 79, DebuffDurationRate01 = 80, Escape_Mob = 81,
    GroundSkillProjectile = 82, StatusGiver = 83, StatusTaker = 84, StatusStealGiver = 85, MultiProbability = 86, Fear = 87,
    ConditionCheck = 88, RemoveSkillHitIDX = 89, Max = 90, Count = 90
}
