using System.Globalization;
using System.Reflection;
using Host;
using Qel.Tables;

/// <summary>
/// The words that stand on windows before any code writes there. They come from tables in content/ui, whose keys are
/// a class ("uMailBox"), a member of it ("uMailBox.OnClose") or, for words that many windows share, the English
/// text that a name gives by itself ("Close"). An empty English cell leaves that text as it is.
/// </summary>
public static class WindowCaptions
{
    private const string Folder = "captions/";
    private static readonly string[] columns =
        ["Key", .. TextLanguage.Written.Select(static language => language.English).OrderBy(static name => name != "English")];
    private static readonly Dictionary<string, string[]> known = ReadAll();

    public static void Connect() => Captions.Source = Find;

    private static string? Find(string owner, string member)
    {
        if (owner[0] == Words.Numbered)
            return int.Parse(member, CultureInfo.InvariantCulture).zorString(Enum.Parse<eZorStringType>(owner[1..]));
        string plain = member.Length > 0 ? Captions.FromName(member) : Captions.FromClass(owner);
        if (Text(member.Length > 0 ? owner + "." + member : owner) is { } own) return own;
        if (Text(plain) is { } shared) return shared;
        // "Tab 2" is a "Tab" and a number.
        int space = plain.LastIndexOf(' ');
        return space > 0 && int.TryParse(plain[space..], out _) && Text(plain[..space]) is { } numbered ? numbered + plain[space..] : null;
    }

    private static string? Text(string key)
    {
        if (!known.TryGetValue(key, out var texts)) return null;
        string text = texts[Math.Max(0, Array.IndexOf(columns, TextLanguage.Of(UILocalization.Localize).English) - 1)];
        return text.Length > 0 ? text : null;
    }

    private static Dictionary<string, string[]> ReadAll()
    {
        var all = new Dictionary<string, string[]>();
        var assembly = Assembly.GetExecutingAssembly();
        foreach (string name in assembly.GetManifestResourceNames().Where(static n => n.StartsWith(Folder, StringComparison.Ordinal)))
        {
            using var reader = new CsvReader(assembly.GetManifestResourceStream(name)!, name, columns);
            reader.SkipHeader();
            while (reader.Read())
            {
                string[] texts = all[reader.Current.String(0)] = new string[columns.Length - 1];
                for (int i = 0; i < texts.Length; i++) texts[i] = reader.Current.String(i + 1);
            }
        }
        return all;
    }
}
