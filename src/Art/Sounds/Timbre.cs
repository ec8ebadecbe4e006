namespace Art.Sounds;

/// <summary>One period of a sound, made of harmonics with soft upper ones.</summary>
internal sealed class Timbre
{
    private const int Size = 2048;
    private readonly float[] wave = new float[Size + 1];

    public static readonly Timbre Sine = new(1), Warm = new(1, .30f, .10f, .04f), Horn = Falling(7, 1.5f);
    public static readonly Timbre Reed = new(1, .12f, .34f, .05f, .12f, .02f, .04f);

    /// <param name="strengths">How strong the fundamental and its multiples are.</param>
    public Timbre(params ReadOnlySpan<float> strengths)
    {
        float peak = 0;
        for (int i = 0; i < Size; i++)
        {
            for (int k = 0; k < strengths.Length; k++) wave[i] += strengths[k] * MathF.Sin(i * MathF.Tau / Size * (k + 1));
            peak = MathF.Max(peak, MathF.Abs(wave[i]));
        }
        for (int i = 0; i < Size; i++) wave[i] /= peak;
        wave[Size] = wave[0];
    }

    /// <summary>Harmonics that fall off with a power of their number.</summary>
    public static Timbre Falling(int harmonics, float power)
    {
        var strengths = new float[harmonics];
        for (int k = 0; k < harmonics; k++) strengths[k] = MathF.Pow(k + 1, -power);
        return new Timbre(strengths);
    }

    /// <summary>The value at a phase counted in whole periods.</summary>
    public float At(float phase)
    {
        float position = (phase - MathF.Floor(phase)) * Size;
        int i = (int)position;
        return wave[i] + (wave[i + 1] - wave[i]) * (position - i);
    }
}
