namespace Art.Sounds;

/// <summary>A short sound being mixed from tones and filtered noise. Times are in seconds, pitches in hertz.</summary>
internal sealed class Wave(float seconds, int seed = 0)
{
    public const int Rate = 44100;
    private readonly float[] samples = new float[(int)(seconds * Rate)];
    private int noises = seed;

    /// <summary>A tone that glides from one pitch to another while it dies away.</summary>
    /// <param name="fade">Time after which about a third of the loudness is left.</param>
    public Wave Tone(float pitch, float level, float fade, float start = 0, float? glideTo = null, float attack = .003f, Timbre? timbre = null)
    {
        timbre ??= Timbre.Sine;
        float phase = 0, end = glideTo ?? pitch;
        for (int i = (int)(start * Rate); i < samples.Length; i++)
        {
            float t = i / (float)Rate - start, loudness = MathF.Min(1, t / attack) * MathF.Exp(-t / fade);
            if (t > attack && loudness < .0005f) break;
            phase += (end + (pitch - end) * MathF.Exp(-t / (fade * .6f))) / Rate;
            samples[i] += timbre.At(phase) * loudness * level;
        }
        return this;
    }

    /// <summary>A struck bar or bell: its partials are no multiples of each other and the high ones die first.</summary>
    public Wave Strike(float pitch, float level, float fade, float start = 0, float hardness = .3f)
    {
        Tone(pitch, level, fade, start);
        Tone(pitch * 2.76f, level * hardness, fade * .35f, start);
        return Tone(pitch * 5.40f, level * hardness * .35f, fade * .15f, start);
    }

    /// <summary>Noise through a band filter whose middle glides; the wind in every blow and step.</summary>
    /// <param name="width">From .1 for a whistle to 2 for a rush.</param>
    public Wave Rush(float from, float to, float level, float rise, float fade, float start = 0, float width = 1)
    {
        float low = 0, band = 0;
        int number = ++noises;
        for (int i = (int)(start * Rate), n = 0; i < samples.Length; i++, n++)
        {
            float t = n / (float)Rate, loudness = t < rise ? t / rise : MathF.Exp(-(t - rise) / fade);
            if (t > rise && loudness < .0005f) break;
            float cutoff = 2 * MathF.Sin(MathF.PI * (to + (from - to) * MathF.Exp(-t / (rise + fade))) / Rate);
            float high = Noise.Hash(n, number, 71) * 2 - 1 - low - width * band;
            band += cutoff * high;
            low += cutoff * band;
            samples[i] += band * loudness * level;
        }
        return this;
    }

    /// <summary>Sets the loudest moment and smooths the very end, so that nothing clicks.</summary>
    public SoundData Finish(float peak = .7f)
    {
        float loudest = 1e-6f;
        foreach (float s in samples) loudest = MathF.Max(loudest, MathF.Abs(s));
        int tail = Math.Min(samples.Length / 4, Rate / 50);
        for (int i = 0; i < samples.Length; i++) samples[i] *= peak / loudest * MathF.Min(1, (samples.Length - 1 - i) / (float)tail);
        return SoundData.From(Rate, samples);
    }

    /// <summary>A small soft room around the sound.</summary>
    public Wave Room(float amount)
    {
        float[] echo = (float[])samples.Clone();
        new Reverb(Rate, .72f, 0).Run(echo);
        for (int i = 0; i < samples.Length; i++) samples[i] += echo[i] * amount;
        return this;
    }
}
