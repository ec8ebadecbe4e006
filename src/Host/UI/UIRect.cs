using System.Numerics;

namespace Host;

/// <summary>
/// The place of a UI element: anchors in its parent's rectangle, a pivot and a size. Position, scale
/// and rotation of the base class work on top of it, so tweens may move it like any other object. UI
/// elements live in canvas units, from the lower left corner of the screen.
/// </summary>
public sealed partial class UIRect : Transform
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchored, sizeDelta = new(100);
    private Area area;
    private bool unplaced = true;

    // What sits on the same object, so that a frame needn't search for it.
    internal Graphic? graphic;
    internal CanvasGroup? group;
    internal ThemeColour? themeColour;
    internal LightTheme? lightTheme;
    internal Mask? mask;
    internal Canvas? canvas;
    internal Selectable? control;
    internal int arrangers;
    internal Vector2 toldSize = new(-1);

    /// <summary>Lower left anchor, as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }

    /// <summary>Upper right anchor; where it differs from the lower one, the element grows with its parent.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    /// <summary>The point of the rectangle that position, rotation and scale refer to.</summary>
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta { get { Settle(); return sizeDelta; } set => Change(ref sizeDelta, value); }

    /// <summary>Where the pivot is, seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get { Settle(); return anchored; }
        set
        {
            if (anchored == value) return;
            anchored = value;
            if (!unplaced) Place(new Vector3(AnchorPoint() + anchored, Written.Z));
            Touch();
        }
    }

    /// <summary>The rectangle around the pivot, in the element's own units.</summary>
    public Area Rect { get { Settle(); return area; } }

    public Vector2 Size
    {
        get => Rect.Size;
        set => SizeDelta = value - OuterSize() * (anchorMax - anchorMin);
    }

    public float Width { get => Rect.Width; set => Size = new(value, Rect.Height); }

    public float Height { get => Rect.Height; set => Size = new(Rect.Width, value); }

    /// <summary>Lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get { Settle(); return anchored - sizeDelta * pivot; }
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>Upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get { Settle(); return anchored + sizeDelta * (Vector2.One - pivot); }
        set => SetOffsets(OffsetMin, value);
    }

    internal override void Settle()
    {
        if (Layouts.Waiting) Layouts.Run();
        Anchor();
    }

    internal override void Anchor()
    {
        if (!unplaced) return;
        unplaced = false;
        if (Parent is not UIRect && SceneObject.GetComponent<Canvas>() is { } root)
        {
            var whole = root.OwnSize;
            area = new(-pivot.X * whole.X, -pivot.Y * whole.Y, whole.X, whole.Y);
            float scale = root.PixelsPerOwnUnit / Canvas.PixelsPerUnit;
            LocalScale = new(scale, scale, 1);
            Place(new Vector3(pivot * whole * scale, Written.Z));
            return;
        }
        var size = OuterSize() * (anchorMax - anchorMin) + sizeDelta;
        area = new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        Place(new Vector3(AnchorPoint() + anchored, Written.Z));
    }

    internal override void OnMoved()
    {
        var to = new Vector2(Written.X, Written.Y);
        anchored = to - AnchorPoint();
    }

    internal override void OnTouched() => Picture.Change();

    internal override void OnParentChanged() => Unplace();

    internal override void OnChildrenChanged()
    {
        Picture.Change();
        if (arrangers > 0) Layouts.Mark(this);
    }

    /// <summary>The size may have changed, and with it everything anchored in it.</summary>
    internal void Unplace()
    {
        UnplaceBelow();
        Touch();
    }

    internal override void CopyPlace(Transform from)
    {
        if (from is UIRect r)
        {
            r.Anchor();
            (anchorMin, anchorMax, pivot, anchored, sizeDelta) = (r.anchorMin, r.anchorMax, r.pivot, r.anchored, r.sizeDelta);
        }
        base.CopyPlace(from);
        UnplaceBelow();
    }

    private void UnplaceBelow()
    {
        if (arrangers > 0) Layouts.Mark(this);
        if (unplaced) return;
        unplaced = true;
        foreach (var child in Children)
            if (child is UIRect r) r.UnplaceBelow();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Unplace();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        var size = max - min;
        if (sizeDelta == size && anchored == min + size * pivot) return;
        (sizeDelta, anchored) = (size, min + size * pivot);
        Unplace();
    }

    private Area Outer()
    {
        if (Parent is not UIRect p) return default;
        p.Anchor();
        return p.area;
    }

    private Vector2 OuterSize() => Outer().Size;

    private Vector2 AnchorPoint()
    {
        var outer = Outer();
        return outer.Position + outer.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
    }
}
