using System.Diagnostics.CodeAnalysis;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>All skills of a unit. Its lists go by places, which may be empty.</summary>
public class Skills : SkillDatas
{
    public Skill? Active { get; set; }
    public Skill? Active2 { get; set; }
    public Skill? Ultimate { get; set; }
    public Skill? Rank { get; set; }
    public Skill? Line { get; set; }
    public List<ISkill?>? Passive { get; set; } = [];
    public List<ISkill?>? Potentiality { get; set; } = SkillHelper.GetISkillEmptyPotentialityList();

    ISkill? SkillDatas.Active { get => Active; set => Active = value as Skill; }
    ISkill? SkillDatas.Active2 { get => Active2; set => Active2 = value as Skill; }
    ISkill? SkillDatas.Ultimate { get => Ultimate; set => Ultimate = value as Skill; }
    ISkill? SkillDatas.Rank { get => Rank; set => Rank = value as Skill; }
    ISkill? SkillDatas.Line { get => Line; set => Line = value as Skill; }

    public void Set(Shared.Skills record)
    {
        Active = record.Active;
        Active2 = record.Active2;
        Ultimate = record.Ultimate;
        Rank = record.Rank;
        Line = record.Line;
        Passive = record.Passive is { Count: > 0 } passive ? passive.ConvertAll(Live) : null;
        Potentiality =
        [
            .. Enumerable.Range(0, GameConsts.MaxPotentialitySlots).Select(slot => Live(record.Potentiality?.ElementAtOrDefault(slot))),
        ];

        static ISkill? Live(Shared.Skill? skill) => (Skill?)skill;
    }

    public Skill? Find(int skillId)
    {
        foreach (var skill in (ReadOnlySpan<Skill?>)[Active, Active2, Rank, Ultimate, Line])
            if (skill?.Id == skillId) return skill;
        return FindIn(Passive, skillId) ?? FindIn(Potentiality, skillId);
    }

    public static Skill? FindIn(IReadOnlyList<ISkill?>? skills, int skillId)
    {
        for (int i = 0; i < skills?.Count; i++)
            if (skills[i] is Skill skill && skill.Id == skillId) return skill;
        return null;
    }

    [return: NotNullIfNotNull(nameof(skills))]
    public static implicit operator Shared.Skills?(Skills? skills) => skills is null ? null : new()
    {
        Active = skills.Active, Active2 = skills.Active2, Ultimate = skills.Ultimate, Rank = skills.Rank, Line = skills.Line,
        Passive = Records(skills.Passive), Potentiality = Records(skills.Potentiality),
    };

    private static List<Shared.Skill> Records(List<ISkill?>? skills) =>
        skills?.ConvertAll(static skill => ((Shared.Skill?)(skill as Skill))!) ?? [];
}
