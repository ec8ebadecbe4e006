using System.Collections;
using Host;
using Qel.Flags;

/// <summary>A line with an icon that appears for a moment: something in the town has a reward.</summary>
public class uAlramMessage : UIBase
{
    [Ui] private QelText text_;
    [Set] private Sprite[] iconsprite_ = [Theme.Icon("achievement"), Theme.Icon("quest"), Theme.Icon("mission")];
    [Ui] private Image icon_;
    [Ui] private CanvasGroup canvasGroup_;

    /// <summary>Seconds for appearing, staying and vanishing together.</summary>
    [Set] private float playTime_ = 1.5f;

    private eNavigationPoint pointType_ = eNavigationPoint.Max;

    // It is seen by its own fading, not by being switched on and off.
    public override void OnShowUI() { }
    public override void OnHideUI() { }

    public void PlayEvent(eNavigationPoint type)
    {
        pointType_ = type;
        if (type is eNavigationPoint.Achievement or eNavigationPoint.Quest or eNavigationPoint.DailyMission)
        {
            int which = type - eNavigationPoint.Achievement;
            icon_.Sprite = iconsprite_[which];
            text_.Content = (2012 + which).zorSystemString();
        }
        canvasGroup_.Alpha = 0;
        StartTask(PointEvent(false));
        RewardAlramPopup.Instance.Off();
    }

    public IEnumerator PointEvent(bool isReturn)
    {
        float time = 0, end = playTime_ / 3;
        do
        {
            if (time > 0) yield return null;
            time += Clock.Delta;
            float shown = Math.Clamp(time / end, 0, 1);
            canvasGroup_.Alpha = isReturn ? 1 - shown : shown;
        }
        while (time < end);
        if (isReturn) pointType_ = eNavigationPoint.Max;
        else StartTask(PointDelayEvent());
    }

    public IEnumerator PointDelayEvent()
    {
        yield return new WaitSeconds(playTime_ / 3);
        StartTask(PointEvent(true));
    }
}
