/*
 * Makes a unit a moving source of fire. Applying the effect works out a value from the added hit
 * and schedules the ticks. Each tick collects the caster's enemies, measures how far they stand
 * from the unit that carries the effect, and sends the added hit to those within reach, with the
 * caster as its source.
 */
using System.Numerics;
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>The unit burns those of the caster's enemies who stand close to it, with the hit that follows this one.</summary>
[Kind(Traits.Harms | Traits.OverTime | Traits.DealsAddedHit, Name = 9006)]
public class Immolation() : ActorCondition<Immolation.Entity>(IDs.Immolation)
{
    public class Entity : TickingEntity
    {
        protected override float Duration(BattleActorSkillAffect affect) => Hit.SkillDurationTime;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            if (Hit.GetAddHitTable() is { } burn)
                SkillInfo.SkillValue = ConditionUtil.CalcSkillHitValue(Owner, Caster, SkillInfo.SkillTable, burn, affect.critical);
            // A row with a count of 0 still gets one tick.
            Schedule(Math.Max(Hit.SkillApplyCount, 1));
        }

        protected override void Tick()
        {
            if (ActionsLeft <= 0) return;
            // The tick is used up even when the added hit, the caster or the enemy list turns out
            // to be missing.
            ActionCount++;
            if (Hit.GetAddHitTable() is not { } burn)
            {
                QelDebug.LogError($"Immolation({Hit.Index}) - not found add hitTable({Hit.AddSkillHit})");
                return;
            }
            var caster = Caster;
            if (caster == null || BattleIdentify.GetEnemyList(caster.Agent, true) is not { } enemies) return;
            float reach = Unit.Radius + Hit.AddResultValue02;
            foreach (var enemy in enemies)
            {
                // Height is ignored and both radii count. With a unit radius of 1 and a range of 3
                // the reach is 4: an enemy of radius 0.5 is hit at a distance of 4.4 (3.9 < 4),
                // but not at 4.5.
                if (enemy == null || ((enemy.transform.Position - Unit.transform.Position) with { Y = 0 }).Length() - enemy.Radius >= reach)
                    continue;
                enemy.BattleActor.Sequence_BattleActorSkillAffect(
                    caster, SkillInfo.SkillTable, burn, SkillInfo.IsCritical, Hit.AddSkillResult1 > 0, HitFlash.At(default), EnterCount);
            }
        }
    }
}
