/*
 * Answers whether a hit can come of a skill by walking the hit table from the skill's own hits at
 * the first question and keeping the indices found for later ones.
 */
using Qel.Shared;

namespace Referee.Inside;

/// <summary>All hits that can come of a skill: its own, and what those add, branch into or repeat.</summary>
internal sealed class SkillHits
{
    private readonly Dictionary<int, HashSet<int>> known = [];

    public bool Belong(int skill, int hit)
    {
        // An unknown skill owns no hits, and nothing is kept for it.
        if (SkillTable.table_.FindData(skill) is not { } row) return false;
        if (!known.TryGetValue(skill, out var hits))
        {
            known[skill] = hits = [];
            foreach (int first in row.SkillHit) Collect(first, hits);
        }
        return hits.Contains(hit);
    }

    private static void Collect(int index, HashSet<int> hits)
    {
        // Add gives false for an index already in the set, which also ends circles: a hit that
        // leads back to itself is followed once.
        if (index < 1 || SkillHitTable.table_.FindData(index) is not { } hit || !hits.Add(index)) return;
        Collect(hit.AddSkillHit, hits);
        IEnumerable<int> more = hit.eSkillType switch
        {
            SkillType.MultiProbability or SkillType.ConditionCheck => SkillSystem.SkillManager.BranchesOf(hit).Select(static branch => branch.Index),
            SkillType.Shock => [hit.AddResultValue01],
            SkillType.BuffCountTransform or SkillType.DebuffCountTransform => [hit.SkillValue.Atoi()],
            _ => [],
        };
        foreach (int next in more) Collect(next, hits);
    }
}
