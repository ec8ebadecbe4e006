using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;

namespace Referee.Inside;

/// <summary>A member may speak only for the units that he drives, and only of skills that they have.</summary>
internal sealed class Rights
{
    /// <summary>Skills of others that a unit has been made to pass on, or has stolen.</summary>
    private readonly HashSet<(int Actor, int Skill)> borrowed = [];
    private readonly SkillHits hits = new();

    public bool Allow(DeathMatchSyncInfo record, List<long> speaksFor, SummonIds summons)
    {
        var id = (IDs)(byte)record.Type;
        if (id is IDs.BattleDoAction) return record.OwnerGuid == 0;
        if (id is IDs.BattleGameResult) return true;
        int guid = id == IDs.BattleActorSkillRevoke ? record.TargetGuid : record.OwnerGuid;
        // A summon may not have come here yet. Nothing that he does hurts until he has, but he mustn't be left waiting.
        if (BattleActorAgent.FindActor(guid) is not { } actor) return id != IDs.BattleActorDead && summons.HasGiven(guid);
        long owner = actor.Agent is BattleSummon { Summoner: var caller } && caller != null ? caller.BattleActor.Param.UserID : actor.Param.UserID;
        return speaksFor.Contains(owner) && id switch
        {
            IDs.BattleActorDead => owner == speaksFor[0],
            IDs.BattleActorSkillAffect => MayHit(actor, record),
            IDs.BattleActorSkillRevoke => IsAura(record.IntParam1),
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
        if ((record.IntParam3 & SyncRecords.EitherSide) != 0 || !hits.Belong(skill, record.IntParam2)) return false;
        return Has(caster, skill) || borrowed.Contains((caster.Guid, skill)) || IsAura(skill);
    }

    // Each unit lays these on itself, and takes them off again, whoever has brought them.
    private static bool IsAura(int skill) => SkillTable.GetData(skill).SkillGroup is (int)eSkillGroup.Aura or (int)eSkillGroup.RoundStart
        && BattleGame.Instance!.BattleActorAgent.Actors.Values.Any(holder => Has(holder, skill));
}
