using BattleObjectEvent;
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>A taunt: the unit must fight the caster, for as long as he fights.</summary>
[Kind(Traits.Harms | Traits.Holds, Name = 9022)]
public class Focus() : ActorCondition<Focus.Entity>(IDs.Focus)
{
    protected override Entering Enters => Entering.OneAtATime;

    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Effect | Shows.Bar;
        protected override Stacking Stacks => Stacking.UpToOverlap;

        public override bool OnUpdate(float deltaTime) => IsFighting(Caster) && base.OnUpdate(deltaTime);

        public override string GetDescription() =>
            Caster != null ? $"focus to : [{Caster.Agent.gameObject.Name}]{Caster.Agent.UnitTable!.Name.zorLevelString()}" : "";
    }
}

/// <summary>The unit must fight the nearest enemy with a certain mark, or the caster's own target, until that one falls.</summary>
[Kind(Sign = "rune-bad")]
public class LockOn() : ActorCondition<LockOn.Entity>(IDs.LockOn)
{
    public void ProcessReleaseLockOn(BattleEvent evt)
    {
        if (evt is not OnDeadEvent dead || dead.actor == null || dead.actor.BattleActor == null) return;
        foreach (var entity in Entities)
        {
            if (entity.LockOnTargetGuid != dead.actor.BattleActor.Param.Guid) continue;
            OnLeave(entity.Key);
            return;
        }
    }

    public class Entity : ActorEntity
    {
        public int LockOnTargetGuid { get; private set; } = -1;

        protected override Stacking Stacks => Stacking.Never;

        protected override bool Accepts(BattleActorSkillAffect affect)
        {
            var target = BattleIdentify.GetLockOnTarget(Unit, affect.casterGuid, affect.skillHitTable!);
            if (target != null) LockOnTargetGuid = target.BattleActor.Param.Guid;
            return target != null;
        }

        protected override void Undo()
        {
            LockOnTargetGuid = -1;
            Unit.ClearCurrentTarget();
        }
    }
}
