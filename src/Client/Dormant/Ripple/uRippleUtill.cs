/*
 * Takes snapshots of a rectangle's layout and of a graphic's alpha, and puts them back later. A
 * snapshot carries the reference to its object, so recovery needs nothing else and does nothing
 * when that reference is null. Scale is kept in X and Y only; recovery sets Z to 1.
 */
using System.Numerics;
using Host;

namespace Ripple;

/// <summary>Where a rectangle was before it moved.</summary>
public record struct RectTransformData(
    UIRect? rt_,
    Vector2 sizeDelta_,
    Vector3 pos_,
    Vector2 pivot_,
    Vector2 anchorMin_,
    Vector2 anchorMax_,
    Vector2 scale_
);

public record struct GraphicAlphaData(Graphic? graphic_, float alpha_);

public static class uRippleUtill
{
    public static Vector2 ScreenSize => Canvas.PictureSize;

    public static RectTransformData CopyUIRectData(UIRect rt) =>
        new(rt, rt.SizeDelta, rt.Position, rt.Pivot, rt.AnchorMin, rt.AnchorMax, new(rt.LocalScale.X, rt.LocalScale.Y));

    public static void RecoverUIRectData(RectTransformData data)
    {
        if (data.rt_ == null) return;
        var rt = data.rt_;
        (rt.AnchorMin, rt.AnchorMax) = (data.anchorMin_, data.anchorMax_);
        ResetPivot(rt, data.pivot_);
        rt.SizeDelta = data.sizeDelta_;
        // Must follow ResetPivot, which shifts Position; the saved value overrides that shift.
        rt.Position = data.pos_;
        rt.LocalScale = new(data.scale_, 1);
    }

    /// <summary>Another pivot in the same place.</summary>
    public static void ResetPivot(UIRect rt, Vector2 pivot)
    {
        var before = rt.Point(new(rt.Rect.Position, 0));
        rt.Pivot = pivot;
        // The same corner is measured before and after the pivot changes, and the difference moves
        // the rectangle back.
        rt.Position += before - rt.Point(new(rt.Rect.Position, 0));
    }

    /// <summary>Hides the graphic and remembers how much of it was seen.</summary>
    public static GraphicAlphaData CopyUIGraphicAlpha(Graphic graphic)
    {
        var data = new GraphicAlphaData(graphic, graphic.Alpha);
        graphic.Alpha = 0;
        return data;
    }

    public static void RecoverUIGraphicAlpha(GraphicAlphaData data)
    {
        if (data.graphic_ != null) data.graphic_.Alpha = data.alpha_;
    }
}
