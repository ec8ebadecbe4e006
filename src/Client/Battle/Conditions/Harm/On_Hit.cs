using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>Charges that the unit's next blow uses up, each adding the value of the hit that its row names.</summary>
[Kind(Name = 9009)]
public class On_Hit() : ActorCondition<On_Hit.Entity>(IDs.On_Hit)
{
    protected override Entering Enters => Entering.AlwaysNew;

    public decimal GetOnHitDamage(BattleActor target)
    {
        decimal sum = 0;
        foreach (var entity in Entities) sum += entity.GetOnHitDamage(target);
        EntityList!.CountOffAll(1);
        return sum;
    }

    public class Entity : ActorEntity
    {
        public decimal GetOnHitDamage(BattleActor target) =>
            Hit.AddResultValue01 >= 0 && SkillHitTable.table_.FindData(Hit.AddResultValue01) is { } bonus
                ? ConditionUtil.CalcSkillHitDamage(target, Owner, SkillInfo.SkillTable, bonus, false)
                : 0;

        protected override float Duration(BattleActorSkillAffect affect) => UnlimitTime;
    }
}
