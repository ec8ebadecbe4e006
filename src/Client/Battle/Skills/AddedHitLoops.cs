using System.Runtime.CompilerServices;
using Qel.Helpers;
using Qel.Shared;

/// <summary>Finds the rows whose added hit leads back to a row that a skill has already gone through. Followed, they would strike for
/// ever.</summary>
public sealed class AddedHitLoops
{
    private static readonly ConditionalWeakTable<SkillTable, AddedHitLoops> bySkill = [];

    private readonly HashSet<int> seen = [], onTheWay = [], closing = [];

    private AddedHitLoops(SkillTable skill)
    {
        foreach (int index in skill.SkillHit)
            if (SkillHelper.GetSkillHitTable(index) is { } first) Walk(first);
    }

    public static bool IsClosedBy(SkillTable skill, SkillHitTable hit)
    {
        var loops = bySkill.GetValue(skill, static skill => new AddedHitLoops(skill));
        loops.Walk(hit);
        return loops.closing.Contains(hit.Index);
    }

    private void Walk(SkillHitTable hit)
    {
        if (!seen.Add(hit.Index) || hit.GetAddHitTable() is not { } added) return;
        onTheWay.Add(hit.Index);
        var followers = added.eSkillType is SkillType.MultiProbability or SkillType.ConditionCheck
            ? SkillSystem.SkillManager.BranchesOf(added)
            : [added];
        if (onTheWay.Overlaps(followers.Select(static follower => follower.Index))) closing.Add(hit.Index);
        else foreach (var follower in followers) Walk(follower);
        onTheWay.Remove(hit.Index);
    }
}
