using System.Globalization;
using Host;

public static class UILocalization
{
    public enum UIGroup { None, PreLoadUI, BundleUI, Icon, GlintUI, EventData, Event }

    [Pending("the resource edition and its number format")]
    public static eLocalize Localize
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the resource edition and its number format")]
    public static void SetCultureInfo(eLocalize localize) => Pending.Note();

    [Pending("the resource edition and its number format")]
    public static CultureInfo GetCultureInfo()
    {
        Pending.Note();
        return CultureInfo.GetCultureInfo("en-US");
    }

    [Pending("the resource edition and its number format")]
    public static string GetLocalizePath(string path)
    {
        Pending.Note();
        return path;
    }

    [Pending("the resource edition and its number format")]
    public static bool IsUIGroup(UIGroup group, string path)
    {
        Pending.Note();
        return default;
    }

    [Pending("the resource edition and its number format")]
    public static void ReplaceToLocalizePath(UIGroup group, ref string path) => Pending.Note();
}
