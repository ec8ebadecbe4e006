using System.Reflection;

namespace Art.Sounds;

/// <summary>
/// The pieces of music by name. A name may end in "_intro" or "_loop", for the beginning that is heard once and what follows.
/// </summary>
public static class Music
{
    public const int Rate = 32000;

    private const string Folder = "music/", Ending = ".song", Intro = "_intro", Loop = "_loop", Prefix = "bgm_";

    /// <summary>Words in unknown names and the piece that suits them; the first that fits counts.</summary>
    private static readonly (string Word, string Piece)[] hints =
    [
        ("boss", "boss"), ("login", "title"), ("story", "title"), ("lobby", "town"), ("shop", "town"), ("pvp", "contest"),
        ("win", "victory"), ("result", "victory"),
    ];

    /// <summary>The pieces themselves.</summary>
    public static IReadOnlySet<string> Names { get; } = new SortedSet<string>(
        from resource in Assembly.GetExecutingAssembly().GetManifestResourceNames()
        where resource.StartsWith(Folder, StringComparison.Ordinal)
        select resource[Folder.Length..^Ending.Length]);

    /// <summary>Begins to play it, at so many seconds.</summary>
    public static Performance Play(string name, float from = 0)
    {
        var song = Read(PieceOf(name));
        return new(song, from + (name.EndsWith(Intro, StringComparison.Ordinal) ? 0 : song.LoopStart * 60 / song.Tempo));
    }

    public static float LengthOf(string name)
    {
        var song = Read(PieceOf(name), static _ => false);
        return (name.EndsWith(Intro, StringComparison.Ordinal) ? song.LoopStart : song.Beats - song.LoopStart) * 60 / song.Tempo;
    }

    /// <summary>The first is the introduction of the second.</summary>
    public static bool LeadsTo(string first, string second) =>
        first.EndsWith(Intro, StringComparison.Ordinal) && first[..^Intro.Length] + Loop == second;

    /// <summary>The lines that say who plays what.</summary>
    internal static IEnumerable<string> PartsOf(string piece)
    {
        using var text = Open(piece);
        while (text.ReadLine() is { } line)
            if (line.StartsWith("part ", StringComparison.Ordinal)) yield return line;
    }

    /// <param name="isHeard">Chooses some of its parts.</param>
    internal static Song Read(string piece, Predicate<string>? isHeard = null)
    {
        using var text = Open(piece);
        return new Song(text, isHeard);
    }

    /// <summary>The piece of that name, with or without the prefix, or one that suits it.</summary>
    internal static string PieceOf(string name)
    {
        name = name.Replace(Intro, "").Replace(Loop, "");
        string own = name.StartsWith(Prefix, StringComparison.Ordinal) ? name[Prefix.Length..] : name;
        return Names.Contains(own) ? own : hints.FirstOrDefault(hint => name.Contains(hint.Word, StringComparison.OrdinalIgnoreCase))
            .Piece ?? "battle";
    }

    private static StreamReader Open(string piece) =>
        new(Assembly.GetExecutingAssembly().GetManifestResourceStream(Folder + piece + Ending)!);
}
