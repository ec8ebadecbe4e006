/*
 * Changes the number of entries in a scrolling list and fits its columns to the view.
 */
using Host;

public partial class InfiniteScroll<T>
{
    public int LastScrollPos => lastScrollPos;

    /// <summary>As <see cref="SetScrollSize"/>, but every slot is filled anew.</summary>
    public void ResetItemCount(int itemCount)
    {
        // Before setup is complete, the count is kept in reserved.
        if (setupComplete == eTransaction.pending) (reserved.reserve, reserved.itemCount) = (true, itemCount);
        if (!IsReady || itemCount == limitItemCount) return;
        if (itemCount < 1)
        {
            Clear();
            return;
        }
        Count(itemCount);
        // Fewer entries can leave the old position past the end: 8 becomes 5 when 5 is the last
        // one.
        gridScrollPos = Math.Min(gridScrollPos, lastScrollPos);
        ReCalcGridSize();
        BindFrom(gridScrollPos, again: true);
    }

    /// <summary>As many columns as fit, in the middle of the view.</summary>
    public void SetGridConstraintCount()
    {
        if (scrollGrid == null || scrollGrid!.Rect.Parent is not UIRect parent) return;
        float step = scrollGrid.Rect.LocalScale.X * (scrollGrid.CellSize.X + scrollGrid.Spacing.X), spacing = scrollGrid.Spacing.X;
        // The last column needs no gap after it, so one spacing is added. With width 450, cells of
        // 100, spacing 10 and scale 1, 460 / 110 gives 4 columns. They take 430, and the remaining
        // 20 becomes 10 on each side.
        int count = Math.Max(1, (int)((parent.Width + spacing) / step));
        float rest = parent.Width - (step * count - spacing);
        (scrollGrid.Limit, scrollGrid.LimitCount) = (GridLimit.Columns, count);
        scrollGrid.Padding = scrollGrid.Padding with { Left = rest / 2, Right = rest / 2 };
    }
}
