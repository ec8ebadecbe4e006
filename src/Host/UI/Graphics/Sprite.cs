using System.Numerics;

namespace Host;

/// <summary>Widths of the parts that keep their size when an image is stretched.</summary>
public readonly record struct Borders(float Left, float Bottom, float Right, float Top)
{
    public static implicit operator Borders(float all) => new(all, all, all, all);
    public float Across => Left + Right;
    public float Upright => Bottom + Top;
}

/// <summary>An image by name, as "icons/coin", with what layouts must know of it.</summary>
public sealed record Sprite(string Name, Vector2 Size = default, Borders Border = default)
{
    public static implicit operator Sprite?(string? name) => string.IsNullOrEmpty(name) ? null : Sprites.Get(name);
    public override string ToString() => Name;
}

/// <summary>All images that can be asked for by name.</summary>
public static class Sprites
{
    private static readonly Dictionary<string, Sprite?> known = [];

    /// <summary>Whoever paints the images says here which there are. Without it every name counts as an image.</summary>
    public static Func<string, Sprite?>? Source { get; set; }

    /// <summary>What the next battle will show for the first time in its midst, as large as there in canvas units: it is painted before.</summary>
    public static HashSet<(string Name, float Size)> Awaited { get; } = [];

    /// <summary>The next view is a battle, which shows more than any other.</summary>
    public static bool AwaitsMany { get; set; }

    /// <summary>Nothing when there is no such image.</summary>
    public static Sprite? Find(string name)
    {
        if (known.TryGetValue(name, out var sprite)) return sprite;
        return known[name] = Source is null ? new Sprite(name) : Source(name);
    }

    /// <summary>Has a picture painted before it is seen.</summary>
    public static void Begin(Sprite picture) => Source?.Invoke(picture.Name);

    /// <summary>An image for the name in any case; one that doesn't exist is logged once and stays empty.</summary>
    public static Sprite Get(string name)
    {
        if (Find(name) is { } found) return found;
        Log.Warning($"There is no image '{name}'.");
        var empty = new Sprite(name);
        known[name] = empty;
        return empty;
    }

    internal static void Reset() { known.Clear(); Awaited.Clear(); AwaitsMany = false; Source = null; }
}
