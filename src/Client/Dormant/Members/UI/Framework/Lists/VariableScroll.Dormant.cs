/*
 * Opens the entries to other code and scrolls to a given one.
 */
using Host;

public partial class VariableScroll<T>
{
    public List<T> DataList => dataList_;
    public UIRect CachedRectTransform => (UIRect)Transform;

    /// <summary>Begins the view with an entry.</summary>
    public void SetPos(int index)
    {
        if (index >= dataList_.Count) return;
        // Adds up what lies before the entry: padding 10, sizes 50 and 70 and spacing 5 give 140
        // for index 2.
        float way = isVertical_ ? padding_.Top : padding_.Left;
        for (int i = 0; i < index; i++)
            way += isVertical_ ? SlotSizeDeltaAtIndex(i).Y + spacing_.Y : SlotSizeDeltaAtIndex(i).X + spacing_.X;
        Content.AnchoredPosition = isVertical_ ? new(0, way) : new(-way, 0);
        UpdateContents();
    }
}
