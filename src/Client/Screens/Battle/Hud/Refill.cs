/// <summary>What has been healed shines in a hero's panel for a moment before the bar fills up with it.</summary>
internal struct Refill()
{
    private const float ShineTime = 0.6f, FillTime = 0.6f, FlashDepth = 0.7f, FlashCount = 3, Length = ShineTime + FillTime;

    private float from, to, time = Length;

    public readonly bool Runs => time < Length;

    /// <summary>From 0 to 1: how much the whole bar is lit. It flashes, so that little is seen too.</summary>
    public readonly float Light =>
        Math.Clamp((Length - time) / FillTime, 0, 1) * (1 - FlashDepth * MathF.Abs(MathF.Sin(MathF.PI * FlashCount * time / Length)));

    /// <summary>Further healing neither waits nor begins anew.</summary>
    public void Begin(float now, float wanted)
    {
        time = Runs ? MathF.Min(time, ShineTime) : 0;
        (from, to) = (now, wanted);
    }

    /// <summary>A blow meanwhile takes nothing from what is seen of it.</summary>
    public void Lose(float share) => (from, to) = (MathF.Max(0, from - share), MathF.Max(0, to - share));

    public void Stop() => time = Length;

    public float Pass(float seconds)
    {
        time += seconds;
        float share = Math.Clamp((time - ShineTime) / FillTime, 0, 1);
        return float.Lerp(from, to, share * (2 - share));
    }
}
