namespace Host;

/// <summary>
/// The system's fonts for Korean and Latin. Each letter comes from the first font that can show it.
/// Without any font letters have plain widths, so that layouts work on a machine that draws nothing.
/// </summary>
public static class Fonts
{
    // The first file found of each row leads; those behind it lend the letters that it lacks.
    private static readonly string[] plain = ["NanumSquareRoundR.ttf", "NanumSquareR.ttf", "NanumBarunGothic.ttf", "NanumGothic.ttf", "AppleSDGothicNeo.ttc", "malgun.ttf", "NotoSansCJK-Regular.ttc", "DejaVuSans.ttf", "Arial.ttf"];
    private static readonly string[] bold = ["NanumSquareRoundB.ttf", "NanumSquareB.ttf", "NanumBarunGothicBold.ttf", "NanumGothicBold.ttf", "AppleSDGothicNeo.ttc", "malgunbd.ttf", "NotoSansCJK-Bold.ttc", "DejaVuSans-Bold.ttf", "Arialbd.ttf"];
    private static readonly Lazy<Dictionary<string, string>> installed = new(Search);
    private static readonly FontFamily plainFamily = new(plain), boldFamily = new(bold);

    /// <summary>The font that shows a letter, or nothing when none can.</summary>
    public static FontFile? Find(int letter, LetterStyle style) => Family(style).Find(letter);

    /// <summary>From the top of a line to the feet of its letters, as a share of its height.</summary>
    public static float Ascent(LetterStyle style) => Family(style).Find(' ') is { } font ? font.Ascent : 0.8f;

    /// <summary>A letter's width for a line height of 1.</summary>
    public static float Advance(int letter, LetterStyle style) => letter < 32 ? 0
        : (Family(style).Find(letter) is { } font ? font.Advance(letter) : letter < 0x1100 ? 0.5f : 0.9f) + (IsGreat(style) ? 0.025f : 0);

    public static bool IsGreat(LetterStyle style) => (style & LetterStyle.Great) == LetterStyle.Great;

    private static FontFamily Family(LetterStyle style) => (style & LetterStyle.Bold) != 0 ? boldFamily : plainFamily;

    private sealed class FontFamily(string[] names)
    {
        private readonly List<FontFile> opened = [];
        private int next;

        public FontFile? Find(int letter)
        {
            for (int i = 0; i < opened.Count || OpenNext(); i++)
                if (opened[i].Advance(letter) >= 0 && (letter != '\\' || opened[i].Advance('한') < 0)) return opened[i];
            // Korean fonts draw it as the sign of their money, so paths on Windows would be full of that.
            return letter == '\\' ? Find('/') : null;
        }

        // Files are large, so one is read only when those before it lack a letter.
        private bool OpenNext()
        {
            while (next < names.Length)
                if (installed.Value.TryGetValue(names[next++], out var path) && FontFile.Open(path) is { } font)
                {
                    opened.Add(font);
                    return true;
                }
            if (next++ > names.Length || opened.Exists(static f => f.Advance('한') >= 0)) return false;
            var other = AnyWith('한') ?? (opened.Count == 0 ? AnyWith('A') : null);
            if (other is null || other.Advance('한') < 0) Log.Warning("The system has no font with Korean letters. On Debian, install fonts-nanum.");
            if (other is not null) opened.Add(other);
            return other is not null;
        }

        private static FontFile? AnyWith(char letter)
        {
            foreach (string path in installed.Value.Values.Order(StringComparer.Ordinal))
                if (FontFile.Open(path) is { } font && font.Advance(letter) >= 0) return font;
            return null;
        }
    }

    private static Dictionary<string, string> Search()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), system = Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        string[] folders = [system, "/usr/share/fonts", "/usr/local/share/fonts", home + "/.fonts", home + "/.local/share/fonts", "/System/Library/Fonts", "/Library/Fonts"];
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var folder in folders.Where(Directory.Exists))
            foreach (var file in Directory.EnumerateFiles(folder, "*.*", options))
                if (Path.GetExtension(file).ToUpperInvariant() is ".TTF" or ".TTC" or ".OTF") found.TryAdd(Path.GetFileName(file), file);
        return found;
    }
}
