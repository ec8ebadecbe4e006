/*
 * Turns a hit on a unit into a volley of its added hit, cast by that same unit. Apply looks up the
 * added hit, asks the unit's own SkillManager for targets and queues one event for each of them;
 * with no added hit or no target list it does nothing.
 */
using BattleSystem.Events;
using SkillSystem;

namespace BattleSystem.Conditions.Actor;

/// <summary>The unit itself casts the hit that follows this one, at targets of its own.</summary>
[Kind(Traits.ReachesOthers | Traits.DealsAddedHit)]
public class ConveySkillCaster() : ActorCondition<ConveySkillCaster.Entity>(IDs.ConveySkillCaster)
{
    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Effect | Shows.Bar;
        protected override SkillHitTable? ShownHit => Hit.GetAddHitTable();

        protected override float Duration(BattleActorSkillAffect affect) => 0.01f;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            if (ShownHit is not { } conveyed || Unit.SkillManager.GetTargets(conveyed, null) is not { } targets) return;
            float delay = 0;
            for (int i = 0; i < targets.Count; i++)
            {
                // Each delay is worked out from the one before, so the targets have to be walked
                // in order and the variable must outlive the loop body.
                delay = BattleUtil.GetSkillhitDelay(i, 0, delay, conveyed.HitDelayTime, GlobalVariable.skillhitDelayType_);
                SkillEventManager.instance!.AddEvent(Unit, targets[i], SkillInfo.SkillTable, conveyed, delay, Unit.BattleStatus.IsCritical,
                    HitFlash.At(targets[i].ModelData.GetHitPoint()));
            }
        }
    }
}
