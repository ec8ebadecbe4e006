using System.Collections.Frozen;

namespace Art.Sounds;

/// <summary>Percussion. Each stroke is made once.</summary>
internal static class Drums
{
    private const int Rate = Music.Rate;

    private static readonly FrozenDictionary<string, Lazy<float[]>> strokes = new Dictionary<string, Func<float[]>>
    {
        ["drum"] = static () => Grain(.012f, .1f, 1, Skin(90, 52, .14f, .25f)),
        ["kettle"] = static () => Grain(.015f, .1f, 1, Skin(98, 73, .30f, .25f)),
        ["taiko"] = static () => Grain(.03f, .2f, 2.5f, Skin(110, 58, .28f, .4f)),
        ["tom"] = static () => Skin(170, 105, .16f, .12f),
        ["snare"] = static () => Grain(.075f, .45f, 4.5f, Skin(190, 150, .05f, .2f)),
        ["brush"] = static () => Grain(.10f, .7f, 7, new float[Rate / 2], rise: .02f),
        ["shaker"] = static () => Grain(.028f, .75f, 11, new float[Rate / 8], rise: .006f),
        ["hat"] = static () => Metal(.022f, .12f, 5),
        ["tambourine"] = static () => Metal(.07f, .4f, 4),
        ["cymbal"] = static () => Metal(.55f, 2.5f, 1.6f),
        ["block"] = static () => Skin(830, 800, .018f, .5f),
        ["clap"] = static () => Grain(.03f, .5f, 2.5f, Grain(.008f, .5f, 2, new float[Rate / 5])),
    }.ToFrozenDictionary(static drum => drum.Key, static drum => new Lazy<float[]>(drum.Value));

    public static bool Has(string name) => strokes.ContainsKey(name);

    public static float[] Stroke(string name) => strokes[name].Value;

    private static float[] Skin(float from, float to, float fade, float knock)
    {
        var hit = new float[(int)(fade * 6 * Rate)];
        float phase = 0;
        for (int i = 0; i < hit.Length; i++)
        {
            float t = i / (float)Rate;
            phase += (to + (from - to) * MathF.Exp(-t / .04f)) / Rate;
            float tone = Timbre.Sine.At(phase) + knock * Timbre.Sine.At(phase * 2.3f) * MathF.Exp(-t / .03f);
            hit[i] = tone * MathF.Exp(-t / fade) * MathF.Min(1, t / .002f);
        }
        return hit;
    }

    /// <param name="edge">How much of the low part of the noise is taken away.</param>
    private static float[] Grain(float fade, float edge, float level, float[] hit, float rise = .002f)
    {
        float low = 0, dull = 0;
        for (int i = 0; i < hit.Length; i++)
        {
            float t = i / (float)Rate, noise = Noise.Hash(i, 23) * 2 - 1;
            low += (1 - edge) * (noise - low);
            dull += .45f * (noise - low - dull);
            hit[i] += dull * MathF.Exp(-t / fade) * MathF.Min(1, t / rise) * level;
        }
        return hit;
    }

    /// <summary>Many high tones that are no multiples of each other, and air.</summary>
    private static float[] Metal(float fade, float seconds, float level)
    {
        ReadOnlySpan<float> pitches = [3170, 4130, 5290, 6410, 7370, 8530, 9790, 11310];
        var hit = new float[(int)(seconds * Rate)];
        float low = 0;
        for (int i = 0; i < hit.Length; i++)
        {
            float t = i / (float)Rate, noise = Noise.Hash(i, 29) * 2 - 1, ring = 0;
            low += .5f * (noise - low);
            foreach (float pitch in pitches) ring += Timbre.Sine.At(t * pitch + .3f * Timbre.Sine.At(t * pitch * .37f));
            float loud = level * MathF.Exp(-t / fade) * MathF.Min(1, t / .001f) * MathF.Min(1, (seconds - t) / (seconds * .3f));
            hit[i] = ((noise - low) * .55f + ring * .09f) * loud;
        }
        return hit;
    }
}
