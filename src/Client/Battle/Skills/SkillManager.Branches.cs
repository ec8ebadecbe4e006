using System.Globalization;
using HitType = Qel.Shared.SkillType;

namespace SkillSystem;

/// <summary>Groups of hit rows of which one is taken: by a draw, or by a test of the situation.</summary>
public partial class SkillManager
{
    private const int Certain = 10000;

    private readonly Dictionary<int, List<SkillHitTable>> multiProbabilitySkills_ = [];
    private readonly Dictionary<int, List<SkillHitTable>> conditionCheckSkills_ = [];

    /// <summary>The rows that a branching hit can turn into.</summary>
    public static List<SkillHitTable> BranchesOf(SkillHitTable hit) =>
    [
        .. SkillHitTable.table_.Values.Where(row =>
            row.AddResultValue01 == hit.AddResultValue01
            && (
                hit.eSkillType == HitType.MultiProbability
                || (row.eSkillType == HitType.ConditionCheck && row.ConditionType == hit.ConditionType)
            )
        ),
    ];

    /// <summary>Draws the index of one of the group's rows; -1 when none comes up.</summary>
    public int GetMultiProbabilitySkill(int groupKey)
    {
        if (groupKey <= 0 || !multiProbabilitySkills_.TryGetValue(groupKey, out var members)) return -1;
        int draw = Unit.Random.Range(0, Certain), bound = 0;
        foreach (var member in members)
        {
            if (!TryReadChance(member, out int chance))
            {
                LogInvalidChance(member);
                continue;
            }
            if (draw >= bound && draw < bound + chance) return member.Index;
            bound += chance;
        }
        return -1;
    }

    public List<SkillHitTable>? GetConditionCheckSkillHitList(int groupKey) => conditionCheckSkills_.GetValueOrDefault(groupKey);

    private static bool TryReadChance(SkillHitTable member, out int chance) =>
        int.TryParse(member.SkillValue, CultureInfo.InvariantCulture, out chance);

    private static void LogInvalidChance(SkillHitTable member) =>
        QelDebug.LogError(
            $"MultiProbability SkillType skillValue format is invalid. (skillHitIndex : {member.Index}, skillValue : {member.SkillValue})"
        );

    // A chain already ends at a row that it has seen, so no loop of added hits can hold this up.
    private void ParseMultiProbabilitySkill()
    {
        foreach (var skill in skillDatas_)
        {
            foreach (var hit in skill.GetSkillHits())
            {
                if (hit.AddSkillHit < 1) continue;
                if (hit.GetAddHitTable() is not { } added)
                    QelDebug.LogError($"Cannot find SkillHitTable. (skillHitIndex: {hit.AddSkillHit})");
                else if (added is { eSkillType: HitType.MultiProbability, AddResultValue01: > 0 } && added.AddSkillHit != added.Index)
                    AddDrawGroup(added);
            }
        }
    }

    private void AddDrawGroup(SkillHitTable first)
    {
        var members = BranchesOf(first);
        int sum = 0;
        foreach (var member in members)
        {
            if (!TryReadChance(member, out int chance) || chance < 1) LogInvalidChance(member);
            sum += chance;
        }
        if (sum != Certain)
            QelDebug.LogError(
                $"Sum of MultiProbability skill group probability is invalid. (First SkillHit: {first.Index}, Sum of probabilty: {sum})"
            );
        multiProbabilitySkills_.TryAdd(first.AddResultValue01, members);
    }

    private void ParseConditionCheckSkills()
    {
        conditionCheckSkills_.Clear();
        foreach (var skill in skillDatas_)
        {
            foreach (var hit in skill.GetSkillHits())
            {
                if (hit.eSkillType != HitType.ConditionCheck) continue;
                if (!conditionCheckSkills_.TryGetValue(hit.AddResultValue01, out var branches))
                    conditionCheckSkills_[hit.AddResultValue01] = branches = [];
                branches.AddRange(BranchesOf(hit));
            }
        }
    }
}
