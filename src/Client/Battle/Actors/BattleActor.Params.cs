using System.Numerics;

namespace BattleSystem;

public partial class BattleActor
{
    [Flags]
    public enum Team
    {
        None = 0,
        Hero = 2,
        Monster = 4,
        EnemyHero = 8,
        SubHero = 16,
        AllyHero = 32,
        Spirit = 64,
        RaidBoss = 128,
        Natural = 256,
        Enemy = Monster | EnemyHero | RaidBoss,
        My = Hero | SubHero,
        Ally = Hero | SubHero | AllyHero | Spirit,
        All = Enemy | Ally,
    }

    public enum ActorType { None, Hero, PVPHero, Monster, Spirit, Summon }

    /// <summary>Who an actor is in the battle, and what it is after.</summary>
    public class Params
    {
        public const int NoTarget = -1;

        /// <summary>The actor's key in the registry and in every event.</summary>
        public int Guid { get; private set; }

        /// <summary>0 for monsters.</summary>
        public long UserID { get; private set; }

        public ActorType ActorType { get; private set; }
        public Team Team { get; private set; }
        public int PartyIndex { get; private set; }
        public int BattleStageIndex { get; private set; }

        /// <summary>The skill that it uses or is about to use.</summary>
        public int SkillTableIndex { get; private set; }

        /// <summary>The entity of the condition whose reaction plays.</summary>
        public int ConditionKeyForReaction { get; private set; }

        /// <summary>Where a skill's move began.</summary>
        public Vector3 StartPosition { get; private set; }

        /// <summary>Where the way to the next round leads.</summary>
        public Vector3 MovePosition { get; private set; }

        public int TargetGuid { get; private set; }

        /// <summary>The factor on the skill points that it gains.</summary>
        public float SumSkillRate { get; private set; } = 1;

        public ZORBattleObject? Killer { get; private set; }
        public int KillSkillTableIndex { get; private set; }

        public void SetID(int guid, long userId) => (Guid, UserID) = (guid, userId);
        public void SetActorType(ActorType type) => ActorType = type;
        public void SetTeam(Team team) => Team = team;
        public void SetPartyIndex(int partyNum) => PartyIndex = partyNum;
        public void SetStageIndex(int stageIndex) => BattleStageIndex = stageIndex;
        public void SetAttackSkill(int skillTableIndex) => SkillTableIndex = skillTableIndex;
        public void SetConditionKeyForReaction(int conditionKey) => ConditionKeyForReaction = conditionKey;
        public void SetStartPosition(Vector3 position) => StartPosition = position;
        public void SetMovePosition(Vector3 position) => MovePosition = position;
        public void SetTargetGuid(int targetGuid) => TargetGuid = targetGuid;
        public void SetSumSkillRate(float rate) => SumSkillRate = rate;
        public void SetKiller(ZORBattleObject? killer, int killSkillTableIndex) =>
            (Killer, KillSkillTableIndex) = (killer, killSkillTableIndex);

        /// <summary>The party and the kind of unit stay: the managers set them once, before the spawn that resets.</summary>
        public void Reset()
        {
            Guid = BattleStageIndex = SkillTableIndex = ConditionKeyForReaction = TargetGuid = KillSkillTableIndex = 0;
            UserID = 0;
            Team = Team.None;
            StartPosition = default;
            MovePosition = default;
            SumSkillRate = 1;
            Killer = null;
        }
    }
}
