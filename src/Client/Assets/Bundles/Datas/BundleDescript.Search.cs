namespace BundleSystem.Datas;

// What the catalogue doesn't list is built-in content: the search makes a record for it, once.
public partial class BundleDescript
{
    private const int NotInGroups = 0x10;

    public static bool HasAsset(string path)
    {
        if (Instance.mainAssets.ContainsKey(path)) return true;
        QelDebug.Log("has not Asset : " + path);
        return false;
    }

    public static bool HasScene(string name) => Instance.mainScenes.ContainsKey(name);

    public static bool HasBundle(string path) => Instance.mainBundles.ContainsKey(path.Replace('/', '_'));

    public static Asset? FindAsset(string? path)
    {
        if (IsEmpty(path, "FindAsset", "Path")) return null;
        string localized = UILocalization.GetLocalizePath(path);
        if (HasAsset(localized)) path = localized;
        if (Instance.mainAssets.TryGetValue(path, out var found)) return found;

        if (UILocalization.IsUIGroup(UILocalization.UIGroup.PreLoadUI, path))
            UILocalization.ReplaceToLocalizePath(UILocalization.UIGroup.PreLoadUI, ref path);
        return Instance.mainAssets[path] = BuiltIn(path, PathToName(path, eResourceAt.resources), AssetTypes.Object);
    }

    public static Asset? FindScene(string? name)
    {
        if (IsEmpty(name, "FindScene", "sceneName")) return null;
        string localized = SceneLocalization.GetLocalizeName(name);
        if (HasScene(localized)) name = localized;
        if (Instance.mainScenes.TryGetValue(name, out var found)) return found;
        return Instance.mainScenes[name] = BuiltIn(name, name, AssetTypes.Scene);
    }

    public static Bundle? FindBundle(string? path)
    {
        if (IsEmpty(path, "FindBundle", "Path")) return null;
        string name = BundleName(path);
        if (Instance.mainBundles.TryGetValue(name, out var found)) return found;
        return Instance.mainBundles[name] = Bundle.Create(path, eResourceAt.editor);
    }

    /// <summary>All packs with the name in theirs, except those that want to be asked for one by one.</summary>
    public static List<Bundle>? FindBundleAtPath(string? path)
    {
        if (IsEmpty(path, "FindBundleAtPath", "Path")) return null;
        string name = BundleName(path);
        return
        [
            .. Instance.mainBundles.Values.Where(b => b.path.Contains(name, StringComparison.Ordinal) && (b.bundleType & NotInGroups) == 0),
        ];
    }

    private static string BundleName(string path)
    {
        if (Instance.editorModeSetup) return path;
        string localized = UILocalization.GetLocalizePath(path);
        return (HasBundle(localized) ? localized : path).Replace('/', '_');
    }

    private static Asset BuiltIn(string path, string name, AssetTypes type)
    {
        var asset = Asset.Create(eResourceAt.resources);
        (asset.path, asset.name, asset.assetType) = (path, name, type);
        asset.bundle = Bundle.CreateEmptyBundle(asset);
        return asset;
    }

    private static bool IsEmpty([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] string? text, string search, string what)
    {
        if (!string.IsNullOrEmpty(text)) return false;
        QelDebug.LogError($"BundleDescript.{search} is NULL ({what}: <color=orange>{text}</color>)");
        return true;
    }
}
