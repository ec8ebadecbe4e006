using BattleSystem;
using BattleSystem.Conditions.Actor;
using Qel.Shared;

namespace Referee.Inside;

/// <summary>What runs on the units. Members work that out from the hits, so one who has missed some must be told.</summary>
internal static class EffectList
{
    /// <summary>A line for each effect, and one that names no unit, as there may be none.</summary>
    public static List<DeathMatchSyncInfo> Lines(IEnumerable<BattleActor> units) =>
    [
        .. from unit in units
           where !unit.Has(BattleSystem.Tags.Actor.IDs.IsDead)
           from effect in unit.ConditionStatus.skillAffectList
           where SkillTypeAffecter.CanBeginLate(effect.SkillHitTable.eSkillType) && effect.ConditionEntity.LifeTime > 0
           select LineOf(unit, effect),
        new() { Type = unchecked((sbyte)SyncType.Effect) },
    ];

    private static DeathMatchSyncInfo LineOf(BattleActor unit, IActorSkillInfo effect) => new()
    {
        Type = unchecked((sbyte)SyncType.Effect), OwnerGuid = effect.Caster, TargetGuid = unit.Guid,
        IntParam1 = effect.SkillIndex, IntParam2 = effect.SkillHitIndex,
        IntParam3 = ConditionUtil.CalcOverlapCount(effect.ConditionEntity.EnterCount, effect.SkillHitTable.SkillOverlap),
        FloatParam1 = effect.ConditionEntity.LifeTime, FloatParam2 = (effect.ConditionEntity as Protect.Entity)?.ProtectValue ?? 0,
        BoolParam2 = effect.IsCritical,
    };
}
