using BattleSystem.Events;
using Halvex;
using Qel;
using Qel.Shared;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem.Servers;

// Which events this member tells the room, and what happens here meanwhile.
public partial class MultiplayBattleServer
{
    /// <summary>Whether this member is the one who decides it.</summary>
    public bool CheckSendEvent(Base evt) => !evt.local && evt switch
    {
        BattleGameReady or BattleGameStart or BattleGameGroupStart or BattleGameStartReady => MasterServer,
        AISequenceSyncCondition or AISequenceSyncAction or BattleActorCurrentPhase or BattleActorShowAttack => MasterServer,
        BattleGameDirectionMove or BattleActorTouchMove or ApplicationState => true,
        BattleActorDead => Shared.forceExit,
        BattleActorSkillAffect hit => Drives(evt, hit.casterGuid, "e.casterGuid"),
        BattleGameSpawnBattlePVPHero => BattleMode.Type == DungeonType.GuildWar,
        _ => SyncRecords.IsDecision(evt) && Drives(evt, evt.battleActorGuid, "evt.battleActorGuid"),
    };

    public override Base? OnProcess(Base evt)
    {
        bool sends = CheckSendEvent(evt);
        if (sends) currentSendTime = 0;
        if (QelDebug.Tracing && evt is BattleActorShowAttack)
            QelDebug.Log($"[레이드 테스트] MultiplayBattleServer BattleActorShowAttack send : {sends}");
        if (evt.Id is >= IDs.BattleGameSpawnBattleHero and <= IDs.BattleGameSpawnBattleSpirit) return OnProcess_SpawnBattleActor(evt);
        // The others have seen all heroes enter long before a player comes back.
        bool isOldNews = Qel.Logics.RoomReturn.IsUnderWay && evt is (BattleActorBattleEnter or BattleActorSkillAffect);
        if (evt.local || isOldNews) return Arrived(evt);
        switch (evt)
        {
            case BattleGameReady or BattleGameStart or BattleGameStartReady or BattleGameGroupStart:
                return HasRoomStates ? StepByState(evt) : StepByBarrier(evt, sends);
            case BattleGameResult result:
                if (result.eLoseReason_ == LoseReason.GiveUp) Send(evt);
                return AllocGameIdleEvent();
            case BattleGameDirectionMove move:
                if (move.isSend) Send(evt);
                return evt;
        }
        if (sends) Send(evt);
        return Meanwhile(evt);
    }

    public virtual Base? OnProcess_SpawnBattleActor(Base evt)
    {
        if (evt is BattleGameSpawnBattleSummoned { isMissed: false } summons) guidGenerator.Number(summons);
        if (evt is not BattleGameSpawnBattleMonster { local: false } || localMonsterSpawn) return evt;
        Send(evt);
        return null;
    }

    public static BattleDoAction AllocGameIdleEvent() => Order(BattleDoAction.Target.BattleGame, 0, Actions.Game.IDs.Idle);

    public static BattleDoAction AllocActorIdleEvent(int guid) => Order(BattleDoAction.Target.BattleActor, guid, Actions.Actor.IDs.Idle);

    /// <summary>What is done in place of an event that only the room can make true: the unit waits, or nothing happens.</summary>
    public static Base? Meanwhile(Base evt) => evt switch
    {
        BattleGameNextRoundSetUp or BattleActorBattleEnter or BattleActorBattleLeave or BattleActorDead or BattleActorAttack
            or BattleActorFormationMove or BattleActorUseBossSkill or BattleActorNextPhase => AllocActorIdleEvent(evt.battleActorGuid),
        BattleActorSkillAffect or BattleActorUseUltimateSkillEvent or BattleActorTouchMove or BattleActorDamage
            or AISequenceSyncCondition or AISequenceSyncAction or BattleActorCurrentPhase or BattleActorShowAttack => null,
        _ => SyncRecords.IsDecision(evt) ? null : evt,
    };

    private static BattleDoAction Order(BattleDoAction.Target target, int guid, int action)
    {
        var order = BattleDoAction.Pop();
        (order.target, order.battleActorGuid, order.actionId) = (target, guid, action);
        return AtOnce(order);
    }

    /// <summary>What becomes of an event that the room has made true. Its unit may have fallen while it was on its way.</summary>
    public static Base? Arrived(Base evt)
    {
        if (evt is not (BattleActorBattleEnter or BattleActorDead) || BattleActorAgent.FindActor(evt.battleActorGuid) is not { } actor)
            return evt;
        // A summon who has gone has lost his id.
        if (actor.Guid != evt.battleActorGuid || actor.Has(Tags.Actor.IDs.IsDead)) return null;
        if (evt is not BattleActorDead || actor.Agent.HP == 0) return evt;
        // A killing blow carries no HP, so a member who has missed an earlier one would keep some.
        actor.Agent.HP = 0;
        actor.Agent.UpdateHPBar();
        return evt;
    }

    private bool Drives(Base evt, int guid, string field)
    {
        if (BattleActorAgent.FindActor(guid) is not { } actor)
        {
            QelDebug.Log($"{evt.Id}     {field} {guid}");
            return false;
        }
        if (actor.IsTeam(Team.My) || BattleMode.Type == DungeonType.GuildWar) return true;
        return MasterServer
            && (
                actor.IsTeam(Team.Monster)
                || actor.IsTeam(Team.AllyHero | Team.Enemy) && Battle.GetPlayerInfo(actor.Param.UserID) is not { IsConnected: true }
            );
    }

    private void Send(Base evt)
    {
        if (tempSyncData.Pack(evt)) AllocSync(evt.Id).Post();
    }
}
