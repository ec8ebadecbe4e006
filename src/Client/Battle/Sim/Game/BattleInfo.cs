using Qel.Shared;
using Team = BattleSystem.BattleActor.Team;

namespace BattleSystem;

/// <summary>What a battle has seen so far: who takes part, how many stand, and which round it is.</summary>
public partial class BattleInfo
{
    public int killMonsterBossCount;
    public int killMonsterCount;

    /// <summary>Fallen allies, without those who were revived.</summary>
    public int deadHeros;

    /// <summary>The enemies that the round still wants beaten, also those of waves to come.</summary>
    public int groupEnemyCount;

    /// <summary>Who has come to the end of the walk between two rounds.</summary>
    public int reachHeroCount, reachEnemyCount;

    /// <summary>Kills by round, as duels report them.</summary>
    public readonly List<int> killRecord = [0, 0, 0, 0, 0, 0, 0, 0];
    public int roundIdx;

    /// <summary>Monsters that died since the waves were last looked at.</summary>
    public readonly List<BattleActor> deadMonsterInFrame = [];

    private readonly Dictionary<int, BattleStage> stageInfo = [];

    /// <summary>A scripted scene holds the flow of the battle.</summary>
    public bool BattlePause { get; set; }

    /// <summary>That scene has stopped the clock as well.</summary>
    public bool BattlePauseScale { get; set; }

    /// <summary>Of several fights side by side, the one that is shown.</summary>
    public int CurrentStage { get; set; }
    public long FocusPlayerID { get; set; }

    public void InitLevelEventData() => roundIdx = 0;

    public bool IsLastRound() => roundIdx + 1 >= Qel.Logics.Battle.instance.GetRoundCount();

    /// <summary>False after the last round, and the count begins again.</summary>
    public bool GoNextRound()
    {
        roundIdx = IsLastRound() ? 0 : roundIdx + 1;
        return roundIdx > 0;
    }

    public bool IsClearRound() => groupEnemyCount < 1;

    public int GetHeroSpwanCount()
    {
        int count = 0;
        foreach (var stage in stageInfo.Values) count += stage.spawnHeros;
        return count;
    }

    public int GetEnemySpwanCount()
    {
        int count = 0;
        foreach (var stage in stageInfo.Values) count += stage.spawnEnemy;
        return count;
    }

    /// <summary>Forgets who the enemies were, but not how many stand.</summary>
    public void ClearEnemy()
    {
        foreach (var stage in stageInfo.Values) stage.enemyPlayers = [];
    }

    /// <summary>Forgets everybody, for a round that others fight.</summary>
    public void ClearStages() => stageInfo.Clear();

    public void Record_Start(int enemyCount) => groupEnemyCount = enemyCount;

    public void Record_RoundReached(BattleActor actor)
    {
        if (actor.IsTeam(Team.Ally)) reachHeroCount++;
        else reachEnemyCount++;
    }

    public void Record_Spawn(BattleActor actor)
    {
        if (actor.IsActorType(BattleActor.ActorType.Summon) || actor.IsActorType(BattleActor.ActorType.Spirit)) return;
        if (!stageInfo.TryGetValue(actor.Param.BattleStageIndex, out var stage)) stageInfo[actor.Param.BattleStageIndex] = stage = new();
        long userId = actor.Param.UserID, heroId = actor.Agent.HeroId;
        bool isAlly = actor.IsTeam(Team.Ally);
        var player = isAlly && Qel.Logics.Dungeon.instance.BattleDungeonType == DungeonType.WorldRaid
            ? WorldRaidParty(stage, userId, heroId)
            : Join(isAlly ? stage.allyPlayers : stage.enemyPlayers, userId);
        if (player == null) return;
        if (!player.HasHero(heroId)) player.heroes.Add(heroId);
        if (isAlly)
        {
            QelDebug.Log($"Spawn hero: user {userId} || guid: {actor.Guid} || heroID: {heroId}");
            stage.spawnHeros++;
        }
        else
        {
            stage.spawnEnemy++;
        }
    }

    public void Record_Dead(BattleActor actor)
    {
        if (actor.IsActorType(BattleActor.ActorType.Summon)) return;
        var stage = Count(actor, -1);
        if (actor.IsTeam(Team.Ally))
        {
            deadHeros++;
            if (stage is not { spawnHeros: > 0 }) return;
            if (BattleHeroManager.instance != null) BattleHeroManager.instance.NotifyRecoverSkillPoint();
            if (stage.spawnHeros == 1 && CameraManager.instance != null) CameraManager.instance.WarningEffect(true);
        }
        else if (actor.IsTeam(Team.Monster))
        {
            if (actor.Agent is BattleMonster { MonsterRoleType: eMonsterRoleType.Boss }) killMonsterBossCount++;
            else killMonsterCount++;
        }
    }

    public void Record_Revival(BattleActor actor)
    {
        // A summon was never counted, nor was its death.
        if (actor.IsActorType(BattleActor.ActorType.Summon)) return;
        var stage = Count(actor, 1);
        if (!actor.IsTeam(Team.Ally)) return;
        deadHeros--;
        if (stage is { spawnHeros: > 1 } && CameraManager.instance != null) CameraManager.instance.WarningEffect(false);
    }

    /// <summary>A unit leaves without having died.</summary>
    public void Record_Remove(BattleActor actor) => Count(actor, -1);

    private BattleStage? Count(BattleActor actor, int change)
    {
        var stage = GetBattleStage(actor);
        if (actor.IsTeam(Team.Ally))
        {
            if (stage != null) stage.spawnHeros += change;
        }
        else
        {
            groupEnemyCount += change;
            if (stage != null) stage.spawnEnemy += change;
        }
        return stage;
    }

    private static PlayerInfo Join(List<PlayerInfo> side, long userId)
    {
        var player = Find(side, userId);
        if (player == null) side.Add(player = new(userId, 0));
        return player;
    }

    // Each party of the one player counts as a player, with a chain of its own.
    private static PlayerInfo? WorldRaidParty(BattleStage stage, long userId, long heroId)
    {
        int party = Qel.Logics.WorldRaid.instance.MyWorldRaidTeam.GetPartyIndex(heroId);
        if (party < 0)
        {
            QelDebug.LogError($"Cannot find hero {heroId} in my worldRaid team.");
            return null;
        }
        while (stage.allyPlayers.Count <= party) stage.allyPlayers.Add(new(userId, stage.allyPlayers.Count));
        return stage.allyPlayers[party];
    }
}
