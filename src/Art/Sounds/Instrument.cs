using System.Collections.Frozen;

namespace Art.Sounds;

/// <summary>How an instrument speaks: it starts in one timbre and mellows into another.</summary>
internal sealed record Instrument(Timbre Bright, Timbre Mellow)
{
    /// <summary>Seconds until the full level is reached.</summary>
    public float Attack { get; init; } = .004f;

    /// <summary>Seconds until a plucked A4 is down to a third, higher ones sooner; 0 for a steady note.</summary>
    public float Ring { get; init; }
    public float Release { get; init; } = .12f;

    /// <summary>Seconds until the bright timbre has gone.</summary>
    public float Mellowing { get; init; } = .15f;
    public float Vibrato { get; init; }

    /// <summary>Players, each a little out of tune and in a place of his own.</summary>
    public int Players { get; init; } = 1;

    /// <summary>How far apart they are in tune and on the stage.</summary>
    public float Spread { get; init; } = .0035f;
    public float Breath { get; init; }

    /// <summary>Makes it as loud as the others.</summary>
    public float Level { get; init; } = 1;

    // Only those that play are made.
    private static readonly FrozenDictionary<string, Lazy<Instrument>> all = new Dictionary<string, Func<Instrument>>
    {
        ["harp"] = static () => new(Timbre.Falling(10, 1.3f), Timbre.Warm) { Ring = .8f, Release = .7f, Mellowing = .20f },
        ["lute"] = static () => new(Timbre.Falling(12, 1.1f), new Timbre(1, .42f, .16f, .08f, .03f))
            { Ring = .42f, Release = .25f, Mellowing = .09f },
        ["dulcimer"] = static () => new(Timbre.Falling(14, .9f), new Timbre(1, .5f, .3f, .1f, .1f))
            { Ring = .5f, Release = .4f, Mellowing = .05f, Players = 2, Spread = .0015f },
        ["pizzicato"] = static () => new(Timbre.Falling(8, 1.2f), new Timbre(1, .3f, .1f))
            { Ring = .2f, Release = .14f, Mellowing = .06f, Players = 3, Level = 2.6f },
        ["bass"] = static () => new(new Timbre(1, .7f, .4f, .2f, .1f), new Timbre(1, .35f, .12f))
            { Ring = .8f, Release = .10f, Attack = .006f },
        ["bells"] = static () => new(new Timbre(1, 0, .28f, 0, 0, .16f), Timbre.Sine)
            { Ring = .7f, Release = .8f, Mellowing = .06f, Level = 1.4f },
        ["musicbox"] = static () => new(new Timbre(1, .1f, 0, .4f, 0, 0, .15f), new Timbre(1, .05f))
            { Ring = .35f, Release = .6f, Mellowing = .03f },
        ["marimba"] = static () => new(new Timbre(1, 0, 0, .5f, 0, 0, 0, 0, 0, .12f), Timbre.Sine)
            { Ring = .14f, Release = .12f, Mellowing = .03f },
        ["flute"] = static () => new(new Timbre(1, .26f, .13f, .04f), new Timbre(1, .18f, .07f))
            { Attack = .05f, Release = .10f, Vibrato = .0045f, Breath = .05f, Mellowing = .25f },
        ["whistle"] = static () => new(new Timbre(1, .4f, .08f, .03f), new Timbre(1, .3f, .05f))
            { Attack = .02f, Release = .07f, Vibrato = .004f, Breath = .04f, Mellowing = .1f },
        ["clarinet"] = static () => new(new Timbre(1, .06f, .5f, .05f, .3f, .04f, .12f), new Timbre(1, .04f, .38f, .03f, .16f, .02f, .05f))
            { Attack = .035f, Release = .10f, Vibrato = .001f, Mellowing = .2f },
        ["oboe"] = static () => new(new Timbre(.6f, .9f, 1, .5f, .3f, .2f, .1f, .05f), new Timbre(.7f, 1, .8f, .35f, .2f, .1f, .05f))
            { Attack = .035f, Release = .09f, Vibrato = .004f, Mellowing = .2f, Level = 1.4f },
        ["accordion"] = static () => new(new Timbre(1, .7f, .6f, .35f, .3f, .15f, .12f, .08f), new Timbre(1, .6f, .5f, .3f, .2f, .1f, .08f))
            { Attack = .03f, Release = .07f, Players = 2, Spread = .005f, Level = 1.9f },
        ["horn"] = static () => new(Timbre.Falling(6, 1.9f), Timbre.Falling(9, 1.45f))
            { Attack = .05f, Release = .14f, Vibrato = .002f, Mellowing = .10f, Players = 2 },
        ["trumpet"] = static () => new(Timbre.Falling(12, .8f), Timbre.Falling(10, 1.1f))
            { Attack = .025f, Release = .09f, Vibrato = .003f, Mellowing = .12f, Players = 2, Spread = .002f, Level = 1.4f },
        ["strings"] = static () => new(Timbre.Falling(9, 1.5f), Timbre.Falling(7, 1.7f))
            { Attack = .09f, Release = .28f, Vibrato = .003f, Players = 3 },
        ["fiddle"] = static () => new(Timbre.Falling(12, 1), new Timbre(1, .6f, .5f, .35f, .2f, .2f, .1f, .05f))
            { Attack = .03f, Release = .09f, Vibrato = .005f, Mellowing = .1f, Level = .9f },
        ["choir"] = static () => new(new Timbre(1, .8f, .45f, .1f, .06f, .1f), new Timbre(1, .7f, .3f, .06f, .03f, .05f))
            { Attack = .16f, Release = .4f, Vibrato = .005f, Players = 4, Spread = .005f, Breath = .02f, Level = 1.4f },
    }.ToFrozenDictionary(static instrument => instrument.Key, static instrument => new Lazy<Instrument>(instrument.Value));

    public static bool Has(string name) => all.ContainsKey(name);

    public static Instrument Named(string name) => all[name].Value;

    /// <summary>How loud a note is that is held for a time, some time after its beginning.</summary>
    public float Loudness(float t, float held, int key)
    {
        float level = Level * Curve.Smooth(0, Attack, t) * (Ring > 0 ? MathF.Exp(-t / (Ring * MathF.Pow(2, -key / 18f))) : 1);
        return t < held ? level : t < held + Release ? level * MathF.Pow(1 - (t - held) / Release, 2) : 0;
    }
}
