namespace SkillSystem;

/// <summary>How much the heroes do by themselves.</summary>
public enum SkillAutoLevel { None, Semi, Full, End }
