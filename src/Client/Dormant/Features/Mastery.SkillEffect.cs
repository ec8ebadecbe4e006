namespace Qel.Objects;

public static partial class Mastery
{
    public record struct SkillEffect(bool available, int skillName, int skillValue);
}
