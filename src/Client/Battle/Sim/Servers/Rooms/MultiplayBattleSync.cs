using System.Numerics;
using BattleSystem.Events;
using Host;
using Qel.Shared;

namespace BattleSystem.Servers;

public partial class MultiplayBattleServer
{
    /// <summary>Where an event is taken apart into the fields of a record. <see cref="SyncRecords.Rebuild"/> goes the other way.</summary>
    public class MultiplayBattleSync
    {
        public float FloatParam1 { get; set; }
        public float FloatParam2 { get; set; }
        public float FloatParam3 { get; set; }
        public int IntParam1 { get; set; }
        public int IntParam2 { get; set; }
        public int IntParam3 { get; set; }
        public int IntParam4 { get; set; }
        public int OwnerGuid { get; set; }
        public int TargetGuid { get; set; }
        public sbyte Type { get; set; }
        public bool SaveOriginStatus { get; set; }
        public bool Critical { get; set; }

        private Vector3 Place { set => (FloatParam1, FloatParam2, FloatParam3) = (value.X, value.Y, value.Z); }

        public void Clear()
        {
            Place = default;
            IntParam1 = IntParam2 = IntParam3 = IntParam4 = OwnerGuid = TargetGuid = Type = 0;
            SaveOriginStatus = Critical = false;
        }

        public MultiplayGameSync ToMessage(IDs id, long userId, int partyId) =>
            new()
            {
                UserId = userId,
                PartyId = partyId,
                Type = (sbyte)id,
                OwnerGuid = OwnerGuid,
                TargetGuid = TargetGuid,
                IntParam1 = IntParam1,
                IntParam2 = IntParam2,
                IntParam3 = IntParam3,
                IntParam4 = IntParam4,
                FloatParam1 = FloatParam1,
                FloatParam2 = FloatParam2,
                FloatParam3 = FloatParam3,
                BoolParam1 = SaveOriginStatus,
                BoolParam2 = Critical,
            };

        /// <summary>False for an event that never travels.</summary>
        public bool Pack(Base evt)
        {
            Clear();
            OwnerGuid = evt.battleActorGuid;
            switch (evt)
            {
                case BattleActorBattleEnter
                or BattleActorBattleLeave
                or BattleActorDead
                or BattleActorFormationMove
                or BattleActorShowAttack:
                    break;
                case BattleGameResult: IntParam2 = SyncRecords.GivenUp; break;
                case BattleGameSpawnBattleMonster spawn: (IntParam1, IntParam2) = (spawn.step, spawn.monsterIndex); break;
                case BattleGameDirectionMove move:
                    (OwnerGuid, Place) = (FirstHeroOf(move.userID), new(move.targetPos.X, move.targetPos.Z, move.angle));
                    break;
                case BattleActorBattleMove move: (TargetGuid, Place) = (move.targetGuid, move.pos); break;
                case BattleActorBattleMoveSync move: (Place, IntParam1) = (move.pos, (int)move.angle); break;
                case BattleActorTouchMove move: Place = move.position; break;
                case BattleActorMoveSync move: Place = move.pos; break;
                case BattleActorAttack attack:
                    (IntParam1, IntParam2, IntParam3) = (attack.targetGuid, attack.attackSequence, attack.attackPhase);
                    if (BattleActorAgent.FindActor(evt.battleActorGuid) is BattleActorForSeq { SequenceParam: var order } boss)
                        (IntParam2, IntParam4, FloatParam1) = (order.attackSequence, boss.Random.Seed, order.NextSkill?.Turn ?? 0);
                    break;
                case BattleActorUsePassiveSkill use: IntParam1 = use.skillTableIndex; break;
                case BattleActorUseImmediatlySkill use: IntParam1 = use.skillTableIndex; break;
                case BattleActorUseActiveSkill use: IntParam1 = use.skillTableIndex; break;
                case BattleActorUseUltimateSkill use: IntParam1 = use.skillTable?.Index ?? 0; break;
                case BattleActorSkillCasting cast:
                    (IntParam1, IntParam2) = (cast.skillTable?.Index ?? 0, cast.isSkipCutScene ? 1 : 0);
                    break;
                case BattleActorSkillAffect hit: Pack(hit); break;
                case BattleActorSkillRevoke revoke:
                    (OwnerGuid, TargetGuid, IntParam1, IntParam2) = (
                        0,
                        evt.battleActorGuid,
                        revoke.skillTable?.Index ?? 0,
                        revoke.hitSequence
                    );
                    break;
                case BattleActorReflectDamage back:
                    (TargetGuid, IntParam2, FloatParam1) = (back.targetGuid, back.skillHitIndex, back.damage);
                    break;
                case BattleActorHpSuction suction: (IntParam1, FloatParam1) = (suction.skillHitIndex, suction.hpSuctionValue); break;
                case BattleActorDamage damage: Pack(damage); break;
                case BattleActorUseBossSkill use: IntParam1 = use.skillInfo_Guid; break;
                case BattleActorNextPhase change: IntParam1 = change.nextPhase; break;
                case BattleActorCurrentPhase current: IntParam1 = current.currentPhase; break;
                case AISequenceSyncCondition node:
                    (IntParam1, IntParam2, IntParam3) = (node.nodeGuid, (int)node.state, node.activeCount);
                    break;
                default: return false;
            }
            return true;
        }

        /// <summary>A record that is about a player names him by his first hero.</summary>
        public static int FirstHeroOf(long userId) => Battle.GetPlayerInfo(userId)?.HeroGuidList.FirstOrDefault() ?? 0;

        private void Pack(BattleActorSkillAffect hit)
        {
            (OwnerGuid, TargetGuid, IntParam1, IntParam2) = (
                hit.casterGuid,
                hit.battleActorGuid,
                hit.skillTable?.Index ?? 0,
                hit.skillHitTable?.Index ?? 0
            );
            IntParam3 = (hit.isMainTarget ? SyncRecords.MainTarget : 0) | (hit.critical ? SyncRecords.CriticalHit : 0)
                | (int)hit.hitMethodType << SyncRecords.MethodShift | (hit.isIgnoreIFF ? SyncRecords.EitherSide : 0);
            IntParam4 = Color.Byte(hit.hitColor.R) << 16 | Color.Byte(hit.hitColor.G) << 8 | Color.Byte(hit.hitColor.B);
            (Place, SaveOriginStatus, Critical) = (hit.hitPoint, hit.saveOriginStatus, hit.critical);
        }

        // Only a referee sends these.
        private void Pack(BattleActorDamage damage)
        {
            OwnerGuid = damage.casterGUID;
            TargetGuid = damage.battleActorGuid;
            FloatParam1 = (int)damage.damageType;
            Critical = damage.critical;
            IntParam1 = damage.currentHP;
            IntParam2 = damage.damage;
            IntParam3 = damage.skillTableIndex;
            IntParam4 = damage.skillHitTableIndex;
        }
    }
}
