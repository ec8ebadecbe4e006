namespace Art.Sounds;

/// <summary>What is heard in a place when nothing happens: gusts, and birds or drops. Each begins and ends in silence, so it can go round.</summary>
public static class Ambience
{
    public const float Length = 14;

    public static bool Has(string place) => place is "meadow" or "cave" or "snow";

    public static SoundData Make(string place)
    {
        int seed = Noise.Seed(place);
        var wave = new Wave(Length, seed);
        float wind = place switch { "cave" => 140, "snow" => 620, _ => 900 };
        for (int i = 0; i < 4; i++) wave.Rush(wind, wind * (.7f + .6f * Noise.Hash(seed, i)), place == "snow" ? .5f : .22f, 1.6f, .9f, i * 2.5f, .6f);
        for (int i = 0; i < 7 && place != "snow"; i++)
        {
            float at = .5f + i * 1.7f + Noise.Hash(seed, i + 10), tone = Noise.Hash(seed, i + 20);
            if (place == "cave") wave.Tone(700 + 500 * tone, .25f, .04f, at, 1500 + 600 * tone);
            else for (int chirp = 0; chirp < 2 + i % 2; chirp++) wave.Tone(2600 + 1100 * tone, .1f, .03f, at + chirp * .13f, 3700 + 500 * tone, .015f);
        }
        return wave.Room(place == "cave" ? 1 : .3f).Finish(.16f);
    }
}
