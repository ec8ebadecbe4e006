/*
 * Moves part of a status from the targets of a skill to its caster in two steps. On each target a
 * StatusGiver or StatusStealGiver entity works out an amount in Offer and keeps it in StatusValue;
 * only the steal version also lowers the target's status. On the caster, StatusTaker goes through
 * the actors, sums the offers that carry its own guid and skill index, and adds the result to its
 * status. Offers must therefore be in place before the taker is applied.
 */
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>An amount of a status on its way from the targets of a skill to its caster.</summary>
public abstract class StatusTransferEntity : ActorEntity
{
    /// <summary>
    /// On a target this is the amount offered, on the caster the amount received.
    /// </summary>
    public float StatusValue { get; protected set; }

    /// <summary>
    /// For a giver, the share of the unit's own status; for a taker, the share it claims of each
    /// offer.
    /// </summary>
    protected float Percent { get; set; }
    protected override Stacking Stacks => Stacking.UpToOverlap;

    public override string GetDescription() => $"{Condition.GetType().Name} Value : {Percent}% ({StatusValue})";

    protected override void Undo() => StatusValue = Percent = 0;

    /// <summary>Puts the hit's value aside for the caster; a unit that has none of the status gives none.</summary>
    protected void Offer(BattleActorSkillAffect affect)
    {
        // Turns the hit's value into a percentage of the present status: 20 out of 200 makes 10.
        // The test for 0 avoids a division by zero.
        float status = Unit.Status[Hit.eStatusType];
        Percent = status == 0 ? 0 : ChainValue(HitValue() / status * 100, affect);
        StatusValue = ConditionUtil.ClacStatusGiverValue(Owner, Hit, Percent);
    }
}

public abstract class StatusOffer<TEntity>(int id) : ActorCondition<TEntity>(id) where TEntity : StatusTransferEntity, new()
{
    /// <summary>A share of what is put aside here for one skill of one caster.</summary>
    public float GetValue(int ownerGuid, int skillIndex, float percent)
    {
        // Stays 0 if no offer matches both caster and skill. At 50 percent, matching offers of 20
        // and 40 give 10 + 20 = 30.
        float sum = 0;
        foreach (var entity in Entities)
            if (entity.SkillInfo.Caster == ownerGuid && entity.SkillInfo.SkillIndex == skillIndex)
                sum += percent * 0.01f * entity.StatusValue;
        return sum;
    }
}

/// <summary>The unit loses nothing by it.</summary>
public class StatusGiver() : StatusOffer<StatusGiver.Entity>(IDs.StatusGiver)
{
    public class Entity : StatusTransferEntity
    {
        protected override void Apply(BattleActorSkillAffect affect) => Offer(affect);
    }
}

/// <summary>The unit lacks what is put aside until the effect ends.</summary>
public class StatusStealGiver() : StatusOffer<StatusStealGiver.Entity>(IDs.StatusStealGiver)
{
    public class Entity : StatusTransferEntity
    {
        protected override void Apply(BattleActorSkillAffect affect)
        {
            // Gives back the earlier deduction first, since Offer overwrites StatusValue, the only
            // record of it. On the first hit this adds 0.
            Unit.BattleStatus.AddConditionStatusValue(Hit.eStatusType, StatusValue);
            Offer(affect);
            Unit.BattleStatus.RemoveConditionStatusValue(Hit.eStatusType, StatusValue);
            // The change may have left the current HP out of step with the HP status, so it is
            // fitted again.
            if (Hit.eStatusType == StatusType.HP) ConditionUtil.FitHP(Unit, 0);
        }

        protected override void Undo()
        {
            Unit.BattleStatus.AddConditionStatusValue(Hit.eStatusType, StatusValue);
            if (QelDebug.Tracing)
                QelDebug.LogError(
                    $"<color=red>StatusStealGiver.OnLeave</color>() (Unit: {Unit.UnitTable!.Index}, StatueType: {Hit.eStatusType}, GiveBackValue: {StatusValue})"
                );
            if (Hit.eStatusType == StatusType.HP)
                ConditionUtil.FitHP(Unit, 0);
            // Has to come last, because it zeroes the StatusValue that is given back and traced
            // above.
            base.Undo();
        }
    }
}

/// <summary>Collects, once, a share of what the same skill has put aside on others.</summary>
public class StatusTaker() : ActorCondition<StatusTaker.Entity>(IDs.StatusTaker)
{
    public class Entity : StatusTransferEntity
    {
        /// <summary>
        /// Can be called again to collect anew with the stored Percent, as it replaces the amount
        /// received earlier. Between calls the amount does not follow offers that come or go.
        /// </summary>
        public void SetStatusValue()
        {
            // Takes off the former share before StatusValue is replaced, so that repeated calls do
            // not pile up.
            Unit.BattleStatus.RemoveConditionStatusValue(Hit.eStatusType, StatusValue);
            float total = 0;
            foreach (var actor in BattleGame.Instance!.BattleActorAgent.Actors.Values)
            {
                if (actor == null)
                    continue;
                // An actor without the condition counts as 0, here and for the steal version
                // below.
                float given =
                    (actor.Machine.GetCondition(IDs.StatusGiver) as StatusGiver)?.GetValue(Owner.Param.Guid, SkillInfo.SkillIndex, Percent)
                    ?? 0;
                float stolen =
                    (actor.Machine.GetCondition(IDs.StatusStealGiver) as StatusStealGiver)?.GetValue(
                        Owner.Param.Guid,
                        SkillInfo.SkillIndex,
                        Percent
                    ) ?? 0;
                total += given + stolen;
                if (QelDebug.Tracing)
                    QelDebug.Log(
                        $"<color=orange>StatusTaker.Set</color>() (TargetUnit: {Unit.UnitTable!.Index}, StatusGiver: {given}, StatusStealGiver: {stolen}, Total: {total})"
                    );
            }
            // The sum is not used directly: ConditionUtil turns it into the final amount according
            // to the hit's row.
            StatusValue = ConditionUtil.CalcStatusTakerValue(Owner, Hit, total);
            Unit.BattleStatus.AddConditionStatusValue(Hit.eStatusType, StatusValue);
            if (QelDebug.Tracing)
                QelDebug.LogError(
                    $"<color=orange>StatusTaker.Set</color>() (Unit: {Unit.UnitTable!.Index}, Percent: {Percent}, StatueType: {Hit.eStatusType}, "
                        + $"AddStatusValue: +{StatusValue})"
                );
        }

        protected override void Apply(BattleActorSkillAffect affect)
        {
            // Must be set before SetStatusValue, which passes it to each GetValue; at 0 nothing
            // would be collected.
            Percent = ChainValue(HitValue(), affect);
            SetStatusValue();
        }

        /// <summary>
        /// Removes only the caster's own gain. What a target gave up comes back through the Undo of
        /// its own StatusStealGiver entity.
        /// </summary>
        protected override void Undo()
        {
            Unit.BattleStatus.RemoveConditionStatusValue(Hit.eStatusType, StatusValue);
            if (QelDebug.Tracing)
                QelDebug.LogError(
                    $"<color=lime>StatusTaker.OnLeave</color>() (Unit: {Unit.UnitTable!.Index}, StatueType: -{Hit.eStatusType}, RemoveStatusValue: -{StatusValue})"
                );
            if (Hit.eStatusType == StatusType.HP)
                ConditionUtil.FitHP(Unit, 0);
            base.Undo();
        }
    }
}
