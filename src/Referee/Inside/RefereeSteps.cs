using System.Collections;
using BattleSystem;
using BattleSystem.Actions.Game;
using BattleSystem.Component;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Objects;
using Qel.Shared;
using Step = BattleSystem.Actions.Game.IDs;

namespace Referee.Inside;

internal sealed class RefereeSetUpStep : BattleSetUp
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        BeginAnew();
        Game.StartTask(SetUp());
        return true;
    }

    private IEnumerator SetUp()
    {
        BattlePreloader.InitPreload();
        yield return LoadLevel();
        Load(static done => BattleHeroManager.instance!.StartUpAsync(done, isRestart: false));
        Load(BattlePVPHeroManager.instance!.StartUpAsync);
        if (BattleMode.IsRoomRaid) Load(BattleMonsterManager.instance!.StartUpAsync);
        yield return WaitForUnits();
        SkillActionDirector.instance!.StartUp();
        yield return StartEventManagers(isRestart: false);

        foreach (var (place, player) in Level.Players.Index()) Place(player, place);
        if (BattleMode.IsRoomRaid) BossRaidReady.SpawnBoss(isLocal: true);
        int units = Level.GetHeroList().Count + (BattleMode.IsRoomRaid ? 1 : 0);
        yield return Game.WaitFor("The units", () => Actors.Count == units && Actors.All(static actor => !actor.Machine.IsInAction(BattleSystem.Actions.Actor.IDs.Spawn)));
        Info.groupEnemyCount = Info.GetEnemySpwanCount();
        Game.Sequence_DoAction(Step.GroupStart);
    }

    private static void Place(BattlePlayer player, int place)
    {
        if (player.Heroes.Count == 0) return;
        var spots = StartOf(player, place)!.GetPositions(player);
        foreach (var (slot, hero) in player.Heroes.Index())
        {
            var (spot, id) = (spots[Math.Min(slot, spots.Count - 1)], player.HeroGuidList[slot]);
            GameServer.Post(player.IsATeam
                ? new BattleGameSpawnBattleHero { heroID = hero.HeroId, pos = spot, userId = player.UserID, battleActorGuid = id }
                : new BattleGameSpawnBattlePVPHero { heroID = hero.HeroId, pos = spot, userId = player.UserID, battleActorGuid = id });
        }
    }

    private static StartPosition? StartOf(BattlePlayer player, int place) => Content switch
    {
        DungeonType.Raid or DungeonType.Guild_Raid =>
            Level.GetStartPosition((int)(((long)Level.PartyID + place) % Level.GetLevelEventData()!.GetCountOfComponentsById(ComponentIDs.StartPosition))),
        DungeonType.DeathMatch => Level.GetDeathMatchStartPosition(0, player.IsATeam, player.StageIndex, 0),
        _ => Level.GetStartPosition(player.IsATeam ? 0 : 1),
    };
}

/// <summary>The units enter it by their members' records, and the server says when it is over.</summary>
internal sealed class RefereeFightStep() : BattleSystem.Actions.Game.GameAction(Step.GroupStart)
{
    public override bool OnEnter(object? data)
    {
        Machine.Tag.On(BattleSystem.Tags.Game.IDs.Battle);
        RunStageTime(true);
        return true;
    }
}
