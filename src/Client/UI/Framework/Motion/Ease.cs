/// <summary>
/// Turns a share of time into a share of the way, or into a value between two ends. Each family of
/// curves is written once, in In; Out mirrors it, and the two mixed forms join half of each at 0.5.
/// </summary>
public static class Ease
{
    private const float Overshoot = 1.70158f, Swing = 0.3f;

    /// <summary>
    /// The result can lie outside from and to, since the elastic and back curves overshoot.
    /// </summary>
    public static float Evaluate(EaseType type, float from, float to, float t) => from + (to - from) * Evaluate(type, t);

    /// <summary>The share of the way at a share of the time. Time outside 0 to 1 isn't cut off.</summary>
    public static float Evaluate(EaseType type, float t)
    {
        if (type is <= EaseType.Linear or > EaseType.OutInBack) return t;
        // Relies on the order in EaseType, four forms to a family after Linear: InOutCubic is 7,
        // so its family is 6 / 4 = 1 and its form 6 % 4 = 2.
        int family = ((int)type - 1) / 4;
        return (((int)type - 1) % 4) switch
        {
            0 => In(family, t),
            1 => Out(family, t),
            2 => t < 0.5f ? In(family, 2 * t) / 2 : 0.5f + Out(family, 2 * t - 1) / 2,
            _ => t < 0.5f ? Out(family, 2 * t) / 2 : 0.5f + In(family, 2 * t - 1) / 2,
        };
    }

    private static float Out(int family, float t) => 1 - In(family, 1 - t);

    private static float In(int family, float t) => family switch
    {
        0 => t * t,
        1 => t * t * t,
        2 => t * t * t * t,
        3 => t * t * t * t * t,
        4 => 1 - MathF.Cos(t * MathF.PI / 2),
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)),
        7 => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - Swing / 4) * MathF.Tau / Swing),
        8 => 1 - Bounce(1 - t),
        _ => t * t * ((Overshoot + 1) * t - Overshoot),
    };

    /// <summary>
    /// Four parabolas that meet at height 1: at t = 1 / 2.75 the first gives 1, and the second 0.25
    /// + 0.75.
    /// </summary>
    private static float Bounce(float t)
    {
        const float Arch = 7.5625f, Length = 2.75f;
        if (t < 1 / Length) return Arch * t * t;
        if (t < 2 / Length) return Arch * (t -= 1.5f / Length) * t + 0.75f;
        if (t < 2.5f / Length) return Arch * (t -= 2.25f / Length) * t + 0.9375f;
        return Arch * (t -= 2.625f / Length) * t + 0.984375f;
    }
}
