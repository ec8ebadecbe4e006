/*
 * Offers two short ways into shared condition code: a search through Chains, which gets the
 * predicate as an argument so that the lambda captures nothing, and a value from
 * CalcSkillHitValue.
 */
namespace BattleSystem.Conditions.Actor;

public static partial class ConditionUtil
{
    /// <summary>The list holds until the next call.</summary>
    public static List<RemoveConditionData> GetRemoveConditionDatas(BattleActor actor, Predicate<IActorSkillInfo> predicate) =>
        Chains(actor, predicate, static (effect, wanted) => wanted(effect));

    public static float CalcConditionStatusValue(BattleActor actor, BattleActor? caster, SkillTable skill, SkillHitTable hit) =>
        CalcSkillHitValue(actor, caster, skill, hit, false);
}
