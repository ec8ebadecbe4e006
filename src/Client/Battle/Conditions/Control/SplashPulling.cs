using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using ActionId = BattleSystem.Actions.Actor.IDs;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>The unit stays where it is and draws its allies to it.</summary>
[Kind(Traits.Harms, Sign = "gloves-bad", Reaction = ActionId.Pulling)]
public class SplashPulling() : CrowdControlCondition<SplashPulling.Entity>(IDs.SplashPulling)
{
    public class Entity : ActorEntity
    {
        /// <summary>The numbers of those who were drawn; a unit itself may serve as somebody else by the end.</summary>
        private readonly List<int> targetList = [];

        protected override Shows Look => Shows.Effect | Shows.Bar;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            foreach (var ally in BattleIdentify.GetAllyList(Unit, true) ?? [])
            {
                if (ally == Unit) continue;
                if (!targetList.Contains(ally.BattleActor.Param.Guid)) targetList.Add(ally.BattleActor.Param.Guid);
                ally.BattleActor.Sequence_BattleActorSkillReaction(ActionId.Pulling, Owner.Param.Guid, Hit.Index);
            }
        }

        // Who is held by a reaction of his own is let go by that.
        protected override void Undo()
        {
            foreach (int guid in targetList)
            {
                var drawn = BattleActorAgent.FindActor(guid);
                if (drawn != null && drawn.Machine.IsInAction(ActionId.Pulling) && !drawn.Machine.Tag.IsOn(ActorTag.InReaction))
                    drawn.Sequence_DoAction(ActionId.BattleLogic);
            }
            targetList.Clear();
            Owner.Sequence_DoAction(ActionId.BattleLogic);
        }
    }
}
