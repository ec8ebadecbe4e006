/*
 * Shows and hides a window, and recognises a stroke drawn in circles. IsGestureDone gathers one
 * pointer's positions over successive calls and judges the path by its turns, its length and its
 * net distance. A lifted pointer or a wrong turn drops both the points and the circles counted so
 * far.
 */
using System.Numerics;
using Host;

/// <summary>A window for looking at the scene, with the circle gesture that calls for it. It leaves a running game at once.</summary>
public class HierarchyViewer : Component
{
    private const int FewestPoints = 10, LeastStep = 10;

    [Set] public SceneObject? window;
    [Set] public int numOfCircleToShow = 1;

    private readonly List<Vector2> gestureDetector = [];
    private int gestureCount;

    protected override void OnStart() => Destroy(SceneObject);

    public void DoShow()
    {
        if (window != null) window.SetActive(true);
        Transform.SetAsLastSibling();
    }

    public void OnClose()
    {
        if (window != null) window.SetActive(false);
    }

    /// <summary>Asked each frame: whether enough circles were drawn against the clock in one stroke.</summary>
    public bool IsGestureDone()
    {
        if (Controls.Pointers is not [{ Phase: not (PointerPhase.Ended or PointerPhase.Canceled) } pointer]) return Forget();
        if (gestureDetector is not [.., var last] || Vector2.Distance(last, pointer.Position) > LeastStep)
            gestureDetector.Add(pointer.Position);
        if (gestureDetector.Count < FewestPoints) return false;

        Vector2 gestureSum = default, previous = default;
        float gestureLength = 0;
        for (int i = 0; i < gestureDetector.Count - 2; i++)
        {
            var step = gestureDetector[i + 1] - gestureDetector[i];
            // Each turn must be under a right angle or equal to it, and to one side. After a step
            // of (20, 0), a step of (0, 20) gives -400 and passes, while (0, -20) gives 400 and
            // starts over.
            if (Vector2.Dot(step, previous) < 0 || step.X * previous.Y - step.Y * previous.X > 0) return Forget();
            (gestureSum, gestureLength, previous) = (gestureSum + step, gestureLength + step.Length(), step);
        }
        int screen = Screen.Width + Screen.Height;
        // A circle is a long path that ends near its start: at 1920 x 1080, longer than 750 with a
        // net distance under 375.
        if (gestureLength <= screen / 4 || gestureSum.Length() >= screen / 8) return false;
        // The count is kept, so the same stroke can go on to the next circle.
        gestureDetector.Clear();
        return ++gestureCount >= numOfCircleToShow;
    }

    private bool Forget()
    {
        gestureDetector.Clear();
        gestureCount = 0;
        return false;
    }
}
