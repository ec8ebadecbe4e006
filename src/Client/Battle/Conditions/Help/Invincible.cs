/*
 * Guards a unit by a tag that is on while the effect lasts, and by charges that each cancel one
 * blow. Applying it also ends the conditions on the unit whose kind is marked EndedByInvincible.
 * ProcessDamage takes the charges from the first entity and ends it with the last one.
 */
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>Nothing harms the unit, and what harmed it ends.</summary>
[Kind(Name = 9025)]
public partial class Invincible() : ActorCondition<Invincible.Entity>(IDs.Invincible)
{
    /// <summary>
    /// Gathered once from the traits, so a new kind joins by its mark, as Burn and Poison do. The
    /// values of SkillType serve as condition ids.
    /// </summary>
    private static readonly int[] negativeConditionIDs =
    [
        .. from type in Enum.GetValues<SkillType>() where ConditionFactory.KindOf(type).Is(Traits.EndedByInvincible) select (int)type,
    ];

    protected override Entering Enters => Entering.OneAtATime;

    /// <summary>-1 when a charge cancels the blow.</summary>
    public int ProcessDamage(int damage)
    {
        // An entity whose row gives no charges leaves the damage as it is.
        if (Entities.First is not { RemainderValue: > 0 } entity) return damage;
        // With 2 charges, the first blow leaves 1 and the second ends the effect; both are
        // cancelled.
        if (--entity.RemainderValue == 0) OnLeave(entity.Key);
        return -1;
    }

    public class Entity : ActorEntity
    {
        public int RemainderValue { get; set; }

        protected override Shows Look => Shows.Effect | Shows.Timer;

        protected override void Begin() => OwnerTags.On(ActorTag.Invincible);
        protected override void Undo() => OwnerTags.Off(ActorTag.Invincible);

        protected override void Apply(BattleActorSkillAffect affect)
        {
            RemainderValue = Hit.SkillApplyCount;
            foreach (int id in negativeConditionIDs) Condition.Machine.ConditionOff(id);
        }
    }
}
