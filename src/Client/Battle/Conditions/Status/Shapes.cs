using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>The unit grows or shrinks by the product of all these.</summary>
public class Grow() : ActorCondition<Grow.Entity>(IDs.Grow)
{
    public override void OnEntered(object? data) => UpdateScale();

    public void UpdateScale()
    {
        float scale = 1;
        foreach (var entity in Entities) scale *= entity.SkillInfo.SkillValue;
        Owner.Agent.SetDesireScale(scale);
    }

    public class Entity : ValueEntity
    {
        public override string GetDescription() => $"scale : {SkillInfo.SkillValue}";

        protected override void Undo() => ((Grow)Condition).UpdateScale();
    }
}

/// <summary>The unit takes its second shape, and has no skill points when it comes back.</summary>
[Kind(Name = 9018, Sign = "mask-good")]
public class Metamorphoses() : ActorCondition<Metamorphoses.Entity>(IDs.Metamorphoses)
{
    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Nothing;

        // A result without a model stands for the way back.
        protected override bool Accepts(BattleActorSkillAffect affect)
        {
            bool change = affect.skillHitTable.GetAddResultTable() is not { } result || !string.IsNullOrWhiteSpace(result.Model);
            Unit.OnChangeModel(change);
            Unit.AnimPlayer.Play(eAniPrefix.spawn);
            if (QelDebug.Tracing) QelDebug.Log("OnMetamorphoses Start");
            return change;
        }

        protected override void Undo()
        {
            Unit.OnChangeModel(false);
            Unit.SetSkillPoint(0);
            if (QelDebug.Tracing) QelDebug.Log("OnMetamorphoses OnLeave");
        }
    }
}

/// <summary>Sets the unit's attack range; where the row names another hit, only while that one's effect is on the unit.</summary>
public class RangeChange() : ActorCondition<RangeChange.Entity>(IDs.RangeChange)
{
    public float GetChangedRange() => Entities.First?.ChangedRange ?? 0;

    public class Entity : ActorEntity
    {
        public float ChangedRange { get; private set; }

        protected override Stacking Stacks => Stacking.Never;

        public override bool OnUpdate(float deltaTime) => HasWhatItNeeds(Hit);

        protected override bool Accepts(BattleActorSkillAffect affect) => HasWhatItNeeds(affect.skillHitTable!);

        protected override void Apply(BattleActorSkillAffect affect) =>
            ChangedRange = ConditionUtil.CalcSkillHitValue(Owner, Owner, SkillInfo.SkillTable, Hit, affect.critical);

        private bool HasWhatItNeeds(SkillHitTable hit) =>
            hit.AddResultValue01 <= 0 || Condition.Machine.HasConditionEntity(hit.AddResultValue01);
    }
}
