using System.Numerics;
using Host;

public static partial class Utill
{
    /// <summary>Where an element is on the screen, in pixels from the upper left corner; empty when no interface is there.</summary>
    public static Area GetRectTransformToScreenSpace(UIRect rect)
    {
        if (UISystem.Instance == null) return default;
        var own = rect.Rect;
        Vector2 low = rect.ToScreen(own.Position), high = rect.ToScreen(new(own.Right, own.Top));
        return new(low.X, Screen.Height - high.Y, high.X - low.X, high.Y - low.Y);
    }

    public static Margins GetMarginsTransformToScreenSpace(UIRect rect)
    {
        var margins = new Margins();
        if (UISystem.Instance != null) margins.SetMargins(GetRectTransformToScreenSpace(rect));
        return margins;
    }
}
