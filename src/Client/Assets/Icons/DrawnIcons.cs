using Host;

namespace Qel;

/// <summary>
/// The icon sets and portraits that are there without any patch. Icons are drawn from the words in their names;
/// a portrait shows the model of the skin with its number.
/// </summary>
internal sealed class DrawnIcons : IAssetSource
{
    private const string Set = "/icon_", Portrait = "/portrait", Heroes = "hero_images/";

    private readonly Dictionary<string, SpriteAtlas> sets = [];

    public object? Load(string path, Type kind)
    {
        if (kind.IsAssignableFrom(typeof(SpriteAtlas)) && path.StartsWith("spriteatlas/", StringComparison.Ordinal) && path.LastIndexOf(Set, StringComparison.Ordinal) is > 0 and var at)
            return SetOf(path[(at + Set.Length)..]);
        if (kind.IsAssignableFrom(typeof(Texture)) && path.StartsWith(Heroes, StringComparison.Ordinal) && path.EndsWith(Portrait, StringComparison.Ordinal))
            return PortraitOf(path[Heroes.Length..^Portrait.Length]) is { } head ? new Texture(head.Name) : null;
        return null;
    }

    private SpriteAtlas SetOf(string folder)
    {
        if (sets.TryGetValue(folder, out var known)) return known;
        return sets[folder] = new("icon_" + folder, folder == Consts.HeroConst.HeroSmallIconFolder ? PortraitOf : name => Sprites.Find($"icons/{folder}/{name}"));
    }

    private static Sprite? PortraitOf(string number)
    {
        if (number == Consts.HeroConst.HeroDefaultIcon) return Theme.Icon("helmet");
        return int.TryParse(number, out int skin) && UnitSkinTable.GetData(skin) is { Index: > 0 } row && row.Model.Length > 0 ? Sprites.Find("portrait/" + row.Model) : null;
    }
}
