namespace Qel.Objects;

public class Skill
{
    public int Id { get; set; }
    public int Level { get; set; }

    public static implicit operator Skill(Shared.Skill skill) => new() { Id = skill.Id, Level = skill.Level };
    public static implicit operator Shared.Skill(Skill skill) => new() { Id = skill.Id, Level = skill.Level };
}
