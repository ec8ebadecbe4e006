/*
 * Finds who belongs to which fight and whose chain of skills a unit uses. A unit leads to its
 * stage by its user id, then to a player entry on its side, and from there to that entry's chain;
 * the chain queries for a unit all go through ChainOf. The shared state is stageInfo, which
 * Record_Spawn fills, so before a unit is recorded the lookups give null, 0 or false.
 */
using SkillSystem;

namespace BattleSystem;

public partial class BattleInfo
{
    /// <summary>One fight of a battle; a death match has several at once.</summary>
    public class BattleStage
    {
        public List<PlayerInfo> allyPlayers = [];

        /// <summary>All monsters are one player, with the id 0.</summary>
        public List<PlayerInfo> enemyPlayers = [];
        public int spawnHeros;
        public int spawnEnemy;
    }

    public class PlayerInfo
    {
        public readonly long id;
        public readonly List<long> heroes = [];
        public readonly SkillChainSystem chainSystem = new();

        /// <summary>
        /// One user can own several entries on a side, as in a world raid: the party index reaches
        /// the chain but isn't kept here, so entries with the same id differ by their heroes.
        /// </summary>
        public PlayerInfo(long userId, int partyIndex)
        {
            id = userId;
            chainSystem.Init(userId, partyIndex);
            chainSystem.Reset();
        }

        public bool HasHero(long heroId) => heroes.Contains(heroId);
    }

    public BattleStage? GetBattleStage(int index) => stageInfo.GetValueOrDefault(index);

    public BattleStage? GetBattleStage(BattleActor actor) => GetBattleStageByUserID(actor.Param.UserID);

    /// <summary>
    /// Both sides of each stage are searched, and the first that holds the user wins; null when
    /// nobody by that id was recorded or the stages were cleared.
    /// </summary>
    public BattleStage? GetBattleStageByUserID(long userId)
    {
        foreach (var stage in stageInfo.Values)
        {
            if (Find(stage.allyPlayers, userId) != null || Find(stage.enemyPlayers, userId) != null) return stage;
        }
        return null;
    }

    public void PlayChainSkill(BattleActor actor, int skillIndex) => ChainOf(actor)?.PlayChain(skillIndex);

    public int GetChainSkillNumber(BattleActor actor) => ChainOf(actor)?.GetChainNumber() ?? 0;

    public bool IsPlayChainSkill(BattleActor actor) => ChainOf(actor) is { IsPlaying: true };

    public bool IsMaxChainCount(BattleActor actor) => ChainOf(actor) is { IsMaxChain: true };

    /// <summary>Any ally of the fight on show is in the middle of a chain.</summary>
    public bool IsPlayChainSkills() =>
        GetBattleStage(CurrentStage) is { } stage && stage.allyPlayers.Exists(static player => player.chainSystem.IsPlaying);

    private SkillChainSystem? ChainOf(BattleActor actor)
    {
        if (GetBattleStage(actor) is not { } stage) return null;
        // Enemies need just the user id, so the monsters of a stage share one chain.
        if (!actor.IsTeam(BattleActor.Team.Ally)) return Find(stage.enemyPlayers, actor.Param.UserID)?.chainSystem;
        foreach (var player in stage.allyPlayers)
        {
            // An ally must match by hero too. If user 7 has parties with heroes {10, 11} and {20,
            // 21}, hero 20 passes over the first entry and gets the second chain.
            if (player.id == actor.Param.UserID && player.HasHero(actor.Agent.HeroId)) return player.chainSystem;
        }
        return null;
    }

    private static PlayerInfo? Find(List<PlayerInfo> side, long userId)
    {
        foreach (var player in side)
        {
            if (player.id == userId) return player;
        }
        return null;
    }
}
