/*
 * Turns a time into a value by drawing straight lines between keys, for settings that designers
 * shape in JSON.
 */
namespace DesignConfig;

/// <summary>A value that changes over time, straight from key to key.</summary>
public sealed class Curve
{
    /// <summary>
    /// Keys must be in ascending order of time, because Evaluate stops at the first one later than
    /// the time asked for.
    /// </summary>
    public record struct Key(float Time, float Value);

    public Key[] Keys = [];

    public static Curve Constant(float value) => new() { Keys = [new(0, value), new(1, value)] };

    public float Evaluate(float time)
    {
        if (Keys.Length == 0) return 0;
        int next = 0;
        while (next < Keys.Length && Keys[next].Time <= time) next++;
        // Outside the keys the nearest end value holds, so times before the first or from the last
        // key on don't extrapolate.
        if (next == 0 || next == Keys.Length) return Keys[Math.Max(next - 1, 0)].Value;
        var (from, to) = (Keys[next - 1], Keys[next]);
        // With keys (0, 0) and (2, 10), time 0.5 gives 0 + 10 * 0.5 / 2 = 2.5. The divisor is
        // above zero even if keys share a time, as the loop has passed all those at or before the
        // time.
        return from.Value + (to.Value - from.Value) * (time - from.Time) / (to.Time - from.Time);
    }
}
