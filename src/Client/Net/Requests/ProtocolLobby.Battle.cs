/*
 * Takes a battle from its start through revivals to the report of its end. GameStart stores the
 * server's GameToken in Battle, and the later requests send that token to name the battle, so they
 * only make sense after a start. GameEnd and the arena's end go through End, which waits for the
 * connection before it sends and leads the player to the lobby if no answer comes. Shared battles
 * have their own requests for the end and for leaving.
 */
using System.Collections;
using DesignConfig;
using Halvex;
using Host;
using Qel;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;
using Battle = Qel.Logics.Battle;

/// <summary>Battles as they begin, go on and end.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// Seconds that End waits for a connection; without one by then, the report isn't sent.
    /// </summary>
    private const double ConnectionTime = 15;
    /// <summary>
    /// Seconds that End waits for the redirection of the single game; after them it sends the
    /// report all the same.
    /// </summary>
    private const double ResumeLimit = 60;

    /// <summary>Begins a battle of the stages and dungeons, or the same one again.</summary>
    public static IEnumerator GameStart(Coroutine task, bool isRestart)
    {
        var dungeon = Dungeon.instance;
        QelDebug.Log($"GameStartReq - dungeonIndex: {dungeon.BattleDungeonIndex}");
        var request = new GameStartReq
        {
            DungeonId = dungeon.BattleDungeonIndex,
            Heroes = null,
            PartyType = Party.GetPartyType(dungeon.BattleDungeonType),
            PartyIndex = (byte)dungeon.GetDungeonPartyIndex(),
            Continuously = isRestart,
        };
        if (dungeon.BattleDungeonType == DungeonType.BreakInTime) request.WithCash = false;
        return Ask<GameStartResp>(task, request, answer =>
        {
            // The token is stored before anything else, since revival, ticket and end all read it
            // from Battle.
            Battle.instance.GameToken = answer.GameToken;
            (dungeon.RevivalCount, dungeon.BattleStarted) = (0, Qel.Helpers.TimeHelper.GetUtcNow());
            Battle.instance.ClearRewards();
            QelRedirector.Play(eRedirect.singleGame);
            // A restart stays in the loaded battle and only broadcasts an event. A first start
            // sets up the player data anew and loads the scene, and it skips the scene check if
            // the battle scene is already the current one.
            if (isRestart) QelNotify.Battle.BattleRestart.TempInstance.BroadCast();
            else
            {
                Battle.instance.ClearPlayerData();
                Battle.instance.AddMyInfo();
                EnterBattle(eMainViewType.BattleStageView, SceneManager.instance!.current == eScene.battle);
            }
        }, static _ => EndRun(), missing: EndRun);
    }

    /// <summary>A run whose next battle doesn't begin would wait for it forever.</summary>
    private static void EndRun()
    {
        // Outside a continuous run nothing happens, which lets GameStart and the arena requests
        // pass this method without checking for a run themselves.
        if (!Flag.IsOn(eFlag.continuousBattle)) return;
        ContinuousBattle.instance.CancelAutoContinuousBattle(true);
        ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
    }

    public static IEnumerator GameEnd(Coroutine task, GameEndReq request, Action<GameEndResp> answered) => End(task, request, answered);

    public static IEnumerator GameRevival(Coroutine task, Action? callback) =>
        Ask<GameRevivalResp>(task, new GameRevivalReq { GameToken = Battle.instance.GameToken }, _ =>
        {
            // The cost is read before RevivalCount goes up; afterwards the count would already
            // include this revival. A cost of 0 takes no payment.
            int cost = Dungeon.instance.GetRevivalCost(Dungeon.instance.BattleDungeonType);
            if (cost > 0) ItemHelper.ProcessPayment(ItemCode.Dia, cost);
            Dungeon.instance.RevivalCount++;
            callback?.Invoke();
        }, timeOutLog: TimeOutLogWithColon);

    /// <param name="fail">Hears why, in words for the player: he is on a battlefield that he has to leave.</param>
    public static IEnumerator RequestEntryTicketUse(Coroutine task, Action? success, Action<string>? fail) =>
        Ask<EntryTicketUseResp>(
            task,
            new EntryTicketUseReq { GameToken = Battle.instance.GameToken },
            _ => success?.Invoke(),
            answer => fail?.Invoke(RefusalTexts.Of(answer)),
            missing: () => fail?.Invoke(TimeOutString()),
            block: Block.None,
            retries: 2,
            quietly: true
        );

    /// <summary>
    /// Complete is true only if team 1 wins: a winTeam of 2 sends Complete false and WinsTeam 2.
    /// </summary>
    public static IEnumerator RequestMultiplayEnd(Coroutine task, byte winTeam, long mvpID, List<PvPGameHeroLog>? deathMatchHeroLog) =>
        Ask<MultiplayGameEndResp>(task, new MultiplayGameEndReq
        {
            PartyId = Battle.instance.PartyID,
            GameToken = Battle.instance.GameToken,
            Complete = winTeam == 1,
            WinsTeam = winTeam,
            MVPUserId = mvpID,
            HeroLogs = deathMatchHeroLog,
        }, block: Block.Quiet);

    /// <summary>Leaves a shared battle for good: whatever the server says, nothing leads back into it.</summary>
    public static IEnumerator RequestMultiplayLogoff(Coroutine task, Action<bool>? afterCallback)
    {
        UIBlocking.On(true);
        var request = new MultiplayGameLogoffReq { UserId = Qel.Logics.User.MyId, PartyId = Battle.instance.PartyID };
        // This waits on the task directly instead of using Ask, so the screen is blocked and freed
        // by hand around it.
        yield return task.QelWaitForResponse(request, new MultiplayGameLogoffAck());
        UIBlocking.Off();
        QelRedirector.Stop(eRedirect.multiplayClient);
        QelRedirector.Stop(eRedirect.multiGame);
        // The callback learns whether an answer came, not whether it was favourable: an
        // acknowledgement with Result false still gives true, and only the log shows the
        // difference.
        bool answered = task.Result is MultiplayGameLogoffAck;
        if (!answered) QelDebug.LogError("Server response timeout. Expected MultiplayGameLogoffAck");
        if (task.Result is not MultiplayGameLogoffAck { Result: true }) QelDebug.Log(NobodyWaits);
        afterCallback?.Invoke(answered);
    }

    /// <summary>Loads the battle of the chosen dungeon.</summary>
    internal static void EnterBattle(eMainViewType view, bool ignoreSceneCheck)
    {
        var info = GlobalPropertiesConfig.Config.battleLoadInfo;
        info.battleMap = DungeonTable.GetData(Dungeon.instance.BattleDungeonIndex).DungeonResources.ToLowerInvariant();
        info.spawnName = info.mapFolder = "";
        info.lightMapName = "3";
        QelDebug.Log($"GameStartResp => ChangeScene to Battle - BattleMap: {info.battleMap}");
        SceneManager.instance!.ChangeScene(eScene.battle, view, info, ignoreSceneCheck);
    }

    /// <summary>
    /// Reports the end of a battle, which must not get lost: waits for the connection and for the server to know the battle
    /// again. If that or the answer takes too long, the player is told and gets back to the lobby.
    /// </summary>
    private static IEnumerator End<T>(Coroutine task, Request request, Action<T> answered, double seconds = StandardTime)
        where T : Response, new()
    {
        // Taken before the waits, so both failure paths below probe with the id of the battle
        // being reported.
        int probeId = Battle.instance.GameToken.GetHashCode();
        UIBlocking.On(true);
        // Looks every 0.1 seconds in real time. An existing connection ends the loop at once, with
        // no wait.
        for (float start = Clock.RealTime; !Connected && Clock.RealTime - start <= ConnectionTime;) yield return task.WaitForSeconds(0.1);
        if (!Connected)
        {
            QelDebug.LogError($"NetDevice.instance.IsSessionClientConnected is false Expected {typeof(T).Name} ");
            UIBlocking.Off();
            // On this path the request was never sent, and answered doesn't run.
            yield return task.WaitForCompletion(CheckRedirector, probeId);
            ToLobbyWhenTimeOut();
            yield break;
        }
        // Unlike the wait for the connection, running out of time here isn't a failure: after 60
        // seconds the code simply goes on to send.
        for (float start = Clock.RealTime; !QelRedirector.IsRedirected(eRedirect.singleGame) && Clock.RealTime - start <= ResumeLimit;)
            yield return task.WaitForSeconds(1);

        yield return Send<T>(task, request, Block.None, seconds);
        // The redirection is needed until the wait for the answer is over, so it stops only here,
        // whether or not one came.
        QelRedirector.Stop(eRedirect.singleGame);
        if (Take<T>(task, Block.Spinner, TimeOutLog) is { } answer)
        {
            // Counted before the callback, so that messages it shows come on top: 4 before and 5
            // after mean that the player has already been told something.
            int told = ShownMessages.Count;
            answered(answer);
            Explain(answer, told);
            yield break;
        }
        yield return task.WaitForCompletion(CheckRedirector, probeId);
        ToLobbyWhenTimeOut();
    }

    private static bool Connected => NetDevice.instance!.IsSessionClientConnected;
}
