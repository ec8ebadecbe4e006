using System.Globalization;

namespace Art.Sounds;

/// <summary>One note of a piece. Times are in beats.</summary>
/// <param name="Key">Semitones above A4; drums ignore it.</param>
internal readonly record struct Note(string Instrument, int Key, float Start, float Length, float Level, float Pan);

/// <summary>
/// A piece of music, read from text.
/// <code>
/// tempo 108
/// chords G Em C D                 one for each bar of four beats
/// part lute .46 pan -.25 octave 3 steps 1 5 8 .    notes of the bar's chord, evenly spread: 1 3 5 are its tones, 8 10 12 the same an octave up
/// part strings .2 octave 3 hold 1 3 5              sounding together through the bar
/// part bells .1 octave 5 bars 9 16 steps 1 . 5 .   only in these bars
/// melody flute .42 pan .08        then its notes: name and octave, length in beats behind a colon; - is a rest
/// </code>
/// Drums take a step's number as softness: 1 loud, 2 soft. Several melodies may follow each other.
/// </summary>
internal sealed class Song
{
    private const int BeatsPerBar = 4;
    private readonly List<int[]> chords = [];
    private readonly List<Note> notes = [];

    public Song(TextReader text)
    {
        (string Instrument, float Level, float Pan) voice = default;
        float at = 0;
        while (text.ReadLine() is { } line)
        {
            string[] words = line.StartsWith('#') ? [] : line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            switch (words.FirstOrDefault())
            {
                case null: break;
                case "tempo": Tempo = Number(words[1]); break;
                case "chords": chords.AddRange(words.Skip(1).Select(Chord)); break;
                case "part": AddPart(words); break;
                case "melody": (voice, at) = ((words[1], Number(words[2]), Option(words, "pan", 0)), 0); break;
                default: at = AddMelody(words, voice, at); break;
            }
        }
    }

    /// <summary>Beats per minute.</summary>
    public float Tempo { get; }
    public int Beats => chords.Count * BeatsPerBar;
    public IReadOnlyList<Note> Notes => notes;

    private void AddPart(string[] words)
    {
        string instrument = words[1];
        float level = Number(words[2]), pan = Option(words, "pan", 0);
        int octave = (int)Option(words, "octave", 4), first = 1, last = chords.Count;
        int bars = Array.IndexOf(words, "bars");
        if (bars > 0) (first, last) = ((int)Number(words[bars + 1]), (int)Number(words[bars + 2]));
        int hold = Array.IndexOf(words, "hold"), start = Math.Max(hold, Array.IndexOf(words, "steps")) + 1;
        float step = hold > 0 ? BeatsPerBar : BeatsPerBar / (float)(words.Length - start);
        for (int bar = first - 1; bar < last; bar++)
        {
            for (int i = start; i < words.Length; i++)
            {
                if (words[i] == ".") continue;
                int tone = (int)Number(words[i]);
                float loud = Drums.Has(instrument) ? level / tone : level;
                int key = Drums.Has(instrument) ? 0 : Tone(chords[bar], tone) + 12 * (octave - 4);
                notes.Add(new(instrument, key, bar * BeatsPerBar + (hold > 0 ? 0 : (i - start) * step), step, loud, pan));
            }
        }
    }

    private float AddMelody(string[] words, (string Instrument, float Level, float Pan) voice, float at)
    {
        foreach (string word in words.Append("|"))
        {
            if (word == "|")
            {
                if (at % BeatsPerBar != 0) throw new FormatException($"A bar ends after {at % BeatsPerBar} beats.");
                continue;
            }
            string[] note = word.Split(':');
            float length = note.Length == 1 ? 1 : Number(note[1]);
            if (note[0] != "-") notes.Add(new(voice.Instrument, Key(note[0][..^1]) + 12 * (note[0][^1] - '4'), at, length, voice.Level, voice.Pan));
            at += length;
        }
        return at;
    }

    private static float Option(string[] words, string name, float otherwise)
    {
        int i = Array.IndexOf(words, name);
        return i < 0 ? otherwise : Number(words[i + 1]);
    }

    private static int Tone(int[] chord, int degree) => degree switch
    {
        1 => chord[0],
        3 => chord[1],
        5 => chord[2],
        > 7 => Tone(chord, degree - 7) + 12,
        _ => throw new FormatException($"{degree} is no tone of a chord."),
    };

    /// <summary>Root, third and fifth in semitones above A4.</summary>
    private static int[] Chord(string name)
    {
        bool minor = name.EndsWith('m');
        int root = Key(minor ? name[..^1] : name);
        return [root, root + (minor ? 3 : 4), root + 7];
    }

    /// <summary>Semitones from A within the octave that begins with C.</summary>
    private static int Key(string name) => "C D EF G A B".IndexOf(name[0], StringComparison.Ordinal) - 9 + (name.EndsWith('#') ? 1 : 0);

    private static float Number(string s) => float.Parse(s, CultureInfo.InvariantCulture);
}
