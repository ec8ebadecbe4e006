using System.Numerics;

namespace Host;

public enum ImageType
{
    Simple,
    /// <summary>Borders keep their size, the middle is stretched.</summary>
    Sliced,
    Tiled,
    /// <summary>Only a share of it is seen.</summary>
    Filled,
}

/// <summary>An image by name, or a plain area without one.</summary>
public class Image : Graphic, ILayoutSized
{
    private Sprite? stateSprite;

    [Set] private Sprite? sprite;
    [Set] private ImageType type;
    [Set] private FillWay fillWay;
    [Set] private float fill = 1;
    [Set] private bool preserveAspect;
    [Set] private Color? lower;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            bool resized = sprite?.Size != value?.Size;
            sprite = value;
            MarkChanged();
            if (resized) Layouts.Mark(this);
        }
    }

    /// <summary>What a control shows instead while it is hovered, pressed or disabled.</summary>
    internal Sprite? StateSprite { get => stateSprite; set { if (stateSprite != value) { stateSprite = value; MarkChanged(); } } }

    public ImageType Type { get => type; set { if (type != value) { type = value; MarkChanged(); } } }

    public FillWay FillWay { get => fillWay; set { if (fillWay != value) { fillWay = value; MarkChanged(); } } }

    /// <summary>The share that a filled image shows.</summary>
    public float Fill
    {
        get => fill;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (fill != value) { fill = value; MarkChanged(); }
        }
    }

    /// <summary>The image keeps its shape and is centred in its rectangle.</summary>
    public bool PreserveAspect { get => preserveAspect; set { preserveAspect = value; MarkChanged(); } }

    /// <summary>A second colour at the lower edge; none for one colour.</summary>
    public Color? LowerColor { get => lower; set { lower = value; MarkChanged(); } }

    /// <summary>Takes the image's own size.</summary>
    public void SetNativeSize()
    {
        if (sprite is { Size: { X: > 0, Y: > 0 } size }) Rect.Size = size;
    }

    public virtual LayoutSize Measure(int axis) => sprite is null || sprite.Size == default ? LayoutSize.None
        : type == ImageType.Sliced ? new(0, axis == 0 ? sprite.Border.Across : sprite.Border.Upright)
        : new(0, axis == 0 ? sprite.Size.X : sprite.Size.Y);

    int ILayoutSized.LayoutPriority => 0;

    protected override void Build(List<DrawItem> into)
    {
        if (Color.A <= 0 && (lower is not { } l || l.A <= 0)) return;
        into.Add(new DrawItem
        {
            Kind = type switch
            {
                ImageType.Sliced => DrawKind.Sliced,
                ImageType.Tiled => DrawKind.Tiled,
                ImageType.Filled => DrawKind.Filled,
                _ => DrawKind.Image,
            },
            Area = preserveAspect ? Fit(Rect.Rect) : Rect.Rect,
            Image = (stateSprite ?? sprite)?.Name,
            Upper = Color, Lower = lower ?? Color,
            Fill = type == ImageType.Filled ? fill : 1, Way = fillWay,
        });
    }

    private Area Fit(Area r)
    {
        if (sprite is not { Size: { X: > 0, Y: > 0 } size }) size = Vector2.One;
        float scale = MathF.Min(r.Width / size.X, r.Height / size.Y);
        var shown = size * scale;
        return new(r.Center.X - shown.X / 2, r.Center.Y - shown.Y / 2, shown.X, shown.Y);
    }
}
