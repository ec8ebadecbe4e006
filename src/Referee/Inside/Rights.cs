using BattleSystem;
using BattleSystem.Events;
using Qel.Shared;

namespace Referee.Inside;

/// <summary>A member may speak only for the units that he drives, and only of skills that they have.</summary>
internal sealed class Rights
{
    /// <summary>Skills of others that a unit has been made to pass on, or has stolen.</summary>
    private readonly HashSet<(int Actor, int Skill)> borrowed = [];
    private readonly SkillHits hits = new();

    public bool Allow(DeathMatchSyncInfo record, List<long> speaksFor)
    {
        var id = (IDs)(byte)record.Type;
        if (id is IDs.BattleDoAction) return record.OwnerGuid == 0;
        if (id is IDs.BattleGameResult) return true;
        // A summon may not have come here yet. Nothing that it does hurts until it has, but it mustn't be left waiting.
        if (BattleActorAgent.FindActor(id == IDs.BattleActorSkillRevoke ? record.TargetGuid : record.OwnerGuid) is not { } actor) return id != IDs.BattleActorDead;
        return speaksFor.Contains(actor.Param.UserID) && id switch
        {
            IDs.BattleActorDead => actor.Param.UserID == speaksFor[0],
            IDs.BattleActorSkillAffect => MayHit(actor, record),
            >= IDs.BattleActorUsePassiveSkill and <= IDs.BattleActorSkillCasting or IDs.BattleActorUseActiveSkill => Has(actor, record.IntParam1),
            _ => true,
        };
    }

    public void Note(BattleActorSkillAffect hit)
    {
        if (hit.skillTable != null && (hit.isIgnoreIFF || hit.skillHitTable?.eSkillType == SkillType.ConveySkillCaster))
            borrowed.Add((hit.battleActorGuid, hit.skillTable.Index));
    }

    private static bool Has(BattleActor actor, int skill) => actor.SkillManager.GetSkillData(skill) != null;

    private bool MayHit(BattleActor caster, DeathMatchSyncInfo record)
    {
        int skill = record.IntParam1;
        if ((record.IntParam3 & BattleSystem.Servers.SyncRecords.EitherSide) != 0 || !hits.Belong(skill, record.IntParam2)) return false;
        if (Has(caster, skill) || borrowed.Contains((caster.Guid, skill))) return true;
        // Each unit lays the auras of its side on itself.
        return SkillTable.GetData(skill).SkillGroup is (int)eSkillGroup.Aura or (int)eSkillGroup.RoundStart
            && BattleGame.Instance!.BattleActorAgent.Actors.Values.Any(holder => Has(holder, skill));
    }
}
