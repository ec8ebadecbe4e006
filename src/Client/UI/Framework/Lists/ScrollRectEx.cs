using System.Numerics;
using Host;
using Rendering;

/// <summary>
/// The scroll view of all windows. Its bar is there only when there is something to scroll, others may
/// listen to the hand, and a strip can show its middle elements larger.
/// </summary>
public class ScrollRectEx : ScrollView
{
    public delegate void ScrollEvent(PointerEvent eventData);

    /// <summary>Canvas units in a unit of the world, of which ten are as high as the screen: in these the distances below are
    /// meant.</summary>
    internal const float WorldUnit = 72;

    /// <summary>What would be hidden of a last entry that no bar is worth: less than its rim.</summary>
    private const float LeastHidden = 11;

    [Set] public bool IsFocusScale_;
    [Set] public Transform? elementParent_;
    [Set] public float minScale_ = 0.7f;
    [Set] public float maxScale_ = 1.4f;
    [Set] public float distMul_ = 10;

    /// <summary>The content has the size that its entries need; not before a recycling list knows their number.</summary>
    [Set] public bool IsFilled = true;

    public ScrollEvent? onDrag_;
    public ScrollEvent? onScroll_;
    public ScrollEvent? endDrag_;

    private readonly List<Transform> elements = [];

    public uGrid? Grid => Content == null ? null : Content.GetComponent<uGrid>();

    public override void OnScroll(PointerEvent e)
    {
        base.OnScroll(e);
        onScroll_?.Invoke(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        onDrag_?.Invoke(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        endDrag_?.Invoke(e);
    }

    protected override void OnFrame()
    {
        if (IsFocusScale_) ScaleElements();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (Content is not { Parent: UIRect view } content) return;
        if (VerticalBar != null) VerticalBar!.SceneObject.SetActive(content.Height > view.Height + LeastHidden);
        else if (HorizontalBar != null) HorizontalBar!.SceneObject.SetActive(content.Width > view.Width + LeastHidden);
    }

    private void ScaleElements()
    {
        var grid = Grid;
        if (grid == null) return;
        grid!.sorting = uGrid.Sorting.Horizontal;
        grid.GetChildList(elements, isAll: false, setSibling: false);
        float middle = Rect.CanvasArea.Center.X;
        Transform? before = null;
        foreach (var element in elements)
        {
            if (elementParent_ != null && element.Parent != elementParent_) continue;
            float distance = MathF.Abs(middle - element.Position.X) / WorldUnit;
            float scale = MathF.Max(minScale_, maxScale_ / (distance / distMul_ + 1));
            float x =
                before == null
                    ? element.LocalPosition.X
                    : before!.LocalPosition.X + grid.CellSize.X + grid.Spacing.X * MathF.Pow(1 / scale, 5);
            element.LocalScale = new(scale, scale, 1);
            element.LocalPosition = new(x, element.LocalPosition.Y, distance);
            before = element;
        }
    }
}
