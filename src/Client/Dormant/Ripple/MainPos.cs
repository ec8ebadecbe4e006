/*
 * Turns a chosen mode into the place or pivot from which a ripple starts. Named gives a share of
 * the screen, which GetScreenPos converts to the element's units. GetRectPos applies the same
 * share to the button and measures from its middle, so TopRight on a 200 by 100 button gives (100,
 * 50). MainPivot returns its share as it is.
 */
using System.Numerics;
using Host;

namespace Ripple;

/// <summary>Where something begins, on the screen or on the button.</summary>
public struct MainPos
{
    public enum eRippleMainPos { Current, Touch, Custom, Center, Left, Right, Top, Bottom, TopRight, TopLeft, BottomRight, BottomLeft }

    public eRippleMainPos mode_;
    /// <summary>
    /// GetScreenPos takes this as shares of the screen, so (0.5, 0.5) is its middle.
    /// </summary>
    public Vector2 custom_;

    /// <summary>
    /// Current, Touch and Custom would fall through to BottomLeft, so both callers deal with them
    /// before they ask for this.
    /// </summary>
    private readonly Vector2 Named => mode_ switch
    {
        eRippleMainPos.Center => ViewPort.Center,
        eRippleMainPos.Left => ViewPort.Left,
        eRippleMainPos.Right => ViewPort.Right,
        eRippleMainPos.Top => ViewPort.Top,
        eRippleMainPos.Bottom => ViewPort.Bottom,
        eRippleMainPos.TopRight => ViewPort.TopRight,
        eRippleMainPos.TopLeft => ViewPort.TopLeft,
        eRippleMainPos.BottomRight => ViewPort.BottomRight,
        _ => ViewPort.BottomLeft,
    };

    /// <summary>
    /// Current and Touch leave the element where it already stands.
    /// </summary>
    public readonly Vector2 GetScreenPos(UIRect rect) => mode_ switch
    {
        eRippleMainPos.Current or eRippleMainPos.Touch => rect.AnchoredPosition,
        eRippleMainPos.Custom => ViewPort.ToLocalPointInRectangle(rect, custom_),
        _ => ViewPort.ToLocalPointInRectangle(rect, Named),
    };

    /// <summary>Seen from the middle of the element.</summary>
    public readonly Vector2 GetRectPos(UIRect rect, PointerEvent? eventData) => mode_ switch
    {
        eRippleMainPos.Current or eRippleMainPos.Touch => eventData is null
            ? default
            : rect.FromScreen(eventData.Position) - rect.Rect.Center,
        eRippleMainPos.Custom => default,
        _ => (Named - ViewPort.Center) * rect.Size,
    };
}

public struct MainPivot
{
    public enum eRippleMainPivot { Current, Custom, Center, Left, Right, Top, Bottom, TopRight, TopLeft, BottomRight, BottomLeft }

    public eRippleMainPivot mode_;
    public Vector2 pivotCustom_;

    /// <summary>
    /// Current hands back the argument, so the caller decides what it means: uRippleMainImpl passes
    /// the button's own pivot, uRippleCreateImpl passes zero.
    /// </summary>
    public readonly Vector2 GetPivot(Vector2 current) => mode_ switch
    {
        eRippleMainPivot.Custom => pivotCustom_,
        eRippleMainPivot.Center => ViewPort.Center,
        eRippleMainPivot.Left => ViewPort.Left,
        eRippleMainPivot.Right => ViewPort.Right,
        eRippleMainPivot.Top => ViewPort.Top,
        eRippleMainPivot.Bottom => ViewPort.Bottom,
        eRippleMainPivot.TopRight => ViewPort.TopRight,
        eRippleMainPivot.TopLeft => ViewPort.TopLeft,
        eRippleMainPivot.BottomRight => ViewPort.BottomRight,
        eRippleMainPivot.BottomLeft => ViewPort.BottomLeft,
        _ => current,
    };
}
