using Art.Painting;

namespace Host.Desktop.Flat;

/// <summary>Images by name, painted into the atlas when they are first shown.</summary>
internal sealed class ImageStore
{
    private readonly Atlas atlas;
    private readonly Dictionary<string, AtlasImage?> known = [];

    public ImageStore(Atlas atlas)
    {
        this.atlas = atlas;
        atlas.Emptied += known.Clear;
    }

    /// <summary>Names of what cameras see; those are no images of the atlas.</summary>
    public static bool IsView(string name) => name.StartsWith("view/", StringComparison.Ordinal);

    /// <summary>Makes images of units, for names that begin with "portrait/".</summary>
    public Func<string, AtlasImage?>? Portraits { get; set; }

    /// <summary>What layouts must know of an image.</summary>
    public Sprite? Describe(string name)
    {
        if (IsView(name) || name.StartsWith("portrait/", StringComparison.Ordinal)) return new Sprite(name);
        if (Get(name) is not { } image) return null;
        float unit = 1 / image.PixelsPerUnit;
        var border = image.HasBorders ? new Borders((image.Left - image.Margin) * unit, (image.Bottom - image.Margin) * unit, (image.Right - image.Margin) * unit, (image.Top - image.Margin) * unit) : default;
        return new Sprite(name, new(image.Width, image.Height), border);
    }

    public AtlasImage? Get(string? name)
    {
        name ??= "white";
        if (Portraits is not null && name.StartsWith("portrait/", StringComparison.Ordinal)) return Portraits(name);
        if (known.TryGetValue(name, out var found)) return found;
        found = Paint(name);
        if (found is null) Log.Information($"There is no image '{name}'.");
        return known[name] = found;
    }

    private AtlasImage? Paint(string name)
    {
        int slash = name.IndexOf('/');
        string kind = slash < 0 ? "" : name[..slash], rest = name[(slash + 1)..];
        if (name == "white") return White();
        if (kind == "panel" && Panels.Names.Contains(rest))
        {
            var panel = Panels.Paint(rest);
            return new AtlasImage(Store(panel.Image), panel.Left, panel.Top, panel.Right, panel.Bottom, panel.Margin);
        }
        if (kind == "particle" && Particles.Names.Contains(rest)) return new AtlasImage(Store(Particles.Paint(rest)), 0, 0, 0, 0, 0);
        if (kind != "icons") return null;
        slash = rest.IndexOf('/');
        return new AtlasImage(Store(Icons.Paint(slash < 0 ? "" : rest[..slash], rest[(slash + 1)..])), 0, 0, 0, 0, 0);
    }

    // Only its middle is shown, so stretching finds no edge.
    private AtlasImage White()
    {
        var pixels = new byte[8 * 8 * 4];
        Array.Fill(pixels, (byte)255);
        var cell = atlas.Add(8, 8, pixels);
        return new AtlasImage(new Cell(cell.X + 3, cell.Y + 3, 2, 2), 0, 0, 0, 0, 0);
    }

    private Cell Store(ImageData image) => atlas.Add(image.Width, image.Height, image.Pixels);
}
