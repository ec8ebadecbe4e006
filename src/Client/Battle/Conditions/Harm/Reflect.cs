/*
 * Returns part of a blow to its attacker in two steps. ProcessReflect adds up the shares of all
 * entities on the damaged unit and sends the total as a sequence aimed at the attacker.
 * AffectReflectDamage handles the event: it finds both units again by guid, shows the added hit if
 * one was named, and posts the damage. The entities only supply the rate and the cap.
 */
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>Sends a share of each blow back, before anything has softened it.</summary>
[Kind(Traits.OverTime | Traits.DealsAddedHit)]
public class Reflect() : ActorCondition<Reflect.Entity>(IDs.Reflect)
{
    public static void ProcessReflect(BattleActor damaged, BattleActor attacker, float damage)
    {
        var entities = On(damaged.Machine, IDs.Reflect);
        if (entities.First == null) return;
        float total = 0;
        SkillHitTable? shown = null;
        foreach (var entity in entities)
        {
            float share = entity.ReflectRate * damage / 100, capInPercent = entity.Hit.AddResultValue01;
            // The cap is a percentage of the damaged unit's Attack and holds for each entity by
            // itself; a negative one means no cap. At a rate of 30 a blow of 1000 gives 300, but a
            // cap of 50 with 400 Attack lets only 200 through.
            total += capInPercent < 0 ? share : Math.Min(share, damaged.Agent.Status[StatusType.Attack] * capInPercent / 100);
            // The first entity with an added hit decides what is shown. With none, index 0 is sent
            // and the receiver skips the effects.
            shown ??= entity.Hit.GetAddHitTable();
        }
        damaged.Sequence_BattleActorReflectDamage(attacker.Param.Guid, shown?.Index ?? 0, total);
    }

    public static void AffectReflectDamage(BattleActorReflectDamage evt)
    {
        BattleActor? reflector = BattleActorAgent.FindActor(evt.battleActorGuid),
            target = BattleActorAgent.FindActor(evt.targetGuid);
        // Nothing is shown or dealt unless both units can still be found.
        if (reflector == null || target == null || reflector.Agent == null || target.Agent == null)
            return;
        if (evt.skillHitIndex > 0 && SkillHitTable.table_.FindData(evt.skillHitIndex) is { } shown)
        {
            ConditionUtil.DequeueSkillEffects(target, shown);
            ConditionUtil.PlayCameraShakes(shown, reflector);
        }
        int damage = (int)evt.damage;
        // The roles are turned round: the reflector counts as the attacker. The call may change
        // the damage, so it comes before the posting.
        var type = target.Agent.GetDamageType(ref damage, reflector.Agent, false, false);
        ConditionUtil.PostDamage(target, evt.battleActorGuid, damage, -1, evt.skillHitIndex, type, false);
        if (QelDebug.Tracing)
            QelDebug.Log(
                $"Reflect.AffectReflectDamage <color=orange>Damage</color> (Caster: {evt.battleActorGuid}, Target: <color=red>{evt.targetGuid}</color>, Damage: {damage})"
            );
    }

    public class Entity : ValueEntity
    {
        public float ReflectRate => SkillInfo.SkillValue;

        protected override Shows Look => Shows.Effect | Shows.Timer;

        protected override void Undo() => Unit.UpdateHPBar();
    }
}
