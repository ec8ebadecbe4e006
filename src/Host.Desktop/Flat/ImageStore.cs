using System.Numerics;
using Art.Painting;

namespace Host.Desktop.Flat;

/// <summary>
/// Images by name, painted into the atlas when they are first shown. Icons are painted in the background,
/// in the size that suits the place; until then the place is empty.
/// </summary>
internal sealed class ImageStore
{
    private const string Icon = "icons/", Panel = "panel/", Particle = "particle/", View = "view/";
    private const int UsualIcon = 72;

    /// <summary>Icons are painted about as large as they are shown: reduced ones grow muddy, stretched ones blurred.</summary>
    private static readonly int[] iconSizes = [16, 20, 24, 30, 36, 44, 54, 64, UsualIcon, 88, 108, 144, 216, 360];

    /// <summary>A dark picture with a clear middle; the dark goes on beside it.</summary>
    private const string Hole = "particle/hole";

    /// <summary>Pixels at the hole's corners that don't stretch, so that these stay round in any shape.</summary>
    private const int HoleCorner = 30;

    private readonly Atlas atlas;
    private readonly Dictionary<string, AtlasImage?> known = [];
    private readonly Dictionary<(string Name, int Size), AtlasImage?> icons = [];
    private readonly Dictionary<(string Name, string Colour), string> worn = [];
    private readonly List<(string Name, int Size, Task<ImageData> Picture)> coming = [];

    public ImageStore(Atlas atlas)
    {
        this.atlas = atlas;
        atlas.Emptied += () => { known.Clear(); icons.Clear(); coming.Clear(); };
    }

    /// <summary>Whether an icon is waited for, so that each run shows the same.</summary>
    public bool Waits { get; set; }

    /// <summary>Makes painted pictures.</summary>
    public Func<PictureKind, string, float, AtlasImage?>? Portraits { get; set; }

    /// <summary>Names of what cameras see; those are no images of the atlas.</summary>
    public static bool IsView(string name) => name.StartsWith(View, StringComparison.Ordinal);

    /// <summary>The name of an image in the colour of a window; its own where it has none in that colour.</summary>
    public string? InThemeColour(string? name, string? colour)
    {
        if (string.IsNullOrEmpty(colour) || name is null || !name.StartsWith(Panel, StringComparison.Ordinal)) return name;
        if (worn.TryGetValue((name, colour), out string? found)) return found;
        string wanted = $"{name}-{colour}";
        return worn[(name, colour)] = Panels.Names.Contains(wanted[Panel.Length..]) ? wanted : name;
    }

    /// <param name="pixels">How large it will be on the screen.</param>
    public AtlasImage? Get(string? name, float pixels = UsualIcon)
    {
        name ??= "white";
        if (name.StartsWith(Icon, StringComparison.Ordinal))
            return GetIcon(name, SizeFor(pixels));
        if (known.TryGetValue(name, out var found)) return found;
        if (Portraits is not null && PictureKinds.Of(name) is { } kind) return Portraits(kind, name, pixels);
        found = Paint(name);
        if (found is null) Log.Information($"There is no image '{name}'.");
        return known[name] = found;
    }

    /// <summary>What layouts must know of an image; nothing when there is none of that name.</summary>
    public Sprite? Describe(string name)
    {
        var kind = PictureKinds.Of(name);
        // Pictures take a while, so they are begun as soon as somebody asks, unless their kind depends on their size on the screen.
        if (kind is { Smaller: null }) Portraits?.Invoke(kind, name, float.MaxValue);
        if (IsView(name) || kind is not null) return new Sprite(name);
        if (name.StartsWith(Icon, StringComparison.Ordinal)) return new Sprite(name, new(UsualIcon));
        if (Get(name) is not { } image) return null;
        float unit = 1 / image.PixelsPerUnit;
        var border = image.HasBorders ? new Borders((image.Left - image.Margin) * unit, (image.Bottom - image.Margin) * unit, (image.Right - image.Margin) * unit, (image.Top - image.Margin) * unit) : default;
        return new Sprite(name, new(image.Width, image.Height), border);
    }

    /// <summary>Paints at once what is missing, with all processors.</summary>
    public void PaintAll(IEnumerable<string> names)
    {
        var missing = names.Where(name => IsParticle(name) && !known.ContainsKey(name)).Distinct().ToArray();
        foreach (var (name, picture) in missing.AsParallel().Select(name => (name, PaintParticle(name))).ToArray()) known[name] = Keep(name, picture);
    }

    /// <summary>What the next battle awaits. The atlas may have been emptied since somebody asked for it.</summary>
    public void PaintAwaited()
    {
        foreach (var (name, size) in Sprites.Awaited) Get(name, size * Canvas.PixelsPerUnit);
    }

    /// <summary>Once a frame: what has been painted meanwhile.</summary>
    public void Collect()
    {
        for (int i = 0; i < coming.Count; i++)
        {
            var (name, size, picture) = coming[i];
            if (!picture.IsCompleted) continue;
            coming.RemoveAt(i--);
            Finish(name, size, picture);
        }
    }

    private static int SizeFor(float pixels)
    {
        foreach (int size in iconSizes)
            if (pixels <= size * 1.06f) return size;
        return iconSizes[^1];
    }

    private AtlasImage? GetIcon(string name, int size)
    {
        if (!icons.TryGetValue((name, size), out var found)) found = BeginIcon(name, size);
        // While one of another size is painted, an icon that grows or shrinks stays there.
        for (int i = 0; found is null && i < iconSizes.Length; i++) icons.TryGetValue((name, iconSizes[i]), out found);
        return found;
    }

    private AtlasImage? BeginIcon(string name, int size)
    {
        icons[(name, size)] = null;
        var picture = Task.Run(() => PaintedPictures.Get($"{name} {size}", () => PaintPicture(name, size)));
        if (Waits) return Finish(name, size, picture);
        coming.Add((name, size, picture));
        return null;
    }

    private static ImageData PaintPicture(string name, int size)
    {
        string path = name[Icon.Length..];
        int slash = path.LastIndexOf('/');
        return Icons.Paint(slash < 0 ? "" : path[..slash], path[(slash + 1)..], size);
    }

    private AtlasImage? Finish(string name, int size, Task<ImageData> picture)
    {
        try { return icons[(name, size)] = new AtlasImage(Store(picture.GetAwaiter().GetResult()), 0, 0, 0, 0, 0, size / (float)UsualIcon); }
        catch (Exception e) { Log.Exception(e); return null; }
    }

    private AtlasImage? Paint(string name)
    {
        if (name == "white") return White();
        if (name.StartsWith(Panel, StringComparison.Ordinal) && Panels.Names.Contains(name[Panel.Length..]))
        {
            var panel = Panels.Paint(name[Panel.Length..]);
            return new AtlasImage(Store(panel.Image), panel.Left, panel.Top, panel.Right, panel.Bottom, panel.Margin);
        }
        return IsParticle(name) ? Keep(name, PaintParticle(name)) : null;
    }

    private static bool IsParticle(string name) => name.StartsWith(Particle, StringComparison.Ordinal) && Particles.Names.Contains(name[Particle.Length..]);

    private static ImageData PaintParticle(string name) => PaintedPictures.Get(name, () => Particles.Paint(name[Particle.Length..]));

    private AtlasImage Keep(string name, ImageData particle)
    {
        var cell = Store(particle);
        return name == Hole ? new(Inner(cell), HoleCorner, HoleCorner, HoleCorner, HoleCorner, 0) : new(cell, 0, 0, 0, 0, 0)
        {
            Filled = FilledPart(particle),
            Tones = Particles.IsToned(name[Particle.Length..]) ? Graphics.Corner.Toned : 0,
        };
    }

    // Only its middle is shown, so stretching finds no edge.
    private AtlasImage White()
    {
        var pixels = new byte[8 * 8 * 4];
        Array.Fill(pixels, (byte)255);
        var cell = atlas.Add(8, 8, pixels);
        return new AtlasImage(new Cell(cell.X + 3, cell.Y + 3, 2, 2), 0, 0, 0, 0, 0);
    }

    /// <summary>Without the outermost pixels, which would mix with what lies around them.</summary>
    private static Cell Inner(Cell cell) => new(cell.X + 1, cell.Y + 1, cell.Width - 2, cell.Height - 2);

    private Cell Store(ImageData image) => atlas.Add(image.Width, image.Height, image.Pixels);

    // Many particles lie over each other, so their empty edges aren't worth painting.
    private static (Vector2 Low, Vector2 High) FilledPart(ImageData picture)
    {
        const byte Unseen = 2;
        Vector2 low = new(picture.Width, picture.Height), high = default;
        for (int i = 0; i < picture.Pixels.Length; i += 4)
        {
            if (!picture.Pixels.AsSpan(i, 4).ContainsAnyExceptInRange<byte>(0, Unseen)) continue;
            var at = new Vector2(i / 4 % picture.Width, i / 4 / picture.Width);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        var size = new Vector2(picture.Width, picture.Height);
        return (Vector2.Max(low - Vector2.One, default) / size, Vector2.Min(high + new Vector2(2), size) / size);
    }
}
