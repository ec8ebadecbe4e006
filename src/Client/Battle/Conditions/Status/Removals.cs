/*
 * Takes effects off a unit by withdrawing whole chains of hits. ConditionUtil picks the chains, by
 * buff class for RemoveBuff and RemoveDeBuff or by hit index for RemoveSkillHitIDX, and
 * SkillTypeAffecter.RemoveConditions withdraws them on behalf of the removing hit. The first two
 * do this once in Apply; the last does it in Tick, which can run repeatedly. In multiplay none of
 * them removes anything.
 */
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>Withdraws the oldest chains of hits that have put an effect of one class on the unit. In a shared battle it does
/// nothing.</summary>
public abstract class RemovalEntity(BuffType removed) : ActorEntity
{
    protected override Shows Look => Shows.Nothing;

    /// <summary>
    /// No time is needed, as the whole work is done in Apply and there is nothing to undo.
    /// </summary>
    protected override float Duration(BattleActorSkillAffect affect) => 0;

    protected override void Apply(BattleActorSkillAffect affect)
    {
        if (!ConditionUtil.IsMultiplay)
            SkillTypeAffecter.RemoveConditions(Owner, Hit, ConditionUtil.GetRemoveConditionDatas(Owner, removed));
    }
}

/// <summary>
/// Unlike RemoveDeBuff, this carries the NotOnInvincible trait.
/// </summary>
[Kind(Traits.NotOnInvincible)]
public class RemoveBuff() : ActorCondition<RemoveBuff.Entity>(IDs.RemoveBuff)
{
    public class Entity() : RemovalEntity(BuffType.Buff);
}

public class RemoveDeBuff() : ActorCondition<RemoveDeBuff.Entity>(IDs.RemoveDeBuff)
{
    public class Entity() : RemovalEntity(BuffType.DeBuff);
}

/// <summary>Withdraws the chains that hold the hit which its row names: at once, or again and again over its time.</summary>
public class RemoveSkillHitIDX() : ActorCondition<RemoveSkillHitIDX.Entity>(IDs.RemoveSkillHitIDX)
{
    public class Entity : TickingEntity
    {
        private const int WatchedHero = 50;

        /// <summary>
        /// The index of the hit to look for, not of the hit that does the removing.
        /// </summary>
        public int TargetSkillHitIdx => Hit.AddResultValue01;

        protected override Shows Look => Shows.Effect;

        /// <summary>
        /// The tracing test comes first, so UnitTable is touched only while tracing and only for a
        /// hero.
        /// </summary>
        private bool IsTraced => QelDebug.Tracing && Owner.IsTeam(BattleActor.Team.Hero) && Unit.UnitTable!.Index == WatchedHero;
        private string Timing =>
            $"Unit: {WatchedHero}, SkillHitIndex: {Hit.Index}, InterverTime: {ActionIntervalTime}, LeftTimeToAction: {LeftTimeToAction}";

        public override string GetDescription() =>
            $"TargetSkillHit: {TargetSkillHitIdx}, Interval: {ActionIntervalTime}, ApplyCount: {ActionMaxCount}";

        /// <summary>
        /// A row without a positive duration gets 0, which Apply takes as the sign to act at once.
        /// </summary>
        protected override float Duration(BattleActorSkillAffect affect) => Hit.SkillDurationTime > 0 ? base.Duration(affect) : 0;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            // A count of 0 in the row is scheduled as 1. This comes before the trace, which prints
            // the interval.
            Schedule(Math.Max(Hit.SkillApplyCount, 1));
            // An effect with no life time has no later moment to tick in, so its single tick is
            // made by hand.
            if (LifeTime == 0) Tick();
            if (IsTraced) QelDebug.LogError($"<color=orange>RemoveSkillHitIDX</color>.OnEnter() ({Timing})");
        }

        /// <summary>
        /// Only traces: chains that were withdrawn are not put back when the effect ends.
        /// </summary>
        protected override void Undo()
        {
            if (IsTraced)
                QelDebug.LogError($"RemoveSkillHitIDX.OnLeave() ({Timing}, LifeTime: {LifeTime}, TargetSkillHit: {TargetSkillHitIdx})");
        }

        protected override void Tick()
        {
            if (ConditionUtil.IsMultiplay) return;
            var chains = ConditionUtil.GetRemoveConditionDatas(Owner, TargetSkillHitIdx);
            // An empty result only changes the message; RemoveConditions is called either way.
            if (QelDebug.Tracing)
                QelDebug.LogError(chains is [var first, ..]
                    ? $"<color=red>RemoveSkillHitIDX</color> (RemoveIdx: <color=magenta>{first.SkillIndex}</color>)"
                    : $"<color=magenta>Cannot find target skillHit</color> (RemoveIdx: <color=magenta>{TargetSkillHitIdx}</color>)");
            SkillTypeAffecter.RemoveConditions(Owner, Hit, chains);
        }
    }
}
