using System.Collections;
using Halvex;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using Logics = Qel.Logics;

/// <summary>
/// One task for each request to the lobby server. They all go the same way, which stands here: the requests themselves,
/// in files by feature, only say what they ask and what they do with the answer.
/// </summary>
public static partial class ProtocolLobby
{
    private const string LogResultCodeFormat = "{0} ResultCode : {1}({2})";

    // What the log says when no answer comes; {0} is the class that was awaited.
    private const string Silence = "Server response timeout. Expected {0}", SilenceWithColon = "Server response timeout : Expected {0}";
    private const double StandardTime = 60, ProbeTime = 15;

    /// <summary>How input is blocked while an answer is awaited.</summary>
    internal enum Block { Spinner, Quiet, None }

    /// <summary>
    /// Asks, waits and calls one of the handlers: <paramref name="done"/> for what was granted, <paramref name="refused"/>
    /// for what wasn't (without one the player gets an alert), <paramref name="after"/> after either of them,
    /// <paramref name="missing"/> when no answer comes.
    /// </summary>
    internal static IEnumerator Ask<T>(
        Coroutine task,
        Request request,
        Action<T>? done = null,
        Action<T>? refused = null,
        Action? after = null,
        Action? missing = null,
        Block block = Block.Spinner,
        double seconds = StandardTime,
        int retries = 0,
        string silence = Silence
    )
        where T : Response, new()
    {
        yield return Send<T>(task, request, block, seconds, retries);
        if (Receive<T>(task, block, silence) is not { } answer)
        {
            missing?.Invoke();
            yield break;
        }
        if (answer.Result) done?.Invoke(answer);
        else (refused ?? Alert)(answer);
        after?.Invoke();
    }

    /// <summary>The first half of <see cref="Ask"/>, for tasks with several requests: gives what the task has to yield.</summary>
    internal static Yield Send<T>(
        Coroutine task,
        Request request,
        Block block = Block.Spinner,
        double seconds = StandardTime,
        int retries = 0
    )
        where T : Response, new()
    {
        if (block != Block.None) UIBlocking.On(block == Block.Spinner);
        request.UserId = Logics.User.MyId;
        return task.QelWaitForResponseTimeoutRetry(request, new T(), seconds, retries);
    }

    /// <summary>The second half: the answer, or nothing when none came.</summary>
    internal static T? Receive<T>(Coroutine task, Block block = Block.Spinner, string silence = Silence) where T : Response
    {
        if (block != Block.None) UIBlocking.Off();
        if (task.Result is T answer) return answer;
        QelDebug.LogError(string.Format(silence, typeof(T).Name));
        return null;
    }

    private static void Alert(Response refusal) => OpenMessageBox.ServerResultCodeInAlert(refusal);

    public static void LogResultCode(Response answer) => LogResultCode(answer.GetType().Name, answer.Result, answer.ResultCode);

    internal static void LogResultCode(string answer, bool result, int code)
    {
        if (!result) QelDebug.LogError(string.Format(LogResultCodeFormat, answer, ResultCode.GetName(code), code));
    }

    /// <summary>All that a log may say about an answer.</summary>
    internal static string Summary(Response answer) =>
        $"{answer.GetType().Name} {ResultCode.GetName(answer.ResultCode)}({answer.ResultCode})";

    public static string TimeOutString() => StringTable.GetData(eZorStringType.Login, 2048);

    /// <summary>Makes sure that the server really answers. If it doesn't, the links are made anew, and the task ends when the player is
    /// logged in again.</summary>
    public static IEnumerator CheckRedirector(Coroutine task, int probeId)
    {
        yield return task.QelWaitForResponse(new ProbeReq { Id = probeId }, new ProbeResp(), ProbeTime);
        if (task.Result is ProbeResp answer && answer.Id == probeId) yield break;
        QelRedirector.Disconnect();
        while (!QelRedirector.IsRedirected(eRedirect.authNetwork))
        {
            ConnectionNotice.Keep(ConnectionNotice.Connecting);
            yield return task.WaitForSeconds(0.5);
        }
    }

    /// <summary>Tells the player that the server keeps silent; then it is back to the town.</summary>
    public static void ToLobbyWhenTimeOut() => Utill.ShowAlert(2031.zorLoginString(), static () =>
    {
        Logics.Dungeon.instance.InitDungeonType();
        GoToTown();
    });

    /// <summary>A window that was closed is still kept, but an answer has nothing to tell it.</summary>
    private static T? OpenWindow<T>(eUIType kind)
        where T : UIBase => UIManager.GetUI<T>(kind) is var window && window != null && window.IsOpen ? window : null;

    private static void GoToTown() => SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.TownView);

    private static IEnumerator Nothing() { yield break; }
}
