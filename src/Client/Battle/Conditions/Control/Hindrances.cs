using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>Takes abilities from the unit while it lasts, by the time in its row alone.</summary>
public abstract class HindranceEntity(params ActorTag[] taken) : ActorEntity
{
    protected override Shows Look => Shows.Effect | Shows.Bar;

    protected override float Duration(BattleActorSkillAffect affect) => Hit.SkillDurationTime;

    protected override void Begin()
    {
        foreach (var ability in taken) OwnerTags.Off(ability);
    }

    protected override void Undo()
    {
        foreach (var ability in taken) OwnerTags.On(ability);
    }
}

[Kind(Traits.Harms | Traits.Holds, Name = 9024)]
public class Silence() : CrowdControlCondition<Silence.Entity>(IDs.Silence)
{
    public class Entity() : HindranceEntity(ActorTag.EnablePassiveSkill, ActorTag.EnableUltimateSkill, ActorTag.EnableActiveSkill)
    {
        protected override Stacking Stacks => Stacking.UpToOverlap;

        protected override float Duration(BattleActorSkillAffect affect) =>
            ConditionUtil.GetLeftTime(Hit.SkillDurationTime, affect.lifeTime);
    }
}

[Kind(Traits.Harms | Traits.Holds, Name = 9026)]
public class Entangle() : CrowdControlCondition<Entangle.Entity>(IDs.Entangle)
{
    public class Entity() : HindranceEntity(ActorTag.EnableMove);
}

/// <summary>The unit's normal attacks miss.</summary>
[Kind(Traits.Harms | Traits.Holds)]
public class Blind() : CrowdControlCondition<Blind.Entity>(IDs.Blind)
{
    public class Entity : HindranceEntity;
}

/// <summary>The unit fights for the other side, and so chooses a new target at the start and at the end.</summary>
[Kind(Traits.Harms | Traits.Holds, Name = 9027)]
public class MindControl() : ActorCondition<MindControl.Entity>(IDs.MindControl)
{
    public class Entity : HindranceEntity
    {
        protected override void Begin() => OwnerTags.On(ActorTag.MindControl);
        protected override void Apply(BattleActorSkillAffect affect) => Owner.Param.SetTargetGuid(BattleActor.Params.NoTarget);

        protected override void Undo()
        {
            OwnerTags.Off(ActorTag.MindControl);
            Owner.Param.SetTargetGuid(BattleActor.Params.NoTarget);
        }
    }
}

/// <summary>Slows the unit's attacks and steps.</summary>
[Kind(Traits.EndedByInvincible)]
public class Frostbite() : ActorCondition<Frostbite.Entity>(IDs.Frostbite)
{
    public class Entity : ActorEntity
    {
        private float statusValue;

        protected override Stacking Stacks => Stacking.UpToOverlap;

        public override string GetDescription() => $"status value : {statusValue} ({statusValue / EnterCount} * {EnterCount})";

        protected override void Apply(BattleActorSkillAffect affect)
        {
            Undo();
            statusValue = ChainValue(-HitValue(), affect) * EnterCount;
            Unit.BattleStatus.AddConditionStatusValue(StatusType.AttackSpeed, statusValue);
            Unit.BattleStatus.AddConditionStatusValue(StatusType.MoveSpeed, statusValue);
        }

        protected override void Undo()
        {
            Unit.BattleStatus.RemoveConditionStatusValue(StatusType.AttackSpeed, statusValue);
            Unit.BattleStatus.RemoveConditionStatusValue(StatusType.MoveSpeed, statusValue);
            statusValue = 0;
        }
    }
}

/// <summary>A unit that goes on attacking may be struck by the hit that the row names. The row's value is the chance to be
/// spared.</summary>
[Kind(Traits.EndedByInvincible | Traits.OverTime)]
public class Shock() : ActorCondition<Shock.Entity>(IDs.Shock)
{
    public bool CheckShockStun()
    {
        foreach (var entity in Entities)
            if (entity.CheckShockStun()) return true;
        return false;
    }

    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Effect | Shows.Bar;
        protected override BattleActor? Shaker => Owner;

        public bool CheckShockStun()
        {
            if (Unit.SkillManager.PrevSkill.SkillData?.SkillGroup != eSkillGroup.NormalAttack || Owner.IsTeam(BattleActor.Team.RaidBoss))
                return false;
            var caster = Caster;
            if (caster == null || !caster.IsTeam(BattleActor.Team.My | BattleActor.Team.Monster | BattleActor.Team.Spirit)) return false;
            if (SkillTypeAffecter.CheckProbability(SkillInfo.SkillTable, Hit, caster.Agent, Unit) || Hit.AddResultValue01 < 1) return false;
            Owner.Sequence_BattleActorSkillAffect(
                caster,
                SkillInfo.SkillTable,
                SkillHitTable.GetData(Hit.AddResultValue01),
                false,
                true,
                false
            );
            return true;
        }
    }
}
