namespace Host;

/// <summary>
/// Looks over an opened window for what nobody would design: controls outside the canvas, controls that
/// cover each other, texts that don't fit into their elements.
/// </summary>
public static class WindowCheck
{
    private const float Slack = 2, Readable = 15, Drawn = 120;

    /// <summary>One line for each thing that is wrong; nothing when the window is in order.</summary>
    public static List<string> Find(SceneObject window)
    {
        var found = new List<string>();
        var size = Canvas.PictureSize;
        var whole = new Area(0, 0, size.X, size.Y).Inset(-Slack);
        // What fills the screen lies behind everything, as a place that closes the window.
        var controls = Seen<Selectable>(window).FindAll(c => c.Area.Width < size.X - Slack || c.Area.Height < size.Y - Slack);
        foreach (var c in controls)
            if (c.Area.X < whole.X || c.Area.Y < whole.Y || c.Area.Right > whole.Right || c.Area.Top > whole.Top)
                found.Add($"{Path(c.Component, window)} lies outside the canvas at {Text(c.Area)}");
        for (int i = 0; i < controls.Count; i++)
            for (int k = i + 1; k < controls.Count; k++)
            {
                var (a, b) = (controls[i], controls[k]);
                // A button on a row belongs there.
                if (a.Component.Transform.IsBelow(b.Component.Transform) || b.Component.Transform.IsBelow(a.Component.Transform)) continue;
                var shared = a.Area.Shared(b.Area);
                if (shared.Width > Slack && shared.Height > Slack) found.Add($"{Path(a.Component, window)} and {Path(b.Component, window)} cover each other");
            }
        // Letters as large as these are a drawing, like the name of the game.
        var texts = Seen<Text>(window).FindAll(static t => t.Component.FontSize < Drawn);
        for (int i = 0; i < texts.Count; i++)
        {
            var t = texts[i].Component;
            if (IsSqueezed(t)) found.Add($"{Path(t, window)} ('{t.Content}') has only {Text(t.Rect.Rect)}");
            for (int k = i + 1; k < texts.Count; k++)
                if (!IsSameTab(t, texts[k].Component) && Letters(t).Shared(Letters(texts[k].Component)) is { Width: > Slack, Height: > Slack + 2 }) found.Add($"{Path(t, window)} ('{t.Content}') and {Path(texts[k].Component, window)} ('{texts[k].Component.Content}') are written over each other");
        }
        return found;
    }

    // The words of a chosen tab stand once more on what covers it.
    private static bool IsSameTab(Text a, Text b) => a.Content == b.Content && a.GetComponentInParent<Toggle>() is { } tab && b.GetComponentInParent<Toggle>() == tab;

    // Elements may touch as long as their letters don't.
    private static Area Letters(Text text)
    {
        Area all = default;
        foreach (var item in text.Items)
            all = all == default ? item.Area : Area.Corners(MathF.Min(all.X, item.Area.X), MathF.Min(all.Y, item.Area.Y), MathF.Max(all.Right, item.Area.Right), MathF.Max(all.Top, item.Area.Top));
        return UIRect.Bounds(all, text.Rect.ToWorld);
    }

    private static bool IsSqueezed(Text text)
    {
        if (text.Content.Length == 0) return false;
        var room = text.Rect.Rect;
        if (text.BestFit && text.MinSize >= Readable) return text.Overflows;
        if (text.BestFit && text.ShownSize > text.MinSize + 0.5f) return false;
        return text.BestFit || text.PreferredHeight > room.Height + Slack || !text.Wraps && text.PreferredWidth > room.Width + Slack;
    }

    private static List<(T Component, Area Area)> Seen<T>(SceneObject window) where T : Component
    {
        var seen = new List<(T, Area)>();
        foreach (var c in window.GetComponentsInChildren<T>())
        {
            if (!c.IsActiveAndEnabled || c.Transform is not UIRect rect || c is Text { Alpha: <= 0 }) continue;
            var area = rect.CanvasArea;
            // What a list has scrolled away isn't seen, and may lie anywhere; neither is what has faded.
            for (Transform? t = rect; t is not null; t = t.Parent)
                if (t is UIRect { group.Alpha: <= 0 }) area = default;
                else if (t is UIRect { mask: { } mask } && t != rect) area = area.Shared(mask.Shown);
            if (area.Width > 0 && area.Height > 0) seen.Add((c, area));
        }
        return seen;
    }

    private static string Path(Component c, SceneObject window)
    {
        string path = c.Name;
        for (var t = c.Transform.Parent; t is not null && t.SceneObject != window; t = t.Parent) path = t.Name + "/" + path;
        return path;
    }

    private static string Text(Area a) => FormattableString.Invariant($"{a.X:0}, {a.Y:0}, {a.Width:0} x {a.Height:0}");
}
