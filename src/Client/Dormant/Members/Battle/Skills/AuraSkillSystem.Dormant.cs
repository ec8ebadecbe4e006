/*
 * Tells whether the skill manager of an actor holds at least one aura skill.
 */
using BattleSystem;

namespace SkillSystem;

public partial class AuraSkillSystem
{
    public partial class UserAura
    {
        public static bool IsHaveAuraSkills(BattleActor actor) => actor.Agent.SkillManager.AuraSkills.Count > 0;
    }
}
