/*
 * Supplies the HP floor and keeps the sum of the damage held back by it. Callers read the floor,
 * report withheld damage through AccumDamage and can end an effect by its hit index. The sum
 * belongs to the condition, so its entities share it, and the first one to end empties it.
 */
namespace BattleSystem.Conditions.Actor;

/// <summary>HP doesn't fall below a share of its maximum. What is held back may be dealt when the effect ends.</summary>
public class HpKeep() : ActorCondition<HpKeep.Entity>(IDs.HpKeep)
{
    public float accumDamage { get; private set; }

    /// <summary>In percent.</summary>
    public float GetKeepHpMinRate()
    {
        float rate = 0;
        // The last entity in the list wins, not the highest rate; without entities the floor is 0.
        foreach (var entity in Entities) rate = entity.HPKeepMinRate;
        return rate;
    }

    public void AccumDamage(float damage) => accumDamage += damage;
    public void RemoveCondition(int skillHitIndex) => OnLeave(skillHitIndex);

    public override void OnDestroy()
    {
        // Cleared first, so that an Undo set off by the base call finds nothing left to deal.
        accumDamage = 0;
        base.OnDestroy();
    }

    public class Entity : ActorEntity
    {
        public float HPKeepMinRate => Hit.AddResultValue01;

        private bool DealsWithheld => Hit.AddResultValue02 == 1;

        protected override void Undo()
        {
            var keep = (HpKeep)Condition;
            int damage = (int)keep.accumDamage;
            // Emptied before the checks below, so the sum is dropped even when it isn't dealt, and
            // no later entity can deal it again.
            keep.accumDamage = 0;
            var caster = Caster;
            if (!DealsWithheld || ConditionUtil.IsMultiplay || caster == null) return;
            var type = Unit.GetDamageType(ref damage, caster.Agent, false, false);
            PostHP(damage, type);
        }
    }
}
