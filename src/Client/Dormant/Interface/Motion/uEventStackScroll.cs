/*
 * Runs the entrance as one task that starts another for each child. The grid is enabled for a
 * frame while transparent, so that it can lay out its children, and is then disabled while they
 * slide from an offset to the places noted for them. Input is blocked until the finally block,
 * which also restores the places, the alpha and the grid's enabled state.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>The entrance of a grid: its children slide in and appear one after the other, while input is blocked.</summary>
public class uEventStackScroll : QelScenelet
{
    public enum Axis { Horizontal, Vertical }

    [Set] public uGrid? grid_;
    [Set] public float nextTargetDelay_ = 0.001f;
    [Set] public float moveTime_ = 0.2f;

    /// <summary>How far off the children begin, as a share of what they fill.</summary>
    [Set] public float startRate_ = 0.3f;
    [Set] public Axis axis_;

    private CanvasGroup? gridCanvasGroup_;
    private StepTask? startUpCoroutine_;

    public uGrid Grid => grid_ != null ? grid_ : grid_ = GetComponent<uGrid>()!;

    public float Alpha { get => Group.Alpha; set => Group.Alpha = value; }

    private CanvasGroup Group => gridCanvasGroup_ != null ? gridCanvasGroup_ : gridCanvasGroup_ = Grid.GetOrAddComponent<CanvasGroup>();

    public void StartUP(bool value)
    {
        if (value) StartUP();
    }

    public void StartUP()
    {
        StopTask(startUpCoroutine_);
        // The children's own tasks aren't stored anywhere, so they are stopped this way.
        StopAllTasks();
        if (Grid.ChildTransfomList.Count > 0) startUpCoroutine_ = StartTask(Enter(Grid));
    }

    public Vector3 CalcOffset(uGrid grid, int count)
    {
        // Whole lines only: 12 children at 4 to a line make 3 lines, and with cells 100 high and
        // the default rate an offset of 90. Fewer children than one line give 0, so they fade in
        // without sliding. A limit of 0 gives no offset instead of a division by zero.
        int lines = grid.LimitCount == 0 ? 0 : count / grid.LimitCount;
        return axis_ == Axis.Vertical ? new(0, startRate_ * grid.CellSize.Y * lines, 0) : new(-startRate_ * grid.CellSize.X * lines, 0, 0);
    }

    private IEnumerator Enter(uGrid grid)
    {
        UIBlocking.On(false);
        bool wasEnabled = grid.Enabled;
        var children = new List<(Transform Child, Vector3 End)>();
        try
        {
            grid.Enabled = true;
            Alpha = 0;
            yield return null;

            // An enabled grid could put the children back while they slide.
            grid.Enabled = false;
            var shown = grid.GetChildList(isAll: false, setSibling: true);
            var offset = CalcOffset(grid, shown.Count);
            foreach (var child in shown)
            {
                // The end place is noted before the offset is taken off.
                children.Add((child, child.LocalPosition));
                child.LocalPosition -= offset;
                child.GetOrAddComponent<CanvasGroup>().Alpha = 0;
            }
            // The children are transparent by now, so the group can be shown without a flash.
            Alpha = 1;
            for (int i = 0; i < children.Count; i++)
            {
                // The first child starts at once. Each later one waits at least a frame, however
                // small the delay.
                for (float passed = 0; i > 0 && passed < nextTargetDelay_; passed += QelTime.DeltaTime) yield return null;
                StartTask(Enter(children[i].Child, children[i].End - offset, children[i].End));
            }
            // The last child has only just started and needs the whole move time.
            yield return new WaitSeconds(moveTime_);
            grid.Enabled = true;
            yield return null;
        }
        finally
        {
            // Whoever breaks the entrance off finds everything in its place.
            foreach (var (child, end) in children) Put(child, end, 1);
            if (grid != null) (Alpha, grid.Enabled) = (1, wasEnabled);
            UIBlocking.Off();
            startUpCoroutine_ = null;
        }
    }

    private IEnumerator Enter(Transform child, Vector3 start, Vector3 end)
    {
        for (float passed = QelTime.DeltaTime; passed <= moveTime_; passed += QelTime.DeltaTime)
        {
            float share = Ease.Evaluate(EaseType.OutSin, passed / moveTime_);
            Put(child, Vector3.Lerp(start, end, Math.Clamp(share, 0, 1)), share);
            yield return null;
        }
        Put(child, end, 1);
    }

    private static void Put(Transform child, Vector3 place, float alpha)
    {
        // A child may have been destroyed since the list was made.
        if (child == null) return;
        child.LocalPosition = place;
        child.GetOrAddComponent<CanvasGroup>().Alpha = alpha;
    }
}
