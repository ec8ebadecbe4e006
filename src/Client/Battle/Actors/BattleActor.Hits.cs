using BattleSystem.Conditions.Actor;
using BattleSystem.Events;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace BattleSystem;

// Hits of skills on their way to this actor.
public partial class BattleActor
{
    private const int NoHit = -1;
    private const int FallbackRow = 1; // what the tables answer for an index that they lack

    public void Sequence_BattleActorSkillAffect(BattleActor caster, SkillTable? skillTable, SkillHitTable? skillHitTable, bool isCritical,
        bool isMainTarget, bool saveOriginStatus) =>
        Sequence_BattleActorSkillAffect(
            caster, skillTable, skillHitTable, isCritical, isMainTarget, HitFlash.At(default), 1, saveOriginStatus);

    public void Sequence_BattleActorSkillAffect(BattleActor caster, SkillTable? skillTable, SkillHitTable? skillHitTable, bool isCritical,
        bool isMainTarget, HitFlash flash, int overlapArea = 1, bool saveOriginStatus = false)
    {
        if (!Reaches(caster, skillTable, skillHitTable)) return;
        var evt = HitOf(caster, skillTable!, skillHitTable!, isCritical, isMainTarget, flash, onlyEnabledChains: true);
        (evt.overlapArea, evt.saveOriginStatus) = (overlapArea, saveOriginStatus);
        if (!IsImmuneTo(skillHitTable!))
        {
            Post(evt);
            return;
        }
        // What was to follow the hit still comes.
        SkillTypeAffecter.CheckNextAddHit(FollowerOf(skillHitTable!), this, caster, evt);
        evt.Destroy();
    }

    /// <returns>The hit to try instead when the actor is immune to this one, else -1.</returns>
    public int Sequence_BattleActorSkillAffectNext(BattleActor caster, SkillTable? skillTable, SkillHitTable? skillHitTable,
        bool isCritical, bool isMainTarget, HitFlash flash)
    {
        if (!Reaches(caster, skillTable, skillHitTable)) return NoHit;
        if (IsImmuneTo(skillHitTable!)) return FollowerOf(skillHitTable!);
        Post(HitOf(caster, skillTable!, skillHitTable!, isCritical, isMainTarget, flash, onlyEnabledChains: false));
        return NoHit;
    }

    public void Sequence_BattleActorSkillRevoke(SkillTable? skillTable, int hitSequence = -1, int ownerSkillHit = 0)
    {
        var evt = BattleActorSkillRevoke.Pop();
        (evt.skillTable, evt.hitSequence, evt.ownerSkillHit) = (skillTable, hitSequence, ownerSkillHit);
        Post(evt);
    }

    private bool Reaches(BattleActor caster, SkillTable? skill, SkillHitTable? hit)
    {
        if (skill == null) return Refuse("skillTable is null");
        if (hit == null) return Refuse("skillHitTable is null");
        if (skill.Index == FallbackRow || hit.Index == FallbackRow)
        {
            QelDebug.LogError($"caster : {caster}");
            QelDebug.LogError($"skillTable Index : {skill.Index}");
            QelDebug.LogError($"skillHitTable Index : {hit.Index}");
        }
        if (Has(ActorTag.Invincible) && (!Has(ActorTag.Battle) || SkillTypeAffecter.IsNegativeType(hit.eSkillType))) return false;
        if (hit.eSkillType == SkillType.Probability && !SkillTypeAffecter.CheckProbability(skill, hit, caster.Agent, Agent)) return false;
        return caster.Agent != null || Refuse("caster.Agent.SkillManager is null");

        static bool Refuse(string why)
        {
            QelDebug.LogError(why);
            return false;
        }
    }

    private bool IsImmuneTo(SkillHitTable hit) =>
        Immune.CheckImmune(this, hit) || Debuff_Immune.CheckImmune(this, hit) || Buff_Immune.CheckImmune(this, hit);

    /// <summary>What comes in place of a hit that is warded off. What its condition would have dealt out is warded off with it.</summary>
    private static int FollowerOf(SkillHitTable hit) => SkillTypeAffecter.ChainsByItself(hit.eSkillType) ? NoHit : hit.AddSkillHit;

    private static BattleActorSkillAffect HitOf(BattleActor caster, SkillTable skill, SkillHitTable hit, bool isCritical, bool isMainTarget,
        HitFlash flash, bool onlyEnabledChains)
    {
        var skills = caster.SkillManager;
        var evt = BattleActorSkillAffect.Pop();
        (evt.casterGuid, evt.skillTable, evt.skillHitTable) = (caster.Guid, skill, hit);
        (evt.hitPoint, evt.hitColor, evt.hitMethodType) = flash;
        evt.isMainTarget = isMainTarget;
        evt.critical = hit.eReferenceType switch
        {
            ReferenceType.AppDefNoCri or ReferenceType.NoAppDefNoCri => false,
            ReferenceType.AppDefCri or ReferenceType.NoAppDefCri => true,
            _ => isCritical,
        };
        evt.isMissed = caster.Running<FSMachine.Condition>(SkillType.Blind) != null
            && skills.GetSkillData(skill.Index) is { SkillGroup: eSkillGroup.NormalAttack };
        if (
            skills.GetChangedUltimateSkill() is { } ultimate
            && ultimate.SkillIndex == skill.Index
            && (ultimate.Enabled || !onlyEnabledChains)
        )
            evt.chainNumber = skills.UltimateSkillChainNumber;
        return evt;
    }

    /// <summary>The condition of a kind, while at least one application of it lasts.</summary>
    public T? Running<T>(SkillType kind)
        where T : FSMachine.Condition => Machine.GetCondition((int)kind) is T found && found.HasEntity() ? found : null;
}
