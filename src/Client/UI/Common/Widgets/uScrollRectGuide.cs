using Host;
using static Kit;

/// <summary>Arrows at the edges of a scroll view that say where there is more to see.</summary>
[Template("uis/kor/common/scroll_guide")]
public class uScrollRectGuide : QelScenelet, ILook
{
    public enum Direction { Top, Bottom, Left, Right }

    private enum Axis { Horizontal, Vertical }

    public const float Boundary = 1.5f;

    [Set] private SceneObject? objTopArrow_;
    [Set] private SceneObject? objBottomArrow_;
    [Set] private SceneObject? objLeftArrow_;
    [Set] private SceneObject? objRightArrow_;
    [Set] public ScrollView? parentScrollRect_;
    [Set] public float arrowOffset_;

    private Axis scrollAxis_;
    private UIRect? parentRect_, childContent_;

    protected override void OnEnabled()
    {
        if (parentScrollRect_ != null) scrollAxis_ = parentScrollRect_.Vertical ? Axis.Vertical : Axis.Horizontal;
        foreach (var direction in Enum.GetValues<Direction>()) SetActiveArrow(direction, false);
    }

    protected override void OnFrame()
    {
        if (parentScrollRect_ == null) return;
        if (parentRect_ == null) parentRect_ = parentScrollRect_.Rect;
        if (childContent_ == null) childContent_ = parentScrollRect_.Content;
        if (childContent_ == null) return;
        int axis = scrollAxis_ == Axis.Horizontal ? 0 : 1;
        float anchor = childContent_.AnchorMin[axis];
        // A stretched content lies inside its view.
        if (anchor != childContent_.AnchorMax[axis]) return;
        float view = parentRect_.Size[axis], size = childContent_.Size[axis] * childContent_.LocalScale[axis];
        float pivot = childContent_.Pivot[axis], at = childContent_.AnchoredPosition[axis];
        bool before = view * anchor + at - size * pivot < -Boundary, after = size * (1 - pivot) + at - view * (1 - anchor) > Boundary;
        SetActiveArrow(axis == 0 ? Direction.Left : Direction.Bottom, before);
        SetActiveArrow(axis == 0 ? Direction.Right : Direction.Top, after);
    }

    public void SetActiveArrow(Direction direction, bool isOn)
    {
        var arrow = GetArrow(direction);
        if (arrow != null && arrow.ActiveSelf != isOn) arrow.SetActive(isOn);
    }

    public SceneObject? GetArrow(Direction direction) => direction switch
    {
        Direction.Top => objTopArrow_,
        Direction.Bottom => objBottomArrow_,
        Direction.Left => objLeftArrow_,
        Direction.Right => objRightArrow_,
        _ => null,
    };

    Box ILook.Look() => Place(
        Arrow(out objTopArrow_, "up", Alignment.UpperCenter), Arrow(out objBottomArrow_, "down", Alignment.LowerCenter),
        Arrow(out objLeftArrow_, "back", Alignment.MiddleLeft), Arrow(out objRightArrow_, "next", Alignment.MiddleRight));

    private static Box Arrow(out SceneObject arrow, string icon, Alignment side) =>
        Picture(icon).Tint(Theme.Gold).At(side, 0, 0, 26, 26).As(out arrow).Hidden();
}
