/*
 * Stacks titled grids from top to bottom. In every late frame the controller lets each unit
 * reserve room for its title, places it below the heights added up so far and then takes the total
 * as its own height, so a grid that grows pushes down those after it.
 */
using System.Numerics;
using Host;

/// <summary>A grid with a title above it, as a part of a <see cref="MultiGridController"/>.</summary>
public class MultiGridUnit : Component
{
    [Set] public UIRect? titelRectTransform_;
    [Set] public GridLayout gridLayoutGroup_;

    public float Width => gridLayoutGroup_.PreferredWidth;
    public float Height => gridLayoutGroup_.PreferredHeight;

    public void Init()
    {
        float title = 0;
        if (titelRectTransform_ != null)
        {
            titelRectTransform_.LocalPosition = Vector3.Zero;
            title = (int)titelRectTransform_.Height;
        }
        // Written only when it differs, because this runs in every late frame.
        if (gridLayoutGroup_.Padding.Top != title) gridLayoutGroup_.Padding = gridLayoutGroup_.Padding with { Top = title };
    }

    public void Add(SceneObject target) => gridLayoutGroup_.AddChildObjectImmediate(target);
}

/// <summary>Titled grids below each other; it is as large as they are.</summary>
public class MultiGridController : Component
{
    [Set] public List<MultiGridUnit> gridList_ = [];

    public void Add(SceneObject target, int gridIndex) => gridList_[gridIndex].Add(target);

    public void Delete(SceneObject target) => Destroy(target);

    public void SetGridLayout()
    {
        if (gridList_.Count == 0) return;
        float height = 0;
        foreach (var unit in gridList_)
        {
            // Comes before Height is read, since it may change the padding.
            unit.Init();
            // Downwards is negative: heights of 100 and 80 give places 0 and -100.
            unit.Transform.LocalPosition = new(0, -height, 0);
            height += unit.Height;
        }
        ((UIRect)Transform).Size = new(gridList_[0].Width, height);
    }

    protected override void OnLateFrame() => SetGridLayout();
}
