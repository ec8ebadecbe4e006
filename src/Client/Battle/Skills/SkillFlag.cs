using Qel.Shared;

namespace SkillSystem;

/// <summary>What must happen for a skill to be triggered. <see cref="SkillConditionChecker"/> knows what the two values mean for each
/// key.</summary>
public sealed record SkillFlag(SkillFlagKey Key, int Value01, int Value02);

public enum SkillFlagDiv { None, A, B }
