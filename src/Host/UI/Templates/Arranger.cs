using System.Numerics;

namespace Host;

/// <summary>Gives a template and all in it their sizes, from the outside in.</summary>
internal static class Arranger
{
    private static readonly Vector2 screen = new(1280, 720);

    // Where a look names no size, it takes that of the place into which it is put.
    public static void Finish(Part root)
    {
        var rect = root.Object.Rect;
        var exact = root.FillsScreen ? default : root.Size;
        Place(root, rect.SizeDelta = Or(exact, root.FillsScreen ? screen : new(860, 480)));
        var free = new Vector2(exact.X > 0 ? 0 : 0.5f, exact.Y > 0 ? 0 : 0.5f);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new Vector2(0.5f) - free, new Vector2(0.5f) + free, exact);
        if (root.FillsScreen || root.Look is not { } look) return;
        var wish = root.Object.GetOrAddComponent<LayoutElement>();
        if (exact.X > 0) (wish.MinWidth, wish.PreferredWidth, wish.FlexibleWidth) = (exact.X, exact.X, 0);
        (wish.MinHeight, wish.PreferredHeight, wish.FlexibleHeight) = exact.Y > 0 ? (exact.Y, exact.Y, 0) : (-1, -1, look.FillsHeight ? 1 : 0);
    }

    private static void Place(Part part, Vector2 size)
    {
        part.Placed?.Invoke(size);
        if (part.Value is ILook) Box.Settle(part);
        foreach (var inner in part.Inner.Where(static p => !p.Object.Destroyed)) Place(inner, inner.Object.Rect.Size);
    }

    private static Vector2 Or(Vector2 own, Vector2 usual) => new(own.X > 0 ? own.X : usual.X, own.Y > 0 ? own.Y : usual.Y);
}
