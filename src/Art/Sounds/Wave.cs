namespace Art.Sounds;

/// <summary>A short sound whose length is known before it is made.</summary>
internal sealed record ShortSound(float Seconds, Func<SoundData> Make);

/// <summary>A short sound being described as layers of tones and filtered noise. Times are in seconds, pitches in hertz.</summary>
internal sealed class Wave(float seconds, int seed = 0)
{
    public const int Rate = 44100;
    private readonly List<Action<float[]>> layers = [];
    private int noises = seed;

    /// <summary>Bells one after another, as "C5 E5 G5".</summary>
    public static Wave Notes(string names, float step, float fade, float hardness = .22f)
    {
        float[] pitches = Pitches(names);
        var wave = new Wave(pitches.Length * step + fade * 3.5f, pitches.Length);
        for (int i = 0; i < pitches.Length; i++) wave.Strike(pitches[i], .5f, fade, i * step, hardness);
        return wave;
    }

    public static float[] Pitches(string names) =>
        Array.ConvertAll(names.Split(' '), static name => 440 * MathF.Pow(2, (Chord.Key(name[..^1]) + 12 * (name[^1] - '4')) / 12f));

    public static Wave Drops(ReadOnlySpan<float> pitches)
    {
        var wave = new Wave(1, 7);
        for (int i = 0; i < pitches.Length; i++) wave.Tone(pitches[i], .4f, .05f, i * .065f, pitches[i] * 1.6f);
        return wave;
    }

    /// <summary>A tone that glides from one pitch to another while it dies away.</summary>
    /// <param name="fade">Time after which about a third of the loudness is left.</param>
    public Wave Tone(
        float pitch, float level, float fade, float start = 0, float? glideTo = null, float attack = .003f, Timbre? timbre = null)
    {
        return With(samples =>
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
        });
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
        int number = ++noises;
        return With(samples =>
        {
            float low = 0, band = 0;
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
        });
    }

    /// <summary>A small soft room around the sound.</summary>
    public Wave Room(float amount) => With(samples =>
    {
        float[] echo = (float[])samples.Clone();
        new Reverb(Rate, .72f, 0).Run(echo);
        for (int i = 0; i < samples.Length; i++) samples[i] += echo[i] * amount;
    });

    /// <summary>Sets the loudest moment and smooths the very end, so that nothing clicks.</summary>
    public ShortSound Finish(float peak = .7f) => new(seconds, () =>
    {
        float[] samples = Mixed();
        int tail = Math.Min(samples.Length / 4, Rate / 50);
        for (int i = 0; i < samples.Length; i++) samples[i] *= MathF.Min(1, (samples.Length - 1 - i) / (float)tail);
        return At(peak, samples);
    });

    /// <summary>For what goes round: the last seconds are laid over the first.</summary>
    public SoundData Loop(float overlap, float peak)
    {
        float[] whole = Mixed();
        int over = (int)(overlap * Rate), length = whole.Length - over;
        float[] round = whole[..length];
        for (int i = 0; i < over; i++)
        {
            float share = i / (float)over;
            round[i] = round[i] * MathF.Sqrt(share) + whole[length + i] * MathF.Sqrt(1 - share);
        }
        return At(peak, round);
    }

    private static SoundData At(float peak, float[] samples)
    {
        float loudest = 1e-6f;
        foreach (float s in samples) loudest = MathF.Max(loudest, MathF.Abs(s));
        return SoundData.From(Rate, Array.ConvertAll(samples, sample => sample * peak / loudest));
    }

    private Wave With(Action<float[]> layer)
    {
        layers.Add(layer);
        return this;
    }

    private float[] Mixed()
    {
        var samples = new float[(int)(seconds * Rate)];
        foreach (var layer in layers) layer(samples);
        return samples;
    }
}
