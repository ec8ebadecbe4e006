/*
 * When a drag ends, the page whose centre is nearest to the view's centre becomes the goal, and
 * the late frames then ease the content towards it until it arrives. A new drag clears the goal,
 * so that the easing doesn't pull against the hand.
 */
using System.Numerics;
using Host;

/// <summary>Pages beside each other: after a drag the nearest one comes to the middle.</summary>
public class HorizontalScrollSnap : ScrollView
{
    private int? goal;

    public int CurrentPage { get; private set; }

    /// <summary>What holds the pages.</summary>
    public UIRect ScreensContainer => Content!;
    public Listing<Transform> ChildObjects => Content!.Children;

    /// <summary>
    /// CurrentPage changes at once, before the content has arrived. Without pages it is 0.
    /// </summary>
    public void GoToScreen(int page) => goal = CurrentPage = Math.Clamp(page, 0, Math.Max(0, Content!.ChildCount - 1));

    public override void OnBeginDrag(PointerEvent e)
    {
        goal = null;
        base.OnBeginDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        StopMovement();
        int nearest = 0;
        for (int i = 1; i < Content!.ChildCount; i++)
            if (MathF.Abs(Away(i)) < MathF.Abs(Away(nearest))) nearest = i;
        GoToScreen(nearest);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (goal is not { } page || Content!.ChildCount == 0) return;
        float away = Away(page);
        bool isThere = MathF.Abs(away) < 0.5f;
        // Moves by a share of what remains: a fifth at 60 frames a second, and no more than all of
        // it in a slow frame.
        Content.AnchoredPosition -= new Vector2(isThere ? away : away * MathF.Min(1, Clock.UnscaledDelta * 12), 0);
        if (isThere) goal = null;
    }

    private float Away(int page) => ((UIRect)Content!.GetChild(page)).AreaIn(Rect).Center.X - Rect.Rect.Center.X;
}
