/*
 * Deals damage in scheduled ticks and tells how much of it is still to come. An entity fixes its
 * damage per stack when the effect is applied and schedules its ticks; each tick then posts the
 * damage and lets the caster draw HP from it. Burn, Poison and Bleed differ only in their id and
 * traits, while DOT_HpSuction brings an entity of its own that heals the caster a second time.
 */
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>Damage in ticks; each stack adds its share to every tick.</summary>
[Kind(Traits.Harms | Traits.OverTime, Name = 9007)]
public class DamageOverTime(int id) : ActorCondition<DamageOverTime.Entity>(id)
{
    public DamageOverTime() : this(IDs.DamageOverTime) { }

    public override void OnEntered(object? data) => Owner.Agent.UpdateHPBar();

    /// <summary>The damage that is still to come.</summary>
    public int GetDamage()
    {
        int sum = 0;
        foreach (var entity in Entities) sum += entity.GetTotalDamage();
        return sum;
    }

    public class Entity : TickingEntity
    {
        public float DamageValue => SkillInfo.SkillValue;

        public int GetDamage() => (int)MathF.Floor(DamageValue * StackCount);
        /// <summary>
        /// Rounds per tick before multiplying, as the ticks do: 2.6 at 3 stacks is 7 a tick, so 4
        /// ticks left make 28, not 31.
        /// </summary>
        public int GetTotalDamage() => GetDamage() * ActionsLeft;
        public override string GetDescription() =>
            $"damageValue : {DamageValue};invervalTime : {ActionIntervalTime};apply count : {ActionMaxCount}";

        protected override void Apply(BattleActorSkillAffect affect)
        {
            // A critical hit is worked into the value here, so it holds for all the ticks.
            SkillInfo.SkillValue = ChainValue(HitValue(affect.critical), affect);
            Schedule(Hit.SkillApplyCount);
        }

        protected override void Tick()
        {
            int damage = GetDamage();
            if (BattleGame.Instance == null || ActionsLeft <= 0 || damage < 1) return;
            // Counted before the caster is looked up, so a tick whose caster is gone is used up
            // without damage.
            ActionCount++;
            var caster = Caster;
            if (caster == null) return;
            // Takes the damage by reference, so it has to run before the amount is posted and
            // drained from.
            var type = Unit.GetDamageType(ref damage, caster.Agent, false, false);
            PostHP(damage, type);
            CheckHpSuction(caster, damage);
            ShowTick();
        }

        protected virtual void CheckHpSuction(BattleActor caster, int damage)
        {
            if (damage > 0) HpSuction.ProcessHpSuction(caster, damage);
        }
    }
}

[Kind(Traits.EndedByInvincible | Traits.OverTime)]
public class Burn() : DamageOverTime(IDs.Burn);

[Kind(Traits.EndedByInvincible | Traits.OverTime)]
public class Poison() : DamageOverTime(IDs.Poison);

[Kind(Traits.EndedByInvincible | Traits.OverTime)]
public class Bleed() : DamageOverTime(IDs.Bleed);

/// <summary>Each tick heals the caster by a share.</summary>
public class DOT_HpSuction : DamageOverTime
{
    /// <summary>
    /// The base class is typed to its own Entity, so the list is replaced to hold the kind that
    /// overrides CheckHpSuction.
    /// </summary>
    public DOT_HpSuction() : base(IDs.DOT_HpSuction) => EntityList = new FSMachine.ConditionEntityList<DOT_HpSuction_Entity>();

    public class DOT_HpSuction_Entity : Entity
    {
        protected override void CheckHpSuction(BattleActor caster, int damage)
        {
            // Covers the HpSuction effects that the caster carries; the share from this hit's own
            // row comes on top.
            base.CheckHpSuction(caster, damage);
            HpSuction.PostShareOfHit(caster, Hit, damage);
        }
    }
}
