using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;

namespace Referee.Inside;

/// <summary>
/// Does the opposite of a member's server: nothing that its units decide happens, as that is for their members to say, but the
/// damage, the deaths and the removed effects that it works out do, and are written down for everybody.
/// </summary>
internal sealed class RefereeServer : GameServer
{
    private readonly MultiplayBattleServer.MultiplayBattleSync sheet = new();
    private readonly SummonList summons = new();
    private readonly Rights rights = new();
    private List<DeathMatchSyncInfo> records = [];
    private int refused;

    public override bool IsReferee => true;

    public long BossDamage { get; private set; }

    /// <summary>A member's record happens at once, with all that follows from it.</summary>
    public void Hear(DeathMatchSyncInfo record, List<long> speaksFor)
    {
        if (!rights.Allow(record, speaksFor, summons.Ids))
        {
            refused++;
            return;
        }
        records.Add(record);
        if (record.Is(SyncType.Result) || SyncRecords.Rebuild(record) is not { } evt) return;
        Request(evt);
        Update();
    }

    public RefereeReport TakeVerdicts()
    {
        var report = new RefereeReport { Records = records, Refused = refused, Summons = summons.Lines() };
        (records, refused) = ([], 0);
        return report;
    }

    public override Base? OnProcess(Base evt)
    {
        if (evt is BattleGameSpawnBattleSummoned called) summons.Note(called);
        if (evt is BattleActorSkillAffect hit && (evt.local || IsVerdict(evt))) rights.Note(hit);
        if (evt.local) return MultiplayBattleServer.Arrived(evt);
        if (!IsVerdict(evt)) return MultiplayBattleServer.Meanwhile(evt);
        if (BattleActorAgent.FindActor(evt.battleActorGuid) is not { } actor) return null;
        if (evt is BattleActorDamage damage)
        {
            Deal(damage, actor);
            return null;
        }
        return MultiplayBattleServer.Arrived(evt) is null ? null : Write(evt);
    }

    // Of hits only the copies of stolen buffs are its own, and of withdrawals those that another hit has caused.
    private static bool IsVerdict(Base evt) => evt is BattleActorDamage or BattleActorDead or BattleActorReflectDamage or BattleActorHpSuction
        or BattleActorSkillAffect { isIgnoreIFF: true } or BattleActorSkillRevoke { ownerSkillHit: not 0 };

    /// <summary>The record tells the HP that the blow has left, which puts right whoever has counted otherwise.</summary>
    private void Deal(BattleActorDamage damage, BattleActor target)
    {
        var unit = target.Agent;
        if (unit.IsDead) return;
        int before = unit.HP;
        BattleGame.Instance!.OnBattleEventProc(damage);
        if (unit is BattleMonster && damage.damageType == eDamageResultType.Damage) BossDamage += BattleMode.HasEndlessBoss ? damage.damage : before - unit.HP;
        damage.currentHP = unit.HP;
        Write(damage);
    }

    private Base Write(Base evt)
    {
        sheet.Pack(evt);
        records.Add(sheet.ToMessage(evt.Id, 0, 0).ToRecord());
        evt.force = true;
        return evt;
    }
}
