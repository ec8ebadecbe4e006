/*
 * Measures and places the elements of a row or column, one axis per call: 0 is width, 1 is height.
 * Measure adds sizes up along Direction and takes the largest across it. Arrange calls Measure
 * again to compare the wishes with the length at hand. Both read elements through SizeOf, so they
 * reckon with the same numbers, and Put hands each result to Place.
 */
namespace Host;

/// <summary>
/// Elements in a row or a column. Space beyond what they prefer goes to the flexible ones, and where
/// there is less, all shrink towards their smallest size.
/// </summary>
public abstract class LinearLayout : LayoutGroup
{
    [Set] private float spacing;
    [Set] private bool controlsWidth = true, controlsHeight = true, expandsWidth = true, expandsHeight = true, reversed;

    public float Spacing { get => spacing; set { spacing = value; MarkChanged(); } }

    /// <summary>The elements get their width from the layout; otherwise they keep their own.</summary>
    public bool ControlsWidth { get => controlsWidth; set { controlsWidth = value; MarkChanged(); } }
    public bool ControlsHeight { get => controlsHeight; set { controlsHeight = value; MarkChanged(); } }

    /// <summary>All elements share the space that is left over.</summary>
    public bool ExpandsWidth { get => expandsWidth; set { expandsWidth = value; MarkChanged(); } }
    public bool ExpandsHeight { get => expandsHeight; set { expandsHeight = value; MarkChanged(); } }

    /// <summary>The last element comes first.</summary>
    public bool Reversed { get => reversed; set { reversed = value; MarkChanged(); } }

    /// <summary>The axis that the elements follow: 0 a row, 1 a column.</summary>
    protected abstract int Direction { get; }

    public override LayoutSize Measure(int axis)
    {
        float around = Padding.Along(axis), min = 0, preferred = 0, flexible = 0;
        var elements = Elements;
        foreach (var element in elements)
        {
            var size = SizeOf(element, axis);
            if (axis == Direction)
            {
                min += size.Min + spacing;
                preferred += size.Preferred + spacing;
                flexible += size.Flexible;
            }
            else
            {
                min = MathF.Max(min, size.Min);
                preferred = MathF.Max(preferred, size.Preferred);
                flexible = MathF.Max(flexible, size.Flexible);
            }
        }
        // Each element brought one spacing, one more than there are gaps. An empty layout has none
        // to take back.
        if (axis == Direction && elements.Count > 0) { min -= spacing; preferred -= spacing; }
        return new(min + around, MathF.Max(min, preferred) + around, flexible);
    }

    public override void Arrange(int axis)
    {
        float length = Length(axis), inner = length - Padding.Along(axis);
        var (min, preferred, flexible) = Measure(axis);
        // The elements are aligned as one block only if space is left and none is flexible;
        // otherwise they begin at the padding.
        float at = flexible == 0 && length > preferred ? StartOf(axis, preferred - Padding.Along(axis)) : Padding.Before(axis);
        // How far the elements get from Min (0) to Preferred (1). Two of 50 to 100 with a spacing
        // of 10 and no padding want 110 to 210, so a length of 160 gives 0.5 and each gets 75.
        // Equal sums would divide by zero.
        float part = preferred > min ? Math.Clamp((length - min) / (preferred - min), 0, 1) : 0;
        // With Flexible 1 each, the same two at a length of 310 get 50 more than their 100.
        float share = flexible > 0 && length > preferred ? (length - preferred) / flexible : 0;
        var elements = Elements;
        if (reversed) elements.Reverse();
        foreach (var element in elements)
        {
            var size = SizeOf(element, axis);
            if (axis == Direction)
            {
                float given = size.Min + (size.Preferred - size.Min) * part + size.Flexible * share;
                Put(element, axis, at, given);
                at += given + spacing;
            }
            else
            {
                // Min wins over the room, so an element may stick out: inner 80 and Min 90 give
                // 90.
                float given = MathF.Max(size.Min, MathF.Min(inner, size.Flexible > 0 ? inner : size.Preferred));
                Put(element, axis, StartOf(axis, given), given);
            }
        }
    }

    private void Put(UIRect element, int axis, float at, float given)
    {
        if (Controls(axis)) { Place(element, axis, at, given); return; }
        float own = Length(element, axis);
        // An element that keeps its length is aligned within its slot: 60 in a slot of 100 moves
        // by 20 at a share of 0.5.
        Place(element, axis, at + (given - own) * ChildAlignment.Share(axis), own);
    }

    private LayoutSize SizeOf(UIRect element, int axis)
    {
        float own = Length(element, axis);
        var size = Controls(axis) ? Layouts.SizeOf(element, axis) : new LayoutSize(own, own, 0);
        // A larger Flexible stays, so 3 beside 0 share as 3 to 1. Without control of the size only
        // the slot grows.
        return (axis == 0 ? expandsWidth : expandsHeight) ? size with { Flexible = MathF.Max(size.Flexible, 1) } : size;
    }

    private bool Controls(int axis) => axis == 0 ? controlsWidth : controlsHeight;
}

public class RowLayout : LinearLayout
{
    protected override int Direction => 0;
}

public class ColumnLayout : LinearLayout
{
    protected override int Direction => 1;
}
