using System.Numerics;

namespace Host;

public sealed partial class UIRect
{
    /// <summary>Fills the parent, with a margin on all sides.</summary>
    public void Fill(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new(margin), new(-margin));
    }

    /// <summary>Puts the rectangle at a distance from its parent's upper left corner, on one axis: 0 across, 1 down.</summary>
    public void Pin(int axis, float distance, float size)
    {
        float anchor = axis == 0 ? 0 : 1;
        AnchorMin = With(anchorMin, axis, anchor);
        AnchorMax = With(anchorMax, axis, anchor);
        SizeDelta = With(sizeDelta, axis, size);
        AnchoredPosition = With(anchored, axis, axis == 0 ? distance + size * pivot.X : -distance - size * (1 - pivot.Y));
    }

    /// <summary>The corners on the canvas: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector2> into)
    {
        var m = ToWorld;
        var r = Rect;
        into[0] = OnCanvas(r.X, r.Y, m);
        into[1] = OnCanvas(r.X, r.Top, m);
        into[2] = OnCanvas(r.Right, r.Top, m);
        into[3] = OnCanvas(r.Right, r.Y, m);
    }

    /// <summary>The smallest upright rectangle on the canvas that holds this one.</summary>
    public Area CanvasArea => Bounds(Rect, ToWorld);

    /// <summary>This rectangle in another element's units.</summary>
    public Area AreaIn(UIRect other) =>
        ReferenceEquals(Parent, other) && LocalRotation.IsIdentity
            ? new(LocalPosition.X + Rect.X * LocalScale.X, LocalPosition.Y + Rect.Y * LocalScale.Y, Rect.Width * LocalScale.X, Rect.Height * LocalScale.Y)
        : Matrix4x4.Invert(other.ToWorld, out var inverse) ? Bounds(Rect, ToWorld * inverse) : default;

    /// <summary>A point of the screen, in pixels, in the element's own units.</summary>
    public Vector2 FromScreen(Vector2 pixels)
    {
        var p = InversePoint(new Vector3(pixels / Canvas.PixelsPerUnit, Position.Z));
        return new(p.X, p.Y);
    }

    /// <summary>A point in the element's own units, in pixels of the screen.</summary>
    public Vector2 ToScreen(Vector2 local)
    {
        var p = Point(new Vector3(local, 0));
        return new Vector2(p.X, p.Y) * Canvas.PixelsPerUnit;
    }

    /// <summary>The middle of the element in pixels: where a test clicks.</summary>
    public Vector2 ScreenCenter => ToScreen(Rect.Center);

    internal static Area Bounds(Area r, in Matrix4x4 m)
    {
        Vector2 a = OnCanvas(r.X, r.Y, m), b = OnCanvas(r.X, r.Top, m), c = OnCanvas(r.Right, r.Top, m), d = OnCanvas(r.Right, r.Y, m);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return Area.Corners(min.X, min.Y, max.X, max.Y);
    }

    private static Vector2 OnCanvas(float x, float y, in Matrix4x4 m) => new(x * m.M11 + y * m.M21 + m.M41, x * m.M12 + y * m.M22 + m.M42);

    private static Vector2 With(Vector2 v, int axis, float value) => axis == 0 ? v with { X = value } : v with { Y = value };
}
