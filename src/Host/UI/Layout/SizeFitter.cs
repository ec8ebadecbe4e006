/*
 * Writes the width or height of its own element from what Layouts.SizeOf reports, one axis per
 * Arrange call, and tells Layouts when it starts or stops running.
 */
namespace Host;

public enum FitMode { Free, Min, Preferred }

/// <summary>Gives an element the size that its content wants.</summary>
public sealed class SizeFitter : Component, ILayoutArranger
{
    [Set] private FitMode horizontal, vertical;

    public FitMode Horizontal { get => horizontal; set { horizontal = value; Layouts.Mark(this); } }
    public FitMode Vertical { get => vertical; set { vertical = value; Layouts.Mark(this); } }

    public void Arrange(int axis)
    {
        var mode = axis == 0 ? horizontal : vertical;
        // Free returns before the cast, which throws for a Transform that is not a UIRect.
        if (mode == FitMode.Free) return;
        var rect = (UIRect)Transform;
        var size = Layouts.SizeOf(rect, axis);
        float length = mode == FitMode.Min ? size.Min : size.Preferred;
        if (axis == 0) rect.Width = length; else rect.Height = length;
    }

    private protected override void OnRunning(bool now) => Layouts.Count(this, now);
}
