/*
 * Names the bones and the image texts that a result row refers to by number. SkillResultTable
 * casts its short columns to these enums, so a member must keep its number for existing rows to
 * keep their meaning.
 */
namespace Qel.Shared;

/// <summary>
/// Root takes 0, so Count equals Max at 16. TestSkillResultTable has its own copy that ends at
/// L_Hand, 13; the shared names have equal numbers.
/// </summary>
public enum EffectBone
{
    Root = 0, NameTag = 1, Eff1 = 2, Eff2 = 3, Eff3 = 4, Head = 5, Spine = 6, Spine1 = 7, R_Foot = 8, L_Foot = 9, Prop1 = 10, Prop2 = 11,
    R_Hand = 12, L_Hand = 13, GroundTag = 14, NonRotSpine = 15, Max = 16, Count = 16
}

/// <summary>
/// Don't compute a Down member as its Up member plus one: CooltimeDown is 21 and CooltimeUp 22, the
/// reverse of the other pairs.
/// </summary>
public enum ImageFont
{
    None = 0, Invincible = 1, Protect = 2, Healovertime = 3, Burn = 4, Poison = 5, Bleeding = 6, AddAttackUp = 7, AddAttackDown = 8,
    AttackUp = 9, AttackDown = 10, DamageReduceUp = 11, DamageReduceDown = 12, AttackPenrateUp = 13, AttackPenrateDown = 14,
    AttackRangeUp = 15, AttackRangeDown = 16, AttackSpeedUp = 17, AttackSpeedDown = 18, Blind = 19, Bloodsucking = 20, CooltimeDown = 21,
    CooltimeUp = 22, CopiousBleeding = 23, CriticalDamageUp = 24, CriticalDamageDown = 25, CriticalDefenceUp = 26,
    CriticalDefenceDown = 27, CriticalProbUp = 28, CriticalProbDown = 29, DefenceUp = 30, DefenceDown = 31, DodgeProbUp = 32,
    DodgeProbDown = 33, Electricshock = 34, Entangle = 35, FellPoison = 36, Focus = 37, Freeze = 38, Frostbite = 39, GainMana = 40,
    HPUp = 41, HPDown = 42, HPRecoveryUp = 43, HPRecoveryDown = 44, Ignite = 45, Immolation = 46, ImmuneHeal = 47, KeepHP = 48,
    LessHeal = 49, MindControl = 50, MoveSpeedUp = 51, MoveSpeedDown = 52, Reflect = 53, Silence = 54, Sleep = 55, Stun = 56,
    Timestop = 57, Healing = 58, RemoveBuff = 59, RemoveDeBuff = 60, DebuffImmune = 61, ManaUp = 62, ManaDown = 63, ManaStop = 64,
    EvilBurn = 65, BuffDurationRate01 = 66, battleStatusGiverATK_1 = 67, Fear = 68, Max = 69, Count = 68
}
