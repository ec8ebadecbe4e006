/*
 * Holds the effects that raise, lower or block the healing of a unit. The first two answer with
 * their total as a fraction, and Heal_Immune only with whether it is there. They share an entity
 * base that sets how they look and stack and refreshes the HP bar when one ends.
 */
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>Changes every heal that the unit gets.</summary>
public abstract class HealRateEntity : ValueEntity
{
    protected override Shows Look => Shows.Effect | Shows.Timer;
    protected override Stacking Stacks => Stacking.Never;

    protected override void Undo() => Unit.UpdateHPBar();
}

[Kind(Sign = "herb-up")]
public class Increase_Heal() : ActorCondition<Increase_Heal.Entity>(IDs.Increase_Heal)
{
    protected override bool FollowsDurationRate => true;

    /// <summary>
    /// Values are in percent, so a total of 50 gives 0.5.
    /// </summary>
    public static float GetIncreaseHealRate(BattleActor actor) => On(actor.Machine, IDs.Increase_Heal).Total() / 100;

    public class Entity : HealRateEntity;
}

[Kind(Name = 1616)]
public class Decrease_Heal() : ActorCondition<Decrease_Heal.Entity>(IDs.Decrease_Heal)
{
    protected override bool FollowsDurationRate => true;

    public static float GetDecreaseHealRate(BattleActor actor) => On(actor.Machine, IDs.Decrease_Heal).Total() / 100;

    public class Entity : HealRateEntity;
}

public class Heal_Immune() : ActorCondition<Heal_Immune.Entity>(IDs.Heal_Immune)
{
    /// <summary>
    /// One entity is enough; its value isn't read.
    /// </summary>
    public static bool IsHaveHealImmune(BattleActor actor) => On(actor.Machine, IDs.Heal_Immune).First != null;

    public class Entity : HealRateEntity
    {
        /// <summary>
        /// Departs from the base, which never stacks.
        /// </summary>
        protected override Stacking Stacks => Stacking.Counts;

        public override string GetDescription() => "Heal_Immune value";

        /// <summary>
        /// Fixed at 100, whatever the row of the hit says.
        /// </summary>
        protected override void Apply(BattleActorSkillAffect affect) => SkillInfo.SkillValue = 100;
    }
}
