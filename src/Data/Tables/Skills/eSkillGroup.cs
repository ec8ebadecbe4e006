/// <summary>
/// Groups skills by number, with 0 for none and no closing Max or Count.
/// </summary>
public enum eSkillGroup
{
    None = 0, UltimateSkill = 1, Aura = 2, RoundStart = 3, Conditional = 4, NormalAttack = 5, NormalSkill = 6, AutoSkill = 7,
    ActiveSkill = 8, ImmediateSkill = 9, ImmediateSkill_Raid = 10
}
