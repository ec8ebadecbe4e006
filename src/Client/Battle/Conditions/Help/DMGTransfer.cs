using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>The caster guards the unit: he takes a share of each blow against it, for as long as he fights.</summary>
[Kind(Sign = "shield-good")]
public class DMGTransfer() : ActorCondition<DMGTransfer.Entity>(IDs.DMGTransfer)
{
    /// <summary>Every guardian takes his share of the whole; the unit is spared only the largest share.</summary>
    /// <param name="attackerGuid">As the hit names him: an attacker who has left the field meanwhile doesn't know his own any more.</param>
    public static void ProcessDamageTransfer(
        BattleActor damaged,
        BattleActor attacker,
        int attackerGuid,
        int skillIndex,
        int hitIndex,
        eDamageResultType type,
        bool critical,
        ref int damage
    )
    {
        var entities = On(damaged.Machine, IDs.DMGTransfer);
        float remaining = 1;
        foreach (var entity in entities)
        {
            var guardian = entity.CastActor;
            if (guardian == null || guardian == damaged || !IsFirstOfGuardian(entities, entity, out float rate)) continue;
            // The blow has been doubled already where it is critical.
            var hit = SkillHitTable.GetData(hitIndex);
            float share = SkillCalculator.GetHitValue(attacker.Agent, guardian.Agent, rate * damage, hit, critical: false);
            ConditionUtil.PostDamage(guardian, attackerGuid, (int)share, skillIndex, hitIndex, type, critical);
            remaining = Math.Min(remaining, 1 - rate);
        }
        if (remaining < 1) damage = (int)((decimal)remaining * damage);
    }

    /// <param name="rate">The highest among that guardian's entities.</param>
    private static bool IsFirstOfGuardian(EntitiesOf<Entity> entities, Entity entity, out float rate)
    {
        Entity? first = null;
        rate = entity.TransRate_;
        foreach (var other in entities)
        {
            if (other.SkillInfo.Caster != entity.SkillInfo.Caster) continue;
            first ??= other;
            rate = Math.Max(rate, other.TransRate_);
        }
        return first == entity;
    }

    public class Entity : ActorEntity
    {
        public BattleActor? CastActor => Caster;
        public float TransRate_ { get; private set; }

        protected override Stacking Stacks => Stacking.Never;

        public override bool OnUpdate(float deltaTime) => IsFighting(Caster);

        protected override void Apply(BattleActorSkillAffect affect) =>
            TransRate_ = Math.Min(1, SkillCalculator.GetSkillHitBaseValue(Hit, 1, 1, 0, (IStatus?)null, null) / 100);
    }
}
