using System.Globalization;

namespace Art.Sounds;

/// <summary>One note of a piece. Times are in beats.</summary>
/// <param name="Key">Semitones above A4; drums ignore it.</param>
internal readonly record struct Note(string Instrument, int Key, float Start, float Length, float Level, float Pan);

/// <summary>
/// A piece of music, read from text.
/// <code>
/// tempo 108                        beats a minute
/// bar 3                            beats in a bar, if not four
/// level 1.2                        how loud the whole piece is
///
/// part pick lute .46 pan -.25 octave 3 steps 1 5 8 . | 1 5 10 .
/// part bed strings .2 hold 1 3 5   sounding together through the bar, in the position nearest to the last one
/// part song flute .42 tune         the melody of the section; "second" is its second voice
/// part roll snare .4 last steps 2 2 1 1    only in the last bar of a passage; "first" in the first
///
/// section A                        what can be played: a chord for each bar, and melodies
/// chords G Em C D
/// tune D5 B4:.5 D5:.5 G5:2 | ...   name and octave, length in beats behind a colon; - is a rest
/// second ...
///
/// play A pick song                 the piece itself: who plays in each passage
/// loop                             what comes before is its introduction, heard once
/// play A .8 up 2 pick bed song     softer, and two semitones higher
/// </code>
/// Steps are tones of the bar's chord, evenly spread: 1 3 5 (and 7, if it has one), 8 10 12 an octave up. Drums take the
/// number as softness: 1 loud, 2 soft.
/// </summary>
internal sealed class Song
{
    // How loud notes between the beats are beside those on them.
    private const float Offbeat = .85f;

    // How many notes back the last bar can reach.
    private const int Recent = 40;

    private readonly Dictionary<string, Lazy<Part>> parts = [];
    private readonly Dictionary<string, Section> sections = [];
    private readonly List<Note> notes = [];

    public Song(TextReader text, Predicate<string>? isHeard = null)
    {
        Section? section = null;
        while (text.ReadLine() is { } line)
        {
            string[] words = line.StartsWith('#') ? [] : line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            switch (words.FirstOrDefault())
            {
                case null: break;
                case "tempo": Tempo = Number(words[1]); break;
                case "bar": Bar = (int)Number(words[1]); break;
                case "level": Level = Number(words[1]); break;
                case "part": parts[words[1]] = new(() => new Part(words)); break;
                case "section": sections[words[1]] = section = new Section(); break;
                case "chords": section!.Chords.AddRange(words.Skip(1).Where(static word => word != "|").Select(Chord.Named)); break;
                case "tune": AddMelody(section!.Tune, words); break;
                case "second": AddMelody(section!.Second, words); break;
                case "loop": LoopStart = Beats; break;
                case "play": Play(words, isHeard); break;
                default: throw new FormatException($"No line begins with '{words[0]}'.");
            }
        }
        notes.Sort(static (one, other) => one.Start.CompareTo(other.Start));
    }

    /// <summary>Beats per minute.</summary>
    public float Tempo { get; }
    public float Level { get; } = 1;

    /// <summary>Where the introduction ends, and where the piece goes on after its end.</summary>
    public int LoopStart { get; }
    public int Beats { get; private set; }

    /// <summary>In the order in which they begin.</summary>
    public IReadOnlyList<Note> Notes => notes;

    private int Bar { get; } = 4;

    private void Play(string[] words, Predicate<string>? isHeard)
    {
        var section = sections[words[1]];
        float level = 1;
        int up = 0;
        for (int i = 2; i < words.Length; i++)
        {
            if (words[i] == "up") up = (int)Number(words[++i]);
            else if (float.TryParse(words[i], CultureInfo.InvariantCulture, out float softer)) level = softer;
            else if (isHeard?.Invoke(words[i]) != false) AddPart(parts[words[i]].Value, section, level, up);
        }
        Beats += section.Chords.Count * Bar;
    }

    private void AddPart(Part part, Section section, float level, int up)
    {
        int shift = up + 12 * (part.Octave - 4);
        if (part.Plays is "tune" or "second")
        {
            foreach (var (key, start, length) in part.Plays == "tune" ? section.Tune.Notes : section.Second.Notes)
                notes.Add(new(part.Instrument, key + shift, Beats + start, length, part.Level * level, part.Pan));
            return;
        }
        int[] before = [];
        for (int bar = 0; bar < section.Chords.Count; bar++)
        {
            if ((part.OnlyFirst && bar > 0) || (part.OnlyLast && bar < section.Chords.Count - 1)) continue;
            float start = Beats + bar * Bar;
            string[] steps = part.Steps[bar % part.Steps.Length];
            if (part.Plays == "hold")
            {
                int[] keys = section.Chords[bar].Nearest([.. steps.Select(static tone => (int)Number(tone))], before);
                foreach (int key in keys) Hold(new(part.Instrument, key + shift, start, Bar, part.Level * level, part.Pan));
                before = keys;
                continue;
            }
            float step = Bar / (float)steps.Length;
            for (int i = 0; i < steps.Length; i++)
            {
                if (steps[i] == ".") continue;
                int tone = (int)Number(steps[i]), key = Drums.Has(part.Instrument) ? 0 : section.Chords[bar].Tone(tone) + shift;
                float accent = i == 0 ? 1.1f : i * step % 1 == 0 ? 1 : Offbeat;
                float loud = part.Level * level * accent / (Drums.Has(part.Instrument) ? tone : 1);
                notes.Add(new(part.Instrument, key, start + i * step, step, loud, part.Pan));
            }
        }
    }

    /// <summary>A tone that the next chord has too is not struck again, unless it has died away.</summary>
    private void Hold(Note note)
    {
        int before = notes.FindLastIndex(notes.Count - 1, Math.Min(notes.Count, Recent), GoesOn);
        if (before < 0 || Instrument.Named(note.Instrument).Ring > 0) notes.Add(note);
        else notes[before] = notes[before] with { Length = notes[before].Length + note.Length };

        bool GoesOn(Note other) =>
            other.Start + other.Length == note.Start && other with { Start = note.Start, Length = note.Length } == note;
    }

    private void AddMelody(Melody melody, string[] words)
    {
        foreach (string word in words.Skip(1).Append("|"))
        {
            if (word == "|")
            {
                float over = melody.Length - MathF.Round(melody.Length / Bar) * Bar;
                if (MathF.Abs(over) > .01f) throw new FormatException($"A bar ends with {over} beats too many: {string.Join(' ', words)}");
                continue;
            }
            string[] note = word.Split(':');
            float length = note.Length == 1 ? 1 : Number(note[1]);
            if (note[0] != "-") melody.Notes.Add((Chord.Key(note[0][..^1]) + 12 * (note[0][^1] - '4'), melody.Length, length));
            melody.Length += length;
        }
    }

    private static float Number(string s) => float.Parse(s, CultureInfo.InvariantCulture);

    private sealed class Melody
    {
        public List<(int Key, float Start, float Length)> Notes { get; } = [];
        public float Length { get; set; }
    }

    private sealed class Section
    {
        public List<Chord> Chords { get; } = [];
        public Melody Tune { get; } = new();
        public Melody Second { get; } = new();
    }

    /// <summary>What one player does whenever he plays.</summary>
    private sealed class Part
    {
        private static readonly string[] kinds = ["steps", "hold", "tune", "second"];

        public Part(string[] words)
        {
            int kind = Array.FindIndex(words, kinds.Contains);
            (Instrument, Level, Plays) = (words[2], Number(words[3]), words[kind]);
            (Pan, Octave) = (Option("pan", 0), (int)Option("octave", 4));
            (OnlyFirst, OnlyLast) = (words.Contains("first"), words.Contains("last"));
            Steps = [.. string.Join(' ', words.Skip(kind + 1)).Split('|')
                .Select(static bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
            if (!Drums.Has(Instrument) && !Sounds.Instrument.Has(Instrument))
                throw new FormatException($"Nobody plays the {Instrument}.");

            float Option(string name, float otherwise)
            {
                int i = Array.IndexOf(words, name);
                return i < 0 ? otherwise : Number(words[i + 1]);
            }
        }

        public string Instrument { get; }
        public string Plays { get; }
        public float Level { get; }
        public float Pan { get; }
        public int Octave { get; }
        public bool OnlyFirst { get; }
        public bool OnlyLast { get; }

        /// <summary>One row for each bar, going round.</summary>
        public string[][] Steps { get; }
    }
}
