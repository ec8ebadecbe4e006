/*
 * Moves a label from one anchored position to another while its alpha changes, then switches the
 * label off. OnStart prepares the label on first use, stops a run still in progress and starts
 * CoMove, which advances once a frame. EndEvent closes a run, whether it came to its end or the
 * component was disabled.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>Shows a short text, as an amount that was gained, that moves and fades on its way.</summary>
public class uCountAnimation : Component
{
    [Set] public float playTime_ = 0.8f;
    [Set] public EaseType type_ = EaseType.OutQuad;
    [Set] public Vector2 startPos_;
    [Set] public Vector2 endPos_;
    [Set] public float startAlpha_ = 1;
    [Set] public float endAlpha_;

    private UIRect? rectTrans_;
    private QelText? text_;
    private StepTask? task_;
    private bool isInit_, backward_;

    public void Init()
    {
        text_ = this.GetOrAddComponent<QelText>();
        rectTrans_ = (UIRect)Transform;
        text_.Enabled = false;
    }

    /// <param name="backward">Moves from the end to the place where the text rests.</param>
    public void OnStart(string data, bool backward)
    {
        if (!SceneObject.ActiveInHierarchy) return;
        if (!isInit_)
        {
            Init();
            isInit_ = true;
            // Read once, before a run has moved the label, and put in place of the set value; a
            // later reading could catch it in mid-flight.
            startPos_ = rectTrans_!.AnchoredPosition;
        }
        backward_ = backward;
        text_!.Enabled = true;
        text_.text = data;
        task_?.Stop();
        task_ = StartTask(CoMove());
    }

    public void EndEvent()
    {
        task_ = null;
        if (text_ != null) text_!.Enabled = false;
    }

    protected override void OnDisabled()
    {
        task_?.Stop();
        EndEvent();
    }

    private IEnumerator CoMove()
    {
        // Backward swaps only the places; the alpha still goes from startAlpha_ to endAlpha_.
        var (from, to) = backward_ ? (endPos_, startPos_) : (startPos_, endPos_);
        for (float left = playTime_; left > 0;)
        {
            left -= QelTime.DeltaTime;
            // With 0.8 to play and 0.6 left, the progress before easing is 0.25.
            float t = Ease.Evaluate(type_, MathF.Max((playTime_ - left) / playTime_, 0));
            rectTrans_!.AnchoredPosition = from + (to - from) * t;
            text_!.Alpha = startAlpha_ + (endAlpha_ - startAlpha_) * t;
            yield return null;
        }
        rectTrans_!.AnchoredPosition = to;
        text_!.Alpha = endAlpha_;
        EndEvent();
    }
}
