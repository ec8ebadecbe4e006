/*
 * Puts itself into the static Trace.Handler until disposed, so one collector can be active at a
 * time. The lock is needed because links log from their own threads.
 */
namespace Halvex.Tests;

/// <summary>Collects what the framework logs during a test.</summary>
sealed class TraceLog : IDisposable
{
    readonly List<string> lines = [];

    public TraceLog() => Trace.Handler = (level, text) =>
    {
        lock (lines) lines.Add($"{level} {text}");
    };

    public override string ToString()
    {
        lock (lines) return string.Join('\n', lines);
    }

    public void Clear()
    {
        lock (lines) lines.Clear();
    }

    public void Dispose() => Trace.Handler = null;
}
