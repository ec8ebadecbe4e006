/*
 * Interpolates a value over time with cubic pieces: the constructor fixes a slope at each key, and
 * At blends the two keys around t by value and slope. Times must grow strictly.
 */
namespace Art.Clips;

/// <summary>A curve through keys. It passes those that lie on a slope without stopping and never swings beyond them.</summary>
internal sealed class Keys
{
    private readonly float[] times, values, slopes;

    public Keys(float[] times, float[] values, bool loops)
    {
        (this.times, this.values) = (times, values);
        // The end slopes stay 0, so the curve eases in and out there unless a loop joins them.
        slopes = new float[times.Length];
        for (int i = 1; i < times.Length - 1; i++) slopes[i] = Slope(Rise(i - 1), Rise(i));
        if (loops && times.Length > 2 && values[0] == values[^1]) slopes[0] = slopes[^1] = Slope(Rise(times.Length - 2), Rise(0));
    }

    public static Keys Constant(float value) => new([0], [value], false);

    public float At(float t)
    {
        if (t <= times[0]) return values[0];
        for (int i = 1; i < times.Length; i++)
        {
            if (t > times[i]) continue;
            float span = times[i] - times[i - 1], u = (t - times[i - 1]) / span, u2 = u * u, u3 = u2 * u;
            float eased = 3 * u2 - 2 * u3;
            return values[i - 1] * (1 - eased) + values[i] * eased + span * ((u3 - 2 * u2 + u) * slopes[i - 1] + (u3 - u2) * slopes[i]);
        }
        return values[^1];
    }

    private float Rise(int i) => (values[i + 1] - values[i]) / (times[i + 1] - times[i]);

    /// <summary>
    /// Harmonic mean, at most twice the gentler rise, which prevents overshoot: 1 and 3 give 1.5; 2
    /// and -1 give 0, a level peak.
    /// </summary>
    private static float Slope(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
