/*
 * Holds the stateless arithmetic of conditions and the few steps by which they reach the battle.
 * Values of a hit come from SkillCalculator, fed with the caster's skill levels, and are then
 * scaled by chain, heal, status or duration rates from other conditions. Damage stays decimal
 * until ToHP makes it a whole number, and PostDamage sends it to the target's sequence instead of
 * writing HP. Most methods that accept a null caster or owner answer with a neutral value; the
 * others need a living reference.
 */
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;

namespace BattleSystem.Conditions.Actor;

/// <summary>The calculations that conditions share.</summary>
public static partial class ConditionUtil
{
    /// <summary>
    /// The same constant as the entities use, so GetLeftTime and they agree on what is endless.
    /// </summary>
    public const float UnlimitTime = FSMachine.ConditionEntity.UnlimitTime;

    /// <summary>A member of a room leaves some effects to its referee.</summary>
    public static bool IsMultiplay => Qel.Flags.MultiplayGame.Instance.IsOn() && GameServer.Instance is not { IsReferee: true };

    public static int GetSkillLevel(BattleActor caster, SkillTable skill) => caster.Agent.SkillManager.GetSkillLevel(skill.Index);

    public static int GetTreasureSkillLevel(BattleActor caster) => caster.Agent.SkillManager.GetTreasureSkillLevel();

    /// <summary>0 when the caster has left the battle.</summary>
    public static float CalcSkillHitValue(BattleActor actor, BattleActor? caster, SkillTable skill, SkillHitTable hit, bool isCritical) =>
        caster == null
            ? 0
            : SkillCalculator.GetHitValue(
                caster.Agent,
                actor.Agent,
                GetSkillLevel(caster, skill),
                GetTreasureSkillLevel(caster),
                hit,
                isCritical
            );

    /// <summary>
    /// Unlike CalcSkillHitValue it needs a caster, and it keeps the decimal that damage is worked
    /// out in.
    /// </summary>
    public static decimal CalcSkillHitDamage(BattleActor actor, BattleActor caster, SkillTable skill, SkillHitTable hit, bool isCritical) =>
        SkillCalculator.GetHitValueForDamage(
            caster.Agent,
            actor.Agent,
            GetSkillLevel(caster, skill),
            GetTreasureSkillLevel(caster),
            hit,
            isCritical
        );

    public static bool IsValidSkillHitValue(BattleActor actor, BattleActor? caster, SkillTable skill, SkillHitTable hit, bool isCritical) =>
        CalcSkillHitValue(actor, caster, skill, hit, isCritical) > 0;

    /// <summary>
    /// A positive lifeTime wins over the duration: (5, 2) gives 2, (5, 0) gives 5, and (0, 0) gives
    /// UnlimitTime.
    /// </summary>
    public static float GetLeftTime(float durationTime, float lifeTime) =>
        lifeTime > 0 ? lifeTime
        : durationTime > 0 ? durationTime
        : UnlimitTime;

    /// <summary>
    /// A row with 0 or less still allows one: (3, 0) gives 1, (3, 2) gives 2.
    /// </summary>
    public static int CalcOverlapCount(int enterCount, int overlapCount) => Math.Min(enterCount, Math.Max(overlapCount, 1));

    public static float GetCalcChainValue(float value, SkillHitTable hit, int chainNumber) => value * ChainFactor(hit, chainNumber);

    /// <summary>
    /// The factor is converted to decimal only when it raises the damage. 100 at chain number 2
    /// with a ComboValue2 of 1.5 becomes 150.
    /// </summary>
    public static decimal GetCalcChainValueForDamage(decimal damage, SkillHitTable hit, int chainNumber) =>
        ChainFactor(hit, chainNumber) is > 1 and float factor ? damage * (decimal)factor : damage;

    /// <summary>
    /// Immunity beats every increase. Otherwise the rates add up around 1: 0.2 more and 0.5 less
    /// give 0.7, and a sum below 0 counts as 0, so healing never turns into harm.
    /// </summary>
    public static float CalcHealRate(BattleActor owner) =>
        Heal_Immune.IsHaveHealImmune(owner)
            ? 0
            : Math.Max(0, 1 + Increase_Heal.GetIncreaseHealRate(owner) - Decrease_Heal.GetDecreaseHealRate(owner));

    /// <summary>
    /// Caps the value at a percentage of the owner's origin status. With a status of 1000 and an
    /// AddResultValue01 of 30, a value of 450 becomes 300, while 200 stays. Without an owner there
    /// is no cap.
    /// </summary>
    public static float CalcStatusTakerValue(BattleActor? owner, SkillHitTable hit, float statusValue) =>
        owner == null
            ? statusValue
            : Math.Min(owner.Agent.BattleStatus.GetOriginStatus(hit.eStatusType) * hit.AddResultValue01 * 0.01f, statusValue);

    /// <summary>
    /// Takes a percentage of the status as GetStatusValue gives it, not of the origin status: 20
    /// percent of 500 is 100.
    /// </summary>
    public static float ClacStatusGiverValue(BattleActor? owner, SkillHitTable hit, float percent)
    {
        if (owner == null) return 0;
        float status = owner.Agent.BattleStatus.GetStatusValue(hit.eStatusType), value = percent * 0.01f * status;
        if (QelDebug.Tracing)
            QelDebug.LogError($"<color=megenta>StatusGiver.Get</color>() (Unit: {owner.Agent.UnitTable!.Index}, Percent: {percent}, "
                + $"StatueType: {hit.eStatusType}, TargetTotalStatus: {status}, GetRealValue: {value})");
        return value;
    }

    /// <summary>Above 1 an effect runs out sooner, below 1 later.</summary>
    public static float GetDurationRate(BattleActor actor, int skillType) =>
        DurationDownRate.GetDurationDownRate(actor, skillType) - DurationUpRate.GetDurationUpRate(actor, skillType) + 1;

    /// <summary>
    /// The two rates change sides with the direction of the effect. A buff rate of 0.3 and a debuff
    /// rate of 0.1 give 0.8 for a status that goes up and 1.2 for one that goes down.
    /// </summary>
    public static float GetBuffDebuffDurationRate(BattleActor actor, bool isStatusUp)
    {
        float buff = BuffDurationRate01.GetBuffDurationRate(actor), debuff = DebuffDurationRate01.GetDebuffDurationRate(actor);
        return (isStatusUp ? debuff - buff : buff - debuff) + 1;
    }

    /// <summary>The hit that follows where its row asks for a circumstance; 0 when none does.</summary>
    public static int GetCheckConditionAddSkillHitIndex(
        SkillHitTable followUp,
        BattleActor target,
        BattleActor caster,
        BattleActorSkillAffect affect
    )
    {
        // For a critical hit the row itself follows. For lost HP the row only leads to a list,
        // from which another row may be chosen.
        if (followUp.eConditionType == ConditionType.Critical_Hit) return affect.critical ? followUp.Index : 0;
        if (followUp.eConditionType != ConditionType.Self_LostHP_Rate) return 0;
        if (caster.Agent.SkillManager.GetConditionCheckSkillHitList(followUp.Index) is not { } candidates) return 0;
        // The first candidate with a value above 0 wins, so the order of the list matters. The
        // affect must carry its skill here.
        foreach (var hit in candidates)
            if (IsValidSkillHitValue(target, caster, affect.skillTable!, hit, false)) return hit.Index;
        return 0;
    }

    /// <summary>Forces the action that belongs to a condition; false for a condition that has none.</summary>
    public static bool DoSkillReaction(FSMachine.Machine machine, int conditionId, int hitTableIndex, int casterGuid)
    {
        // The id is read as a skill type, and the Kind at the condition's class names the action.
        int action = ConditionFactory.KindOf((SkillType)conditionId).Reaction;
        if (action == ActionId.None) return false;
        var reaction = BattleActorSkillReaction.Pop();
        (reaction.actionId, reaction.casterGuid, reaction.skillHitTableIndex) = (action, casterGuid, hitTableIndex);
        // The machine gets the reaction before it is destroyed; the other way round it would act
        // on an object already given up.
        machine.ImmediatelyAction(action, reaction, force: true);
        reaction.Destroy();
        return true;
    }

    /// <summary>HP changes only by way of the battle's server.</summary>
    public static void PostDamage(
        BattleActor target,
        int casterGuid,
        int amount,
        int skillIndex,
        int hitIndex,
        eDamageResultType type,
        bool critical
    ) =>
        target.Sequence_BattleActorDamage(
            casterGuid,
            amount,
            -1,
            skillIndex,
            hitIndex,
            type,
            critical,
            GameServer.Instance?.GetDicKey() ?? 0
        );

    /// <summary>After the unit's maximum has changed: HP never stands above it.</summary>
    public static void FitHP(ZORBattleObject unit, int gained)
    {
        // The gain comes after the new maximum is in place, and the bar is drawn last so that it
        // shows the new HP.
        unit.HP += gained;
        unit.UpdateHPBar();
    }

    /// <summary>Whole hit points, as many as a number can hold.</summary>
    public static int ToHP(decimal amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);

    /// <summary>
    /// A chain value never weakens a hit: a ComboValue2 of 0.8 counts as 1, as does a chain number
    /// other than 2 or 3.
    /// </summary>
    private static float ChainFactor(SkillHitTable hit, int chainNumber) =>
        Math.Max(1, chainNumber switch { 2 => hit.ComboValue2, 3 => hit.ComboValue3, _ => 1 });
}
