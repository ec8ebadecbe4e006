/// <summary>What has been healed shines in a hero's panel for a moment before the bar fills up with it.</summary>
internal struct Refill()
{
    private const float Shines = 0.6f, Fills = 0.6f, Dims = 0.7f, Flashes = 3;

    private float from, to, time = Shines + Fills;

    public readonly bool Runs => time < Shines + Fills;

    /// <summary>From 0 to 1: how much the whole bar is lit. It flashes, so that little is seen too.</summary>
    public readonly float Light =>
        Math.Clamp((Shines + Fills - time) / Fills, 0, 1) * (1 - Dims * MathF.Abs(MathF.Sin(MathF.PI * Flashes * time / (Shines + Fills))));

    /// <summary>Further healing neither waits nor begins anew.</summary>
    public void Begin(float now, float wanted)
    {
        time = Runs ? MathF.Min(time, Shines) : 0;
        (from, to) = (now, wanted);
    }

    /// <summary>A blow meanwhile takes nothing from what is seen of it.</summary>
    public void Lose(float share) => (from, to) = (MathF.Max(0, from - share), MathF.Max(0, to - share));

    public void Stop() => time = Shines + Fills;

    public float Pass(float seconds)
    {
        time += seconds;
        float share = Math.Clamp((time - Shines) / Fills, 0, 1);
        return float.Lerp(from, to, share * (2 - share));
    }
}
