/*
 * Lays out the children of a scroll view's content in a row and sets their place, scale and order
 * anew on each scroll. Setup runs at the start, or in a later frame if the content wasn't there
 * yet. It collects the elements once, so children added afterwards stay out of the row.
 */
using System.Numerics;
using Host;

/// <summary>A row in a scroll view whose elements are larger, and in front, near the place of this component.</summary>
public class QelDynamicLayoutGrop : Component
{
    [Set] public ScrollView? scrollRect_;
    [Set] public Vector2 elementSize_ = new(115, 150);
    [Set] public float elementPadding_ = 10;

    // Far from the place (Min) and at it (Max).
    [Set] public float elementScaleMin_ = 1;
    [Set] public float elementScaleMax_ = 1.5f;
    [Set] public float elementMarginMin_ = -40;
    [Set] public float elementMarginMax_;
    [Set] public float distMul_ = 1;

    private List<UIRect>? elementList_;

    public void OnScrollValueChange(Vector2 position)
    {
        if (!Enabled || elementList_ is null) return;
        float length = elementPadding_, before = 0, middle = Transform.Position.X;
        bool nearer = true;
        foreach (var element in elementList_)
        {
            // Nearness is 1 at this component's place and falls towards 0. With the defaults a
            // distance of 1 gives 0.5, hence scale 1.25 and margin -20.
            float distance = MathF.Abs(middle - element.Position.X) / ScrollRectEx.WorldUnit, t = 1 / (distance / distMul_ + 1);
            float scale = float.Lerp(elementScaleMin_, elementScaleMax_, t), margin = float.Lerp(elementMarginMin_, elementMarginMax_, t);
            length += margin;
            element.LocalScale = new(scale, scale, 1);
            element.LocalPosition = new(length, 0, 10);
            length += margin + scale * elementSize_.X;
            // Up to the nearest element each one goes in front of the others, and after it each
            // goes behind them all, so the nearest ends in front.
            nearer &= before <= t;
            if (nearer) element.SetAsLastSibling(); else element.SetAsFirstSibling();
            before = t;
        }
        scrollRect_!.Content!.SizeDelta = new(length + 3 * elementPadding_, elementSize_.Y);
    }

    protected override void OnStart() => Setup();

    protected override void OnFrame()
    {
        if (elementList_ is null) Setup();
    }

    private void Setup()
    {
        if (scrollRect_ == null || scrollRect_.Content is not { } content) return;
        elementList_ = [.. content.Children.OfType<UIRect>()];
        // With the pivot at the corner, length is the element's left edge and scaling grows it to
        // the right.
        foreach (var element in elementList_) element.Pivot = Vector2.Zero;
        content.SizeDelta = Vector2.Zero;
        OnScrollValueChange(default);
        scrollRect_.OnValueChanged.Add(OnScrollValueChange);
    }
}
