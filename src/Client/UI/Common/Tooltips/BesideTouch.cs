using System.Numerics;
using Host;

/// <summary>Places panels beside the last touch, on the side that has room, and never outside the screen.</summary>
internal static class BesideTouch
{
    public readonly record struct Side(bool IsRight, Vector2 Offset);

    /// <param name="margin">Keeps the panel out from under the finger.</param>
    /// <param name="edge">What must be free beyond the panel before it goes to the left or up.</param>
    /// <param name="rest">What stays free above and below a panel that was moved back onto the screen.</param>
    public static Side Place(UIRect panel, float margin, float edge, float rest = 0)
    {
        // The panel's content may have changed in this frame.
        Layouts.Rebuild(panel);
        var screen = new Vector2(UIManager.ScreenWidth, UIManager.ScreenHeight);
        var touch = Controls.LastTouch.X < 0 ? screen / 2 : Controls.LastTouch * screen / Screen.Size;
        var (size, offset) = (panel.Size, panel.Size / 2 + new Vector2(margin));
        bool right = touch.X - size.X - margin <= edge, below = touch.Y + size.Y + margin >= screen.Y - edge;
        var at = touch - screen / 2 + new Vector2(right ? offset.X : -offset.X, below ? -offset.Y : offset.Y);
        panel.AnchoredPosition = at;
        Keep(panel, rest);
        return new(right, offset);
    }

    /// <summary>Moves a panel back onto the screen.</summary>
    public static void Keep(UIRect panel, float rest = 0)
    {
        var limit =
            Vector2.Max(new Vector2(UIManager.ScreenWidth, UIManager.ScreenHeight) - panel.Size - new Vector2(0, rest), default)
            * panel.Pivot;
        panel.AnchoredPosition = Vector2.Clamp(panel.AnchoredPosition, -limit, limit);
    }
}
