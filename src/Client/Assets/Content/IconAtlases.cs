using Host;

/// <summary>Atlases whose images are drawn by their names, so that none is ever missing.</summary>
internal static class IconAtlases
{
    private const int Size = 72;

    private static readonly string[] portraits = ["hero", "userimage", "monster", "spirit"];

    public static SpriteAtlas Make(string folder)
    {
        bool showsUnits = Array.Exists(portraits, word => folder.Contains(word, StringComparison.Ordinal));
        return new SpriteAtlas("icon_" + folder, name => new Sprite(showsUnits ? "portrait/" + ModelOf(name) : $"icons/{folder}/{name}", new(Size)));
    }

    /// <summary>Units go by the number of their skin, and their icons show its model.</summary>
    public static string ModelOf(string icon) =>
        int.TryParse(icon, out int skin) && UnitSkinTable.table_.FindData(skin) is { } row ? row.Model : icon;
}
