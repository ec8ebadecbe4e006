namespace Qel.Objects;

/// <summary>Which skill of which hero is to be raised.</summary>
public record struct SkillLevelUpData(int SkillIndex, long HeroId, int Level, int slotIndex);
