/*
 * Builds spirits from shared records, answers questions about their skills and applies a new
 * level.
 */
namespace Qel.Objects;

public partial class Spirit
{
    public static Spirit? MakeSpirit(long spiritId, UnitTable? unitTable) => MakeSpirit(MakeSharedSpirit(spiritId, unitTable));

    /// <summary>
    /// Makes a separate record, but Skills is assigned as it is and not cloned.
    /// </summary>
    public static Shared.Spirit? MakeSharedSpirit(Shared.Spirit? record) => record is null ? null : new()
    {
        SpiritId = record.SpiritId, Unit = record.Unit, Evolve = record.Evolve, Level = record.Level, Rank = record.Rank,
        RegTime = record.RegTime, Skills = record.Skills,
    };

    /// <summary>
    /// A skill that the spirit lacks counts as level 1.
    /// </summary>
    public int GetSkillLevel(int skillId) => GetSkill(skillId)?.Level ?? 1;
    public int GetSkillCount() => ShownSkills.Count(static skill => skill?.Id > 0);

    public void OnLevelUp(short level)
    {
        // The record gets the level first, because the update below works from that record.
        SharedSpirit.Level = level;
        UpdateSharedSpirit(SharedSpirit);
    }
}
