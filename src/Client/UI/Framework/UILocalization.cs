using System.Globalization;
using DesignConfig;

/// <summary>
/// Leads from the Korean edition's paths, by which everything is named, to those of the present edition, and
/// keeps the way in which numbers are written.
/// </summary>
public static class UILocalization
{
    public enum UIGroup { None, PreLoadUI, BundleUI, Icon, GlintUI, EventData, Event }

    private static readonly Dictionary<UIGroup, LocalizePathInfo> dicUILocalizePath = new()
    {
        [UIGroup.PreLoadUI] = new("UI/", ["UI/kor/", "UI/twn/", "UI/jpn/"]),
        [UIGroup.BundleUI] = new("uis/", ["uis/kor/", "uis/twn/", "uis/jpn/"]),
        [UIGroup.Icon] = new("icons/", ["icons/kor/", "icons/twn/", "icons/jpn/"]),
        [UIGroup.GlintUI] = new("glint/ui/", ["glint/ui/kor/", "glint/ui/twn/", "glint/ui/jpn/"]),
        [UIGroup.EventData] = new("map/eventdata/", ["map/eventdata/", "map/eventdata/twn/", "map/eventdata/jpn/"]),
        [UIGroup.Event] = new("event/", ["event/kor/", "event/twn/", "event/jpn/"]),
    };

    public static eLocalize Localize => GlobalDataConfig.Language;
    public static eResourceLocalizeType UILocalizeType => GlobalDataConfig.Config.resourceLocalizeType_;

    public static CultureInfo GetCultureInfo() => CultureInfo.CurrentCulture;

    /// <summary>For all that this thread writes, and for the threads that it starts later; the system's region plays no part.</summary>
    public static void SetCultureInfo(eLocalize localize) =>
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(TextLanguage.Of(localize).Culture);

    public static bool IsUIGroup(UIGroup group, string path) =>
        dicUILocalizePath.TryGetValue(group, out var info) && path.StartsWith(info.rootPath_, StringComparison.Ordinal);

    public static void ReplaceToLocalizePath(UIGroup uiGroup, ref string path)
    {
        if (dicUILocalizePath.TryGetValue(uiGroup, out var info))
            path = path.Replace(info.DefaultPath, info.localizePath_[(int)UILocalizeType], StringComparison.Ordinal);
    }

    /// <summary>The path of the present edition.</summary>
    public static string GetLocalizePath(string path)
    {
        if (UILocalizeType == eResourceLocalizeType.kor) return path;
        if (IsUIGroup(UIGroup.PreLoadUI, path)) ReplaceToLocalizePath(UIGroup.PreLoadUI, ref path);
        foreach (var group in (ReadOnlySpan<UIGroup>)[UIGroup.BundleUI, UIGroup.Icon, UIGroup.GlintUI, UIGroup.EventData, UIGroup.Event])
        {
            if (!IsUIGroup(group, path)) continue;
            ReplaceToLocalizePath(group, ref path);
            break;
        }
        return path;
    }

    /// <summary>The folders of one kind of content, one for each edition.</summary>
    public class LocalizePathInfo(string rootPath, string[]? localizePath)
    {
        public readonly string rootPath_ = rootPath;
        public readonly string[] localizePath_ = localizePath ?? [];

        public string DefaultPath => localizePath_ is [var first, ..] ? first : "";
    }
}
