/*
 * Answers whether a new hit is to be kept off a unit. The entities change nothing on the unit:
 * their presence is the immunity, and the static CheckImmune methods look for them on its machine.
 * Immune compares the hit's skill type with the list from the row, while Buff_Immune and
 * Debuff_Immune go by the buff class of the hit. Each check answers false for a null hit.
 */
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>Keeps new hits away; what runs already stays.</summary>
public abstract class ImmunityEntity : ActorEntity
{
    protected override Shows Look => Shows.Effect | Shows.Timer;
    protected override Stacking Stacks => Stacking.UpToOverlap;
}

/// <summary>Against the skill types that its row lists.</summary>
public class Immune() : ActorCondition<Immune.Entity>(IDs.Immune)
{
    public static bool CheckImmune(BattleActor owner, SkillHitTable? hit)
    {
        // One entity that lists the type is enough; the lists of several entities add up.
        foreach (var entity in On(owner.Machine, IDs.Immune))
            if (hit != null && entity.ImmuneIDs.Contains(hit.SkillType)) return true;
        return false;
    }

    public class Entity : ImmunityEntity
    {
        public List<int> ImmuneIDs { get; private set; } = [];

        /// <summary>
        /// The list is read from the row once, when the entity begins, so that the checks need not
        /// parse it for each hit.
        /// </summary>
        protected override void Begin() => ImmuneIDs = ConditionUtil.GetImmuneIDs(Hit.Immune);
    }
}

[Kind(Sign = "lock-bad")]
public class Buff_Immune() : ActorCondition<Buff_Immune.Entity>(IDs.Buff_Immune)
{
    /// <summary>
    /// Both buff classes are blocked, and a single running entity suffices. A null hit matches
    /// neither class, so the machine is not searched.
    /// </summary>
    public static bool CheckImmune(BattleActor owner, SkillHitTable? hit) =>
        hit?.eBuffType is BuffType.Buff or BuffType.Buff_RemoveImmune && On(owner.Machine, IDs.Buff_Immune).First != null;

    public class Entity : ImmunityEntity;
}

public class Debuff_Immune() : ActorCondition<Debuff_Immune.Entity>(IDs.Debuff_Immune)
{
    public static bool CheckImmune(BattleActor owner, SkillHitTable? hit) =>
        hit?.eBuffType is BuffType.DeBuff or BuffType.Debuff_RemoveImmune && On(owner.Machine, IDs.Debuff_Immune).First != null;

    public class Entity : ImmunityEntity
    {
        private const int WatchedHero = 50;

        /// <summary>
        /// Only writes a trace for one watched hero; the immunity does not depend on it.
        /// </summary>
        protected override void Apply(BattleActorSkillAffect affect)
        {
            if (QelDebug.Tracing && Owner.IsTeam(BattleActor.Team.Hero) && Unit.UnitTable is { Index: WatchedHero } row)
                QelDebug.LogError(
                    $"<color=white>Debuff_Immune</color>.OnEnter() (Unit: {row.Index}, Name: {row.Name.zorLevelString()}, SkillHitIndex: {Hit.Index}, "
                        + $"Count: {EnterCount})"
                );
        }
    }
}
