/*
 * Stretches an element by the distance between a target and the place it had in OnStart. Press and
 * release both start the same loop, which sets the width in each frame and ends only when the
 * target is back and the press is over.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>Becomes as much wider as its target has moved away from its place, as a band that is pulled.</summary>
public class UIPressEvent_FollowSize : UIPressEvent
{
    private const float Near = 0.1f;

    [Set] public Transform? target_;
    [Set] public UIRect? changeTransform_;

    private Vector2 originSize_;
    private Vector3 targetOriginPosition_;

    private Transform Target => target_ != null ? target_ : Transform;
    private UIRect Changed => changeTransform_ != null ? changeTransform_ : (UIRect)Transform;

    public override void OnPointerDown(PointerEvent e)
    {
        isPressed_ = true;
        Move(CoFollowSize());
    }

    public override void OnPointerUp(PointerEvent e)
    {
        // The loop must go on after the release, so that the width shrinks while the target
        // returns.
        isPressed_ = false;
        Move(CoFollowSize());
    }

    protected override void OnStart()
    {
        originSize_ = Changed.SizeDelta;
        targetOriginPosition_ = Target.LocalPosition;
    }

    private IEnumerator CoFollowSize()
    {
        while (true)
        {
            float away = Vector3.Distance(targetOriginPosition_, Target.LocalPosition);
            bool isBack = away < Near && !isPressed_;
            // A width of 100 with the target 30 away becomes 130; at the end the exact first size
            // returns.
            Changed.SizeDelta = isBack ? originSize_ : originSize_ with { X = originSize_.X + away };
            if (isBack) yield break;
            yield return null;
        }
    }
}
