/*
 * Restores HP, at once or in ticks, and reports heals to the battle statistics. The entities of
 * Heal and HealOverTime work out a value, scale it by the owner's heal rate and post it. RecoverHP
 * handles a heal event, raises the HP of the unit and passes the amount to Record. LinkHeal heals
 * as Heal does, but has its row checked when it begins.
 */
using BattleSystem.Events;
using Qel.Shared;
using QelNotify;

namespace BattleSystem.Conditions.Actor;

[Kind(Name = 9010, Sign = "cross-good")]
public class Heal() : ActorCondition<Heal.Entity>(IDs.Heal)
{
    /// <summary>A heal has come back from the battle's server.</summary>
    public static void RecoverHP(BattleActorDamage evt)
    {
        BattleActor? actor = BattleActorAgent.FindActor(evt.battleActorGuid), caster = BattleActorAgent.FindActor(evt.casterGUID);
        // Without the healed unit there is nothing to do, whereas a missing caster only keeps the
        // heal out of the statistics.
        if (actor == null) return;
        actor.Agent.RecoverHP(evt.damage, evt.currentHP, true, true, caster);
        // Heals that sync HP after a reconnect change the HP but aren't recorded.
        if (evt.damageType != eDamageResultType.ReconnectSyncHeal && evt.damage > 0 && caster != null) Record(caster, actor, evt.damage);
    }

    public static void Record(BattleActor healer, BattleActor healed, int amount)
    {
        var info = BattleStatisticInfo.TempInstance;
        info.actor = healer.Agent.HeroId;
        // The statistics name units by HeroId, not by guid as the events do.
        info.target = healed.Agent.HeroId;
        info.statisticType = BattleStatistic.Type.Heal;
        info.value = amount;
        info.BroadCast();
    }

    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Nothing;

        /// <summary>
        /// All the work is done in Apply, so the entity needs no time of its own.
        /// </summary>
        protected override float Duration(BattleActorSkillAffect affect) => 0;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            // SkillValue keeps the amount before the owner's heal rate; the rate goes only into
            // what is posted.
            float healValue = SkillInfo.SkillValue = ChainValue(HitValue() * affect.overlapArea, affect);
            // Less than one whole HP is neither posted nor shown.
            if (healValue < 1) return;
            PostHP((int)(healValue * ConditionUtil.CalcHealRate(Owner)), eDamageResultType.Heal);
            ShowOnce();
        }
    }
}

public class LinkHeal() : ActorCondition<LinkHeal.Entity>(IDs.LinkHeal)
{
    public class Entity : Heal.Entity
    {
        protected override void Begin() => LinkDamage.CheckRow(Hit);
    }
}

[Kind(Name = 9012)]
public class HealOverTime() : ActorCondition<HealOverTime.Entity>(IDs.HealOverTime)
{
    public override void OnEntered(object? data) => Owner.Agent.UpdateHPBar();

    /// <summary>The healing that is still to come.</summary>
    public int GetHealValue()
    {
        int sum = 0;
        foreach (var entity in Entities) sum += entity.GetTotalHealValue();
        return sum;
    }

    public class Entity : TickingEntity
    {
        /// <summary>
        /// Cuts to whole HP per tick, after the stacks: 12.5 at 3 stacks gives 37, so 4 ticks left
        /// promise 148. The heal rate isn't part of this forecast.
        /// </summary>
        public int GetHealValue() => (int)(SkillInfo.SkillValue * StackCount);
        public int GetTotalHealValue() => GetHealValue() * ActionsLeft;
        public override string GetDescription() =>
            $"healValue : {SkillInfo.SkillValue};invervalTime : {ActionIntervalTime};apply count : {ActionMaxCount}";

        protected override void Apply(BattleActorSkillAffect affect)
        {
            SkillInfo.SkillValue = ChainValue(HitValue(), affect);
            // A count of 0 in the row still gives one tick.
            Schedule(Math.Max(Hit.SkillApplyCount, 1));
        }

        protected override void Tick()
        {
            if (ActionsLeft <= 0 || BattleGame.Instance == null) return;
            ActionCount++;
            if (GetHealValue() is not (> 0 and int heal)) return;
            // The rate is read anew at each tick, so a change to it in between alters the ticks
            // that follow.
            PostHP((int)(heal * ConditionUtil.CalcHealRate(Owner)), eDamageResultType.Heal);
            ShowTick();
        }
    }
}
