/*
 * Maps names to recipes for short sounds, built from rows of bells, struck bars and noise.
 * SoundEffects looks them up and runs them; a recipe layers a Wave, often through Anvil or Card,
 * and Finish makes it a ShortSound that is mixed later. The "-sealed" recipes take fewer notes or
 * strokes than their partners and a noise that ends lower.
 */
namespace Art.Sounds;

/// <summary>Heroes and things come out of cards: the better, the richer the chord.</summary>
internal static class SummonSounds
{
    private static readonly Timbre warm = Timbre.Warm;

    /// <summary>
    /// Wave.Notes sets the length from the notes: "summon" has 7 * .11 + .45 * 3.5, about 2.35
    /// seconds. Layers added afterwards don't lengthen it.
    /// </summary>
    public static readonly Dictionary<string, Func<ShortSound>> All = new()
    {
        ["summon"] = static () => Wave.Notes("C4 G4 C5 E5 G5 C6 E6", .11f, .45f).Rush(400, 6000, .2f, .8f, .3f, width: .8f).Room(1)
            .Finish(.48f),
        ["summon-sealed"] = static () => Wave.Notes("A3 E4 A4 C5 E5 A5", .13f, .45f).Rush(300, 3500, .25f, .8f, .2f, width: .6f).Room(1)
            .Finish(.44f),
        ["summon-thing"] = static () => Anvil(3).Rush(500, 5000, .25f, .7f, .3f, width: .8f).Room(.8f).Finish(.48f),
        ["summon-thing-sealed"] = static () => Anvil(2).Rush(300, 2500, .3f, .6f, .2f, width: .6f).Room(.8f).Finish(.44f),
        ["summon-jewel"] = static () => Wave.Notes("G5 D6 B5 G6 D6 B6", .1f, .35f, .45f).Rush(2000, 8000, .12f, .7f, .3f).Room(1)
            .Finish(.44f),
        ["summon-jewel-sealed"] = static () => Wave.Notes("E5 B5 G5 E6", .14f, .35f, .45f).Rush(1000, 5000, .15f, .6f, .2f).Room(1)
            .Finish(.4f),
        ["summon-mythic"] = static () => Wave.Notes("D4 A4 D5 F#5 A5 D6 F#6 A6 D7", .12f, .6f)
            .Tone(73.4f, .8f, 1.2f, attack: .3f, timbre: warm)
            .Rush(200, 8000, .3f, 1.2f, .5f, width: .9f).Room(1.1f).Finish(.52f),
        ["summon-ancient"] = static () => new Wave(3.2f, 41).Strike(98, .8f, 1, hardness: .5f).Strike(147, .4f, .8f, .4f, .5f)
            .Tone(196, .4f, 1, .5f, attack: .4f, timbre: warm)
            .Tone(294, .3f, 1, .8f, attack: .4f, timbre: warm).Rush(200, 3000, .2f, 1.2f, .4f, .2f, .6f).Room(1.1f).Finish(.48f),

        ["card"] = static () => Card(1).Strike(784, .4f, .15f, .05f).Room(.5f).Finish(.45f),
        ["cards"] = static () => Card(6).Strike(784, .3f, .2f, .4f).Room(.5f).Finish(.45f),
        ["card-drag"] = static () => Card(2).Finish(.3f),
        ["card-normal"] = static () => Wave.Notes("G5 B5", .05f, .14f).Room(.5f).Finish(.45f),
        ["card-epic"] = static () => Wave.Notes("G5 B5 D6 G6", .06f, .28f, .3f).Rush(2500, 6000, .08f, .2f, .2f).Room(.8f).Finish(.44f),
        ["card-legend"] = static () => Wave.Notes("G4 D5 G5 B5 D6 G6 B6", .065f, .5f, .35f).Tone(98, .7f, .5f, attack: .02f, timbre: warm)
            .Tone(392, .3f, .7f, .2f, attack: .05f, timbre: Timbre.Horn).Rush(1500, 8000, .14f, .4f, .4f).Room(1).Finish(.52f),
        ["presented"] = static () => Wave.Notes("D5 G5", .1f, .3f).Rush(600, 4000, .3f, .2f, .12f, width: .7f).Tone(90, .5f, .1f, .2f, 55)
            .Room(.7f).Finish(.44f),
    };

    /// <summary>
    /// Returns the Wave unfinished, so that callers can add noise and room.
    /// </summary>
    private static Wave Anvil(int strokes)
    {
        // Three strokes give 1.92 seconds; the last begins at .48 and has 1.44 to ring.
        var wave = new Wave(strokes * .24f + 1.2f, 42);
        // The last stroke is higher and rings longer. The thud from 150 towards 80 hertz belongs
        // to the loop too, one under each stroke.
        for (int i = 0; i < strokes; i++) wave.Strike(i == strokes - 1 ? 880 : 660, .7f, i == strokes - 1 ? .4f : .15f, i * .24f, .8f)
            .Tone(150, .5f, .04f, i * .24f, 80);
        return wave;
    }

    private static Wave Card(int count)
    {
        var wave = new Wave(count * .07f + .5f, 43);
        // Two brushes for each card, the second .04 seconds after the first. Each Rush draws its
        // own noise number, so no two cards sound quite alike.
        for (int i = 0; i < count; i++) wave.Rush(1500, 4000, .5f, .02f, .025f, i * .07f)
            .Rush(2800, 1800, .6f, .001f, .012f, i * .07f + .04f);
        return wave;
    }
}
