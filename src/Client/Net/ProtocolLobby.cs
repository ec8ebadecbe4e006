using System.Collections;
using Halvex;
using Host;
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
    private const string TimeOutLog = "Server response timeout. Expected {0}";
    private const string TimeOutLogWithColon = "Server response timeout : Expected {0}";
    internal const string NobodyWaits = "Nobody waits for it.";
    private const double StandardTime = 60, ProbeTime = 15;

    /// <summary>Seconds after a failure in which something else may still bring what is waited for.</summary>
    private const float Grace = 1;

    private static Func<bool>? awaited;
    private static Action? untold;
    private static bool isOwed;
    private static float failedAt;

    /// <summary>How input is blocked while an answer is awaited.</summary>
    internal enum Block { Spinner, Quiet, None }

    /// <summary>
    /// Asks, waits and calls one of the handlers: <paramref name="done"/> for what was granted, <paramref name="refused"/>
    /// for what wasn't, <paramref name="after"/> after either of them, <paramref name="missing"/> when no answer comes.
    /// A player who got nothing reads why, in the words of a handler or else in those of <see cref="RefusalTexts"/>.
    /// </summary>
    /// <param name="quietly">Nobody waits for it, so a failure is only logged.</param>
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
        string timeOutLog = TimeOutLog,
        bool quietly = false
    )
        where T : Response, new()
    {
        yield return Send<T>(task, request, block, seconds, retries);
        var answer = Take<T>(task, block, timeOutLog);
        int shownBefore = ShownMessages.Count;
        if (answer is null) missing?.Invoke();
        else
        {
            if (answer.Result) done?.Invoke(answer);
            else refused?.Invoke(answer);
            after?.Invoke();
        }
        Explain(answer, shownBefore, quietly);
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

    /// <summary>The second half: the answer, or nothing when none came, which the player reads.</summary>
    internal static T? Receive<T>(Coroutine task, Block block = Block.Spinner, string timeOutLog = TimeOutLog, bool quietly = false)
        where T : Response
    {
        var answer = Take<T>(task, block, timeOutLog);
        if (answer is null) Explain(null, ShownMessages.Count, quietly);
        return answer;
    }

    /// <summary>The answer, or nothing when none came, for whoever tells the player himself.</summary>
    internal static T? Take<T>(Coroutine task, Block block, string timeOutLog = TimeOutLog) where T : Response
    {
        if (block != Block.None) UIBlocking.Off();
        if (task.Result is T answer) return answer;
        QelDebug.LogError(string.Format(timeOutLog, typeof(T).Name));
        return null;
    }

    /// <summary>Tells the player why he was refused, or that no answer came, unless somebody has done so since <paramref
    /// name="shownBefore"/>. While a place is being opened he would overlook it, so that waits until he is somewhere.</summary>
    /// <param name="answer">Nothing when none came.</param>
    internal static void Explain(Response? answer, int shownBefore, bool quietly = false)
    {
        if (answer is { Result: true }) return;
        bool isMissed = awaited is { } hasCome && !hasCome();
        if (isMissed) (failedAt, untold, isOwed) = (Clock.RealTime, () => Tell(answer), isOwed || !quietly);
        if (answer is not null && RefusalTexts.IsNoFailure(answer)) return;
        bool known = ShownMessages.Count != shownBefore;
        if (answer is not null && (known || RefusalTexts.IsExpected(answer))) QelDebug.Log(Summary(answer));
        else if (answer is not null) LogResultCode(answer);
        if (quietly) QelDebug.Log(NobodyWaits);
        else if (!known && !isMissed && !IsLeaving) Tell(answer);
    }

    private static void Tell(Response? answer)
    {
        if (answer is not null)
            RefusalTexts.Tell(answer);
        // A question that is open must not lose its answer.
        else if (UIManager.GetUI(eUIType.common_CommonPopup_Multi) is { } dialog && dialog != null && dialog.IsOpen)
            Dialog.Note(TimeOutString());
        else
            Utill.ShowAlert(TimeOutString(), null);
    }

    /// <summary>Waits for answers while the player goes from one place to another, but hardly any longer once a request has failed. He
    /// reads why as soon as he is somewhere: in the town, if the place can't do without them.</summary>
    internal static IEnumerator WaitFor(string what, float seconds, Func<bool> arrived, bool isNeeded = true)
    {
        awaited = arrived;
        untold = null;
        isOwed = false;
        failedAt = float.MaxValue;
        try { yield return Qel.Steps.WaitFor(what, seconds, () => arrived() || Clock.RealTime > failedAt + Grace); }
        finally { awaited = null; }
        if (isNeeded && !arrived()) SceneManager.LeaveToTown(untold ?? (static () => Tell(null)));
        else if (isOwed) SceneManager.AfterViewChange(untold!);
    }

    /// <summary>The player has logged out, or the game starts again: what he asked before is of no interest any more.</summary>
    private static bool IsLeaving => QelRedirector.At(eRedirect.sessionClient) is { RedirectPlay: false };

    public static void LogResultCode(Response answer) => LogResultCode(answer.GetType().Name, answer.Result, answer.ResultCode);

    internal static void LogResultCode(string answer, bool result, int code)
    {
        if (!result) QelDebug.LogError(string.Format(LogResultCodeFormat, answer, ResultCode.GetName(code), code));
    }

    /// <summary>All that a log may say about an answer.</summary>
    internal static string Summary(Response answer) =>
        $"{answer.GetType().Name} {ResultCode.GetName(answer.ResultCode)}({answer.ResultCode})";

    public static string TimeOutString() => StringTable.GetData(eZorStringType.Login, LoginTexts.NoAnswer);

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
    public static void ToLobbyWhenTimeOut() => ToLobbyAfter(2031.zorLoginString());

    /// <summary>Tells the player why the end of his battle was refused; then it is back to the town.</summary>
    internal static void ToLobbyAfter(Response refusal) => ToLobbyAfter(RefusalTexts.Of(refusal));

    private static void ToLobbyAfter(string reason) => Utill.ShowAlert(reason, static () =>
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
