namespace Art.Sounds;

/// <summary>What is heard in a place when nothing happens: wind that never quite stops, and birds or drops. It has no seam.</summary>
public static class Ambience
{
    public const float Length = 27;

    private const float Overlap = 3, Gust = 1.5f, Call = 1.7f;

    public static bool Has(string place) => place is "meadow" or "cave" or "snow";

    public static SoundData Make(string place)
    {
        int seed = Noise.Seed(place);
        var wave = new Wave(Length + Overlap, seed);
        float wind = place switch { "cave" => 160, "snow" => 620, _ => 900 }, level = place == "snow" ? .5f : .22f;
        for (int i = 0; i * Gust < Length + Overlap; i++)
        {
            float pitch = .7f + .6f * Noise.Hash(seed, i), strength = .6f + .6f * Noise.Hash(seed, i + 40);
            wave.Rush(wind, wind * pitch, level * strength, 1.4f, 1.2f, i * Gust, .6f);
        }
        for (int i = 0; i * Call < Length && place != "snow"; i++)
        {
            float at = .5f + i * Call + Noise.Hash(seed, i + 10), tone = Noise.Hash(seed, i + 20);
            if (place == "cave") wave.Tone(700 + 500 * tone, .25f, .04f, at, 1500 + 600 * tone);
            else Chirp(wave, at, tone, 2 + i % 3);
        }
        return wave.Room(place == "cave" ? 1 : .3f).Loop(Overlap, .16f);
    }

    private static void Chirp(Wave wave, float at, float tone, int count)
    {
        for (int i = 0; i < count; i++) wave.Tone(2600 + 1100 * tone, .06f + .05f * tone, .03f, at + i * .13f, 3700 + 500 * tone, .015f);
    }
}
