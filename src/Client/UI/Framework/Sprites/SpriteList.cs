using Host;

/// <summary>Images of one atlas in an order that the code goes by.</summary>
public class SpriteList : QelScenelet
{
    [Set] public SpriteAtlas? spriteAtlas_;
    [Set] public List<Sprite?> sprites_ = [];

    private List<Sprite?>? useSprites_;

    /// <summary>0 until the list was taken out of its atlas.</summary>
    public int Count => useSprites_?.Count ?? 0;

    public Sprite? this[int index] => GetSprite(index);

    public Sprite? GetSprite(int index) => useSprites_ is { } all && index >= 0 && index < all.Count ? all[index] : null;

    public void Init() => useSprites_ = sprites_.ConvertAll(s => s is null ? null : spriteAtlas_?.GetSprite(s.Name));
}
