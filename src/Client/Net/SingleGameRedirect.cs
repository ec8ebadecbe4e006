/*
 * Resumes a locally computed battle with the lobby server after a reconnect. OnRedirectConnect
 * waits its turn behind the login, starts the resume request that fits the dungeon type,
 * broadcasts the outcome as ServerReconnected and keeps it in SessionClientContext.SingleGame.
 * That flag is what Redirected reports, so a failed resume leaves the redirect open. The resume
 * methods differ only in their message types and share Resume, which identifies the battle by
 * Battle's GameToken.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;
using QelNotify;

/// <summary>Carries a battle that is computed here, and whose end the lobby server shall hear of, over a lost connection.</summary>
public sealed class SingleGameRedirect(SessionClientContext clientContext) : IRedirect
{
    /// <summary>
    /// Seconds, given to the wait along with one retry.
    /// </summary>
    private const double ResumeTime = 15;

    public eRedirect RedirectType => eRedirect.singleGame;
    public bool Redirected => clientContext.SingleGame;
    public bool RedirectPlay { get; set; }

    public void OnRedirectPlay() => Set(true);

    public void OnRedirectDisconnect() => Set(false);

    public IEnumerator OnRedirectConnect()
    {
        // The server must know the player again before it can resume a battle, so nothing is done
        // until authNetwork is redirected. A battle already resumed isn't asked for twice.
        if (!QelRedirector.IsRedirected(eRedirect.authNetwork) || Redirected) yield break;
        QelDebug.Log("<color=orange>SingleGameRedirect</color>.<color=lightblue>OnRedirectConnect 3</color>");
        bool complete = false;
        QelRedirector.AddProcess();
        // Registered twice because two places complete it: the callback when the answer is in, and
        // the finally block when this coroutine ends. One stays open while the callback broadcasts
        // and sets the flag.
        QelRedirector.AddProcess();
        Coroutine.Start(ResumeTask, (bool resumed) =>
        {
            // Also runs after a refusal or time-out, with resumed false, so listeners hear of
            // failures as well.
            QelRedirector.CompleteProcess();
            (ServerReconnected.TempInstance.result, ServerReconnected.TempInstance.redirectType) = (resumed, RedirectType);
            ServerReconnected.TempInstance.BroadCast();
            Set(resumed);
            // Set last, so the loop below doesn't end before the flag holds the outcome.
            complete = true;
        });
        try
        {
            while (!complete) yield return null;
        }
        finally
        {
            QelRedirector.CompleteProcess();
        }
    }

    /// <summary>
    /// Evaluated when the resume starts, so BattleDungeonType must still be that of the interrupted
    /// battle. A dungeon type with its own resume message needs a case here, else it is sent as
    /// GameResumeReq.
    /// </summary>
    private static Func<Coroutine, Action<bool>, IEnumerator> ResumeTask => Dungeon.instance.BattleDungeonType switch
    {
        DungeonType.Maze => MazeResume,
        DungeonType.GrandArena => GrandArenaResume,
        DungeonType.WorldRaid => WorldRaidResume,
        _ => GameResume,
    };

    public static IEnumerator MazeResume(Coroutine task, Action<bool> callback) =>
        Resume<MazeResumeResp>(task, new MazeResumeReq { GameToken = Battle.instance.GameToken }, callback);

    public static IEnumerator GrandArenaResume(Coroutine task, Action<bool> callback) =>
        Resume<GrandArenaResumeResp>(task, new GrandArenaResumeReq { GameToken = Battle.instance.GameToken }, callback);

    public static IEnumerator WorldRaidResume(Coroutine task, Action<bool> callback) =>
        Resume<WorldRaidResumeResp>(task, new WorldRaidResumeReq { GameToken = Battle.instance.GameToken }, callback);

    public static IEnumerator GameResume(Coroutine task, Action<bool> callback) =>
        Resume<GameResumeResp>(task, new GameResumeReq { GameToken = Battle.instance.GameToken }, callback);

    /// <summary>
    /// Calls back once the wait is over, with true only for an answer whose Result is true.
    /// OnRedirectConnect relies on that call to finish waiting.
    /// </summary>
    private static IEnumerator Resume<T>(Coroutine task, Request request, Action<bool> callback) where T : Response, new()
    {
        UIBlocking.On(false);
        request.UserId = Qel.Logics.User.MyId;
        yield return task.QelWaitForResponseTimeoutRetry(request, new T(), ResumeTime, 1);
        UIBlocking.Off();
        string name = typeof(T).Name;
        // Null when nothing came or the result is of another type; both are logged as a time-out
        // and give false.
        var answer = task.Result as T;
        if (answer is null) QelDebug.LogError($"Server response timeout. Expected {name}");
        else if (answer.Result) QelDebug.Log($"{name} Success");
        else QelDebug.LogError($"{name} Failed : {answer.ResultCode}");
        callback(answer is { Result: true });
    }

    private void Set(bool resumed)
    {
        // Kept in the context and not here, so other code that holds the context sees the same
        // state.
        clientContext.SingleGame = resumed;
        this.LogRedirected();
    }
}
