namespace Qel.Objects;

/// <summary>What is asked for a hero's skill or potential.</summary>
public record struct SkillLevelUpData
{
    public int SkillIndex;
    public long HeroId;
    public int Level;
    public int slotIndex;
}
