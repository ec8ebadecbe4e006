using System.Numerics;

namespace Host;

/// <summary>Gives a template its size and lets each class in it place its elements, from the outside in.</summary>
internal static class Arranger
{
    private static readonly Vector2 screen = new(1280, 720);

    public static void Finish(Part root)
    {
        if (root.Look is not null) { FinishLook(root); return; }
        var rect = root.Object.Rect;
        bool isPopup = root.Frame == Frame.Popup, fills = root.Frame == Frame.Bare && root.Size == default;
        var usual = root.Frame switch
        {
            Frame.Popup => new Vector2(620, 480),
            Frame.Row => new(860, 84),
            Frame.Card => new(120, 150),
            Frame.Tip => new(340, 100),
            _ => new(560, 100),
        };
        var size = fills ? screen : Or(root.Size, usual);
        // While it is arranged it needs a size of its own, for elements that are asked for theirs.
        rect.SizeDelta = isPopup ? screen : size;
        if (isPopup) root.Body.Rect.SizeDelta = size;
        Place(root, size);
        if (fills || isPopup) rect.Fill();
    }

    public static void Place(Part part, Vector2 size)
    {
        part.Placed?.Invoke(size);
        // A class with a look may derive a designed one.
        if (part.Value is ILook) Box.Settle(part);
        else if (part.Value is IDesigned designed) designed.Design();
        // A class that says nothing of places is as good as its one element, or places them when it runs.
        else if (part.Value is Component and not Transform && part.Kind == PartKind.Panel || part.Outer is null)
            foreach (var inner in part.Inner.Where(static p => p.Kind != PartKind.Unseen)) inner.Object.Rect.Fill();
        foreach (var inner in part.Inner.Where(static p => !p.Object.Destroyed)) Place(inner, inner.Object.Rect.Size);
    }

    // Where a look names no size, it takes that of the place into which it is put.
    private static void FinishLook(Part root)
    {
        var rect = root.Object.Rect;
        var exact = root.FillsScreen ? default : root.Size;
        Place(root, rect.SizeDelta = Or(exact, root.FillsScreen ? screen : new(860, 480)));
        var free = new Vector2(exact.X > 0 ? 0 : 0.5f, exact.Y > 0 ? 0 : 0.5f);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (new Vector2(0.5f) - free, new Vector2(0.5f) + free, exact);
        if (root.FillsScreen) return;
        var wish = root.Object.GetOrAddComponent<LayoutElement>();
        if (exact.X > 0) (wish.MinWidth, wish.PreferredWidth, wish.FlexibleWidth) = (exact.X, exact.X, 0);
        (wish.MinHeight, wish.PreferredHeight, wish.FlexibleHeight) = exact.Y > 0 ? (exact.Y, exact.Y, 0) : (-1, -1, root.Look!.FillsHeight ? 1 : 0);
    }

    private static Vector2 Or(Vector2 own, Vector2 usual) => new(own.X > 0 ? own.X : usual.X, own.Y > 0 ? own.Y : usual.Y);
}
