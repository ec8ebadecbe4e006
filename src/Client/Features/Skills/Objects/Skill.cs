using System.Diagnostics.CodeAnalysis;
using Qel.Shared;

namespace Qel.Objects;

public class Skill() : ISkill
{
    public Skill(Shared.Skill record) : this() => Set(record);

    public int Id { get; set; }
    public int Level { get; set; }

    public void Set(Shared.Skill record) => (Id, Level) = (record.Id, record.Level);

    [return: NotNullIfNotNull(nameof(record))]
    public static implicit operator Skill?(Shared.Skill? record) => record is null ? null : new(record);

    [return: NotNullIfNotNull(nameof(skill))]
    public static implicit operator Shared.Skill?(Skill? skill) => skill is null ? null : new() { Id = skill.Id, Level = skill.Level };
}

/// <summary>A skill that a player brings into battle. Only the passive skills of lines name a hit.</summary>
public class SkillInfo
{
    public int skillIndex;
    public int skillHitIndex;
    public int skillLevel;
}
