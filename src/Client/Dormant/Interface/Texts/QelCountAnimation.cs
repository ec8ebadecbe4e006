/*
 * Eases a shown number from its present value to a target over unscaled time. StartAnimation takes
 * the present value as its start, so a call in mid-count goes on from there; CoCount writes each
 * step through Show and calls back at the end.
 */
using System.Collections;
using System.Globalization;
using Host;

/// <summary>Counts the number on a label up or down to a new one.</summary>
public class QelCountAnimation : Component
{
    [Set] public QelText? text_;
    [Set] public string subString_ = "";
    [Set] public float eventTime_ = 0.5f;
    [Set] public EaseType aniType = EaseType.OutQuad;

    private double currentValue_, startValue_, endValue_;
    private StepTask? countAni;

    public Action? CallBack { get; set; }

    public void StartAnimation(double endValue)
    {
        (startValue_, endValue_) = (currentValue_, endValue);
        countAni?.Stop();
        countAni = StartTask(CoCount());
    }

    private IEnumerator CoCount()
    {
        float passed = 0;
        // A time of zero or less skips the loop, and the target shows at once.
        while (passed <= eventTime_ && eventTime_ > 0)
        {
            passed += Clock.UnscaledDelta;
            currentValue_ = startValue_ + (endValue_ - startValue_) * Ease.Evaluate(aniType, passed / eventTime_);
            Show(currentValue_);
            yield return null;
        }
        // The last step can run past the time, so the exact target is set here.
        Show(currentValue_ = endValue_);
        CallBack?.Invoke();
    }

    private void Show(double value)
    {
        // Math.Round takes halves to the even number, so 2.5 shows as 2.
        if (text_ != null) text_!.text = ((long)Math.Round(value)).ToString(CultureInfo.InvariantCulture) + subString_;
    }
}
