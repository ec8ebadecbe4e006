using System.Numerics;
using Host;

namespace Ripple;

/// <summary>Places on the screen, as shares of its width and height from the lower left.</summary>
public static class ViewPort
{
    public static readonly Vector2 TopRight = new(1, 1), BottomLeft = new(0, 0), Center = new(0.5f, 0.5f), TopLeft = new(0, 1);
    public static readonly Vector2 BottomRight = new(1, 0), Top = new(0.5f, 1), Bottom = new(0.5f, 0), Left = new(0, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);

    /// <summary>A place on the screen in an element's own units.</summary>
    public static Vector2 ToLocalPointInRectangle(UIRect rect, Vector2 viewPoint) => rect.FromScreen(viewPoint * Screen.Size);
}
