/*
 * Gathers faults in a queue, from the log and from unanswered requests, until Check throws the
 * first that isn't allowed as a ScriptException. The queues are concurrent, so adding and checking
 * can happen on different threads.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Host;
using Host.Desktop;

namespace Journeys;

/// <summary>What ends every journey: an error in the log of the client or the server, and a request that no feature answers.</summary>
internal sealed partial class Faults
{
    private const int LinesKept = 5;

    private readonly ConcurrentQueue<string> found = new(), lastLines = new();
    private readonly List<string> allowed = [];

    public Action<LogLevel, string>? Listener { get; set; }

    public string LastLines => string.Join("\n  ", lastLines);

    public void Allow(string words) => allowed.Add(words);

    public void Add(string fault) => found.Enqueue(fault);

    public void AddUnanswered(Type request) => Add($"No feature of the server answers {request.Name}.");

    public void Read(LogLevel level, string text)
    {
        Listener?.Invoke(level, text);
        text = Marks().Replace(text, "");
        if (level == LogLevel.Error) Add("Logged: " + text);
        // Errors have been added by now, so these two cases only keep text out of the last lines.
        if (World.Quitting || text.Contains("UIBlocking", StringComparison.Ordinal)) return;
        lastLines.Enqueue(text.Split('\n')[0]);
        if (lastLines.Count > LinesKept) lastLines.TryDequeue(out _);
    }

    public void Check()
    {
        // Allowed faults are taken out and dropped; those behind a thrown one stay queued for the
        // next call.
        while (found.TryDequeue(out string? fault))
            if (!allowed.Exists(words => fault.Contains(words, StringComparison.Ordinal))) throw new ScriptException(fault);
    }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Marks();
}
