namespace SkillSystem;

/// <summary>What formulas and conditions ask about a unit's skills.</summary>
public interface ISkillManager
{
    int GetSkillLevel(int skillIndex);
    int GetTreasureSkillLevel();
    SkillData? GetSkillData(SkillTable? skillTable);
    SkillData? GetSkillData(int skillIndex);
}
