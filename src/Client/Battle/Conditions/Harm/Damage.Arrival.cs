/*
 * Applies a damage event to the unit it names and lets the rest of the battle know. ApplyDamage
 * finds the target and sorts events by type: the synchronising types only set health or the raid's
 * total, and all others go to Strike. Strike changes HP first, then announces the damage or dodge,
 * and then handles either the death or the visible reaction. The HP in the event is passed along
 * with the damage, so the local unit follows the server's figures.
 */
using BattleObjectEvent;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <remarks>What happens when a damage comes back from the battle's server.</remarks>
public partial class Damage
{
    private const int SkillPointsOfKill = 1354, ChanceOfFlinching = 1733; // global values

    /// <summary>
    /// A target that is no longer found drops the event whole, whatever its type. The hit may be
    /// missing, and all later steps allow for that.
    /// </summary>
    public static void ApplyDamage(BattleActorDamage evt)
    {
        var target = BattleActorAgent.FindActor(evt.battleActorGuid);
        if (target == null) return;
        var hit = SkillHitTable.table_.FindData(evt.skillHitTableIndex);
        if (QelDebug.Tracing && target.Machine.Tag.IsOn(ActorTag.Invincible) && evt.damageType != eDamageResultType.Invincible)
            QelDebug.LogError(
                $"There is a hole in damage check (Guid: {evt.battleActorGuid}, DamageType: {evt.damageType}, Damage{evt.damage})"
            );
        // A member that isn't the referee learns from this event that its HpKeep is over. It is
        // removed by the hit's index, before the damage is applied.
        if (hit?.SkillType == IDs.HpKeep && ConditionUtil.IsMultiplay)
            (target.Machine.GetCondition(IDs.HpKeep) as HpKeep)?.RemoveCondition(hit.Index);
        switch (evt.damageType)
        {
            case eDamageResultType.ReconnectSyncDamage: Synchronise(target.Agent, evt, evt.damage); break;
            // The damage is the difference of the two fields: 1000 in damage and 900 in currentHP
            // make a blow of 100.
            case eDamageResultType.GuildRaidBossHp: Synchronise(target.Agent, evt, evt.damage - evt.currentHP); break;
            // The total only rises here; an event with a lower one, such as a late arrival,
            // changes nothing.
            case eDamageResultType.GuildRaidDamage:
                // Here the field for HP carries the total of the raid.
                if (Qel.Logics.GuildRaid.instance.CurrentDamageStack < evt.currentHP)
                    Qel.Logics.GuildRaid.instance.SetCurrentDamageStack(evt.currentHP);
                break;
            default: Strike(target, evt, hit); break;
        }
    }

    /// <summary>
    /// The unit stands in as its own attacker and there is no hit, so a correction of health needs
    /// no caster and brings no events, kill rewards or reactions.
    /// </summary>
    private static void Synchronise(ZORBattleObject unit, BattleActorDamage evt, int damage)
    {
        unit.ApplyDamage(evt.damageType, evt.critical, damage, evt.currentHP, unit, true, null, null);
        if (QelDebug.Tracing)
            QelDebug.LogError(
                $"Damage evt : damageType : {evt.damageType}, curHp : {evt.currentHP}, damage : {damage}, remainHP : {evt.damage}, agentHp : {unit.HP}"
            );
    }

    private static void Strike(BattleActor target, BattleActorDamage evt, SkillHitTable? hit)
    {
        var caster = BattleActorAgent.FindActor(evt.casterGUID);
        if (caster == null)
        {
            // Who comes back to a fight may hear of the boss's blows before the boss is there. The next one brings the health that holds.
            if (BattleGame.Instance is { IsBattleProcessAction: true })
                QelDebug.LogError($"Cannot find hero in BattleActorAgent (Guid: {evt.casterGUID})");
            return;
        }
        ZORBattleObject unit = target.Agent, attacker = caster.Agent;
        // An index of 0 means damage without a skill: it isn't a normal attack, and Announce
        // raises no damage event for it.
        var skill = evt.skillTableIndex > 0 ? SkillTable.table_.FindData(evt.skillTableIndex) : null;
        var result = hit.GetAddResultTable();
        // Once the battle is complete the server's type is overridden. The blow then no longer
        // counts as damage or dodge, though an ultimate can still move a unit that isn't dead.
        var type = Qel.Flag.IsOn(eFlag.battle_complete) ? eDamageResultType.AlreadyDeath : evt.damageType;
        // Read before ApplyDamage changes it, because the damage event reports HP before and
        // after.
        int before = unit.HP;
        unit.ApplyDamage(
            type,
            evt.critical,
            evt.damage,
            evt.currentHP,
            attacker,
            skill?.SkillGroup == (int)eSkillGroup.NormalAttack,
            hit,
            result
        );
        // Listeners hear of the blow before the kill is credited.
        Announce(unit, attacker, evt, type, before);
        if (unit.IsDead)
        {
            // The points for a kill are the global value scaled by the attacker's own rate.
            attacker.UpdateSkillPoint((int)(caster.Param.SumSkillRate * Global.Value(SkillPointsOfKill)));
            unit.LastAttackerProcess(attacker);
            ConditionUtil.SpawnDeathEffect(target, result);
            target.Param.SetKiller(attacker, evt.skillHitTableIndex);
        }
        else if (
            type == eDamageResultType.Damage
            || type != eDamageResultType.Invincible && skill?.eSkillDivision == SkillDirection.Ultimate
        )
        {
            // A clip in the result row replaces the plain flinch. Without one the unit flinches,
            // unless the hit is damage over time.
            if (result is { AnimClip.Length: > 0 })
                target.Sequence_BattleActorHitReaction(result);
            else if (hit == null || !SkillTypeAffecter.IsDamageOverTime(hit.eSkillType))
                Flinch(unit, attacker);
        }
    }

    private static void Announce(ZORBattleObject unit, ZORBattleObject attacker, BattleActorDamage evt, eDamageResultType type, int before)
    {
        if (evt.skillTableIndex > 0)
        {
            var damaged = OnDamageEvent.Pop();
            damaged.actor = unit;
            damaged.caster = attacker;
            damaged.skillTableIndex = evt.skillTableIndex;
            damaged.skillHitTableIndex = evt.skillHitTableIndex;
            (damaged.beforeHP, damaged.afterHP, damaged.isCritical) = (before, unit.HP, evt.critical);
            damaged.EventOn();
        }
        // This is the type that Strike settled on, so a dodge after the end of the battle stays
        // silent.
        if (type != eDamageResultType.Dodged) return;
        var dodged = OnDodgeEvent.Pop();
        (dodged.target, dodged.caster) = (unit, attacker);
        dodged.EventOn();
    }

    private static void Flinch(ZORBattleObject unit, ZORBattleObject attacker)
    {
        // The global value is a percentage, rolled with the attacker's random numbers. At 30 a
        // roll of 0.2 flinches and one of 0.5 doesn't; 0 never does. The voice is heard only if
        // the overlay really plays.
        if ((float)Global.Value(ChanceOfFlinching) <= attacker.Random.value * 100) return;
        if (unit.AnimPlayer.PlayOverlay(eAniPrefix.hit))
            QelSkillSound.PlaySkillVoice(unit.SkinTable!.ChaVoice, QelSkillSound.CheckHitRate(), unit.transform.Position);
    }
}
