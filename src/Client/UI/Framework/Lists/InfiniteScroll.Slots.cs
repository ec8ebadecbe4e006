using System.Numerics;
using Host;

public partial class InfiniteScroll<T>
{
    private UIRect gridTransform = null!;
    private Vector2 itemStartPos, itemSize, itemPivot, templatePlace;
    private Padding itemPading;
    private float acrossAnchor;

    /// <summary>How much higher than the others the first line of a ranking is.</summary>
    public float FirstIsHigher { get; set; }

    private bool IsHorizontal => scrollRect!.Horizontal;

    /// <summary>Gives the slots to the entries from a group on; a slot that has its entry already stays as it is.</summary>
    private void BindFrom(int group, bool again)
    {
        int first = group * groupItemCount;
        for (int i = first; i < first + items.Length; i++) Bind(i, again);
    }

    private void Bind(int index, bool again)
    {
        var slot = items[index % items.Length];
        if (index >= limitItemCount)
        {
            // What it showed may no longer exist.
            if (slot.itemIdx >= limitItemCount || limitItemCount < items.Length) Free(slot);
            return;
        }
        if (slot.itemIdx == index && !again) return;
        slot.itemIdx = index;
        ActiveItem(slot, true);
        var rect = (UIRect)slot.item.Transform;
        rect.AnchoredPosition = CalcItemPosition(index / groupItemCount, index % groupItemCount);
        if (FirstIsHigher > 0) rect.SizeDelta = scrollGrid!.CellSize + new Vector2(0, index == 0 ? FirstIsHigher : 0);
        callbackSetupItem?.Invoke(index, slot.item);
    }

    private static void Free(ItemInfo slot)
    {
        slot.itemIdx = -1;
        ActiveItem(slot, false);
    }

    private static void ActiveItem(ItemInfo slot, bool act)
    {
        if (slot.item != null) slot.item.SceneObject.SetActive(act);
    }

    private Vector2 CalcItemPosition(int group, int index) => IsHorizontal
        ? itemStartPos + new Vector2(itemSize.X * group, -itemSize.Y * index)
        : itemStartPos + new Vector2(itemSize.X * (index + FreeBeside(group)), -itemSize.Y * group - MovedByFirst(group));

    private float MovedByFirst(int group) => FirstIsHigher * (group == 0 ? 1 - itemPivot.Y : 1);

    /// <summary>Whether a last line with fewer entries stands in the middle.</summary>
    public bool CentresLast { get; set; }

    public bool IsFirstInLine(int index) => index % groupItemCount == 0;

    private float FreeBeside(int group) =>
        CentresLast && group == limitItemCount / groupItemCount ? (groupItemCount - limitItemCount % groupItemCount) / 2f : 0;

    /// <summary>Slots hold on to the beginning of the list, and across it to where the grid aligns its children.</summary>
    private void SetAnchor(UIRect slot) =>
        slot.AnchorMin = slot.AnchorMax = IsHorizontal ? new(0, 1 - acrossAnchor) : new(acrossAnchor, 1);

    private void ReCalcGridSize()
    {
        scrollRect!.IsFilled = true;
        SizeContent();
    }

    private void SizeContent()
    {
        if (IsHorizontal) gridTransform.Width = itemSize.X * gridScrollCount + itemPading.Along(0);
        else gridTransform.Height = itemSize.Y * gridScrollCount + itemPading.Along(1) + (gridScrollCount > 0 ? FirstIsHigher : 0);
    }

    private void AdjustGridPosition(int pos)
    {
        var at = gridTransform.AnchoredPosition;
        gridTransform.AnchoredPosition = IsHorizontal
            ? at with
            {
                X = -itemSize.X * pos,
            }
            : at with
            {
                Y = itemSize.Y * pos + (pos > 0 ? FirstIsHigher : 0),
            };
    }
}
