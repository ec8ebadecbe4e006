/*
 * Answers questions about a skill from the table data behind its index; an index without data
 * counts as no normal attack, since null equals no group number.
 */
namespace SkillSystem;

/// <summary>What kind of skill stands behind an index.</summary>
public static class SkillType
{
    public static bool IsNormalAttack(int skillIndex) =>
        SkillData.TableDataOf(skillIndex)?.SkillTable?.SkillGroup == (int)eSkillGroup.NormalAttack;

    public static bool IsMoveSkillType(int skillIndex) =>
        SkillData
            .HitsOf(SkillData.TableDataOf(skillIndex))
            .Any(static hit => hit.eSkillType is Qel.Shared.SkillType.Charge or Qel.Shared.SkillType.Teleport);
}
