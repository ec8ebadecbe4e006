/*
 * Pulls a target and its companions along a fixed line while the pointer is held, and slides them
 * back afterwards. OnPointerDown starts MoveObject, which turns the pointer's way into a distance
 * in each frame. Reaching the goal, a release or losing interactability starts ReturnToOrigin.
 * Both work from the places noted in OnStart.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>
/// Lets the player pull the element, with others, along a line. When it has come far enough something
/// happens, and it goes back.
/// </summary>
public class UIPressEvent_MoveObject : UIPressEvent
{
    [Set] public Transform? target_;
    [Set] public List<Transform> subTargets_ = [];

    /// <summary>The way goes against this direction, in degrees.</summary>
    [Set] public int angle_ = 20;
    [Set] public float goalDistance_ = 35;
    [Set] public float returnTime_ = 0.1f;
    [Set] public EaseType returnEaseType_ = EaseType.OutQuad;
    [Set] public UIEvent? onGoal_;

    private Vector3 targetOriginPosition_;
    /// <summary>
    /// Matched with subTargets_ by index, so that list must keep its length and order after
    /// OnStart.
    /// </summary>
    private readonly List<Vector3> subTargetOriginalPosition_ = [];

    public bool IsInteractable
    {
        get => Interactable;
        set
        {
            Interactable = value;
            if (!value) ReturnToOriginStart();
        }
    }

    private Transform Target => target_ != null ? target_ : Transform;

    /// <summary>Whether the element can be pulled; one that can't goes back to its place.</summary>
    public bool CheckInteractable()
    {
        if (!Interactable) ReturnToOriginStart();
        return Interactable;
    }

    public override void OnPointerDown(PointerEvent e)
    {
        if (CheckInteractable()) MoveObjectStart(e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        isPressed_ = false;
        ReturnToOriginStart();
    }

    protected override void OnStart()
    {
        targetOriginPosition_ = Target.LocalPosition;
        foreach (var sub in subTargets_) subTargetOriginalPosition_.Add(sub.LocalPosition);
    }

    private void MoveObjectStart(PointerEvent e)
    {
        // A press during the return begins from the resting place, not from halfway.
        if (IsMoving) Place(default);
        Move(MoveObject(e));
    }

    private void ReturnToOriginStart() => Move(ReturnToOrigin());

    private IEnumerator MoveObject(PointerEvent pointer)
    {
        isPressed_ = true;
        var start = pointer.Position;
        // An angle_ of 20 gives 200 degrees, a direction of about (-0.94, -0.34).
        var (y, x) = MathF.SinCos((angle_ + 180) * Angles.Degree);
        while (isPressed_)
        {
            var pulled = (pointer.Position - start) / Canvas.PixelsPerUnit;
            // The way is the mean of the pointer's moves to the right and up, and never negative.
            // A pull of (40, 20) gives 30 and puts the target about (-28.2, -10.3) from its place;
            // (50, 30) gives 40, which is over a goal of 35 and is held there.
            float way = MathF.Max(0, (pulled.X + pulled.Y) * 0.5f);
            bool isThere = way > goalDistance_;
            Place(new Vector3(x, y, 0) * MathF.Min(way, goalDistance_));
            // Ends the pull, so one press reaches the goal once. Without onGoal_ the element stays
            // at the goal until the release.
            if (isThere && onGoal_ is not null)
            {
                onGoal_.Invoke();
                ReturnToOriginStart();
                yield break;
            }
            yield return null;
        }
    }

    private IEnumerator ReturnToOrigin()
    {
        isPressed_ = false;
        var from = Target.LocalPosition;
        var subFrom = subTargets_.ConvertAll(static s => s.LocalPosition);
        for (float passed = 0; passed <= returnTime_;)
        {
            passed += QelTime.DeltaTime;
            // The last step may run past returnTime_, and the clamp keeps it from overshooting.
            float share = Math.Clamp(Ease.Evaluate(returnEaseType_, passed / returnTime_), 0, 1);
            Target.LocalPosition = Vector3.Lerp(from, targetOriginPosition_, share);
            for (int i = 0; i < subFrom.Count; i++)
                subTargets_[i].LocalPosition = Vector3.Lerp(subFrom[i], subTargetOriginalPosition_[i], share);
            yield return null;
        }
        Place(default);
    }

    private void Place(Vector3 away)
    {
        Target.LocalPosition = targetOriginPosition_ + away;
        for (int i = 0; i < subTargetOriginalPosition_.Count; i++) subTargets_[i].LocalPosition = subTargetOriginalPosition_[i] + away;
    }
}
