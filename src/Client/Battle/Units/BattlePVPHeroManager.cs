using System.Collections;
using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <summary>Makes the units of the opposing players' heroes.</summary>
public class BattlePVPHeroManager : BattleObjectManager<BattlePVPHeroManager>
{
    private const float ProgressFrom = 0.7f, ProgressSpan = 0.1f;

    private static Qel.Logics.Battle Battle => Qel.Logics.Battle.instance;

    public BattlePVPHero? GetHero(long heroId) => WithId<BattlePVPHero>(heroId);

    /// <summary>One after the other.</summary>
    public IEnumerator StartUpAsync(Action? callback)
    {
        var slots = Opponents().ToList();
        foreach (var (visited, (hero, userId)) in slots.Index())
        {
            if (BattleMode.Type is DungeonType.Competition or DungeonType.GuildWar)
                QelNotify.SceneLoading.Onprogress(ProgressFrom + ProgressSpan / slots.Count * (visited + 1));
            if (hero != null) yield return CoDequeueAndSpawn(hero, userId, hero.HeroId);
        }
        callback?.Invoke();
    }

    public IEnumerator CoDequeueAndSpawn(Hero hero, long userId, long heroId)
    {
        bool arrived = false;
        DequeueObject<BattlePVPHero>(hero.Skin, unit =>
        {
            arrived = true;
            unit.SetHero(hero, Battle.GetFormation(userId, 0, heroId));
            unit.UnitTable = hero.UnitTable;
            Preload(unit);
            Battle.RegistBattleObject(heroId, unit);
            Place(unit, Vector3.Zero, Quaternion.Identity, BattleActor.ActorType.PVPHero);
        });
        while (!arrived) yield return null;
    }

    /// <returns>How many were sent.</returns>
    public int SpawnHeroesToStartPosition()
    {
        var heroes = Opponents().ToList();
        var start = Battle.GetStartPosition(BattleMode.Type == DungeonType.GrandArena ? 2 * Qel.Logics.Arena.instance.CurrentRound + 1 : 1);
        if (start == null || heroes.Count == 0) return 0;
        var places = start.GetPositions(heroes[0].UserId);
        int sent = 0;
        foreach (var ((hero, userId), place) in heroes.Zip(places))
        {
            if (hero == null || Battle.GetBattleObject(hero.HeroId) is not BattlePVPHero) continue;
            var evt = BattleSystem.Events.BattleGameSpawnBattlePVPHero.Pop();
            (evt.heroID, evt.pos, evt.userId) = (hero.HeroId, place, userId);
            BattleSystem.Servers.GameServer.Post(evt);
            sent++;
        }
        return sent;
    }

    private static IEnumerable<(Hero? Hero, long UserId)> Opponents() => BattleMode.Type switch
    {
        DungeonType.PVP
        or DungeonType.Maze
        or DungeonType.Friendly when Qel.Logics.OccupyPvP.instance.GetSelectedPlayer() is { } player => player
            .Heroes.Where(static hero => hero is { HeroId: > 0 } && BattlePVPHero.SavedHpShare(hero.HeroId) > 0)
            .Select(hero => ((Hero?)hero, player.Id)),
        DungeonType.DeathMatch or DungeonType.Competition or DungeonType.GuildWar =>
            Battle.GetEnemyTeamInfo().SelectMany(static player => player.Heroes.Select(hero => ((Hero?)hero, player.UserID))),
        DungeonType.GrandArena when Qel.Logics.Arena.instance.GetEnemyPlayer() is { } player => (
            player.GetHeroes(Qel.Logics.Arena.instance.CurrentRound) ?? []
        )
            .Where(static hero => hero?.HeroId > 0)
            .Select(hero => (hero, player.Id)),
        _ => [],
    };
}
