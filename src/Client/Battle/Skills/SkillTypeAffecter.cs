/*
 * Carries a landed hit from its event to its effects. OnSkillAffect finds the caster;
 * OnSkillHitAffect then asks the pre-process whether a condition may begin, announces the landing,
 * begins the condition on the unit that ReceiverOf picks, and lets the post-process pass the added
 * hit on. One event object goes through all these steps and its skillHitTable is overwritten on
 * the way, so the condition has to begin before the post-process runs. OnSkillRevoke goes the
 * other way and ends conditions by the same pair of type and index under which they began.
 */
using BattleObjectEvent;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using BattleSystem.Events;
using BattleSystem.Tags.Actor;
using Qel.Helpers;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

/// <summary>Turns a hit into a condition on the right unit and sends the hit after it on its way. The hit's type is the condition, its
/// index the key in it.</summary>
public static partial class SkillTypeAffecter
{
    /// <summary>
    /// Upper end of the roll in CheckProbability, so a hit value of 2500 stands for a chance of
    /// about a quarter.
    /// </summary>
    private const int Certain = 10000;

    /// <summary>
    /// Drops an event that lacks its tables or whose caster can't be found, and with it the hits
    /// that would have followed.
    /// </summary>
    public static void OnSkillAffect(BattleActor? actor, BattleActorSkillAffect? evt)
    {
        if (actor == null || evt?.skillTable == null || evt.skillHitTable == null) return;
        var caster = BattleActorAgent.FindActor(evt.casterGuid);
        if (caster != null) OnSkillHitAffect(actor, caster, evt);
    }

    /// <summary>
    /// Both tables of the event must be set here, because the steps below read them without a check
    /// of their own.
    /// </summary>
    public static void OnSkillHitAffect(BattleActor target, BattleActor caster, BattleActorSkillAffect evt)
    {
        var hit = evt.skillHitTable!;
        bool isApplyCondition = SkillAffectPreProcess(target, caster, evt);

        var landed = OnSkillHitEvent.Pop();
        landed.target = target.Agent;
        landed.caster = caster.Agent;
        landed.skillHitTableIndex = hit.Index;
        landed.skillType = hit.eSkillType;
        landed.EventOn();

        // Without a receiver no condition begins, yet the chain goes on: a hit meant for enemies
        // that lands on an ally can still pass on its added hit.
        if (isApplyCondition && ReceiverOf(target, caster, evt) is { } receiver) ConditionOn(receiver, caster, evt);
        SkillAffectPostProcess(target, caster, evt);
    }

    /// <summary>Whether the hit may become a condition. One that may not still counts as landed and passes its added hit on.</summary>
    public static bool SkillAffectPreProcess(BattleActor target, BattleActor caster, BattleActorSkillAffect evt)
    {
        var hit = evt.skillHitTable!;
        // A hit aimed at Self is tested against the caster's tags, not those of the unit it landed
        // on.
        var tested = AimedAt(hit, target, caster);
        if (hit.eSkillType == SkillType.Probability || (IsReactionType(hit.eSkillType) && !CanReact(tested))) return false;
        // With the RaidBossImmune tag on, a StatusDown of MoveSpeed is refused here, while Focus
        // gets through.
        return !(tested.Machine.Tag.IsOn(ActorTag.RaidBossImmune) && IsRaidBossImmuneType(hit.eSkillType, hit.eStatusType));
    }

    public static void SkillAffectPostProcess(BattleActor target, BattleActor caster, BattleActorSkillAffect evt)
    {
        var hit = evt.skillHitTable!;
        // The tags are read anew after the condition had its chance to begin, so this answer need
        // not match the one in the pre-process.
        if (IsReactionType(hit.eSkillType) && CanReact(target)) target.Param.SetConditionKeyForReaction(0);
        if (ChainsByItself(hit.eSkillType)) return;
        if (hit.eSkillType == SkillType.ConditionCheck)
        {
            // The test is run here, when its row is applied; if it yields no row, the chain ends.
            if (SkillHelper.GetSkillHitTable(ConditionUtil.GetCheckConditionAddSkillHitIndex(hit, target, caster, evt)) is not { } branch)
                return;
            // The event has to hold the new row before Resolve runs, which compares the added
            // hit's index with the one in the event.
            evt.skillHitTable = hit = branch;
        }

        if (hit.GetAddHitTable() is not { } added || AddedHitLoops.IsClosedBy(evt.skillTable!, hit)) return;
        // The added hit's own target decides who gets it, so a hit on an enemy can be followed by
        // one on the caster.
        var receiver = AimedAt(added, target, caster);
        if (Resolve(added, receiver, caster, evt) is not { } next) return;
        evt.skillHitTable = next;
        receiver.Sequence_BattleActorSkillAffect(caster, evt.skillTable, next, evt.critical, evt.isMainTarget, evt.Flash);
    }

    /// <summary>Sends an added hit on, and skips along the chain past those to which their receiver is immune.</summary>
    public static void CheckNextAddHit(int skillHitIndex, BattleActor target, BattleActor caster, BattleActorSkillAffect evt)
    {
        // Each round posts one row and takes the index to try next from that call. The loop ends
        // when the index has no row or Resolve gives none.
        while (SkillHelper.GetSkillHitTable(skillHitIndex) is { } added && Resolve(added, target, caster, evt) is { } next)
        {
            // A test row goes to the target even if it is aimed at Self, since the test itself
            // looks at both target and caster.
            var receiver = next.eSkillType == SkillType.ConditionCheck ? target : AimedAt(next, target, caster);
            evt.skillHitTable = next;
            skillHitIndex = receiver.Sequence_BattleActorSkillAffectNext(
                caster, evt.skillTable, next, evt.critical, evt.isMainTarget, evt.Flash);
            // Asked after posting, so the hit that closes a loop is still sent once.
            if (AddedHitLoops.IsClosedBy(evt.skillTable!, next)) return;
        }
    }

    /// <summary>The hit's value is its chance in ten-thousandths.</summary>
    public static bool CheckProbability(SkillTable skillTable, SkillHitTable hit, ZORBattleObject caster, ZORBattleObject target)
    {
        var skills = caster.SkillManager;
        float chance = SkillCalculator.GetSkillHitBaseValue(
            hit,
            skills.GetSkillLevel(skillTable.Index),
            skills.GetTreasureSkillLevel(),
            caster.Rank,
            caster.Status,
            target.Status
        );
        // The comparison is strict: a chance of 0 fails on every roll, and one of 2500 succeeds on
        // 0 to 2499.
        return chance > caster.Random.Range(0, Certain);
    }

    /// <summary>Takes the listed skills off the target, as many as the hit may remove.</summary>
    public static void RemoveConditions(BattleActor target, SkillHitTable hit, List<RemoveConditionData>? removals)
    {
        if (removals == null) return;
        // A count of zero or less sets no limit. With a count of 2 and five entries, the last
        // three are cut from the caller's own list.
        if (hit.SkillApplyCount > 0 && removals.Count > hit.SkillApplyCount)
            removals.RemoveRange(hit.SkillApplyCount, removals.Count - hit.SkillApplyCount);

        var result = hit.GetAddResultTable();
        ConditionUtil.ShowResultOnce(target, result);
        // Without a model or a spine bone the sound comes from the unit's own position.
        var spine = target.Agent.ModelData == null ? null : target.Agent.ModelData[eModelBone.Bip001_Spine];
        ConditionUtil.PlaySkillSound(result, (spine == null ? target.Transform : spine).Position);
        foreach (var removal in removals)
            target.Sequence_BattleActorSkillRevoke(SkillTable.GetData(removal.SkillIndex), removal.HitSequence, hit.Index);
    }

    public static void OnSkillRevoke(BattleActor? actor, BattleActorSkillRevoke? evt)
    {
        if (evt?.skillTable != null) OnSkillRevoke(actor, evt.skillTable.Index, evt.hitSequence);
    }

    /// <summary>Ends the conditions of one hit sequence of a skill, or of all for a negative sequence.</summary>
    public static void OnSkillRevoke(BattleActor? actor, int skillIndex, int hitSequence)
    {
        if (actor == null || SkillSystem.SkillData.TableDataOf(skillIndex) is not { } data) return;
        for (int sequence = 0; sequence < SkillSystem.SkillData.HitSequenceCount; sequence++)
        {
            // A sequence of 1 lets just that chain through, a negative one lets all through, and
            // one past HitSequenceCount matches nothing.
            if ((hitSequence >= 0 && sequence != hitSequence) || data.GetSkillHitChain(sequence) is not { } chain) continue;
            foreach (var hit in chain) actor.Machine.ConditionOff(hit.SkillType, hit.Index);
        }
    }

    /// <summary>Whether anything can take its body over now.</summary>
    internal static bool CanReact(BattleActor actor) =>
        actor.Machine.Tag.IsOn(ActorTag.EnableReaction) && !actor.Machine.Tag.IsOn(ActorTag.EnableSkillProtect);

    /// <summary>
    /// Looks at Self alone. ReceiverOf has wider rules for who holds the condition.
    /// </summary>
    private static BattleActor AimedAt(SkillHitTable hit, BattleActor target, BattleActor caster) =>
        hit.eSkillTarget == SkillTarget.Self ? caster : target;

    /// <summary>
    /// Picks who holds the condition, or null for nobody. The order matters: movement types are
    /// settled first, whatever their target says, and the sides are compared last.
    /// </summary>
    private static BattleActor? ReceiverOf(BattleActor target, BattleActor caster, BattleActorSkillAffect evt)
    {
        var hit = evt.skillHitTable!;
        // These types go on the caster; a negative duration means that no condition begins.
        if (CheckMovePointType(hit)) return CheckApplyEscape(hit) ? caster : null;
        // The range relies on the order of the SkillTarget values, so a value inserted between
        // FrontLine and AbsBackLine would also choose the caster.
        if (hit.eSkillTarget is SkillTarget.Self or (>= SkillTarget.FrontLine and <= SkillTarget.AbsBackLine)) return caster;
        if (hit.eSkillType is SkillType.GroundSkill or SkillType.WorldGroundSkill or SkillType.Gravity) return caster;

        bool sideFits = BattleActorAgent.CheckAgressive(caster, target)
            ? hit.eSkillTarget == SkillTarget.Enemy
            : hit.eSkillTarget is SkillTarget.Ally or SkillTarget.Party or SkillTarget.Ally_SelfExcept or SkillTarget.Party_Selfexcept;
        // The isIgnoreIFF flag overrides a side that doesn't fit, but none of the caster cases
        // above.
        return sideFits || evt.isIgnoreIFF ? target : null;
    }

    private static void ConditionOn(BattleActor receiver, BattleActor caster, BattleActorSkillAffect evt)
    {
        var hit = evt.skillHitTable!;
        // When the machine returns no condition, its start is neither announced nor shown.
        if (receiver.Machine.ConditionOn(hit.SkillType, hit.Index, evt) is not { } condition) return;

        var started = OnConditionOnEvent.Pop();
        started.actor = receiver.Agent;
        started.caster = caster.Agent;
        started.skillTableIndex = evt.skillTable!.Index;
        started.skillHitTableIndex = hit.Index;
        started.overlapCount = condition.EntityList?.Find(hit.Index)?.EnterCount ?? 0;
        started.EventOn();
        ConditionUtil.ShowConditionDesc(receiver.Agent, hit.GetAddResultTable());
    }

    /// <summary>The row to post for an added hit; none when its draw or test gives nothing, or the hit that is being applied.</summary>
    private static SkillHitTable? Resolve(SkillHitTable added, BattleActor tested, BattleActor caster, BattleActorSkillAffect evt)
    {
        // A draw is made here and replaces the row: if MultiProbability draws 41, row 41 is
        // posted. A test is run just to see whether it yields anything.
        int index = added.eSkillType switch
        {
            SkillType.MultiProbability => caster.Agent.SkillManager.GetMultiProbabilitySkill(added.AddResultValue01),
            SkillType.ConditionCheck => ConditionUtil.GetCheckConditionAddSkillHitIndex(added, tested, caster, evt),
            _ => added.Index,
        };
        // An index equal to that of the event's current hit would make the hit follow itself.
        if (index < 1 || index == evt.skillHitTable?.Index) return null;
        // A test is made again when its row is applied.
        return added.eSkillType == SkillType.MultiProbability ? SkillHelper.GetSkillHitTable(index) : added;
    }
}
