using System.Numerics;

namespace Host;

/// <summary>
/// Gives every part its place: as its class says, or else by rules of kind and name. The result
/// is written into ordinary rectangles, since window code moves things afterwards.
/// </summary>
internal static class Arranger
{
    public static void Finish(Part root, Vector2 screen)
    {
        if (root.Look is not null) { FinishLook(root, screen); return; }
        var rect = root.Object.Rect;
        bool fills = root.Frame is Frame.Screen or Frame.Popup or Frame.Bare && root.Size == default;
        var size = root.Frame == Frame.Popup ? Popup(root) : fills ? screen : Wanted(root);
        // While it is arranged it needs a size of its own, for elements that are asked for theirs.
        rect.SizeDelta = root.Frame == Frame.Popup ? screen : size;
        if (root.Frame == Frame.Popup) root.Body.Rect.SizeDelta = size;
        Arrange(root, size);
        Write(root, size);
        if (fills || root.Frame == Frame.Popup) rect.Fill();
    }

    // Where a look names no size, it takes that of the place into which it is put.
    private static void FinishLook(Part root, Vector2 screen)
    {
        var rect = root.Object.Rect;
        bool isWindow = root.FillsScreen;
        var exact = isWindow ? default : root.Size;
        var usual = isWindow ? screen : new(860, 480);
        rect.SizeDelta = new(exact.X > 0 ? exact.X : usual.X, exact.Y > 0 ? exact.Y : usual.Y);
        Write(root, rect.SizeDelta);
        var free = new Vector2(exact.X > 0 ? 0 : 0.5f, exact.Y > 0 ? 0 : 0.5f);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new Vector2(0.5f) - free, new Vector2(0.5f) + free, exact);
        if (isWindow) return;
        var wish = root.Object.GetOrAddComponent<LayoutElement>();
        if (exact.X > 0) (wish.MinWidth, wish.PreferredWidth, wish.FlexibleWidth) = (exact.X, exact.X, 0);
        (wish.MinHeight, wish.PreferredHeight, wish.FlexibleHeight) = exact.Y > 0 ? (exact.Y, exact.Y, 0) : (-1, -1, root.Look!.FillsHeight ? 1 : 0);
    }

    /// <summary>Places an element in one of a known size. What doesn't stretch keeps its size at the box's left or upper hold.</summary>
    public static void Write(UIRect rect, Spot box, Vector2 around, bool stretches)
    {
        var (left, right, top, bottom) = (box.HoldLeft, stretches ? box.HoldRight : box.HoldLeft, box.HoldTop, stretches ? box.HoldBottom : box.HoldTop);
        // Anchors count from below.
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(left, 1 - bottom), new(right, 1 - top), new(0.5f));
        rect.OffsetMin = new(box.X - left * around.X, bottom * around.Y - box.Y - box.H);
        rect.OffsetMax = new(box.X + box.W - right * around.X, top * around.Y - box.Y);
    }

    public static void Write(Part part, Vector2 size)
    {
        part.Placed?.Invoke(size);
        if (part.Value is IDesigned or ILook)
        {
            if (part.Value is IDesigned designed) designed.Design(); else Box.Settle(part);
            Follow(part);
            return;
        }
        // Cells are as large as their list makes them, and all in them goes along.
        bool all = part.Frame is Frame.Row or Frame.Card && part.Kind == PartKind.Panel;
        foreach (var inner in part.Inner)
        {
            if (inner.Kind == PartKind.Unseen) { inner.Object.Rect.SizeDelta = default; continue; }
            bool stretches = all || inner.Kind is PartKind.Panel or PartKind.List or PartKind.Group;
            foreach (var (element, place) in inner.Company) Write(element, place(inner.Area), size, stretches);
            if (inner.Share is { } share) inner.Area = share(inner.Area);
            Write(inner.Object.Rect, inner.Area, size, stretches);
            Write(inner, new(inner.Area.W, inner.Area.H));
        }
    }

    // What lies in a designed part takes the size that it was given there.
    private static void Follow(Part part)
    {
        foreach (var inner in part.Inner)
        {
            if (inner.Object.Destroyed) continue;
            var size = inner.Object.Rect.Size;
            if (inner.Value is IDesigned or ILook || inner is { Kind: PartKind.Panel, Value: Component and not Transform, Inner.Count: > 0 })
            {
                Arrange(inner, size);
                Write(inner, size);
                continue;
            }
            inner.Placed?.Invoke(size);
            Follow(inner);
        }
    }

    private static void Arrange(Part part, Vector2 size)
    {
        if (part.Value is IDesigned or ILook) return;
        var rest = part.Inner.Where(static p => p.Kind != PartKind.Unseen).ToList();
        var whole = new Spot(0, 0, size.X, size.Y);
        if (part.Kind == PartKind.Group) Flow.Group(rest, whole, share: part.Outer is { Frame: Frame.Bare } ? 0.5f : 0);
        else if (part.Kind != PartKind.Panel) Inside(rest, whole);
        else
        {
            var room = Frames.Room(part, size, rest);
            if (part.Frame == Frame.Row) Flow.Row(rest, room);
            else if (part.Frame == Frame.Card) Flow.Card(rest, room);
            else Regions.Place(rest, room, part.Frame);
        }
        foreach (var inner in part.Inner) Arrange(inner, new(inner.Area.W, inner.Area.H));
    }

    // What was put into a button, a tab or a picture: signs in the corner, the others over all of it.
    private static void Inside(List<Part> parts, Spot whole)
    {
        float x = whole.W - 22;
        foreach (var p in parts)
        {
            if (p.Kind != PartKind.Mark) { p.Area = whole.Inset(6, 4); continue; }
            p.Area = Spot.At(x, -6, 24, 24, 1, 0);
            x -= 26;
        }
    }

    private static Vector2 Wanted(Part part)
    {
        float width = part.Size.X > 0 ? part.Size.X : part.Frame switch { Frame.Row => 860, Frame.Card => 120, Frame.Tip => 340, _ => 560 };
        if (part.Size.Y > 0) return new(width, part.Size.Y);
        var around = Frames.Around(part);
        return new(width, part.Frame switch { Frame.Row => 84, Frame.Card => 150, _ => around.Y + Regions.Height(part.Inner, width - around.X) });
    }

    private static Vector2 Popup(Part part)
    {
        bool large = part.Inner.Exists(static p => p.Kind is PartKind.List or PartKind.Panel) || part.Inner.Count > 12;
        float width = part.Size.X > 0 ? part.Size.X : large ? 900 : 620;
        float height = Frames.Around(part).Y + Regions.Height(part.Inner, width - Frames.Around(part).X);
        return new(width, part.Size.Y > 0 ? part.Size.Y : Math.Clamp(height, large ? 480 : 260, 640));
    }
}
