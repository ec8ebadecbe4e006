using Art.Sounds;

namespace Client.Tests.Scripted;

/// <summary>How loud a recording is to people, by the broadcasters' rule (ITU BS.1770, EBU R 128).</summary>
public sealed class Loudness
{
    private const int StepsPerSecond = 10, Momentary = 4, ShortTerm = 30;

    // Mean power of each tenth of a second, as weighted by the ear.
    private readonly double[] power;

    public Loudness(float[] left, float[] right, int rate)
    {
        double[] one = Weighted(left, rate), other = Weighted(right, rate);
        int step = rate / StepsPerSecond;
        power = new double[left.Length / step];
        for (int i = 0; i < power.Length; i++)
            for (int n = i * step; n < (i + 1) * step; n++) power[i] += (one[n] * one[n] + other[n] * other[n]) / step;
        Peak = 20 * Math.Log10(Math.Max(TruePeak(left), TruePeak(right)) + 1e-9);
    }

    /// <summary>Of what is played in the next seconds.</summary>
    public static Loudness Of(Performance music, float seconds)
    {
        var played = new short[(int)(seconds * Music.Rate) * 2];
        music.Play(played);
        return new(Side(0), Side(1), Music.Rate);

        float[] Side(int side) => [.. Enumerable.Range(0, played.Length / 2).Select(i => played[2 * i + side] / (float)short.MaxValue)];
    }

    /// <summary>How much softer a sound is, in dB, without the low tones that a small speaker can't make.</summary>
    public static double LostOnSmallSpeakers(SoundData sound)
    {
        const float Lowest = 250;
        double share = 1 - Math.Exp(-2 * Math.PI * Lowest / sound.Rate), whole = 0, left = 0;
        var low = new double[4];
        foreach (short sample in sound.Samples)
        {
            double high = sample;
            for (int i = 0; i < low.Length; i++) high -= low[i] += (high - low[i]) * share;
            (whole, left) = (whole + (double)sample * sample, left + high * high);
        }
        return 10 * Math.Log10(whole / left);
    }

    /// <summary>The loudest value between the samples too, in dB.</summary>
    public double Peak { get; }

    /// <summary>Of the whole, without its silences, in LUFS.</summary>
    public double Integrated => Gated(Windows(Momentary), 10) is { Count: > 0 } heard ? Level(heard.Average()) : double.NegativeInfinity;

    /// <summary>Between its soft and its loud stretches, in LU.</summary>
    public double Range
    {
        get
        {
            var heard = Gated(Windows(ShortTerm), 20);
            heard.Sort();
            return heard.Count == 0 ? 0 : Level(heard[(int)(.95 * (heard.Count - 1))]) - Level(heard[(int)(.10 * (heard.Count - 1))]);
        }
    }

    /// <summary>Over the 400 milliseconds that begin in each tenth of a second.</summary>
    public double[] Moments => [.. Windows(Momentary).Select(Level)];

    private static double Level(double power) => -.691 + 10 * Math.Log10(power + 1e-12);

    private IEnumerable<double> Windows(int steps)
    {
        for (int i = 0; i + steps <= power.Length; i++) yield return power.AsSpan(i, steps).ToArray().Average();
    }

    private static List<double> Gated(IEnumerable<double> windows, double below)
    {
        List<double> audible = [.. windows.Where(static window => Level(window) > -70)];
        if (audible.Count == 0) return audible;
        double gate = Level(audible.Average()) - below;
        return [.. audible.Where(window => Level(window) > gate)];
    }

    /// <summary>A head in the way lifts the high tones; the low ones are hardly heard.</summary>
    private static double[] Weighted(float[] samples, int rate)
    {
        double k = Math.Tan(Math.PI * 1681.974 / rate), q = .7071752, a = 1 + k / q + k * k;
        double high = Math.Pow(10, 3.999844 / 20), band = Math.Pow(high, .4996668) * k / q;
        var shelved = Filtered(Array.ConvertAll(samples, static sample => (double)sample),
            (high + band + k * k) / a, 2 * (k * k - high) / a, (high - band + k * k) / a, 2 * (k * k - 1) / a, (1 - k / q + k * k) / a);
        (k, q) = (Math.Tan(Math.PI * 38.13547 / rate), .5003270);
        a = 1 + k / q + k * k;
        return Filtered(shelved, 1, -2, 1, 2 * (k * k - 1) / a, (1 - k / q + k * k) / a);
    }

    private static double[] Filtered(double[] samples, double b0, double b1, double b2, double a1, double a2)
    {
        var filtered = new double[samples.Length];
        double one = 0, two = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double result = b0 * samples[i] + one;
            (one, two) = (b1 * samples[i] - a1 * result + two, b2 * samples[i] - a2 * result);
            filtered[i] = result;
        }
        return filtered;
    }

    private static double TruePeak(float[] samples)
    {
        const int Between = 4, Reach = 6;
        var weights = new double[Between, 2 * Reach];
        for (int part = 0; part < Between; part++)
            for (int tap = 0; tap < 2 * Reach; tap++)
            {
                double x = tap - Reach + 1 - part / (double)Between;
                weights[part, tap] = x == 0 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x) * (.5 + .5 * Math.Cos(Math.PI * x / (Reach + 1)));
            }
        double peak = 0;
        for (int i = Reach; i < samples.Length - Reach; i++)
        {
            // Only near a loud sample can a louder one lie.
            if (Math.Max(Math.Abs(samples[i]), Math.Abs(samples[i + 1])) < .7 * peak) continue;
            for (int part = 0; part < Between; part++)
            {
                double sum = 0;
                for (int tap = 0; tap < 2 * Reach; tap++) sum += weights[part, tap] * samples[i - Reach + 1 + tap];
                peak = Math.Max(peak, Math.Abs(sum));
            }
        }
        return peak;
    }
}
