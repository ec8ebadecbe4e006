/*
 * Resizes a slot whenever its scroll view moves, from its distance to a focus point on the
 * standard_ element's width.
 */
using System.Numerics;
using Host;

/// <summary>A slot of a strip that grows while it passes the middle of the screen.</summary>
public class HorizontalSlot : Component
{
    [Set] public UIRect? standard_;
    [Set] public float maxRate_ = 1.4f;
    [Set] public float focusRange_ = 0.5f;
    [Set] public bool changeScale_;
    [Set] public ScrollView? scrollRect_;
    [Set] public bool scrollEvent_ = true;

    private Vector2 originalSize;

    public bool ScrollEvent { get => scrollEvent_; set => scrollEvent_ = value; }

    protected override void OnStart()
    {
        // Read only here, so ScrollEvent has to be set before the start.
        if (!scrollEvent_ || scrollRect_ == null) return;
        if (originalSize == default) originalSize = ((UIRect)Transform).SizeDelta;
        scrollRect_.OnValueChanged.Add(OnScroll);
    }

    protected override void OnDestroyed()
    {
        if (scrollRect_ != null) scrollRect_.OnValueChanged.Remove(OnScroll);
    }

    private void OnScroll(Vector2 position)
    {
        if (standard_ == null) return;
        float focus = standard_.Width * focusRange_, at = Transform.Position.X * (1 - Transform.Position.Z);
        // With a focus of 500 and maxRate_ of 1.4, a slot at 500 gets 1.4, one at 400 gets 1.2 and
        // one at 300 gets 1. The width grows by the square, so 1.4 makes it 1.96 times as wide.
        float rate = MathF.Max(maxRate_ - MathF.Abs(focus - at) / focus, 1);
        ((UIRect)Transform).SizeDelta = new(rate * rate * originalSize.X, rate * originalSize.Y);
        if (changeScale_) Transform.LocalScale = new Vector3(rate);
    }
}
