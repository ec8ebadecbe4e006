using System.Collections.Frozen;

namespace Art.Sounds;

/// <summary>How an instrument speaks: it starts in one timbre and mellows into another.</summary>
internal sealed record Instrument(Timbre Bright, Timbre Mellow)
{
    /// <summary>Seconds until the full level is reached.</summary>
    public float Attack { get; init; } = .004f;

    /// <summary>Seconds until a plucked string is down to a third; 0 for a steady note.</summary>
    public float Ring { get; init; }
    public float Release { get; init; } = .12f;

    /// <summary>Seconds until the bright timbre has gone.</summary>
    public float Mellowing { get; init; } = .15f;
    public float Vibrato { get; init; }

    /// <summary>Players, each a little out of tune.</summary>
    public int Players { get; init; } = 1;
    public float Breath { get; init; }

    public static readonly FrozenDictionary<string, Instrument> All = new Dictionary<string, Instrument>
    {
        ["harp"] = new(Timbre.Falling(10, 1.3f), Timbre.Warm) { Ring = .9f, Release = .8f, Mellowing = .20f },
        ["lute"] = new(Timbre.Falling(12, 1.1f), new Timbre(1, .42f, .16f, .08f, .03f)) { Ring = .42f, Release = .25f, Mellowing = .09f },
        ["bass"] = new(new Timbre(1, .55f, .25f, .12f, .05f), new Timbre(1, .22f, .05f)) { Ring = .55f, Release = .10f, Attack = .008f },
        ["bells"] = new(new Timbre(1, 0, .28f, 0, 0, .16f), Timbre.Sine) { Ring = .55f, Release = .9f, Mellowing = .06f },
        ["flute"] = new(new Timbre(1, .26f, .13f, .04f), new Timbre(1, .18f, .07f)) { Attack = .055f, Release = .10f, Vibrato = .0045f, Breath = .035f, Mellowing = .25f },
        ["horn"] = new(Timbre.Falling(6, 1.9f), Timbre.Falling(9, 1.45f)) { Attack = .05f, Release = .14f, Vibrato = .002f, Mellowing = .10f, Players = 2 },
        ["strings"] = new(Timbre.Falling(9, 1.5f), Timbre.Falling(7, 1.7f)) { Attack = .09f, Release = .28f, Vibrato = .003f, Players = 3 },
    }.ToFrozenDictionary();

    public float[] Play(float pitch, float seconds, int rate)
    {
        var note = new float[(int)((seconds + Release) * rate)];
        for (int player = 0; player < Players; player++)
        {
            float tuned = pitch * (1 + (player - (Players - 1) / 2f) * .0035f), phase = player * .37f, trill = player * 1.9f;
            for (int i = 0; i < note.Length; i++)
            {
                float t = i / (float)rate;
                float bend = Vibrato == 0 ? 0 : Vibrato * MathF.Sin(t * 32 + trill) * Curve.Saturate(t * 3 - .5f);
                phase += tuned * (1 + bend) / rate;
                float bright = MathF.Exp(-t / Mellowing);
                note[i] += (Bright.At(phase) * bright + Mellow.At(phase) * (1 - bright)) / Players;
            }
        }
        float air = 0;
        for (int i = 0; i < note.Length; i++)
        {
            float t = i / (float)rate;
            if (Breath > 0) note[i] += Breath * (air += .25f * (Noise.Hash(i, 9) * 2 - 1 - air));
            note[i] *= Loudness(t, seconds);
        }
        return note;
    }

    private float Loudness(float t, float held)
    {
        float level = Curve.Smooth(0, Attack, t) * (Ring > 0 ? MathF.Exp(-t / Ring) : 1);
        return t < held ? level : level * MathF.Pow(1 - (t - held) / Release, 2);
    }
}
