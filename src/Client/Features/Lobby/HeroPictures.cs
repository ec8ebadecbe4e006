using Host;

/// <summary>Portraits of heroes, by their skin.</summary>
internal static class HeroPictures
{
    private const string Container = "Hero_images", Path = "hero_images/{0}/portrait", Unknown = "99999";

    /// <summary>The function gets the skin's picture, or nothing.</summary>
    public static void Load(UnitSkinTable skin, Action<Texture?> loaded) => Load(skin.Icon.ToString(), loaded);

    /// <summary>The function gets the skin's picture, or the one for everybody in place of a missing one.</summary>
    public static void LoadAny(UnitSkinTable skin, Action<Texture?> loaded) => Load(skin, own =>
    {
        if (own != null) loaded(own);
        else Load(Unknown, loaded);
    });

    private static void Load(string name, Action<Texture?> loaded) =>
        QelResources.At(Container).LoadAssetAsync(string.Format(Path, name), picture => loaded(picture as Texture));
}
