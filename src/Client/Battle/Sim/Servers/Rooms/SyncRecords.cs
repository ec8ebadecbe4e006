using System.Numerics;
using BattleSystem.Events;
using Qel.Shared;

namespace BattleSystem.Servers;

/// <summary>Makes events of the records that a room passes on.</summary>
public static class SyncRecords
{
    // The flags of a hit, in its third number.
    public const int MainTarget = 1, CriticalHit = 1 << 8, MethodShift = 16, EitherSide = 1 << 24;

    /// <summary>The second number of a result.</summary>
    public const int GivenUp = 1;

    /// <summary>What a unit sets out to do, which only the member who drives it may decide.</summary>
    public static bool IsDecision(Base evt) => evt.Id
        is >= IDs.BattleActorBattleEnter and <= IDs.BattleActorBattleMoveSync or IDs.BattleActorAttack
        or >= IDs.BattleActorUsePassiveSkill and <= IDs.BattleActorSkillCasting or IDs.BattleActorSkillRevoke
        or >= IDs.BattleActorFormationMove and <= IDs.BattleActorNextPhase
        or IDs.BattleActorMoveSync or IDs.BattleActorReflectDamage or IDs.BattleActorHpSuction;

    /// <summary>The event is local, so it is never sent on. Nothing for a record that this battle has no use for.</summary>
    public static Base? Rebuild(DeathMatchSyncInfo record)
    {
        var id = (IDs)(byte)record.Type;
        if (QelDebug.Tracing) Trace(id, record);
        if (EventOf(id, record) is not { } evt) return null;
        evt.battleActorGuid = ActorOf(record);
        evt.local = true;
        evt.force = id is not (IDs.BattleActorBattleMove or IDs.BattleActorAttack or IDs.BattleActorUsePassiveSkill);
        return evt;
    }

    private static int ActorOf(DeathMatchSyncInfo record) =>
        (IDs)(byte)record.Type is IDs.BattleActorSkillAffect or IDs.BattleActorSkillRevoke or IDs.BattleActorDamage
            ? record.TargetGuid
            : record.OwnerGuid;

    private static Base? EventOf(IDs id, DeathMatchSyncInfo record) => id switch
    {
        IDs.BattleDoAction => Make<BattleDoAction>(
            record,
            static (e, _) => (e.target, e.actionId) = (BattleDoAction.Target.BattleActor, 0)
        ),
        IDs.BattleGameNextRoundSetUp => BattleGameNextRoundSetUp.Pop(),
        IDs.BattleGameResult => ResultOf(record),
        IDs.BattleGameSpawnBattleMonster when WantsMonsters =>
            Make<BattleGameSpawnBattleMonster>(record, static (e, r) => (e.step, e.monsterIndex) = (r.IntParam1, r.IntParam2)),
        IDs.BattleGameDirectionMove => DirectionOf(record),
        IDs.BattleActorBattleEnter => BattleActorBattleEnter.Pop(),
        IDs.BattleActorBattleLeave => BattleActorBattleLeave.Pop(),
        IDs.BattleActorBattleMove => Make<BattleActorBattleMove>(
            record,
            static (e, r) => (e.targetGuid, e.pos, e.isFocus) = (r.TargetGuid, PlaceOf(r), false)
        ),
        IDs.BattleActorBattleMoveSync => Make<BattleActorBattleMoveSync>(
            record,
            static (e, r) => (e.pos, e.angle) = (PlaceOf(r), r.IntParam1)
        ),
        IDs.BattleActorDead => Make<BattleActorDead>(record, static (e, _) => e.isImmediate = false),
        IDs.BattleActorAttack => Make<BattleActorAttack>(
            record,
            static (e, r) => (e.targetGuid, e.attackSequence, e.attackPhase, e.seed, e.turn) =
                (r.IntParam1, r.IntParam2, r.IntParam3, r.IntParam4, (int)r.FloatParam1)
        ),
        IDs.BattleActorUsePassiveSkill => Make<BattleActorUsePassiveSkill>(record, static (e, r) => e.skillTableIndex = r.IntParam1),
        IDs.BattleActorUseImmediatlySkill => Make<BattleActorUseImmediatlySkill>(record, static (e, r) => e.skillTableIndex = r.IntParam1),
        IDs.BattleActorUseUltimateSkill => Make<BattleActorUseUltimateSkill>(record, static (e, r) => e.skillTable = SkillOf(r)),
        IDs.BattleActorSkillCasting => Make<BattleActorSkillCasting>(
            record,
            static (e, r) => (e.skillTable, e.isSkipCutScene) = (SkillOf(r), r.IntParam2 > 0)
        ),
        IDs.BattleActorSkillAffect => Make<BattleActorSkillAffect>(record, Fill),
        IDs.BattleActorSkillRevoke => Make<BattleActorSkillRevoke>(
            record,
            static (e, r) => (e.skillTable, e.hitSequence) = (SkillOf(r), r.IntParam2)
        ),
        IDs.BattleActorFormationMove => BattleActorFormationMove.Pop(),
        IDs.BattleActorUseActiveSkill => Make<BattleActorUseActiveSkill>(record, static (e, r) => e.skillTableIndex = r.IntParam1),
        IDs.BattleActorUseBossSkill => Make<BattleActorUseBossSkill>(record, static (e, r) => e.skillInfo_Guid = r.IntParam1),
        IDs.BattleActorNextPhase => Make<BattleActorNextPhase>(record, static (e, r) => e.nextPhase = r.IntParam1),
        IDs.BattleActorTouchMove => Make<BattleActorTouchMove>(
            record,
            static (e, r) => (e.position, e.isRequest, e.isAction) = (PlaceOf(r), false, true)
        ),
        IDs.BattleActorMoveSync => Make<BattleActorMoveSync>(
            record,
            static (e, r) => (e.pos, e.isRequest, e.isAction) = (PlaceOf(r), false, true)
        ),
        IDs.BattleActorReflectDamage => Make<BattleActorReflectDamage>(
            record,
            static (e, r) => (e.targetGuid, e.skillHitIndex, e.damage) = (r.TargetGuid, r.IntParam2, r.FloatParam1)
        ),
        IDs.BattleActorHpSuction => Make<BattleActorHpSuction>(
            record,
            static (e, r) => (e.skillHitIndex, e.hpSuctionValue) = (r.IntParam1, r.FloatParam1)
        ),
        IDs.BattleActorDamage => Make<BattleActorDamage>(record, Fill),
        IDs.AISequenceSyncCondition => Make<AISequenceSyncCondition>(record, static (e, r) =>
            (e.nodeGuid, e.state, e.activeCount) = (r.IntParam1, (QelAI.AISequenceNode.NodeState)r.IntParam2, r.IntParam3)),
        IDs.BattleActorCurrentPhase => Make<BattleActorCurrentPhase>(record, static (e, r) => e.currentPhase = r.IntParam1),
        IDs.BattleActorShowAttack => BattleActorShowAttack.Pop(),
        _ => null,
    };

    /// <summary>A guild war has no monsters, and a raid no more than its boss.</summary>
    private static bool WantsMonsters => BattleMode.Type != DungeonType.GuildWar
        && !(BattleMode.IsRoomRaid && BattleGame.Instance != null && BattleGame.Instance.BattleInfo.GetEnemySpwanCount() >= 1);

    private static T Make<T>(DeathMatchSyncInfo record, Action<T, DeathMatchSyncInfo> fill) where T : Allocator<T>, new()
    {
        var evt = Allocator<T>.Pop();
        fill(evt, record);
        return evt;
    }

    private static Vector3 PlaceOf(DeathMatchSyncInfo record) => new(record.FloatParam1, record.FloatParam2, record.FloatParam3);

    private static SkillTable SkillOf(DeathMatchSyncInfo record) => SkillTable.GetData(record.IntParam1);

    // A room with states of its own tells the end by those.
    private static BattleGameResult? ResultOf(DeathMatchSyncInfo record)
    {
        if (Qel.Logics.Multiplay.NewNetworkServer || Qel.Logics.Battle.instance.GetMyInfo() is not { } me) return null;
        var result = BattleGameResult.Pop();
        result.win = record.IntParam1 == (me.IsATeam ? BattleSceneCloser.TeamA : BattleSceneCloser.TeamB);
        result.eLoseReason_ = record.IntParam2 == GivenUp ? LoseReason.GiveUp : LoseReason.AllDead;
        return result;
    }

    private static BattleGameDirectionMove? DirectionOf(DeathMatchSyncInfo record)
    {
        if (BattleActorAgent.FindActor(record.OwnerGuid) is not { } leader) return null;
        var move = BattleGameDirectionMove.Pop();
        move.userID = leader.Param.UserID;
        move.targetPos = new(record.FloatParam1, 0, record.FloatParam2);
        move.angle = record.FloatParam3;
        move.isAction = true;
        return move;
    }

    private static void Fill(BattleActorSkillAffect hit, DeathMatchSyncInfo record)
    {
        int flags = record.IntParam3, colour = record.IntParam4;
        hit.casterGuid = record.OwnerGuid;
        hit.skillTable = SkillOf(record);
        hit.skillHitTable = Qel.Helpers.SkillHelper.GetSkillHitTable(record.IntParam2);
        (hit.isMainTarget, hit.isIgnoreIFF) = ((flags & MainTarget) != 0, (flags & EitherSide) != 0);
        hit.hitMethodType = (Rendering.HitMethodType.Type)(byte)(flags >> MethodShift);
        hit.hitColor = new((byte)(colour >> 16) / 255f, (byte)(colour >> 8) / 255f, (byte)colour / 255f);
        (hit.hitPoint, hit.saveOriginStatus, hit.critical) = (PlaceOf(record), record.BoolParam1, record.BoolParam2);
    }

    private static void Fill(BattleActorDamage damage, DeathMatchSyncInfo record)
    {
        damage.casterGUID = record.OwnerGuid;
        damage.damageType = (eDamageResultType)(int)record.FloatParam1;
        damage.critical = record.BoolParam2;
        damage.currentHP = record.IntParam1;
        damage.damage = record.IntParam2;
        damage.skillTableIndex = record.IntParam3;
        damage.skillHitTableIndex = record.IntParam4;
    }

    private static void Trace(IDs id, DeathMatchSyncInfo r)
    {
        if (id == IDs.BattleActorDead) QelDebug.Log($"[[MultiplayBattleServer]] Sync: Dead({r.Type}): owner{r.OwnerGuid}");
        string? details = id switch
        {
            IDs.BattleActorUseBossSkill => $"OwnerGuid: {r.OwnerGuid}, SkillInfoGuid: {r.IntParam1}",
            IDs.BattleActorNextPhase => $"NextPhase: {r.IntParam1}",
            IDs.AISequenceSyncCondition =>
                $"OwnerGuid: {r.OwnerGuid}, NodeGuid : {r.IntParam1}, State : {r.IntParam2}, ActCnt : {r.IntParam3}",
            IDs.AISequenceSyncAction => $"OwnerGuid: {r.OwnerGuid}, NodeGuid : {r.IntParam1}, CompleteAll : {r.IntParam3 > 0}",
            IDs.BattleActorCurrentPhase or IDs.BattleActorShowAttack => $"CurrentPhase: {r.IntParam1}",
            _ => null,
        };
        if (details == null) return;
        string mark = id == IDs.BattleActorShowAttack ? "[레이드 테스트] " : "";
        QelDebug.Log($"{mark}MultiplayBattleServer.OnMultiplayGameSyncEvent (Event: <color=orange>{id}</color>, {details})");
    }
}
