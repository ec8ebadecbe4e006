using System.Globalization;

namespace Host;

/// <summary>How letters look from one tag to the next.</summary>
internal readonly record struct TextLook(float Size, LetterStyle Style, Color? Color);

/// <summary>A stretch of a text without tags in it.</summary>
internal readonly record struct TextPiece(int Start, int End, TextLook Look);

/// <summary>
/// Finds the tags <c>color</c>, <c>size</c>, <c>b</c> and <c>i</c> in a text. What looks like a tag but
/// isn't one of these, or has no end, is shown as it stands.
/// </summary>
internal static class RichText
{
    private static readonly string[] names = ["color", "size", "b", "i"];

    public static void Split(string text, TextLook plain, bool tags, List<TextPiece> into)
    {
        into.Clear();
        if (!tags || !text.Contains('<'))
        {
            into.Add(new(0, text.Length, plain));
            return;
        }
        var open = new Stack<(int Name, TextLook Before)>();
        var look = plain;
        int from = 0;
        for (int at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at))
        {
            int end = text.IndexOf('>', at);
            if (end < 0) break;
            var tag = text.AsSpan(at + 1, end - at - 1);
            if (!Apply(text, tag, end, open, ref look, out var next)) { at++; continue; }
            if (at > from) into.Add(new(from, at, look));
            look = next;
            at = from = end + 1;
        }
        if (from < text.Length || into.Count == 0) into.Add(new(from, text.Length, look));
    }

    private static bool Apply(string text, ReadOnlySpan<char> tag, int end, Stack<(int Name, TextLook Before)> open, ref TextLook look, out TextLook next)
    {
        next = look;
        if (tag.StartsWith("/"))
        {
            if (open.Count == 0 || !tag[1..].Equals(names[open.Peek().Name], StringComparison.OrdinalIgnoreCase)) return false;
            next = open.Pop().Before;
            return true;
        }
        int equals = tag.IndexOf('=');
        var word = equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim("\"' ");
        int name = -1;
        for (int i = 0; i < names.Length; i++) if (word.Equals(names[i], StringComparison.OrdinalIgnoreCase)) name = i;
        if (name < 0 || text.IndexOf("</" + names[name], end, StringComparison.OrdinalIgnoreCase) < 0) return false;
        switch (name)
        {
            case 0:
                next = look with { Color = ColorNames.Read(value) };
                break;
            case 1:
                if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float size) || !(size > 0)) return false;
                next = look with { Size = size };
                break;
            default:
                next = look with { Style = look.Style | (name == 2 ? LetterStyle.Bold : LetterStyle.Italic) };
                break;
        }
        open.Push((name, look));
        return true;
    }
}

internal static class ColorNames
{
    private static readonly Dictionary<string, string> known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "FFFFFF", ["black"] = "000000", ["red"] = "FF0000", ["green"] = "008000", ["lime"] = "00FF00", ["blue"] = "0000FF",
        ["yellow"] = "FFFF00", ["orange"] = "FFA500", ["cyan"] = "00FFFF", ["aqua"] = "00FFFF", ["magenta"] = "FF00FF", ["purple"] = "800080",
        ["grey"] = "808080", ["gray"] = "808080", ["silver"] = "C0C0C0", ["brown"] = "A52A2A", ["navy"] = "000080", ["teal"] = "008080",
    };

    public static Color Read(ReadOnlySpan<char> text) => known.TryGetValue(text.ToString(), out var hex) ? Color.Hex(hex) : Color.Hex(text);
}
