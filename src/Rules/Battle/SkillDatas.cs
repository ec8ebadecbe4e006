namespace Qel.Shared;

public interface ISkill
{
    int Id { get; }
    int Level { get; }
}

/// <summary>All skills of a unit, whoever keeps them.</summary>
public interface SkillDatas
{
    ISkill? Active { get; set; }
    ISkill? Active2 { get; set; }
    ISkill? Ultimate { get; set; }
    ISkill? Rank { get; set; }
    ISkill? Line { get; set; }
    List<ISkill?>? Passive { get; set; }
    List<ISkill?>? Potentiality { get; set; }
}

/// <summary>The skills of a record, for whoever rates a hero without a live object of it.</summary>
public sealed class RecordedSkills(Skills skills) : SkillDatas
{
    private sealed record Entry(int Id, int Level) : ISkill;

    public ISkill? Active { get; set; } = Of(skills.Active);
    public ISkill? Active2 { get; set; } = Of(skills.Active2);
    public ISkill? Ultimate { get; set; } = Of(skills.Ultimate);
    public ISkill? Rank { get; set; } = Of(skills.Rank);
    public ISkill? Line { get; set; } = Of(skills.Line);
    public List<ISkill?>? Passive { get; set; } = skills.Passive?.ConvertAll(Of);
    public List<ISkill?>? Potentiality { get; set; } = skills.Potentiality?.ConvertAll(Of);

    public static ISkill? Of(Skill? skill) => skill == null ? null : new Entry(skill.Id, skill.Level);
}
