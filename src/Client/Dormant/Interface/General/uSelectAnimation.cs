/*
 * Fades a canvas group between two alphas along a curve, once or in a loop, for as long as the
 * element is enabled. It uses unscaled time, so a changed game speed doesn't affect it.
 */
using System.Collections;
using DesignConfig;
using Host;

/// <summary>Lets what is chosen pulse.</summary>
public class uSelectAnimation : QelScenelet
{
    [Set] public float lenght_ = 1.667f;
    [Set] public float startAlpha_ = 0.39216f;
    [Set] public float endAlpha_ = 1;
    [Set] public bool loop_ = true;
    [Set] public Curve? curve_;

    private CanvasGroup? canvasGroup_;
    private StepTask? running;
    private float accumalTime_;

    /// <summary>
    /// Found or added at first use, then kept.
    /// </summary>
    private CanvasGroup Group => canvasGroup_ != null ? canvasGroup_ : canvasGroup_ = SceneObject.GetOrAddComponent<CanvasGroup>();

    public void PlayAnimation()
    {
        // Two pulses would share accumalTime_ and the alpha, so the old one goes first.
        running?.Stop();
        running = StartTask(Pulse(loop_));
    }

    protected override void OnCreated()
    {
        // A curve without keys counts as missing.
        if (curve_ is not { Keys.Length: > 0 }) curve_ = UIConfig.HalfPinPong;
    }

    protected override void OnEnabled() => PlayAnimation();

    protected override void OnDisabled()
    {
        running?.Stop();
        running = null;
    }

    private IEnumerator Pulse(bool loop)
    {
        accumalTime_ = 0;
        while (accumalTime_ < lenght_)
        {
            accumalTime_ += Clock.UnscaledDelta;
            // With the default alphas, a curve value of 0.5 gives 0.39216 + 0.60784 * 0.5 =
            // 0.69608. Without a curve it is the end alpha.
            Group.Alpha = startAlpha_ + (endAlpha_ - startAlpha_) * (curve_?.Evaluate(accumalTime_ / lenght_) ?? 1);
            // Back to 0 before the condition is tested, which keeps the loop going.
            if (loop && accumalTime_ >= lenght_) accumalTime_ = 0;
            yield return null;
        }
    }
}
