/*
 * Shows a short notice by fading a canvas group. PlayEvent chooses icon and text, makes the group
 * transparent and starts Play, which fades in, waits and fades out, each for a third of playTime_.
 * A new event stops the running task first, so that two fades don't write the same alpha.
 */
using System.Collections;
using Host;
using Qel.Flags;
using static Kit;

/// <summary>A line with an icon that appears for a moment: something in the town has a reward.</summary>
public class uAlramMessage : UIBase, ILook
{
    [Ui] private QelText text_;
    [Set] private Sprite[] iconsprite_ = [Theme.Icon("cup"), Theme.Icon("scroll"), Theme.Icon("check")];
    [Ui] private Image icon_;
    [Ui] private CanvasGroup canvasGroup_;

    /// <summary>Seconds for appearing, staying and vanishing together.</summary>
    [Set] private float playTime_ = 1.5f;

    private eNavigationPoint pointType_ = eNavigationPoint.Max;
    private StepTask? running;

    // The message appears by fading, not by being switched on.
    protected override void OnCreated() => window_ = null!;
    public override void OnShowUI() { }
    public override void OnHideUI() { }

    public uAlramMessage() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Place(
                Row(Picture(out icon_, size: 44), Value(out text_).Grow())
                    .On("tooltip")
                    .Pad(16, 8)
                    .At(Alignment.UpperCenter, 0, -96, 460, 64)
            )
            .As(out canvasGroup_);

    public void PlayEvent(eNavigationPoint type)
    {
        pointType_ = type;
        // Other types keep the icon and text of the message before, and the fade still runs.
        if (type is eNavigationPoint.Achievement or eNavigationPoint.Quest or eNavigationPoint.DailyMission)
        {
            // One offset picks both the icon and the text number, so the three enum values must
            // follow each other in the order of iconsprite_.
            int which = type - eNavigationPoint.Achievement;
            icon_.Sprite = iconsprite_[which];
            text_.Content = (2012 + which).zorSystemString();
        }
        canvasGroup_.Alpha = 0;
        StopTask(running);
        running = StartTask(Play());
        RewardAlramPopup.Instance.Off();
    }

    private IEnumerator Play()
    {
        yield return PointEvent(false);
        yield return PointDelayEvent();
    }

    public IEnumerator PointEvent(bool isReturn)
    {
        float end = playTime_ / 3;
        // Begins one frame in: with steps of 0.125 s and an end of 0.5 s the alphas are 0.25, 0.5
        // and 0.75.
        for (float time = Clock.Delta; time < end; time += Clock.Delta)
        {
            canvasGroup_.Alpha = isReturn ? 1 - time / end : time / end;
            yield return null;
        }
        // The loop stops short of the end value, so it is set here.
        canvasGroup_.Alpha = isReturn ? 0 : 1;
        // Back to the value it had before any message.
        if (isReturn) pointType_ = eNavigationPoint.Max;
    }

    public IEnumerator PointDelayEvent()
    {
        yield return new WaitSeconds(playTime_ / 3);
        yield return PointEvent(true);
    }
}
