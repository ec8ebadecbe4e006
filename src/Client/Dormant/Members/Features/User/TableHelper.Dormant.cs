/*
 * Checks the skill table for hits whose reach falls short of their skill's range by more than a
 * tolerance. Each skill gives one range, its hit keys are resolved to rows, and IsAimedAtOthers
 * decides which rows count.
 */
using Qel.Shared;

namespace Qel.Helpers;

public static partial class TableHelper
{
    /// <summary>For designers: hits that don't reach as far as their skill.</summary>
    public static List<SkillHitTable> GetRangeErrorHitTable(float gap)
    {
        var found = new List<SkillHitTable>();
        foreach (var skill in SkillTable.table_.Values)
        {
            // Takes the first positive range in the order front, center, back: 0, 5, 7 gives 5.
            // With none positive the result is 0 and the skill is skipped.
            float range = new[] { skill.SKillRangeFront, skill.SKillRangeCenter, skill.SKillRangeBack }.FirstOrDefault(static reach =>
                reach > 0
            );
            // With range 5 and gap 0.5, a hit reaching 4 is listed (5 > 4.5) but one reaching 4.5
            // isn't.
            if (range > 0)
                found.AddRange(
                    skill
                        .SkillHit.Where(static key => key >= 0)
                        .Select(SkillHitTable.GetData)
                        .Where(hit => IsAimedAtOthers(hit.eSkillTarget) && hit.ScaleRange01 > 0 && range > hit.ScaleRange01 + gap)
                );
        }
        return found;
    }

    /// <summary>
    /// The comparisons depend on the numeric order of SkillTarget, so moving or inserting members
    /// changes the result.
    /// </summary>
    private static bool IsAimedAtOthers(SkillTarget target) =>
        target
            is SkillTarget.Enemy
                or (>= SkillTarget.FrontLine and <= SkillTarget.AbsBackLine)
                or SkillTarget.Enemy_Currentexcept
                or >= SkillTarget.World_PlayerParty;
}
