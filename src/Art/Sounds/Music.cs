using System.Reflection;

namespace Art.Sounds;

/// <summary>Pieces that loop without a seam.</summary>
public static class Music
{
    private const int Rate = 32000;
    private const string Folder = "music/", Ending = ".song", Intro = "_intro", Loop = "_loop", Lobby = "bgm_lobby";
    private const int IntroBeats = 8;

    private static readonly (string Word, string Piece)[] hints =
        [("boss", "boss"), ("title", "title"), ("login", "title"), ("story", "title"), ("town", "town"), ("lobby", "town"), ("shop", "town"), ("win", "victory"), ("victory", "victory"), ("result", "victory")];

    /// <summary>The pieces themselves.</summary>
    public static IEnumerable<string> Names =>
        from resource in Assembly.GetExecutingAssembly().GetManifestResourceNames()
        where resource.StartsWith(Folder, StringComparison.Ordinal)
        select resource[Folder.Length..^Ending.Length];

    /// <summary>Any other name gives the piece that suits it best, in a key and tempo of its own. An introduction is the lead back to its beginning.</summary>
    public static SoundData Play(string name)
    {
        var (song, transpose, tempo) = Arrange(name);
        var whole = Play(song, transpose, tempo);
        return name.EndsWith(Intro, StringComparison.Ordinal) ? whole with { Samples = whole.Samples[^((int)(LengthOf(name) * Rate) * whole.Channels)..] } : whole;
    }

    public static float LengthOf(string name)
    {
        var (song, _, tempo) = Arrange(name);
        return (name.EndsWith(Intro, StringComparison.Ordinal) ? IntroBeats : song.Beats) * 60 / (song.Tempo * tempo);
    }

    private static (Song Song, int Transpose, float Tempo) Arrange(string name)
    {
        name = name == Lobby ? "town" : name.Replace(Intro, "").Replace(Loop, "");
        if (Names.Contains(name)) return (Read(name), 0, 1);
        string piece = hints.FirstOrDefault(h => name.Contains(h.Word, StringComparison.OrdinalIgnoreCase)).Piece ?? "battle";
        int seed = Noise.Seed(name);
        return (Read(piece), seed % 7 - 3, .94f + .12f * Noise.Hash(seed));
    }

    internal static Song Read(string name)
    {
        using var text = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(Folder + name + Ending)!);
        return new Song(text);
    }

    private static SoundData Play(Song song, int transpose, float tempo)
    {
        float secondsPerBeat = 60 / (song.Tempo * tempo);
        float[] left = new float[(int)(song.Beats * secondsPerBeat * Rate)], right = new float[left.Length];

        var sounds = song.Notes.Select(n => (n.Instrument, n.Key, n.Length)).Distinct().AsParallel()
            .ToDictionary(n => n, n => Drums.Has(n.Instrument)
                ? Drums.Play(n.Instrument, Rate)
                : Instrument.All[n.Instrument].Play(440 * MathF.Pow(2, (n.Key + transpose) / 12f), n.Length * secondsPerBeat * .96f, Rate));
        int number = 0;
        foreach (Note note in song.Notes)
        {
            // Nobody plays like a clock.
            float late = .010f * Noise.Hash(++number, 3), level = note.Level * (.88f + .24f * Noise.Hash(number, 4));
            int start = (int)((note.Start * secondsPerBeat + late) * Rate);
            Add(left, sounds[(note.Instrument, note.Key, note.Length)], start, level * MathF.Sqrt((1 - note.Pan) / 2));
            Add(right, sounds[(note.Instrument, note.Key, note.Length)], start, level * MathF.Sqrt((1 + note.Pan) / 2));
        }
        Parallel.Invoke(() => Room(left, 0), () => Room(right, 23));
        float loudest = MathF.Max(left.Max(MathF.Abs), right.Max(MathF.Abs));
        for (int i = 0; i < left.Length; i++) (left[i], right[i]) = (left[i] * .8f / loudest, right[i] * .8f / loudest);
        return SoundData.From(Rate, left, right);
    }

    /// <summary>What rings on past the end is heard at the beginning.</summary>
    private static void Add(float[] piece, float[] note, int start, float level)
    {
        for (int i = 0, at = start % piece.Length; i < note.Length; i++)
        {
            piece[at] += note[i] * level;
            if (++at == piece.Length) at = 0;
        }
    }

    private static void Room(float[] piece, int spread)
    {
        var reverb = new Reverb(Rate, .80f, spread);
        reverb.Run(piece.AsSpan(^(3 * Rate)..).ToArray());
        float[] echo = (float[])piece.Clone();
        reverb.Run(echo);
        for (int i = 0; i < piece.Length; i++) piece[i] += echo[i] * .55f;
    }
}
