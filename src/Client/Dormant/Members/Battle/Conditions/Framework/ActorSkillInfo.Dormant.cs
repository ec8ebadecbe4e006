/*
 * Tells whether the skill is an ultimate one; without a skill table the answer is false.
 */
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

public partial class ActorSkillInfo
{
    public bool IsUltimateSkill => SkillTable?.eSkillDivision == SkillDirection.Ultimate;
}
