/*
 * Names the numbers behind the typed views of UnitTable. DamageType and ArmorType have no closing
 * Max and Count.
 */
namespace Qel.Shared;

public enum UnitType
{
    None = 0, Hero = 1, Monster = 2, Spirit = 3, Max = 4, Count = 3
}

public enum SubType
{
    None = 0, Normal = 1, Awake = 2, Max = 3, Count = 2
}

public enum DevStep
{
    None = 0, Illust = 1, Model = 2, Battle = 3, Showcase = 4, Max = 5, Count = 4
}

/// <summary>
/// SkillHitTable.ClassType and SkillLinkTable.HeroType use these numbers too, so renumbering
/// affects three tables.
/// </summary>
public enum BattleType
{
    None = 0, Defence = 1, Physical = 2, Magic = 3, Support = 4, Shooter = 5, Defence_Exp = 6, Physical_Exp = 7, Magic_Exp = 8,
    Support_Exp = 9, Shooter_Exp = 10, Unit_Rank = 11, Max = 12, Count = 11
}

public enum DamageType
{
    None = 0, Normal = 1, Pierce = 2, Magic = 3
}

public enum ArmorType
{
    None = 0, Light = 1, Medium = 2, Heavy = 3
}
