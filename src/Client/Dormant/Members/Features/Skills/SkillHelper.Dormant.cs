/*
 * Makes empty potentiality slots and expresses cooldown reduction as a ratio in two opposite
 * directions.
 */
using Qel.Shared;

namespace Qel.Helpers;

public static partial class SkillHelper
{
    public static List<Skill> GetSkillEmptyPotentialityList() => HeroRules.EmptyPlaces<Skill>(GameConsts.MaxPotentialitySlots);

    /// <summary>
    /// Original over reduced time: 10 reduced to 8 gives 1.25. The divisor is at least 1.
    /// </summary>
    public static float CalcCooldownRate(float coolTime, float cooldownRate, float cooldownAmount) =>
        coolTime / MathF.Max(CalcCoolTime(coolTime, cooldownRate, cooldownAmount), 1);

    /// <summary>
    /// Reduced over original time: 10 reduced to 8 gives 0.8. coolTime must not be 0.
    /// </summary>
    public static float CalcCoolTimeRate(float coolTime, float cooldownRate, float cooldownAmount) =>
        1 / coolTime * CalcCoolTime(coolTime, cooldownRate, cooldownAmount);
}
