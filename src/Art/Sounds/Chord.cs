namespace Art.Sounds;

/// <summary>Three or four tones that sound together, in semitones above A4.</summary>
internal sealed class Chord
{
    // The longest endings first, as a name is searched for them in this order.
    private static readonly (string Ending, int[] Tones)[] kinds =
    [
        ("maj7", [0, 4, 7, 11]), ("sus2", [0, 2, 7]), ("sus4", [0, 5, 7]), ("dim", [0, 3, 6]), ("aug", [0, 4, 8]),
        ("m7", [0, 3, 7, 10]), ("m6", [0, 3, 7, 9]), ("7", [0, 4, 7, 10]), ("6", [0, 4, 7, 9]), ("m", [0, 3, 7]), ("", [0, 4, 7]),
    ];

    private readonly int[] tones;
    private readonly int bass;

    private Chord(int[] tones, int bass) => (this.tones, this.bass) = (tones, bass);

    /// <summary>As "F#m7" or "C/E", whose lowest tone is the E.</summary>
    public static Chord Named(string name)
    {
        string[] halves = name.Split('/');
        var (ending, steps) = Array.Find(kinds, kind => halves[0].EndsWith(kind.Ending, StringComparison.Ordinal));
        int root = Key(halves[0][..^ending.Length]);
        return new([.. steps.Select(step => root + step)], halves.Length > 1 ? Key(halves[1]) : root);
    }

    /// <summary>Semitones from A within the octave that begins with C.</summary>
    public static int Key(string name) => "C D EF G A B".IndexOf(name[0], StringComparison.Ordinal) - 9 + name[1..] switch
    {
        "#" => 1,
        "b" => -1,
        "" => 0,
        _ => throw new FormatException($"'{name}' is no tone."),
    };

    /// <param name="degree">1 is the lowest tone, 3, 5 and 7 the others; 7 more is an octave up.</param>
    public int Tone(int degree) => degree switch
    {
        1 => bass,
        3 => tones[1],
        5 => tones[2],
        7 => tones.Length > 3 ? tones[3] : tones[0] + 12,
        8 => tones[0] + 12,
        > 8 => Tone(degree - 7) + 12,
        _ => throw new FormatException($"{degree} is no tone of a chord."),
    };

    /// <summary>The tones of these degrees, each in the octave that lets the voices move least.</summary>
    public int[] Nearest(int[] degrees, int[] before)
    {
        int[] keys = [.. degrees.Select(Tone).Order()];
        if (before.Length == 0) return keys;
        var positions = Enumerable.Range(-keys.Length, 2 * keys.Length + 1).Select(turn => Turned(keys, turn));
        return positions.MinBy(position => position.Zip(before, static (one, other) => Math.Abs(one - other))
            .Sum() + Math.Abs(position.Average() + 3) / 4)!;
    }

    private static int[] Turned(int[] keys, int turn) =>
        [.. keys.Select((key, i) => key + 12 * (int)MathF.Floor((turn + keys.Length - 1 - i) / (float)keys.Length)).Order()];
}
