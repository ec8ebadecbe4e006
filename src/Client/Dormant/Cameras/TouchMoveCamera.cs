/*
 * Drags move target_ along X through the handlers that OnCreated adds to the shared touch
 * component and OnDestroyed takes off again. Letting go starts Glide, which holds isLocked_ so
 * that neither handler acts until it ends. Drag and glide both write through X, which keeps the
 * range.
 */
using System.Collections;
using Host;

/// <summary>Slides something sideways under the player's finger, and a little further when he lets go.</summary>
public class TouchMoveCamera : Component
{
    private const float GlideWay = 0.5f, GlideTime = 0.1f;

    [Set] private Transform target_ = null!;
    [Set] private float speed_ = 1, maxX_, minX_;

    private bool isLocked_;

    private float X
    {
        get => target_.Position.X;
        // The upper bound is applied last, so maxX_ wins if the two cross.
        set => target_.Position = target_.Position with { X = MathF.Min(MathF.Max(value, minX_), maxX_) };
    }

    protected override void OnCreated()
    {
        var touch = QelTouchComponent.instance;
        if (touch == null) return;
        touch.Initialize();
        touch.OnDragEvent += OnDrag;
        touch.OnDragEndEvent += OnDragEnd;
    }

    protected override void OnDestroyed()
    {
        var touch = QelTouchComponent.instance;
        if (touch == null) return;
        touch.ClearTouchInfo();
        touch.OnDragEvent -= OnDrag;
        touch.OnDragEndEvent -= OnDragEnd;
    }

    private void OnDrag(PointerEvent drag)
    {
        if (!isLocked_) X += drag.Delta.X * speed_ * QelTime.DeltaTime;
    }

    private void OnDragEnd(float pressTime, PointerEvent drag)
    {
        if (!isLocked_) StartTask(Glide(X, X + (drag.Delta.X > 0 ? GlideWay : -GlideWay)));
    }

    private IEnumerator Glide(float from, float to)
    {
        isLocked_ = true;
        for (float time = 0; time <= GlideTime;)
        {
            time += QelTime.DeltaTime;
            // Capping the share at 1 makes the last step land on the end: frames of 0.04 s give
            // 0.4, 0.8 and 1.
            X = float.Lerp(from, to, MathF.Min(time / GlideTime, 1));
            yield return null;
        }
        isLocked_ = false;
    }
}
