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
    private const double ProbeTime = 15;

    /// <summary>How input is blocked while an answer is awaited.</summary>
    private enum Block { Spinner, Quiet, None }

    /// <summary>Who hears of a refused request.</summary>
    private enum Refused { Alert, Log, Both, Nobody }

    /// <summary>
    /// Asks and waits. The handler gets every answer, also a refusal; without any answer nothing more happens,
    /// unless there is something to do about that.
    /// </summary>
    private static IEnumerator Ask<T>(Coroutine task, Event request, Action<T> answered, Refused refused = Refused.Alert,
        Block block = Block.Spinner, double seconds = 60, int retries = 0, Action? missing = null) where T : Event, new()
    {
        yield return Send<T>(task, request, block, seconds, retries);
        if (Receive<T>(task, block) is { } answer)
        {
            Report(answer, refused);
            answered(answer);
        }
        else missing?.Invoke();
    }

    /// <summary>The first half of <see cref="Ask"/>, for tasks with several requests: gives what the task has to yield.</summary>
    private static Yield Send<T>(Coroutine task, Event request, Block block = Block.Spinner, double seconds = 60, int retries = 0)
        where T : Event, new()
    {
        if (block != Block.None) UIBlocking.On(block == Block.Spinner);
        if (request is Request own) own.UserId = Logics.User.MyId;
        return task.QelWaitForResponseTimeoutRetry(request, new T(), seconds, retries);
    }

    /// <summary>The second half: the answer, or nothing when none came.</summary>
    private static T? Receive<T>(Coroutine task, Block block = Block.Spinner) where T : Event
    {
        if (block != Block.None) UIBlocking.Off();
        if (task.Result is T answer) return answer;
        QelDebug.LogError($"Server response timeout. Expected {typeof(T).Name}");
        return null;
    }

    private static void Report(Event answer, Refused refused)
    {
        if (answer is not Response { Result: false } response) return;
        if (refused is Refused.Log or Refused.Both) LogResultCode(response);
        if (refused is Refused.Alert or Refused.Both) OpenMessageBox.ServerResultCodeInAlert(response);
    }

    public static void LogResultCode(Response answer) => LogResultCode(answer.GetType().Name, answer.Result, answer.ResultCode);

    internal static void LogResultCode(string answer, bool result, int code)
    {
        if (!result) QelDebug.LogError(string.Format(LogResultCodeFormat, answer, ResultCode.GetName(code), code));
    }

    public static string TimeOutString() => StringTable.GetData(eZorStringType.Login, 2048);

    /// <summary>Makes sure that the server really answers. If it doesn't, the links are made anew, and the task ends when the player is logged in again.</summary>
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
    public static void ToLobbyWhenTimeOut() => Utill.ShowAlert(2031.zorLoginString(), ReturnToLobby);

    private static void ReturnToLobby()
    {
        Logics.Dungeon.instance.InitDungeonType();
        SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.TownView);
    }
}
