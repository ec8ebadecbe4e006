/*
 * Accepts an actor that is one of the player's own heroes and alive; null gives false.
 */
using BattleSystem;

namespace SkillSystem;

public partial class SkillSystem
{
    public static bool CheckActorState(BattleActor? actor) => actor != null && actor.Agent.IsMyHero && !actor.Agent.IsDead;
}
