namespace Host.Desktop.Letters;

/// <summary>Finds the fonts that the system offers: first the ones that suit the look, then any with Hangul, then any at all.</summary>
internal static class SystemFonts
{
    private const int Hangul = '한';

    private static readonly string[] wanted =
    [
        "NanumSquareRoundB.ttf", "NanumBarunGothicBold.ttf", "NanumGothicBold.ttf", "NanumGothic.ttf",
        "malgunbd.ttf", "malgun.ttf", "AppleSDGothicNeo.ttc", "AppleGothic.ttf", "NotoSansKR-Bold.otf", "NotoSansCJK-Bold.ttc",
    ];

    /// <summary>The font for the look first, then those that fill its gaps; empty on a system without fonts.</summary>
    public static List<FontFile> Find()
    {
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string folder in Folders())
        {
            if (!Directory.Exists(folder)) continue;
            foreach (string file in Directory.EnumerateFiles(folder, "*.*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true }))
                if (Path.GetExtension(file).ToUpperInvariant() is ".TTF" or ".OTF" or ".TTC") files.TryAdd(Path.GetFileName(file), file);
        }
        var found = wanted.Where(files.ContainsKey).Select(name => Open(files[name])).OfType<FontFile>().Take(2).ToList();
        if (found.Count > 0) return found;
        FontFile? latin = null;
        foreach (string file in files.Values.Order(StringComparer.Ordinal))
        {
            if (Open(file) is not { } font) continue;
            if (font.Has(Hangul)) return [font];
            if (latin is null && font.Has('A')) latin = font;
        }
        Log.Warning(latin is null ? "The system has no fonts: texts stay empty. On Debian, install fonts-nanum." : "The system has no font with Korean letters. On Debian, install fonts-nanum.");
        return latin is null ? [] : [latin];
    }

    private static FontFile? Open(string file)
    {
        try { return new FontFile(file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException) { return null; }
    }

    private static IEnumerable<string> Folders()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsWindows())
            return [Environment.GetFolderPath(Environment.SpecialFolder.Fonts), Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Microsoft", "Windows", "Fonts")];
        if (OperatingSystem.IsMacOS()) return ["/System/Library/Fonts", "/Library/Fonts", Path.Combine(home, "Library/Fonts")];
        return ["/usr/share/fonts", "/usr/local/share/fonts", Path.Combine(home, ".local/share/fonts"), Path.Combine(home, ".fonts")];
    }
}
