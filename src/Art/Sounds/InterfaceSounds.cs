namespace Art.Sounds;

/// <summary>What windows, buttons and growth sound like. Most are in G, as is the town's music.</summary>
internal static class InterfaceSounds
{
    private static readonly Timbre warm = Timbre.Warm;

    public static readonly Dictionary<string, Func<ShortSound>> All = new()
    {
        ["click"] = static () => new Wave(.12f).Strike(880, .8f, .022f, hardness: .2f).Tone(440, .4f, .03f).Finish(.4f),
        ["tab"] = static () => new Wave(.14f).Strike(660, .8f, .03f, hardness: .2f).Finish(.45f),
        ["open"] = static () => Wave.Notes("D5 A5", .07f, .11f).Rush(500, 1800, .12f, .08f, .08f).Room(.5f).Finish(.4f),
        ["open-event"] = static () => Wave.Notes("D5 G5 B5", .06f, .14f).Rush(600, 3000, .12f, .1f, .1f).Room(.6f).Finish(.4f),
        ["close"] = static () => Wave.Notes("G5 C5", .07f, .08f).Rush(1600, 400, .12f, .03f, .08f).Room(.5f).Finish(.45f),
        ["error"] = static () => new Wave(.45f).Tone(233.1f, .6f, .07f, attack: .008f, timbre: warm)
            .Tone(196, .7f, .1f, .13f, attack: .008f, timbre: warm).Finish(.4f),
        ["limit"] = static () => new Wave(.3f).Tone(220, .7f, .05f, attack: .004f, timbre: warm).Rush(600, 300, .3f, .002f, .03f)
            .Finish(.45f),
        ["confirm"] = static () => Wave.Notes("C5 G5", .08f, .16f).Room(.6f).Finish(.44f),
        ["progress"] = static () => new Wave(.12f).Strike(1174.7f, .5f, .025f, hardness: .1f).Finish(.25f),
        ["coin"] = static () => Wave.Notes("E6 A6", .07f, .12f, .5f).Room(.4f).Finish(.45f),
        ["reward"] = static () => Wave.Notes("C5 E5 G5 C6", .085f, .30f).Rush(3000, 6500, .05f, .3f, .3f, .1f).Room(.8f).Finish(.48f),
        ["quest"] = static () => Wave.Notes("G5 A5 B5 D6 G6", .075f, .22f).Tone(196, .3f, .4f, .3f, attack: .02f, timbre: warm).Room(.7f)
            .Finish(.44f),
        ["star"] = static () => Wave.Notes("G5 D6", .05f, .3f, .45f).Rush(4000, 8000, .05f, .05f, .25f, .05f).Room(.8f).Finish(.4f),

        ["chapter"] = static () => Paper(.5f).Strike(392, .3f, .2f, .2f).Strike(587.3f, .3f, .25f, .28f).Room(.6f).Finish(.4f),
        ["scroll"] = static () => Paper(.16f).Finish(.22f),
        ["write"] = static () => Scratches(7).Finish(.4f),
        ["depart"] = static () => new Wave(1).Tone(75, .8f, .12f, glideTo: 50).Tone(75, .8f, .14f, .2f, 50)
            .Rush(1500, 500, .5f, .002f, .03f)
            .Tone(293.7f, .4f, .3f, .02f, attack: .03f, timbre: Timbre.Horn).Tone(440, .4f, .4f, .2f, attack: .03f, timbre: Timbre.Horn)
            .Room(.6f).Finish(.48f),

        ["equip"] = static () => new Wave(.4f).Rush(900, 2600, .3f, .02f, .05f).Strike(392, .6f, .05f, .04f, .6f)
            .Strike(1174.7f, .3f, .10f, .06f, .6f).Finish(.44f),
        ["unequip"] = static () => new Wave(.4f).Strike(784, .4f, .06f, 0, .6f).Rush(2200, 700, .4f, .04f, .07f, .03f)
            .Strike(294, .4f, .06f, .08f, .5f).Finish(.45f),
        ["unseal"] = static () => Crack().Tone(392, .4f, .3f, .12f, 784, .05f, warm).Strike(1568, .3f, .3f, .3f).Room(.8f).Finish(.44f),
        ["unseal-thing"] = static () => Crack().Strike(523.3f, .4f, .15f, .12f, .7f).Strike(1046.5f, .3f, .25f, .2f, .7f).Room(.6f)
            .Finish(.44f),

        ["exp"] = static () => Wave.Notes("G4 A4 B4 D5 E5 G5", .03f, .05f, .15f).Finish(.35f),
        ["grown"] = static () => Wave.Notes("D5 G5 B5", .06f, .22f).Room(.7f).Finish(.4f),
        ["levelup"] = static () => Wave.Notes("G4 C5 E5 G5 C6 E6", .07f, .35f).Tone(261.6f, .35f, .5f, attack: .05f, timbre: warm)
            .Room(.9f).Finish(.48f),
        ["levelup-player"] = static () => Fanfare("G4 G4 C5 E5 G5 C6", .11f).Rush(3000, 7000, .08f, .5f, .4f, .2f).Room(.9f).Finish(.52f),
        ["skillup"] = static () => Wave.Notes("E5 B5 E6 G#6", .06f, .28f).Rush(700, 4000, .25f, .15f, .1f).Room(.8f).Finish(.44f),
        ["charge"] = static () => new Wave(1.4f).Rush(300, 3600, .35f, 1, .1f, width: .5f)
            .Tone(147, .4f, 1, glideTo: 587, attack: .5f, timbre: warm).Finish(.4f),
        ["evolved"] = static () => Wave.Notes("D5 F#5 A5 D6 F#6", .08f, .4f).Tone(73.4f, .8f, .3f, glideTo: 55)
            .Tone(146.8f, .4f, .6f, attack: .05f, timbre: warm)
            .Room(1).Finish(.48f),
        ["rankup"] = static () => Fanfare("C5 E5 G5 C6", .1f).Room(.8f).Finish(.48f),
        ["fizzle"] = static () => new Wave(.9f).Tone(523, .4f, .25f, glideTo: 150, attack: .02f, timbre: warm)
            .Rush(3000, 500, .5f, .02f, .2f, .12f).Room(.5f).Finish(.4f),
        ["merge"] = static () => new Wave(1.2f).Tone(196, .4f, .6f, glideTo: 392, attack: .2f, timbre: warm)
            .Tone(784, .3f, .6f, glideTo: 392, attack: .2f)
            .Rush(500, 2500, .25f, .7f, .1f, width: .6f).Finish(.4f),
        ["merged"] = static () => Wave.Notes("G5 B5 D6", .012f, .45f, .3f).Tone(98, .8f, .2f, glideTo: 65)
            .Rush(4000, 1000, .6f, .002f, .1f).Room(.9f).Finish(.48f),
        ["transcended"] = static () => Wave.Notes("G4 B4 D5 E5 G5 B5 D6 G6", .09f, .5f).Tone(98, .5f, .9f, attack: .1f, timbre: warm)
            .Rush(500, 7000, .15f, .8f, .4f, width: .8f).Room(1).Finish(.48f),
        ["crumble"] = static () => new Wave(.6f, 31).Tone(140, .6f, .06f, glideTo: 80).Rush(1800, 500, .8f, .002f, .05f)
            .Rush(1400, 500, .5f, .002f, .04f, .07f)
            .Rush(2200, 700, .4f, .002f, .04f, .13f).Rush(1600, 600, .3f, .002f, .06f, .2f).Finish(.4f),
        ["shards"] = static () => Wave.Notes("E6 B5 G6 D6 A6 E6", .045f, .1f, .5f).Room(.5f).Finish(.4f),
        ["brew"] = static () => Wave.Drops([220, 330, 260, 392, 294, 440, 523]).Rush(300, 900, .3f, .3f, .2f, width: .6f).Room(.6f)
            .Finish(.4f),

        ["match"] = static () => Fanfare("D5 D5 G5", .13f).Tone(75, .8f, .15f, .26f, 50).Room(.8f).Finish(.48f),
        ["match-war"] = static () => Fanfare("D4 A4 D5", .2f).Tone(65, .9f, .2f, 0, 45).Tone(65, .9f, .25f, .4f, 45).Room(.9f).Finish(.48f),
        ["wheel"] = static () => new Wave(.1f).Strike(520, .6f, .015f, hardness: .6f).Rush(2500, 1200, .4f, .001f, .01f).Finish(.35f),
        ["dice"] = static () => new Wave(.5f, 32).Strike(900, .5f, .02f, 0, .8f).Strike(760, .5f, .02f, .09f, .8f)
            .Strike(980, .4f, .02f, .16f, .8f)
            .Strike(820, .3f, .02f, .21f, .8f).Strike(880, .2f, .02f, .25f, .8f).Rush(900, 500, .3f, .002f, .03f).Finish(.45f),
        ["dice-reset"] = static () => Paper(.3f).Strike(784, .4f, .1f, .15f).Finish(.4f),

        ["march"] = static () => new Wave(1.1f).Tone(196, .5f, .25f, attack: .04f, timbre: Timbre.Horn)
            .Tone(261.6f, .5f, .4f, .18f, attack: .04f, timbre: Timbre.Horn)
            .Tone(80, .7f, .1f, .18f, 55).Room(.7f).Finish(.45f),
        ["alarm"] = static () => new Wave(1).Tone(466, .5f, .12f, attack: .01f, timbre: Timbre.Reed)
            .Tone(370, .5f, .12f, .2f, attack: .01f, timbre: Timbre.Reed)
            .Tone(466, .5f, .12f, .4f, attack: .01f, timbre: Timbre.Reed).Tone(370, .5f, .2f, .6f, attack: .01f, timbre: Timbre.Reed)
            .Room(.4f).Finish(.45f),
        ["alarm-low"] = static () => new Wave(1.2f).Tone(185, .6f, .25f, attack: .05f, timbre: Timbre.Reed)
            .Tone(175, .5f, .3f, .5f, attack: .05f, timbre: Timbre.Reed).Finish(.35f),
    };

    private static Wave Paper(float fade) => new Wave(fade * 2 + .1f, 33).Rush(1200, 4200, .5f, fade * .5f, fade * .3f)
        .Rush(2600, 900, .25f, .01f, fade * .3f, fade * .6f);

    private static Wave Crack() => new Wave(1.2f, 34).Rush(3500, 900, .9f, .001f, .03f).Rush(2500, 800, .5f, .001f, .04f, .07f)
        .Tone(180, .5f, .05f, glideTo: 90);

    private static Wave Scratches(int count)
    {
        var wave = new Wave(count * .07f + .1f, 35);
        for (int i = 0; i < count; i++) wave.Rush(3200 + 900 * (i % 3), 2400, .4f, .02f, .02f, i * .07f + .02f * (i % 2), .7f);
        return wave;
    }

    private static Wave Fanfare(string names, float step)
    {
        var wave = Wave.Notes(names, step, .35f, .1f);
        float at = 0;
        foreach (float pitch in Wave.Pitches(names))
        {
            wave.Tone(pitch, .6f, .3f, at, attack: .025f, timbre: Timbre.Horn);
            at += step;
        }
        return wave;
    }
}
