using System.Text;

namespace Host;

/// <summary>
/// Texts that stand on a template before any code writes one. They come from whoever knows the
/// language, and where he has none, from the names in the code.
/// </summary>
public static class Captions
{
    private static readonly string[] prefixes = ["On", "button", "btn", "text", "label", "object", "obj", "image", "img", "toggle", "uiText"];
    private static readonly string[] suffixes = ["Button", "Btn", "Text", "Txt", "Label", "Obj", "Object", "Toggle", "Image", "Img", "Trans", "Slider", "Dropdown", "Bar", "Gauge"];

    /// <summary>Asked with the class and the name of its field or operation; the class alone for a window's title.</summary>
    public static Func<string, string, string?>? Source { get; set { field = value; Expire(); } }

    internal static int Edition { get; private set; } = 1;

    /// <summary>The language is another one: a caption is read again when its text next wakes.</summary>
    public static void Expire() => Edition++;

    /// <summary>The language is another one: every caption is read again.</summary>
    public static void Refresh()
    {
        foreach (var text in SceneObject.FindAll<Text>(includeInactive: true)) text.ReadCaption();
    }

    /// <param name="key">Class and member with a point between them, or the class alone.</param>
    public static string Of(string key)
    {
        int point = key.IndexOf('.');
        string owner = point < 0 ? key : key[..point], member = point < 0 ? "" : key[(point + 1)..];
        return Source?.Invoke(owner, member) ?? (member.Length > 0 ? FromName(member) : FromClass(owner));
    }

    /// <summary>"uMailBox_New" is "Mail box".</summary>
    public static string FromClass(string owner)
    {
        string core = owner.Length > 1 && owner[0] == 'u' && char.IsUpper(owner[1]) ? owner[1..] : owner;
        return FromName(core.EndsWith("_New", StringComparison.Ordinal) ? core[..^4] : core);
    }

    /// <summary>"buttonReceiveAll_" is "Receive all".</summary>
    public static string FromName(string name)
    {
        string core = name.Trim('_'), number = "";
        // Elements of a list are counted from 0, people count from 1.
        int digits = core.Length - core.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9').Length;
        if (digits is > 0 and < 4)
        {
            number = " " + (int.Parse(core[^digits..], System.Globalization.CultureInfo.InvariantCulture) + 1);
            core = core[..^digits];
            if (core.EndsWith("List", StringComparison.Ordinal)) core = core[..^4];
            else if (core.EndsWith('s')) core = core[..^1];
            if (core.Equals("toggle", StringComparison.OrdinalIgnoreCase)) core = "Tab";
        }
        foreach (string p in prefixes)
            if (core.Length > p.Length && core.StartsWith(p, StringComparison.Ordinal) && char.IsUpper(core[p.Length])) { core = core[p.Length..]; break; }
        foreach (string s in suffixes)
            if (core.Length > s.Length && core.EndsWith(s, StringComparison.Ordinal)) { core = core[..^s.Length]; break; }
        var text = new StringBuilder();
        for (int i = 0; i < core.Length; i++)
        {
            char c = core[i];
            bool begins = i > 0 && (char.IsUpper(c) && !char.IsUpper(core[i - 1]) || char.IsDigit(c) != char.IsDigit(core[i - 1]) || c == '_');
            if (begins && text.Length > 0 && text[^1] != ' ') text.Append(' ');
            if (c == '_') continue;
            bool word = i + 1 < core.Length && char.IsUpper(core[i + 1]);
            text.Append(text.Length == 0 ? char.ToUpperInvariant(c) : word || i > 0 && char.IsUpper(core[i - 1]) ? c : char.ToLowerInvariant(c));
        }
        return text.Append(number).ToString();
    }

    internal static void Reset() => Source = null;
}
