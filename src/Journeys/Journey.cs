using Halvex;
using Host;
using Host.Desktop;
using Qel;
using Clock = Host.Clock;

namespace Journeys;

/// <summary>A script of what a player does and sees, played on an installation of its own; see <c>docs/journeys.md</c>.</summary>
public sealed partial class Journey : IDisposable
{
    private const float FrameTime = 1 / 30f, LongestBlock = 30, LongestUnseen = 1;
    private const string LastOrder = "check";

    /// <summary>Game time waits no longer than this for another thread; some answers only come when it goes on.</summary>
    private static readonly TimeSpan longestHold = TimeSpan.FromSeconds(10);

    private readonly Faults faults = new();
    private readonly List<(int Line, string Text)> orders;
    private readonly string? pictures;
    private InputScript script = null!;
    private long? heldSince;
    private float blockedFor, unseenFor;
    private int shots;
    private bool isGreeted;

    /// <param name="pictures">Where <see cref="PlayInWindow"/> leaves them.</param>
    public Journey(IEnumerable<string> text, string? pictures = null)
    {
        (orders, this.pictures) = ([.. InputScript.Numbered(text)], pictures);
        Game = new Installation(faults);
    }

    /// <summary>Hears the whole log.</summary>
    public Action<LogLevel, string>? Listener { get => faults.Listener; init => faults.Listener = value; }

    internal Installation Game { get; }

    /// <summary>An answer, a connection or another thread's work is under way, and game time should hardly pass until it is there.</summary>
    public static bool WaitsForOthers => Background.IsBusy || QelRedirectWaitForEvent.IsAnswerDue || WaitForEvent.IsAnswerDue
        || NetDevice.instance != null && NetDevice.instance.SessionClient.ConnectionTr == eTransaction.pending
        || NetDevice.instance != null && NetDevice.instance.MultiplayClient.IsConnecting;

    /// <summary>Without a window. Gives what went wrong, or nothing.</summary>
    public string? Play(bool check = true)
    {
        Prepare(check);
        for (float seconds = script.Step(); !script.IsOver && !World.Quitting; seconds = script.Step()) World.Step(seconds);
        return Outcome();
    }

    public string? PlayInWindow(WindowOptions options)
    {
        Prepare(check: asGuest is null);
        Window.Run(options with { Orders = script, FailsOnErrors = false }, static () => { });
        return Outcome();
    }

    public void Dispose()
    {
        guests.ForEach(static guest => guest.Dispose());
        Game.Dispose();
        linkSync.Dispose();
    }

    private void Prepare(bool check)
    {
        if (orders is not [(_, "start title" or "start opening" or "start newcomer" or "start veteran"), ..] && asGuest is null)
            throw new FormatException("A journey begins with 'start title', 'start opening', 'start newcomer' or 'start veteran'.");
        StartGuests();
        if (orders[0].Text is "start newcomer" or "start veteran") SharedFiles.CopyPlayed(Game);
        Game.Close();
        int end = orders[^1].Line + 1;
        script = new InputScript([.. WithRestarts(), .. check ? [(end, LastOrder), (end, "quit")] : Array.Empty<(int, string)>()])
        {
            FrameTime = FrameTime, Watch = Watch, FailurePicture = pictures is null ? null : Path.Combine(pictures, $"{Signature}failed.png"),
        };
        AddOrders();
    }

    /// <summary>The client learns what was changed on the server by logging in, so a restart follows each row of such orders.</summary>
    private IEnumerable<(int, string)> WithRestarts()
    {
        HashSet<string> changed = [];
        foreach (var (index, (line, text)) in orders.Index())
        {
            var (players, order) = Addressed(text);
            yield return (line, players is [OwnName] ? string.Join(' ', order) : $"by {string.Join(',', players)} {string.Join(' ', order)}");
            if (!IsPreparation(text)) continue;
            changed.UnionWith(order[0] == "join" ? [OwnName, .. order[1..]] : players);
            if (index + 1 < orders.Count && IsPreparation(orders[index + 1].Text)) continue;
            yield return (line, guests.Count == 0 ? "restart" : $"restarts {string.Join(' ', changed)}");
            changed.Clear();
        }

        static bool IsPreparation(string line) => line is not ("start title" or "start opening") && Addressed(line).Order[0] is "start" or "give" or "set" or "join";
    }

    private bool Watch()
    {
        Game.Pass(TimeSpan.FromSeconds(Clock.UnscaledDelta));
        faults.Check();
        linkSync.Follow();
        readings.Follow();
        if (!isGreeted && !Game.Teaches) Flag.Off(eFlag.attendance_flag);
        blockedFor = UIBlocking.IsBlock ? blockedFor + Clock.UnscaledDelta : 0;
        if (blockedFor > LongestBlock) throw new ScriptException($"Input has been blocked for {LongestBlock} s.{ScreenElements.Describe()}");
        CheckLessons();
        heldSince = WaitsForOthers && linkSync.Wire is not { IsCut: true } ? heldSince ?? TimeProvider.System.GetTimestamp() : null;
        if (heldSince is { } since && TimeProvider.System.GetElapsedTime(since) <= longestHold) return false;
        if (linkSync.BeginsBeat()) Beat();
        return true;
    }

    /// <summary>A lesson that points at something shows it.</summary>
    private void CheckLessons()
    {
        var lit = UIManager.GetUI<uTutorial>(eUIType.Tutorial) is { LitElement: { } element } ? element : null;
        unseenFor = lit == null || ScreenElements.IsSeen(lit.SceneObject) ? 0 : unseenFor + Clock.UnscaledDelta;
        if (unseenFor > LongestUnseen) throw new ScriptException($"A lesson points at '{ScreenElements.KindOf(lit!.SceneObject)}', which nobody sees.");
    }

    private string? Outcome()
    {
        string? failure = script.Failure ?? (script.IsOver ? null : "The game has ended before the journey.");
        if (failure is null) return null;
        failure += $"\nLast in the log: {faults.LastLines}";
        return wandered.Count == 0 ? failure : $"{failure}\nThe steps as a journey:\n{string.Join('\n', wandered)}";
    }
}
