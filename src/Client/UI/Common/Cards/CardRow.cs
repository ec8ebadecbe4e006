using Host;

/// <summary>Lists of cards that stand in the middle while they are short.</summary>
internal static class CardRow
{
    /// <summary>With fewer cards than fit, the view is as wide as they are; otherwise it fills its place and scrolls.</summary>
    public static void Fit(ScrollRectEx view, uGrid grid, int count, int fitting)
    {
        var rect = view.Rect;
        rect.Fill();
        if (count >= fitting) return;
        float height = rect.Height;
        rect.AnchorMin = rect.AnchorMax = new(0.5f);
        rect.Size = new(MathF.Max(0, (grid.CellSize.X + grid.Spacing.X) * count - grid.Spacing.X), height);
        rect.AnchoredPosition = default;
    }

    /// <summary>The cards stand on what is behind the list, side by side.</summary>
    public static void Design(ScrollRectEx view)
    {
        view.GetComponent<Image>()!.Color = Color.Clear;
        view.Viewport.Fill();
        view.Grid!.Spacing = default;
        if (view.VerticalBar is { } bar) HostObject.DestroyNow(bar.SceneObject);
        view.VerticalBar = null;
    }
}
