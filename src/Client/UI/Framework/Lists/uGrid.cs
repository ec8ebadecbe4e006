using System.Collections;
using System.Numerics;
using Host;

/// <summary>
/// The grid of all windows: elements of one size, in an order of their own if wanted. It also knows how
/// far it is scrolled.
/// </summary>
public partial class uGrid : GridLayout
{
    public enum Sorting { None, Alphabetic, Horizontal, Vertical, Custom, Zburffer }

    [Set] public Sorting sorting;

    [Set] private Vector2 largestCell_;

    /// <summary>How many cells stand side by side, however small that makes them.</summary>
    [Set] private int mostInLine_;

    /// <summary>The order for <see cref="Sorting.Custom"/>.</summary>
    public Comparison<Transform>? onCustomSort { get; set; }

    /// <summary>A recycling list gives places to the children and a size to the grid.</summary>
    internal bool IsRecycled { get; set; }

    /// <summary>The cells are this large, or smaller where they are too many for the grid's own size.</summary>
    internal Vector2 LargestCell { set => (largestCell_, CellSize, Limit) = (value, value, GridLimit.Columns); }

    internal int MostInLine { set => mostInLine_ = value; }

    /// <summary>Takes the size of the content in the next frame, when the children that were just added or hidden count.</summary>
    public bool repositionNow { set => StartRepositon(value); }

    public void StartRepositon(bool value)
    {
        if (value && SceneObject.ActiveInHierarchy) StartTask(RepositionUpdate());
    }

    public IEnumerator RepositionUpdate()
    {
        yield return null;
        Reposition();
    }

    public virtual void Reposition()
    {
        if (IsRecycled) return;
        // Where the grid grows with its parent, the parent says how long it is.
        var size = Rect.Size;
        if (Rect.AnchorMin.X == Rect.AnchorMax.X) size.X = PreferredWidth;
        if (Rect.AnchorMin.Y == Rect.AnchorMax.Y) size.Y = PreferredHeight;
        Rect.Size = size;
    }

    public override LayoutSize Measure(int axis)
    {
        if (!IsRecycled) return base.Measure(axis);
        float length = axis == 0 ? Rect.Width : Rect.Height;
        return new(length, length);
    }

    public override void Arrange(int axis)
    {
        if (IsRecycled) return;
        if (axis == 0 && largestCell_ != default) FitCells();
        base.Arrange(axis);
    }

    private void FitCells()
    {
        int count = Math.Max(1, Elements.Count), best = count;
        float size = 0;
        for (int lines = 1; lines <= count && lines <= (count > mostInLine_ ? 5 : 1); lines++)
        {
            int columns = (count + lines - 1) / lines;
            float fits = MathF.Min((Rect.Width + Spacing.X) / columns - Spacing.X, (Rect.Height + Spacing.Y) / lines - Spacing.Y);
            if (MathF.Min(fits, largestCell_.X) > size) (size, best) = (MathF.Min(fits, largestCell_.X), columns);
        }
        if (LimitCount != best) LimitCount = best;
        var cell = largestCell_ * (size / largestCell_.X);
        if (CellSize != cell) CellSize = cell;
    }
}
