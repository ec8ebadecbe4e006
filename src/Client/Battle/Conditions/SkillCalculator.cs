/*
 * Answers each request for a hit's base value with 0, whatever the arguments, after calling
 * Pending.Note.
 */
using Host;

namespace Qel.Shared;

[Pending("damage formulas")]
public static class SkillCalculator
{
    [Pending("damage formulas")]
    public static float GetSkillHitBaseValue(SkillHitTable hit, int skillLevel, int treasureLevel, int rank, StatusCalculator? caster, StatusCalculator? target)
    {
        Pending.Note();
        return default;
    }
}
