/*
 * Runs a team contest that begins as separate fights, one for each stage, and brings the survivors
 * together afterwards. During round 0 the group step watches the stages and takes fighters out of
 * battle once their own stage is decided. The next-round step then joins the stages, hides and
 * moves the survivors, shows them again and asks for RoundReady. The result step either logs off,
 * reports as leader, or leaves the matter to the leader.
 */
using System.Collections;
using System.Numerics;
using BattleSystem.Component;
using BattleSystem.Events;
using Host;
using Qel;
using Qel.Objects;

namespace BattleSystem.Actions.Game;

public class DeathMatchBattleSetUp : ContestSetUp
{
    /// <summary>
    /// The first argument is 0 for the opening round and 1 in the next-round step, where the last
    /// one becomes the size of the team.
    /// </summary>
    protected override StartPosition? StartOf(BattlePlayer player) =>
        Level.GetDeathMatchStartPosition(0, player.IsATeam, player.StageIndex, 0);
}

public class DeathMatchBattleStart : ContestStart;

public class DeathMatchRoundReady : ContestRoundReady;

public class DeathMatchRoundStart : ContestRoundStart;

/// <summary>In the first round, those who have beaten their opponent stand back until the others are done.</summary>
public class DeathMatchGroupStart : ContestGroupStart
{
    private const float Interval = 0.1f;

    /// <summary>The fights that still go on.</summary>
    private List<BattleInfo.BattleStage> battleInfo = [];

    public override bool OnEnter(object? data)
    {
        (UpdateTime, battleInfo) = (Interval, [.. Info.Stages.Values]);
        return base.OnEnter(data);
    }

    public override void OnUpdate(float deltaTime)
    {
        // Only round 0 has separate fights. Once a whole side is gone there is also nothing to
        // stand back from, and the room's decision is awaited.
        if (Info.roundIdx != 0 || Info.groupEnemyCount <= 0 || Info.GetHeroSpwanCount() <= 0) return;
        // Several stages may be decided in one update, so the loop runs until Find returns null. A
        // stage with 2 heroes and 0 enemies is decided, and its two heroes leave battle.
        while (battleInfo.Find(static stage => stage.spawnHeros <= 0 || stage.spawnEnemy <= 0) is { } decided)
        {
            // Taken off the list first, so each stage is dealt with once and the search moves on.
            battleInfo.Remove(decided);
            foreach (var actor in Actors.Where(actor => IsFighting(actor) && Info.GetBattleStage(actor) == decided).ToArray())
                actor.Sequence_BattleActorBattleLeave();
        }
    }
}

/// <summary>All who are left gather in the middle of the field.</summary>
public class DeathMatchNextRoundSetup : NextRoundSetUp
{
    /// <summary>
    /// Seconds for the pause after the fight, the time out of sight and the time to take in the new
    /// field: 2 + 1 + 1 = 4, plus one frame, before the camera moves.
    /// </summary>
    private const float RestTime = 2, AbsenceTime = 1, ArrivalTime = 1;

    /// <summary>
    /// The own start for the coming round, where the camera goes. It keeps its former value if no
    /// start is found.
    /// </summary>
    private Vector3 newPos;

    /// <summary>
    /// Worked out anew at each use, so whoever dies during the pauses drops out of the later steps.
    /// Actors with UserID 0 are left out too.
    /// </summary>
    private BattleActor[] Survivors => [.. Actors.Where(static actor => IsAlive(actor) && actor.Param.UserID != 0)];

    public override bool OnTransaction(int id, bool force) => id == IDs.RoundReady;

    public override bool OnEnter(object? data)
    {
        Machine.Tag.Off(Tags.Game.IDs.Battle);
        foreach (var actor in Actors.Where(IsFighting).ToArray()) actor.Sequence_BattleActorBattleLeave();
        // Runs as a task of the game, so StopFight ends it if the result comes in the middle.
        Game.StartTask(CoNextRound());
        Game.SkillSystem.OnRoundEnd();
        return true;
    }

    private IEnumerator CoNextRound()
    {
        var camera = DungeonCameraManager.instance;
        if (camera != null) camera.Reset();
        yield return new WaitSeconds(RestTime);

        UIManager.HideUI(eUIType.battle_PVPVersus);
        Info.JoinStages();
        Info.FocusPlayerID = Qel.Logics.User.MyId;
        foreach (var actor in Survivors)
        {
            actor.Agent.UpdateHPBar();
            SetAwake(actor, false);
        }
        // Survivors have been put to rest by now, and get a frame before they are moved.
        yield return null;

        if (StartOf(Level.GetMyInfo()) is { } own) newPos = own.Transform.Position;
        // Everyone is moved while hidden, so the jump across the field is not seen.
        foreach (var actor in Survivors) SendAway(actor);
        yield return new WaitSeconds(AbsenceTime);

        BattleScreens.StartCamera();
        if (camera != null) camera.SetPositionFieldView(newPos);
        foreach (var actor in Survivors)
        {
            SetAwake(actor, true);
            actor.Agent.ModelData.ShowMeshRenderer(true);
        }
        if (BattleScreens.Versus is { } versus)
        {
            UIManager.ShowUI(eUIType.battle_PVPVersus);
            versus.Init();
            ((ContestBattleGame)Game).Introduce(versus);
        }
        yield return new WaitSeconds(ArrivalTime);

        if (camera != null) camera.TeleportZoomOutLerpZoomIn(newPos, BattleScreens.WatchFight);
        Game.Sequence_BattleGameRoundReady();
    }

    /// <summary>
    /// The last argument counts the players of the same team, this one included: a team of three
    /// gives 3. A null player gives no start.
    /// </summary>
    private static StartPosition? StartOf(BattlePlayer? player) =>
        player is null
            ? null
            : Level.GetDeathMatchStartPosition(
                1,
                player.IsATeam,
                player.StageIndex,
                Level.Players.Count(other => other.IsATeam == player.IsATeam)
            );

    private static void SendAway(BattleActor actor)
    {
        var player = Level.GetPlayerInfo(actor.Param.UserID);
        if (StartOf(player) is { } start && start.GetPositions(player) is { Count: > 0 } places)
        {
            // A summon has no place of its own, and stands with the first hero.
            int place = player!.Heroes.FindIndex(hero => hero.HeroId == actor.Agent.HeroId);
            actor.Vehicle.SetRotation(start.Transform.Rotation);
            // FindIndex gives -1 for a summon, which becomes 0. A hero with index 4 and only 3
            // places gets the last, 2.
            actor.Vehicle.Warp(places[Math.Clamp(place, 0, places.Count - 1)]);
        }
        // Hidden even if no place was found; the coroutine shows all survivors again after the
        // absence.
        actor.Agent.ModelData.ShowMeshRenderer(false);
    }
}

/// <summary>The leader reports, and the lobby tells everybody the result. Whoever has given up for his team only leaves.</summary>
public class DeathMatchBattleResult : ContestResult
{
    public override bool OnEnter(object? data)
    {
        bool win = ((BattleGameResult)data!).win;
        StopFight(win);
        // Still readable here, because the death match's group step doesn't clear it on leaving as
        // the competition's does. It is tested before leadership, so a leader who gives up leaves
        // without reporting.
        if (Qel.Flags.MultiplayGame.Instance.forceExit)
            ClientCoroutine.Start(static task => ProtocolLobby.RequestMultiplayLogoff(task, static _ => Leave()));
        else if (Level.IsLeader)
            BattleSceneCloser.instance!.MultiplayBattleClose(win);
        return true;
    }

    private static void Leave()
    {
        NetDevice.instance!.DisconnectMultiplay();
        // Shown as a defeat whatever the fight's state, since this way is taken only on a forced
        // exit.
        if (BattleSceneCloser.instance != null) ShowResult(win: false);
    }
}
