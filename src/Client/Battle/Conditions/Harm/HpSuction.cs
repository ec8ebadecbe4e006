/*
 * Turns damage dealt into healing for the one who dealt it. ProcessHpSuction takes the share from
 * the effects on the dealer, PostShareOfHit from the row of the hit itself, and both scale it by
 * the dealer's heal rate and send it off as a sequence. AffectHpSuction handles the event: it
 * shows the effects, recovers the HP and records the heal.
 */
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>The unit is healed by a share of all that it deals.</summary>
public class HpSuction() : ActorCondition<HpSuction.Entity>(IDs.HpSuction)
{
    public static void ProcessHpSuction(BattleActor actor, float damageValue)
    {
        var entities = On(actor.Machine, IDs.HpSuction);
        if (entities.First is not { } first) return;
        float sum = 0;
        // Shares add up: rates of 10 and 15 on 200 damage give 20 + 30 = 50, before the heal rate.
        foreach (var entity in entities) sum += entity.HpSuctionRate * 0.01f * damageValue;
        // One heal is sent for all entities together, under the hit index of the first.
        actor.Sequence_BattleActorHpSuction(first.SkillInfo.SkillHitIndex, sum * ConditionUtil.CalcHealRate(actor));
    }

    /// <summary>For hits that heal their caster by themselves, by the percentage in their row.</summary>
    public static void PostShareOfHit(BattleActor caster, SkillHitTable hit, float damage) =>
        caster.Sequence_BattleActorHpSuction(hit.Index, hit.AddResultValue01 * damage * ConditionUtil.CalcHealRate(caster) / 100);

    public static void AffectHpSuction(BattleActorHpSuction evt)
    {
        var actor = BattleActorAgent.FindActor(evt.battleActorGuid);
        if (actor == null) return;
        var result = SkillHitTable.table_.FindData(evt.skillHitIndex).GetAddResultTable();
        if (QelDebug.Tracing && result != null)
            QelDebug.Log($"[HpSuction] skillHitTalbe Index : {evt.skillHitIndex}, skillResultTable Index : {result.Index}");
        ConditionUtil.DequeueSkillExtraEffect(actor, result, 0, isAttach: true);
        actor.Agent.RecoverHP((int)evt.hpSuctionValue, -1, true, true, actor);
        // The unit is both healer and healed here.
        if (evt.hpSuctionValue > 0) Heal.Record(actor, actor, (int)evt.hpSuctionValue);
    }

    public class Entity : ValueEntity
    {
        public float HpSuctionRate => SkillInfo.SkillValue;
    }
}
