/*
 * Turns a name into a row of sung syllables: its ending picks the tune, its speaker the pitch, and
 * the whole name seeds the variations.
 */
namespace Art.Sounds;

/// <summary>
/// Little voices without words. A name ends in "speaker/anything_mood": the speaker gives the pitch, higher with "_f_" in his name,
/// and the mood the tune.
/// </summary>
public static class Voices
{
    private const float Syllable = .115f, Tail = .2f;

    // Half tones above the speaker's own, one for each syllable.
    private static readonly Dictionary<string, int[]> tunes = new()
    {
        ["normal"] = [0, 2, 0, -1, 1], ["emotion"] = [0, 4, 7], ["happy"] = [2, 5, 9, 7], ["sad"] = [3, 1, -2, -4], ["angry"] = [5, 5, 0],
        ["surprise"] = [0, 11], ["damage"] = [7, 0], ["start"] = [0, 0, 7], ["clear"] = [0, 4, 7, 12], ["cut"] = [0, 2, 5, 10],
        ["nocut"] = [0, 7], ["active"] = [2, 7], ["passive"] = [4, 2], ["attack"] = [5], ["hit"] = [8], ["death"] = [7, 3, -2, -7],
    };

    private static readonly Timbre[] vowels =
        [new(1, .8f, .9f, .4f, .15f), new(1, .9f, .15f, .05f), new(1, .3f, .08f, .05f, .1f, .25f, .2f), new(1, .6f, .2f, .4f, .3f, .1f)];

    /// <summary>
    /// "happy" has four syllables: 4 * .115 + .2 = .66 seconds. Make uses the same sum; change both
    /// together.
    /// </summary>
    public static float? LengthOf(string name) => TuneOf(name)?.Length * Syllable + Tail;

    /// <summary>
    /// Needs a slash in the name and a known mood; LengthOf gives null for an unknown one.
    /// </summary>
    public static SoundData Make(string name)
    {
        string speaker = name.Split('/')[^2];
        int[] tune = TuneOf(name)!;
        int seed = Noise.Seed(name);
        // Seeded by the speaker alone, so he keeps his pitch whatever the mood.
        float own = (speaker.Contains("_f_", StringComparison.Ordinal) ? 330 : 190) * (1 + .35f * Noise.Hash(Noise.Seed(speaker)));
        var wave = new Wave(tune.Length * Syllable + Tail, seed);
        for (int i = 0; i < tune.Length; i++)
        {
            float pitch = own * MathF.Pow(2, (tune[i] + Noise.Hash(seed, i)) / 12);
            // The remainder keeps the index inside the table, even for a hash of 1.
            var vowel = vowels[(int)(Noise.Hash(seed, i + 9) * vowels.Length) % vowels.Length];
            wave.Tone(pitch, .6f, i == tune.Length - 1 ? .07f : .04f, i * Syllable, pitch * .9f, .02f, vowel);
            wave.Rush(2600, 1500, .08f, .004f, .012f, i * Syllable);
        }
        return wave.Finish(.45f).Make();
    }

    /// <summary>
    /// "hello_happy2" gives "happy"; without an underscore the whole name is looked up.
    /// </summary>
    private static int[]? TuneOf(string name) => tunes.GetValueOrDefault(name[(name.LastIndexOf('_') + 1)..].TrimEnd('1', '2', '3', '4'));
}
