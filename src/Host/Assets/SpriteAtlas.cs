namespace Host;

/// <summary>Images of one subject that are loaded together and asked for by name.</summary>
public sealed class SpriteAtlas(string name, Func<string, Sprite?> find)
{
    private readonly Dictionary<string, Sprite?> known = [];

    /// <summary>Raised when an image belongs to an atlas that isn't loaded yet; whoever has it hands it over.</summary>
    public static event Action<string, Action<SpriteAtlas>>? Requested;

    public string Name => name;

    /// <summary>How many different images were asked for so far.</summary>
    public int SpriteCount => known.Count;

    /// <summary>Nothing when the atlas has no such image.</summary>
    public Sprite? GetSprite(string sprite) => known.TryGetValue(sprite, out var found) ? found : known[sprite] = find(sprite);

    public static void Request(string atlas, Action<SpriteAtlas> arrived) => Requested?.Invoke(atlas, arrived);

    internal static void Reset() => Requested = null;

    public override string ToString() => name;
}
