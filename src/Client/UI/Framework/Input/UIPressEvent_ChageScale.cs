/*
 * Shrinks the target on a press and brings it back on release or when the pointer leaves. Both
 * ways run ChangeScale through Move, so a release during the shrinking replaces it.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>The element is a little smaller while it is pressed.</summary>
public class UIPressEvent_ChageScale : UIPressEvent
{
    [Set] public float playTime_ = 0.1f;
    [Set] public float changeScale_ = 0.95f;
    [Set] public Transform? changeTarget_;
    [Set] public EaseType easeType_ = EaseType.OutQuad;
    [Set] public Vector3 oneScale_ = Vector3.One;

    private float accumulateTime_, originScale_ = 1, calcChangeScale_ = 1;

    private Transform Target => changeTarget_ != null ? changeTarget_ : Transform;

    public override void OnPointerDown(PointerEvent e)
    {
        isPressed_ = true;
        calcChangeScale_ = originScale_ * changeScale_;
        Move(ChangeScale(originScale_, calcChangeScale_));
    }

    public override void OnPointerUp(PointerEvent e) => SpringBack();

    public override void OnPointerExit(PointerEvent e) => SpringBack();

    /// <summary>
    /// The resting size is read from X alone; the movements multiply it by oneScale_ for all axes.
    /// </summary>
    protected override void OnStart() => originScale_ = Target.LocalScale.X;

    private void SpringBack()
    {
        // Leaving and then releasing springs back only once.
        if (!isPressed_) return;
        isPressed_ = false;
        // Starts from the present scale, so an early release doesn't jump.
        Move(ChangeScale(Target.LocalScale.X, originScale_));
    }

    private IEnumerator ChangeScale(float start, float end)
    {
        for (accumulateTime_ = 0; accumulateTime_ < playTime_;)
        {
            accumulateTime_ += QelTime.DeltaTime;
            // With 0.1 seconds and frames of 0.04 the time shares are 0.4, 0.8 and 1, not 1.2. The
            // outer clamp cuts off easings that overshoot.
            float share = Math.Clamp(Ease.Evaluate(easeType_, MathF.Min(1, accumulateTime_ / playTime_)), 0, 1);
            Target.LocalScale = (start + (end - start) * share) * oneScale_;
            yield return null;
        }
    }
}
