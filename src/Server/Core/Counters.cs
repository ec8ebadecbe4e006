namespace Server;

/// <summary>The last id of each sort.</summary>
[Saved("counters")]
internal sealed class Counters
{
    /// <summary>The ids that are skipped after a loss: far more than a store gives out between two starts.</summary>
    private const long Gap = 10_000_000;

    public Dictionary<string, long> Last { get; set; } = [];

    /// <summary>How often the store was lost. The ids given out since its last copy are unknown, so each loss skips a gap.</summary>
    public int Losses { get; set; }

    public long Next(string counter, long first) => Last[counter] = Math.Max(Last.GetValueOrDefault(counter) + 1, first + Losses * Gap);
}
