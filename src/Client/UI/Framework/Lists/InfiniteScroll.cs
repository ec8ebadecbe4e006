using System.Numerics;
using Host;

/// <summary>
/// A list of any length with only as many slots as are seen. It knows the number of entries, not the
/// entries: whoever shows it fills a slot when it is told which entry the slot stands for.
/// </summary>
/// <remarks>A group is a line across the way of scrolling, with one entry or several.</remarks>
public partial class InfiniteScroll<T> where T : Component
{
    public delegate void CallbackSetupItem(int index, T item);

    [Set] public ScrollRectEx? scrollRect;
    [Set] public uGrid? scrollGrid;
    [Set] public T? item;

    private CallbackSetupItem? callbackSetupItem;
    private ItemInfo[] items = [];
    private eTransaction setupComplete;
    private int groupItemCount = 1, limitItemCount, viewScrollCount, gridScrollCount, itemScrollCount, gridScrollPos, lastScrollPos;
    private readonly Reserved reserved = new();

    /// <summary>The first group that has slots.</summary>
    public int ScrollPos => gridScrollPos;
    public int ScrollCount => gridScrollCount;
    public int ViewCount => viewScrollCount;
    public ItemInfo[] Items => items;
    public bool IsReady => setupComplete == eTransaction.complete;

    /// <summary>A slot and the entry that it shows; -1 while it shows none.</summary>
    public class ItemInfo
    {
        public int itemIdx = -1;
        public T item = null!;
    }

    /// <summary>What was asked for while the slots were still being made.</summary>
    public class Reserved
    {
        public bool reserve;
        public int itemCount;
        public int itemPos;

        public void Clear() => (reserve, itemCount, itemPos) = (false, 0, 0);
    }

    /// <param name="viewLast">Shows the end of the list.</param>
    public void SetScrollSize(int itemCount, bool viewLast)
    {
        if (setupComplete == eTransaction.pending) (reserved.reserve, reserved.itemCount) = (true, itemCount);
        if (!IsReady) return;
        if (itemCount < 1)
        {
            Clear();
            return;
        }
        if (itemCount == limitItemCount) return;
        Magnify(itemCount);
        Lists.Centre(scrollGrid!, itemCount);
        Count(itemCount);
        if (gridScrollPos > lastScrollPos) (gridScrollPos, viewLast) = (lastScrollPos, true);
        ReCalcGridSize();
        AdjustGridPosition(gridScrollPos);
        BindFrom(viewLast ? Math.Max(0, gridScrollCount - itemScrollCount) : gridScrollPos, again: false);
        if (viewLast) scrollRect!.Position = new(1, 0);
    }

    /// <param name="adjust">Moves the content there; otherwise it is there already.</param>
    public void SetScrollPosition(int pos, bool adjust = true)
    {
        if (setupComplete == eTransaction.pending) (reserved.reserve, reserved.itemPos) = (true, pos);
        if (!IsReady || pos < 0 || gridScrollCount == 0) return;
        pos = Math.Min(lastScrollPos, pos);
        if (adjust) AdjustGridPosition(pos);
        if (pos == gridScrollPos) return;
        gridScrollPos = pos;
        BindFrom(pos, again: false);
    }

    /// <summary>Fills the slots again whose entries may have changed.</summary>
    public void Refresh()
    {
        if (!IsReady || callbackSetupItem is null) return;
        foreach (var slot in items)
            if (slot.itemIdx != -1) callbackSetupItem(slot.itemIdx, slot.item);
    }

    public void Clear()
    {
        if (!IsReady) return;
        foreach (var slot in items) Free(slot);
        limitItemCount = gridScrollCount = gridScrollPos = lastScrollPos = 0;
        // An empty list has nothing to scroll, and no bar.
        SizeContent();
        ShowPlaces();
    }

    /// <summary>The last call: the list lets go of its view.</summary>
    public void Release()
    {
        if (scrollRect != null) scrollRect!.OnValueChanged.Remove(OnNotify_Drag);
        callbackSetupItem = null;
        items = [];
        reserved.Clear();
    }

    private void Count(int itemCount)
    {
        limitItemCount = itemCount;
        gridScrollCount = (itemCount + groupItemCount - 1) / groupItemCount;
        lastScrollPos = Math.Max(0, gridScrollCount - viewScrollCount);
        ShowPlaces();
    }

    private void OnNotify_Drag(Vector2 position)
    {
        if (!IsReady || gridScrollCount <= 0) return;
        var (at, scale) = (gridTransform.AnchoredPosition, gridTransform.LocalScale);
        // A jump to the end may come from anywhere, and there the last entries must stand.
        int pos = IsHorizontal
            ? position.X >= 1 ? lastScrollPos : (int)(-at.X / (scale.X * itemSize.X))
            : position.Y <= 0 ? lastScrollPos : (int)((at.Y < 0 ? at.Y : MathF.Max(0, at.Y - FirstIsHigher)) / (scale.Y * itemSize.Y));
        if (pos >= 0 && pos != gridScrollPos) SetScrollPosition(pos, adjust: false);
    }
}
