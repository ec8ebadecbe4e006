using System.Numerics;
using System.Runtime.InteropServices;

namespace Host;

/// <summary>
/// Base of what is seen on a canvas. A class says once what it looks like in its own units; the items
/// are kept and only placed anew in later frames.
/// </summary>
public abstract class Graphic : Component
{
    private static readonly List<DrawItem> scratch = [];

    private DrawItem[] items = [];
    private int itemCount;
    private Area builtFor, reach;
    private bool stale = true;
    private int drawnIn = -1;
    private long firstKey, lastKey;

    [Set] private Color color = Color.White;
    [Set] private bool raycastTarget = true;
    [Set] private float grey, additive;
    [Set] private Material? material;

    public UIRect Rect => (UIRect)Transform;

    public Color Color { get => color; set { if (color != value) { color = value; MarkChanged(); } } }

    public float Alpha { get => color.A; set => Color = color.WithAlpha(value); }

    /// <summary>Touches stop here instead of reaching what lies below.</summary>
    public bool RaycastTarget { get => raycastTarget; set { if (raycastTarget != value) { raycastTarget = value; Picture.Change(); } } }

    /// <summary>0 shows the colours, 1 only their brightness.</summary>
    public float Grey { get => grey; set { if (grey != value) { grey = value; MarkChanged(); } } }

    /// <summary>Values that several graphics share; none for the usual look. Its "grey" is at least as strong as the graphic's own.</summary>
    public Material? Material { get => material; set { if (!ReferenceEquals(material, value)) { material = value; MarkChanged(); } } }

    /// <summary>1 adds its light to what lies below instead of covering it.</summary>
    public float Additive { get => additive; set { if (additive != value) { additive = value; MarkChanged(); } } }

    /// <summary>The colour that a control lays over its graphic for hovering, pressing and being disabled.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>The items are made again before the next picture.</summary>
    public void MarkChanged()
    {
        stale = true;
        Picture.Change();
    }

    /// <summary>
    /// Says what the graphic looks like, in its own units. An item may have a place and a clip of its
    /// own in them; what lies around the element is added afterwards.
    /// </summary>
    protected abstract void Build(List<DrawItem> into);

    /// <summary>The items have been made again.</summary>
    protected virtual void OnRebuilt() { }

    /// <summary>Whether a point in own units belongs to the graphic, for touches.</summary>
    public virtual bool Contains(Vector2 point) => Rect.Rect.Contains(point);

    /// <summary>What the graphic shows at present, in its own units; made now if something changed.</summary>
    public ReadOnlySpan<DrawItem> Items
    {
        get
        {
            var area = Rect.Rect;
            if (stale || area != builtFor) Rebuild(area);
            return items.AsSpan(0, itemCount);
        }
    }

    /// <summary>What the picture holds of it, in canvas units; nothing when it is hidden, faded or outside.</summary>
    public ReadOnlySpan<DrawItem> Shown
    {
        get
        {
            Picture.Refresh();
            return drawnIn == Picture.Version ? Picture.List.Between(firstKey, lastKey) : default;
        }
    }

    internal void Draw(DrawList list, in Surroundings here)
    {
        var shown = Items;
        if (shown.Length == 0) return;
        var world = Rect.ToWorld;
        if (!UIRect.Bounds(reach, world).Overlaps(here.Clip)) return;
        var place = Picture.Flat(world);
        var tint = StateTint with { A = StateTint.A * here.Alpha };
        (drawnIn, firstKey) = (Picture.Version, list.NextKey);
        foreach (ref readonly var item in shown)
        {
            var placed = item;
            placed.Place = item.Place == default ? place : item.Place * place;
            placed.ThemeColour = here.ThemeColour;
            placed.Clip = item.Clip == default ? here.Clip : here.Clip.Shared(UIRect.Bounds(item.Clip, world));
            if (here.InLightTheme) LightThemeColours.Recolour(ref placed, UIRect.Bounds(item.Area, world));
            if (tint != Color.White)
            {
                placed.Upper *= tint;
                placed.Lower *= tint;
                placed.Outline *= tint.A == 1 ? Color.White : new(1, 1, 1, tint.A);
                placed.Shadow *= tint.A == 1 ? Color.White : new(1, 1, 1, tint.A);
            }
            list.Add(placed);
        }
        lastKey = list.NextKey - 1;
    }

    private void Rebuild(Area area)
    {
        (stale, builtFor) = (false, area);
        scratch.Clear();
        Build(scratch);
        foreach (var c in SceneObject.Components)
            if (c is GraphicEffect { IsActiveAndEnabled: true } effect) effect.Change(this, scratch);
        reach = default;
        float paled = material == null ? grey : MathF.Max(grey, material.GetNumber("grey"));
        foreach (ref var item in CollectionsMarshal.AsSpan(scratch))
        {
            item.Grey = paled;
            item.Additive = additive;
            float edge = item.OutlineWidth + MathF.Max(MathF.Abs(item.ShadowOffset.X), MathF.Abs(item.ShadowOffset.Y));
            reach = Union(reach, item.Area.Inset(-edge));
        }
        itemCount = scratch.Count;
        if (items.Length < itemCount) items = new DrawItem[itemCount];
        scratch.CopyTo(items);
        OnRebuilt();
    }

    private static Area Union(Area a, Area b) => a == default ? b
        : Area.Corners(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.Right, b.Right), MathF.Max(a.Top, b.Top));

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect && (now || ReferenceEquals(rect.graphic, this)))
        {
            rect.graphic = now ? this : null;
            // A control that woke first had nothing yet to show its state on.
            if (now && rect.control is { } control) control.ShowState();
        }
        MarkChanged();
    }
}

/// <summary>Changes the items of the graphic on the same object: shadows, gradients, bent corners, moving text.</summary>
public abstract class GraphicEffect : Component
{
    private Graphic? target;

    public Graphic? Graphic => target is { Destroyed: false } ? target : target = GetComponent<Graphic>();

    /// <summary>Runs after each rebuild; items may be changed, added and removed.</summary>
    public abstract void Change(Graphic graphic, List<DrawItem> items);

    protected void MarkChanged()
    {
        if (Graphic is { } g) g.MarkChanged();
    }

    private protected override void OnRunning(bool now) => MarkChanged();
}
