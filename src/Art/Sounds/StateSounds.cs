/*
 * Maps names to recipes for short sounds, which SoundEffects merges with those of other tables. A
 * recipe starts a Wave, adds layers to it and ends with Finish, which turns it into a ShortSound.
 * Running a recipe only collects the layers; they are mixed when Make of the ShortSound is called,
 * so SoundEffects.LengthOf can run one just to read its length. Layers are mixed in the order of
 * the calls, and Room echoes what was added before it.
 */
namespace Art.Sounds;

/// <summary>What befalls a fighter: help goes up, harm goes down.</summary>
internal static class StateSounds
{
    /// <summary>
    /// One table serves these tones together, as Timbre.At only reads it.
    /// </summary>
    private static readonly Timbre warm = Timbre.Warm;

    /// <summary>
    /// Each call needs a new Wave, because a Wave gathers its layers in itself. Finish scales the
    /// loudest sample to its argument, so levels count only beside others in the same chain, and a
    /// Rush at level 3 doesn't overload. The second number of a Wave seeds its noise and each Rush
    /// takes the next one: "bind" starts at 57 and uses 58 and 59, so a Rush put in front changes
    /// those behind it. Names are compared without case in SoundEffects, where a later table wins.
    /// </summary>
    public static readonly Dictionary<string, Func<ShortSound>> All = new()
    {
        ["heal"] = static () => Wave.Notes("C5 D5 G5 A5 C6", .08f, .28f).Tone(261.6f, .25f, .5f, attack: .15f, timbre: warm).Room(.9f)
            .Finish(.42f),
        ["regrowth"] = static () => Wave.Notes("G4 C5 D5 G5", .12f, .25f).Rush(1200, 2600, .12f, .2f, .2f).Room(.8f).Finish(.4f),
        ["cleanse"] = static () => Wave.Notes("D6 A5 D6 F#6", .05f, .25f, .3f).Rush(1500, 7000, .3f, .2f, .15f).Room(.8f).Finish(.42f),
        ["shield"] = static () => new Wave(.7f, 51).Strike(587.3f, .6f, .14f, hardness: .8f).Strike(880, .4f, .18f, .03f, .8f)
            .Tone(294, .4f, .25f, attack: .02f, timbre: warm)
            .Room(.5f).Finish(.45f),
        ["invincible"] = static () => new Wave(1, 52).Strike(440, .6f, .3f, hardness: .8f).Strike(659.3f, .5f, .35f, .05f, .8f)
            .Strike(1318.5f, .4f, .4f, .1f, .6f).Room(.8f).Finish(.48f),
        ["spawn"] = static () => new Wave(.9f, 13).Rush(600, 4000, .3f, .22f, .12f, width: .7f).Strike(659.26f, .4f, .2f, .24f)
            .Tone(110, .4f, .10f, .26f, 65).Room(.7f).Finish(.48f),

        ["burst_fire"] = static () => Burst(130, 700).Rush(500, 1400, 2, .05f, .3f, width: 1.4f).Room(.4f).Finish(.65f),
        ["burst_water"] = static () => Burst(180, 1200).Tone(600, .5f, .07f, .05f, 1300).Tone(450, .5f, .08f, .12f, 1000)
            .Tone(800, .4f, .06f, .2f, 1500).Room(.6f).Finish(.6f),
        ["burst_wood"] = static () => Burst(160, 900).Strike(311, .7f, .09f, .03f, .6f).Strike(415, .6f, .1f, .09f, .6f)
            .Strike(349, .5f, .1f, .16f, .6f).Room(.5f).Finish(.6f),
        ["burst_light"] = static () => Burst(220, 3000).Strike(784, .5f, .3f, .03f, .4f).Strike(1174.7f, .5f, .35f, .05f, .4f)
            .Strike(1568, .4f, .4f, .08f, .4f).Room(.9f).Finish(.6f),
        ["burst_dark"] = static () => Burst(110, 500).Tone(220, .7f, .35f, .03f, 110, .02f, Timbre.Reed)
            .Tone(233, .5f, .35f, .05f, 117, .02f, Timbre.Reed).Room(.8f).Finish(.62f),

        ["stun"] = static () => new Wave(.7f, 53).Tone(196, .6f, .06f, glideTo: 110).Rush(1500, 600, 1.5f, .001f, .04f)
            .Strike(1396.9f, .3f, .1f, .12f).Strike(1318.5f, .3f, .1f, .24f)
            .Strike(1396.9f, .25f, .12f, .36f).Finish(.5f),
        ["knock"] = static () => new Wave(.5f, 54).Tone(165, .8f, .08f, glideTo: 80).Rush(1100, 400, 3, .001f, .06f)
            .Rush(700, 2400, .6f, .1f, .06f, .05f).Finish(.6f),
        ["air"] = static () => new Wave(.7f, 55).Rush(500, 3500, .9f, .25f, .12f, width: .7f)
            .Tone(262, .3f, .3f, glideTo: 784, attack: .1f, timbre: warm).Finish(.45f),
        ["pull"] = static () => new Wave(.6f, 56).Rush(2800, 500, .8f, .2f, .06f, width: .6f)
            .Tone(587, .4f, .2f, glideTo: 196, attack: .05f, timbre: warm).Finish(.45f),
        ["bind"] = static () => new Wave(.6f, 57).Rush(2500, 1200, .7f, .03f, .03f).Rush(2200, 1000, .7f, .03f, .03f, .1f)
            .Strike(233, .7f, .07f, .2f, .5f).Strike(175, .7f, .09f, .24f, .5f)
            .Finish(.48f),
        ["blind"] = static () => new Wave(.8f, 58).Rush(6000, 400, .8f, .02f, .3f, width: .8f)
            .Tone(440, .3f, .3f, glideTo: 370, attack: .05f).Room(.6f).Finish(.42f),
        ["silence"] = static () => new Wave(.7f, 59).Tone(587, .5f, .12f, glideTo: 554, attack: .02f, timbre: warm)
            .Rush(1500, 150, .5f, .08f, .12f, .1f).Finish(.4f),
        ["sleep"] = static () => Wave.Notes("E5 C5 A4 E4", .16f, .3f, .05f).Room(.9f).Finish(.4f),
        ["taunt"] = static () => new Wave(.6f, 60).Tone(262, .6f, .08f, attack: .02f, timbre: Timbre.Horn)
            .Tone(262, .6f, .08f, .12f, attack: .02f, timbre: Timbre.Horn)
            .Tone(370, .6f, .16f, .24f, attack: .02f, timbre: Timbre.Horn).Finish(.5f),
        ["burn"] = static () => new Wave(.8f, 61).Rush(700, 1300, .8f, .05f, .2f, width: 1.3f).Rush(4000, 3000, .8f, .001f, .012f, .1f)
            .Rush(4600, 3000, .7f, .001f, .01f, .19f)
            .Rush(3800, 3000, .6f, .001f, .012f, .31f).Finish(.42f),
        ["poison"] = static () => Wave.Drops([330, 247, 392, 277, 311])
            .Tone(415, .3f, .3f, glideTo: 208, attack: .05f, timbre: Timbre.Reed).Finish(.42f),
        ["bleed"] = static () => new Wave(.5f, 62).Rush(4500, 1500, 1.2f, .002f, .05f).Tone(466, .4f, .08f, .08f, 311)
            .Tone(392, .4f, .09f, .18f, 262).Finish(.42f),
    };

    /// <summary>
    /// The blow that the "burst_" sounds begin with, left unfinished so that they can add layers
    /// before Finish. It lasts one second, and what they add is cut off there. With pitch 130 and
    /// edge 700, one tone falls from 130 towards 65 hertz, another from 338 towards 182, and the
    /// noise from 2100 towards 700. The pitch without its fraction is also the seed, so bursts of
    /// different whole pitches get different noise.
    /// </summary>
    private static Wave Burst(float pitch, float edge) => new Wave(1, (int)pitch)
        .Tone(pitch, .8f, .12f, glideTo: pitch * .5f, attack: .001f)
        .Tone(pitch * 2.6f, .4f, .05f, glideTo: pitch * 1.4f, attack: .001f).Rush(edge * 3, edge, 3, .001f, .09f);
}
