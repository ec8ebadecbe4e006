/*
 * Carries a fight between two teams of players from loading to result. Set-up loads and places
 * both teams on this client, then reports ready. Start and RoundReady request the next step
 * themselves, while RoundStart waits for the "Ready" animation. GroupStart sets everybody fighting
 * and has no check of its own for the end. Result classes call StopFight first, and then use
 * HasWon, ShowResult and LeaveRoom as their kind needs.
 */
using System.Collections;
using BattleSystem.Component;
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel;
using Qel.Logics;
using Qel.Objects;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Game;

// The steps of a battle in which the parties of two teams of players meet in a room.

/// <summary>Places everybody, and tells the others that this player is ready.</summary>
public abstract class ContestSetUp : DungeonBattleSetUp
{
    /// <summary>
    /// Progress reported once the own client has placed its units; the remainder is left for the
    /// wait that follows.
    /// </summary>
    private const float LoadedProgress = 0.9f;

    /// <summary>
    /// Null means that the player has no start, and none of his heroes are placed or counted.
    /// </summary>
    protected abstract StartPosition? StartOf(BattlePlayer player);

    protected override IEnumerator CoSetup()
    {
        var game = (ContestBattleGame)Game;
        Qel.Flags.MultiplayGame.Instance.On();
        game.LoadingComplete = false;
        BattlePreloader.InitPreload();
        BattleScreens.ShowInGameUI(true);
        yield return LoadLevel();
        BattleScreens.StartCamera();
        Load(static done => BattleHeroManager.instance!.StartUpAsync(done, isRestart: false));
        yield return WaitForUnits();
        // Opponents load only after the own heroes are done. The counts run on from the first
        // wait, which ended at 1 and 1, so this one ends at 2 and 2.
        Load(BattlePVPHeroManager.instance!.StartUpAsync);
        yield return WaitForUnits();
        yield return StartManagers();

        int allies = 0, enemies = 0;
        // Adds up only the spawns really posted, so a skipped hero can't keep the wait below from
        // ending.
        foreach (var player in Level.Players.ToArray()) SpawnHeroesToStartPosition(player, ref allies, ref enemies);
        // Posting an event is not yet a spawn, so the counts have to catch up. At least the
        // expected number is enough here.
        yield return Game.WaitFor("Both teams", () => Info.GetHeroSpwanCount() >= allies && Info.GetEnemySpwanCount() >= enemies);
        BattleScreens.ReadyCutscenes();
        yield return FillHud();
        QelNotify.SceneLoading.Onprogress(LoadedProgress);
        yield return Game.WaitFor("The end of loading", static () => Dispatcher.BattleLoading.IsEmpty);
        yield return Open(eUIType.battle_PVPVersus);
        if (BattleScreens.Versus is { } versus)
        {
            versus.Init();
            versus.ShowWait();
        }
        BattleScreens.AllowPause(false);
        // Set before the server is told that this player is ready, so whatever its answer triggers
        // finds loading complete.
        game.LoadingComplete = true;
        ((MultiplayBattleServer)GameServer.Instance!).MultiplayGameReady();
        yield return BattleScreens.Unveil();
    }

    public void SpawnHeroesToStartPosition(BattlePlayer player, ref int allyCount, ref int enemyCount)
    {
        if (StartOf(player) is not { } start || start.GetPositions(player.UserID) is not { Count: > 0 } places) return;
        // If the own info is missing, the comparison is false and everybody is treated as an
        // opponent.
        bool isAlly = player.IsATeam == Level.GetMyInfo()?.IsATeam;
        foreach (var (i, hero) in player.Heroes.Index())
        {
            // The unit's type must fit its side: opponents are BattlePVPHero and allies are not. A
            // unit of the wrong type is skipped like a missing one.
            if (Level.GetBattleObject(hero.HeroId) is not { } unit || unit is BattlePVPHero == isAlly)
                QelDebug.Log($"Cannot find battle hero in battleObjects. (HeroId: {hero.HeroId})");
            else if (i >= player.HeroGuidList.Count)
                QelDebug.LogError($"Player's hero guid list invalid. (HeroId: {hero.HeroId}, GuidListIndex: {i})");
            else
            {
                // Heroes beyond the last place share it. With 3 places, heroes 0 to 4 get places
                // 0, 1, 2, 2 and 2.
                var entry = (hero.HeroId, places[Math.Min(i, places.Count - 1)], player.UserID, (int)player.HeroGuidList[i]);
                if (isAlly)
                    SpawnAlly(entry);
                else
                    SpawnEnemy(entry);
                (isAlly ? ref allyCount : ref enemyCount)++;
                QelDebug.Log($"{(isAlly ? "HERO" : "PVP HERO")} {player.HeroGuidList[i]}");
            }
        }
        // Focus and camera belong to the own player only; for the others the work ends with the
        // spawns.
        if (player.UserID != User.MyId) return;
        (Info.FocusPlayerID, Info.CurrentStage) = (player.UserID, player.StageIndex);
        if (DungeonCameraManager.instance != null)
            DungeonCameraManager.instance.TeleportZoomOutLerpZoomIn(start.Transform.Position, BattleScreens.WatchFight);
    }

    private static void SpawnAlly((long, System.Numerics.Vector3, long, int) entry)
    {
        var evt = BattleGameSpawnBattleHero.Pop();
        (evt.heroID, evt.pos, evt.userId, evt.battleActorGuid) = entry;
        GameServer.Post(evt);
    }

    private static void SpawnEnemy((long, System.Numerics.Vector3, long, int) entry)
    {
        var evt = BattleGameSpawnBattlePVPHero.Pop();
        (evt.heroID, evt.pos, evt.userId, evt.battleActorGuid) = entry;
        // Everybody places all heroes himself.
        evt.local = true;
        GameServer.Post(evt);
    }
}

/// <summary>Says who fights whom.</summary>
public abstract class ContestStart : BattleStart
{
    public override bool OnTransaction(int id, bool force) => id == IDs.RoundReady;

    public override bool OnEnter(object? data)
    {
        PackEffects();
        if (BattleScreens.Versus is { } versus)
        {
            ((ContestBattleGame)Game).Introduce(versus);
            ShowRepeatPanel(versus);
        }
        Game.Sequence_BattleGameRoundReady();
        return true;
    }
}

public abstract class ContestRoundReady : RoundReady
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        if (BattleScreens.Hud is { } hud) hud.PlayAnimation(uBattleMain.eUIAnimationType.AllShow);
        Game.Sequence_BattleGameRoundStart();
        return true;
    }
}

/// <summary>"Ready", and then the room says when all begin.</summary>
public abstract class ContestRoundStart : RoundStart
{
    /// <summary>
    /// Number of the latest entry, by which a late animation callback is told from the current one.
    /// </summary>
    private int entries;

    public override bool OnTransaction(int id, bool force) => id == IDs.GroupStart;

    public override bool OnEnter(object? data)
    {
        // If the step is entered twice, the first callback carries 1 while entries is 2, and Begin
        // drops it. Otherwise the fight would be requested twice.
        int entry = ++entries;
        if (BattleScreens.Versus is { } versus) versus.PlayReadyAni(() => Begin(entry));
        else Begin(entry);
        return true;
    }

    private void Begin(int entry)
    {
        // A barrier may have sent the battle back to an earlier step meanwhile, or on to the fight.
        if (entry != entries || !Machine.IsInAction(IDs.RoundStart)) return;
        // Cleared in place, so the list keeps its length and one slot for each record.
        for (int i = 0; i < Info.killRecord.Count; i++) Info.killRecord[i] = 0;
        BattleObjectEventManager.instance!.ClearEvents();
        Game.Sequence_BattleGameGroupStart();
    }
}

/// <summary>The fight. Only the room ends it.</summary>
public abstract class ContestGroupStart() : GameAction(IDs.GroupStart)
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Machine.Tag.On(GameTag.Battle);
        if (BattleScreens.Versus is { } versus) versus.PlayStartAni(null);
        // Works on a copy, since entering battle may change the actors or their state during the
        // loop.
        foreach (var actor in Actors.Where(IsAlive).ToArray())
        {
            actor.Agent.SkillManager.OnBattleStart();
            actor.Sequence_BattleActorBattleEnter();
            actor.Agent.UpdateHPBar();
        }
        RunStageTime(true);
        BattleScreens.ShowHPBars(true);
        BattleScreens.AllowPause(true);
        BattleScreens.WatchFight();
        return true;
    }

    /// <summary>
    /// The Battle tag stays on here. StopFight takes it off, or in a death match the set-up of the
    /// next round.
    /// </summary>
    public override void OnLeave()
    {
        RunStageTime(false);
        BattleScreens.ShowHPBars(false);
    }
}

public abstract class ContestResult : Result
{
    /// <summary>
    /// Must come first in a result step. It stops the game's running tasks, so a pending one, such
    /// as the move to the next round, can't push the battle on after its end. Requests to the
    /// server are started later and on ClientCoroutine, not as tasks of the game.
    /// </summary>
    protected void StopFight(bool win)
    {
        Game.StopAllTasks();
        Game.SkillSystem.OnRoundEnd();
        RunStageTime(false);
        Machine.Tag.Off(GameTag.Battle);
        Flag.On(eFlag.battle_end);
        foreach (var window in (ReadOnlySpan<eUIType>)[eUIType.common_Chat, eUIType.battle_Pause]) UIManager.CloseUI(window);
        // Copied, because settling an actor may change the collection.
        foreach (var actor in Actors.ToArray()) DungeonBattleResult.Settle(actor, win);
        BattleScreens.EndFight();
    }

    /// <summary>
    /// Compares the winner named in the answer with the own team. Missing own info or an answer
    /// without a result counts as not won.
    /// </summary>
    protected static bool HasWon(Qel.Shared.MultiplayResultResp answer) =>
        Level.GetMyInfo() is { } me && answer.MultiplayResult?.WinsTeam == (me.IsATeam ? BattleSceneCloser.TeamA : BattleSceneCloser.TeamB);

    /// <summary>
    /// The connection is closed only in the callback of the exit request, so the request can still
    /// travel over it.
    /// </summary>
    protected static void LeaveRoom()
    {
        QelRedirector.Stop(eRedirect.multiplayClient);
        QelRedirector.Stop(eRedirect.multiGame);
        ClientCoroutine.Start(static task =>
            Multiplay.RequestMultiplayChangeState(
                task,
                Qel.Shared.MultiplayStateType.Exit,
                static _ => NetDevice.instance!.DisconnectMultiplay()
            )
        );
    }

    protected static void ShowResult(bool win)
    {
        UIManager.HideUI(eUIType.battle_mainUI);
        BattleHeroManager.instance!.OnBattleEnd(win);
        // The opponents' manager gets the opposite outcome, as their victory is this player's
        // defeat.
        BattlePVPHeroManager.instance!.OnBattleEnd(!win);
        UIManager.OpenUI(eUIType.battle_PVPBattleResult);
    }
}
