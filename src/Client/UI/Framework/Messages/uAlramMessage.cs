using System.Collections;
using Host;
using Qel.Flags;

/// <summary>A line with an icon that appears for a moment: something in the town has a reward.</summary>
public class uAlramMessage : UIBase, IDesigned
{
    [Ui] private QelText text_;
    [Set] private Sprite[] iconsprite_ = [Theme.Icon("cup"), Theme.Icon("scroll"), Theme.Icon("check")];
    [Ui] private Image icon_;
    [Ui] private CanvasGroup canvasGroup_;

    /// <summary>Seconds for appearing, staying and vanishing together.</summary>
    [Set] private float playTime_ = 1.5f;

    private eNavigationPoint pointType_ = eNavigationPoint.Max;
    private StepTask? running;

    // It is seen by its own fading, not by being switched on and off.
    public override void OnShowUI() { }
    public override void OnHideUI() { }

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        SceneObject.Rect.Fill();
        var plate = Looks.Plate(window_, "plate", "tooltip");
        plate.Put(window_, Alignment.UpperCenter, 0, -96, 460, 64);
        icon_.Put(plate, Alignment.MiddleLeft, 14, 0, 44, 44);
        Looks.Show(icon_, null);
        text_.Fill(plate, 70, 8, 24, 8);
        Looks.Write(text_, TextRole.Label, 19, Alignment.MiddleLeft);
        // Without a part to switch, the window doesn't hide it.
        window_ = null!;
    }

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
        for (float time = Clock.Delta; time < end; time += Clock.Delta)
        {
            canvasGroup_.Alpha = isReturn ? 1 - time / end : time / end;
            yield return null;
        }
        canvasGroup_.Alpha = isReturn ? 0 : 1;
        if (isReturn) pointType_ = eNavigationPoint.Max;
    }

    public IEnumerator PointDelayEvent()
    {
        yield return new WaitSeconds(playTime_ / 3);
        yield return PointEvent(true);
    }
}
