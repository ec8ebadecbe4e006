/*
 * Gives the interface what it needs to show a status: the number of the text that names it, and
 * the signed amount that a skill adds or takes. GetSkillStatusInfo gets the amount from
 * SkillCalculator and formats it in the current culture.
 */
using System.Globalization;

namespace Qel.Shared;

/// <remarks>Texts about status values.</remarks>
public static partial class UserHelper
{
    /// <summary>The number of the text that names a status; 0 for those that players don't see.</summary>
    public static int GetOptionString(StatusType status, AttackType attackType) => status switch
    {
        StatusType.Attack => attackType == AttackType.Magic ? 1601 : 1600,
        StatusType.AttackPenRate => 1602,
        StatusType.CriticalDamage => 1604,
        StatusType.CriticalProb => 1605,
        StatusType.HP => 1606,
        StatusType.Defence => 1608,
        StatusType.AttackDamageReduce => 1610,
        StatusType.MoveSpeed => 1612,
        StatusType.AttackSpeed => 1613,
        StatusType.AttackRange => 1614,
        StatusType.DodgeProb => 1615,
        StatusType.CooldownRate => 1620,
        StatusType.CooldownAmount => 1621,
        StatusType.AddAttackAmount => 1622,
        StatusType.DamageReduceAmount => 1623,
        StatusType.CriticalDefence => 1624,
        StatusType.BattlePower => 1011,
        StatusType.UserEnergy => 1651,
        StatusType.HeroEXP => 1652,
        _ => 0,
    };

    /// <summary>What follows the name of a status, such as " +120" or " -5.0%".</summary>
    public static string? GetSkillStatusInfo(SkillHitTable? hit, int skillLevel)
    {
        if (hit == null) return null;
        // No units are passed, so the amount is worked out from the hit and the skill level alone.
        float value = SkillCalculator.GetSkillHitBaseValue(hit, skillLevel, 1, 0, (IStatus?)null, null);
        // Must come before the sign is chosen: a lowering amount of 5 turns into -5, which brings
        // its own minus.
        if (hit.eSkillType == SkillType.StatusDown) value = -value;
        var culture = CultureInfo.CurrentCulture;
        // Flat amounts are cut, not rounded, after the sign is chosen: 12.9 gives " +12" and 0.4
        // gives " +0".
        return (value > 0 ? " +" : " ") + (hit.ValueApplyRate ? value.ToString("F1", culture) + "%" : ((int)value).ToString(culture));
    }
}
