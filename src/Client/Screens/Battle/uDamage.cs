using Host;
using Qel.Shared;

/// <summary>A number that flies from a unit.</summary>
[Pending("damage numbers")]
public class uDamage : QelScenelet
{
    [Pending("damage numbers")]
    public static void Damage(
        ZORBattleObject unit, int damage, eDamageResultType resultType, bool isCritical, bool isLeft, string presetName, ImageFont imageFont, bool isSkillDamage) =>
        Pending.Note();
}

/// <summary>How each kind of number flies. Without one in the scene no numbers are shown.</summary>
[Pending("damage numbers")]
public class DamagePlotter : QelSingleton<DamagePlotter>
{
    [Set] public string apply_Damage_Atk_ = "", apply_Dot_Atk_ = "", apply_Skill_Atk_ = "", apply_Critical_Dmg_ = "";
    [Set] public string apply_Damage_Def_ = "", apply_Dot_Def_ = "", apply_Skill_Def_ = "", apply_Heal_Me_ = "", apply_Heal_Other_ = "";
}
