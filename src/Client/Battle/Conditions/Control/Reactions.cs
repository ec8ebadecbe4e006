using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>A hindrance whose time the unit's duration rates stretch or shorten.</summary>
public abstract class CrowdControlCondition<TEntity>(int id) : ActorCondition<TEntity>(id) where TEntity : ActorEntity, new()
{
    protected override bool FollowsDurationRate => true;
}

/// <summary>Forces the unit into the action that belongs to the condition. It fights on when the last of these has ended.</summary>
public abstract class ReactionEntity : ActorEntity
{
    protected override Shows Look => Shows.Effect | Shows.Bar;
    protected override Stacking Stacks => Stacking.Never;

    /// <summary>Others in the battle must hear where it has left the unit.</summary>
    protected virtual bool Moves => false;

    protected override void Begin() => OwnerTags.On(ActorTag.InReaction);

    protected override void Apply(BattleActorSkillAffect affect)
    {
        ConditionUtil.DoSkillReaction(Condition.Machine, Condition.Id, Hit.Index, affect.casterGuid);
        Owner.Param.SetConditionKeyForReaction(Key);
    }

    protected override void Undo()
    {
        OwnerTags.Off(ActorTag.InReaction);
        if (Owner.Param.ConditionKeyForReaction == Key) Owner.Param.SetConditionKeyForReaction(0);
        if (!OwnerTags.IsOn(ActorTag.InReaction)) Owner.Sequence_DoAction(Actions.Actor.IDs.BattleLogic);
        if (Moves) Owner.BattleActorMoveSync(Unit.transform.Position);
    }
}

[Kind(Traits.Harms | Traits.Holds, Name = 9019, Reaction = Actions.Actor.IDs.Stun)]
public class Stun() : CrowdControlCondition<Stun.Entity>(IDs.Stun)
{
    public class Entity : ReactionEntity;
}

[Kind(Traits.Harms | Traits.Holds, Name = 9023, Reaction = Actions.Actor.IDs.Sleep)]
public class Sleep() : CrowdControlCondition<Sleep.Entity>(IDs.Sleep)
{
    public class Entity : ReactionEntity
    {
        protected override float Duration(BattleActorSkillAffect affect) => Hit.SkillDurationTime;
    }
}

[Kind(Traits.Harms | Traits.Holds, Sign = "gloves-bad", Reaction = Actions.Actor.IDs.Airborne)]
public class Airborne() : CrowdControlCondition<Airborne.Entity>(IDs.Airborne)
{
    public class Entity : ReactionEntity;
}

[Kind(Traits.Harms | Traits.Holds, Name = 9019, Sign = "gloves-bad", Reaction = Actions.Actor.IDs.Down)]
public class Down() : CrowdControlCondition<Down.Entity>(IDs.Down)
{
    public class Entity : ReactionEntity;
}

[Kind(Traits.NotOnInvincible | Traits.Holds, Reaction = Actions.Actor.IDs.Fear)]
public class Fear() : CrowdControlCondition<Fear.Entity>(IDs.Fear)
{
    public class Entity : ReactionEntity
    {
        protected override bool Moves => true;
    }
}

[Kind(Traits.Harms | Traits.Holds, Name = 9021, Sign = "gloves-bad", Reaction = Actions.Actor.IDs.Pulling)]
public class Pulling() : CrowdControlCondition<Pulling.Entity>(IDs.Pulling)
{
    public class Entity : ReactionEntity
    {
        protected override bool Moves => true;
    }
}

[Kind(Traits.Harms | Traits.Holds, Name = 9020, Sign = "gloves-bad", Reaction = Actions.Actor.IDs.Knockback)]
public class Knockback() : CrowdControlCondition<Knockback.Entity>(IDs.Knockback)
{
    public class Entity : ReactionEntity
    {
        private const float LongestPlausible = 60;

        protected override bool Moves => true;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            if (LifeTime > LongestPlausible)
                QelDebug.LogError(
                    $"long Knockback error [skillHitTable.SkillDurationTime : {Hit.SkillDurationTime}][evt.lifeTime : {affect.lifeTime}]"
                );
            base.Apply(affect);
        }
    }
}
