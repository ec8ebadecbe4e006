using DesignConfig;
using Host;

namespace Qel;

/// <summary>The icons that a part of the game shows: an atlas for each folder, loaded when it is first needed.</summary>
public partial class Icon
{
    private const string AtlasPath = "spriteatlas/icons/{0}/icon_{1}";

    // Only those that hold something.
    private static readonly List<Icon> icons = [];
    private static readonly Dictionary<string, string> atlasAssetPathList = [];

    private readonly Dictionary<string, Sprites> dic = [];
    private readonly QelResources qelResource = new();

    static Icon() => World.OnReset(static () =>
    {
        icons.Clear();
        atlasAssetPathList.Clear();
    });

    public static eResourceLocalizeType LocalizeType => GlobalDataConfig.Config.resourceLocalizeType_;
    public static eResourceLocalizeType DefaultLocalizeType => eResourceLocalizeType.kor;

    public Sprites At(string folder) => At(folder, qelResource);

    /// <param name="qelResources">Loads the atlas, unless the folder is known already.</param>
    public Sprites At(string folder, QelResources qelResources)
    {
        if (dic.TryGetValue(folder, out var found)) return found;
        if (dic.Count == 0) icons.Add(this);
        return dic[folder] = new(MakeAtlasAssetPath(folder), qelResources);
    }

    public void GetIcon(string folder, string iconName, Image? image) => At(folder).Get(iconName, "", image);

    public void Unload()
    {
        icons.Remove(this);
        dic.Clear();
        qelResource.Unload();
    }

    public static void UnloadAll()
    {
        foreach (var icon in icons.ToArray()) icon.Unload();
    }

    public static string MakeAtlasAssetPath(string folder)
    {
        if (!atlasAssetPathList.TryGetValue(folder, out string? path))
            atlasAssetPathList[folder] = path = string.Format(AtlasPath, LocalizeType, folder == "-1" ? "item" : folder.Replace('/', '_'));
        return path;
    }

    /// <summary>The pack of an icon set; all editions share it.</summary>
    public static string GetBundleFolderPath(string typeName) => $"icons/{DefaultLocalizeType}/icon_{typeName}";

    /// <summary>The template of an icon set.</summary>
    public static string GetBundlePrefabPath(string typeName) => $"{GetBundleFolderPath(typeName)}/{typeName}";

    /// <summary>An icon at once, out of the atlas that is named like the list's object.</summary>
    public static Sprite? GetSprite(string spriteName, IconList iconList)
    {
        string path = string.Format(AtlasPath, LocalizeType, iconList.Name);
        if (QelResources.At("spriteatlas").LoadAsset(path).obj is SpriteAtlas atlas) return atlas.GetSprite(spriteName);
        QelDebug.LogError("Failed Load spriteatlas is null : " + path);
        return null;
    }
}
