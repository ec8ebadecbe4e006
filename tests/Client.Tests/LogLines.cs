using System.Collections;

namespace Client.Tests;

/// <summary>What was logged. Other threads may write while a test reads, so it reads what was there when it began.</summary>
public sealed class LogLines : IEnumerable<string>
{
    private readonly List<string> lines = [];

    public void Add(string line)
    {
        lock (lines) lines.Add(line);
    }

    public void Clear()
    {
        lock (lines) lines.Clear();
    }

    public IEnumerator<string> GetEnumerator()
    {
        lock (lines) return lines.ToList().GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
