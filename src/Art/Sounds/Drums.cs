namespace Art.Sounds;

/// <summary>Soft percussion.</summary>
internal static class Drums
{
    public static bool Has(string name) => name is "drum" or "kettle" or "snare" or "shaker";

    public static float[] Play(string name, int rate) => name switch
    {
        "drum" => Skin(rate, 82, 48, .14f, .06f),
        "kettle" => Skin(rate, 98, 73, .30f, .10f),
        "snare" => Grain(rate, .075f, .45f, Skin(rate, 190, 150, .05f, .2f)),
        _ => Grain(rate, .028f, .75f, new float[rate / 8]),
    };

    private static float[] Skin(int rate, float from, float to, float fade, float knock)
    {
        var hit = new float[(int)(fade * 5 * rate)];
        float phase = 0;
        for (int i = 0; i < hit.Length; i++)
        {
            float t = i / (float)rate;
            phase += (to + (from - to) * MathF.Exp(-t / .04f)) / rate;
            hit[i] = (Timbre.Sine.At(phase) + knock * Timbre.Sine.At(phase * 2.3f) * MathF.Exp(-t / .03f)) * MathF.Exp(-t / fade) * MathF.Min(1, t / .002f);
        }
        return hit;
    }

    /// <param name="edge">How much of the low part of the noise is taken away.</param>
    private static float[] Grain(int rate, float fade, float edge, float[] hit)
    {
        float low = 0, dull = 0;
        for (int i = 0; i < hit.Length; i++)
        {
            float t = i / (float)rate, noise = Noise.Hash(i, 23) * 2 - 1;
            low += (1 - edge) * (noise - low);
            dull += .45f * (noise - low - dull);
            hit[i] += dull * MathF.Exp(-t / fade) * MathF.Min(1, t / .004f) * .8f;
        }
        return hit;
    }
}
