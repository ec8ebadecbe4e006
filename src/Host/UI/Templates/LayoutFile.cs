/*
 * Reads indented layout text and places a part's elements by it. Read fills a static table with
 * one section per class, For looks a section up, and Apply walks its lines, cutting the room as it
 * goes. Read has to run before For finds anything, and its sections stay until Clear. Read only
 * checks that a section has begun; wrong keywords, sizes and element names throw a FormatException
 * once the layout is applied.
 */
using System.Globalization;

namespace Host;

/// <summary>
/// Lines that give a class a designed layout. Each cuts a piece from the room that is left and puts the
/// named elements into it; deeper lines divide that piece. What no line names follows the rules.
/// <code>
/// @uMarket_Main
/// left 300 details_
/// fill list_
/// </code>
/// </summary>
internal sealed class LayoutFile
{
    private static readonly Dictionary<string, LayoutFile> known = [];

    private readonly List<Line> lines = [];
    private readonly string name;

    private readonly record struct Line(int Depth, string[] Words, int Number);

    private LayoutFile(string name) => this.name = name;

    /// <summary>
    /// Goes by the bare class name without its namespace; null means that the class has no layout.
    /// </summary>
    public static LayoutFile? For(Type type) => known.GetValueOrDefault(type.Name);

    /// <summary>Every element that the lines place.</summary>
    public IReadOnlySet<string> Names { get; private set; } = new HashSet<string>();

    public static void Clear() => known.Clear();

    /// <summary>Reads the sections of a file; a class found again gets the later layout.</summary>
    public static void Read(string text)
    {
        LayoutFile? section = null;
        int number = 0;
        foreach (string raw in text.Split('\n'))
        {
            number++;
            string line = raw.TrimEnd();
            // Depth is the number of leading whitespace characters, so a tab counts as one. Blank
            // lines must be skipped before line[depth] and line[0] are read, or these would be out
            // of range.
            int depth = line.Length - line.TrimStart().Length;
            if (line.Length == depth || line[depth] == '#') continue;
            if (line[0] == '@') known[line[1..].Trim()] = section = new LayoutFile(line[1..].Trim());
            else if (section is null) throw new FormatException($"Line {number}: a layout begins with '@' and the name of a class.");
            else section.lines.Add(new(depth, line.Split(' ', StringSplitOptions.RemoveEmptyEntries), number));
        }
        foreach (var layout in known.Values) layout.Names = layout.lines.SelectMany(static l => l.Words.Skip(1)).ToHashSet();
    }

    /// <summary>Places what the lines name, takes it out of the list and returns the room that is left.</summary>
    public Box Apply(Part part, Box room, List<Part> rest)
    {
        int at = 0;
        Block(0, ref at, ref room, part, rest);
        // Lines remain if one is indented to a depth that no open block has: after depths 0 and 4,
        // a line at 2 ends both blocks and is reported here.
        if (at < lines.Count) throw Wrong(lines[at], "stands too far to the right");
        return room;
    }

    /// <summary>
    /// Handles the lines of one depth and calls itself for deeper ones. The index is shared by
    /// reference, so the outer block goes on where the inner one stopped.
    /// </summary>
    private void Block(int depth, ref int at, ref Box room, Part part, List<Part> rest)
    {
        while (at < lines.Count && lines[at].Depth == depth)
        {
            var line = lines[at++];
            var (piece, names) = Cut(line, ref room);
            var parts = new List<Part>();
            foreach (string word in names)
            {
                // Searches all inner parts and not just the rest, so an element named twice is
                // found again and keeps the later place.
                var found = part.Inner.Find(p => p.Name == word) ?? throw Wrong(line, $"names '{word}', which the class doesn't have");
                parts.Add(found);
                rest.Remove(found);
            }
            Share(parts, piece);
            // The first deeper line sets the depth of the inner block, which divides this line's
            // piece; what it leaves of the piece goes unused.
            if (at < lines.Count && lines[at].Depth > depth) Block(lines[at].Depth, ref at, ref piece, part, rest);
        }
    }

    private (Box Piece, string[] Names) Cut(Line line, ref Box room)
    {
        var words = line.Words;
        Box piece;
        switch (words[0])
        {
            case "fill":
                (piece, room) = (room, room with { W = 0, H = 0 });
                return (piece, words[1..]);
            // Takes nothing from the room: the piece lies in its middle, and later lines still
            // divide the same room.
            case "over":
                var size = Word(line, 1).Split('x');
                if (size.Length != 2) throw Wrong(line, "needs a size like 280x40");
                return (room.Middle(Length(line, size[0], room.W), Length(line, size[1], room.H)), words[2..]);
            case "top": (piece, room) = room.Top(Length(line, Word(line, 1), room.H), Theme.Gap); break;
            case "bottom": (piece, room) = room.Bottom(Length(line, Word(line, 1), room.H), Theme.Gap); break;
            case "left": (piece, room) = room.Left(Length(line, Word(line, 1), room.W), Theme.Gap); break;
            case "right": (piece, room) = room.Right(Length(line, Word(line, 1), room.W), Theme.Gap); break;
            default: throw Wrong(line, $"begins with '{words[0]}' instead of top, bottom, left, right, over or fill");
        }
        return (piece, words[2..]);
    }

    // Several names share the piece along its longer side.
    private static void Share(List<Part> parts, Box piece)
    {
        bool down = piece.H > piece.W;
        // A float, so that i / count isn't cut to a whole number.
        float count = parts.Count;
        for (int i = 0; i < parts.Count; i++)
            parts[i].Area = down ? piece.Down(i / count, (i + 1) / count, Theme.Gap) : piece.Across(i / count, (i + 1) / count, Theme.Gap);
    }

    private string Word(Line line, int index) => index < line.Words.Length ? line.Words[index] : throw Wrong(line, "lacks a size");

    /// <summary>
    /// A percentage goes by the room left at this line, not by the whole part: 40% of 500 is 200,
    /// but less after earlier cuts. The invariant culture keeps the point as decimal sign on every
    /// machine.
    /// </summary>
    private float Length(Line line, string text, float whole)
    {
        bool share = text.EndsWith('%');
        if (!float.TryParse(share ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out float length)) throw Wrong(line, $"has the size '{text}'");
        return share ? whole * length / 100 : length;
    }

    private FormatException Wrong(Line line, string what) => new($"Layout of {name}, line {line.Number} ('{string.Join(' ', line.Words)}') {what}.");
}
