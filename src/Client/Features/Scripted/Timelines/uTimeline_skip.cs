using Host;
using Qel.Shared;
using Rendering;

/// <summary>A click on a cut-scene or a film offers for a moment to skip it.</summary>
public abstract class SkipOffer : UIBase
{
    private const float OfferTime = 5;

    [Ui] protected SceneObject background_;

    private float offeredFor;

    private SceneObject objButtonSkip => Looks.ButtonOf(window_, nameof(OnClick)).SceneObject;

    protected virtual bool IsSkippable => true;

    [Click(nameof(background_))]
    public void OnBGClick()
    {
        if (objButtonSkip.ActiveSelf || !IsSkippable) return;
        offeredFor = OfferTime;
        objButtonSkip.SetActive(true);
    }

    [Click]
    public void OnClick() => Skip();

    public override eUIBackProcess OnProcessBackButton()
    {
        OnBGClick();
        return eUIBackProcess.done;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        objButtonSkip.SetActive(false);
    }

    protected abstract void Skip();

    protected override void OnFrame()
    {
        if (offeredFor > 0 && (offeredFor -= Clock.Delta) <= 0) objButtonSkip.SetActive(false);
    }

    protected void DesignOffer(Color ground)
    {
        background_.Cover(window_, ground).Transform.SetAsFirstSibling();
        objButtonSkip.Put(window_, Alignment.UpperRight, -24, -20, 140, 50);
    }
}

[Template("uis/kor/common/timeline_skip", Frame.Bare)]
public class uTimeline_skip : SkipOffer, IDesigned, ISample
{
    private const float RaidFade = 0.8f;

    public uTimeline_skip() => layer_ = eUILayer.layer_popup;

    void IDesigned.Design() => DesignOffer(Color.Clear);
    void ISample.Fill() => OnBGClick();

    protected override void Skip()
    {
        var kind = Qel.Logics.Dungeon.instance.BattleDungeonType;
        if (kind is DungeonType.Raid or DungeonType.Intro) RenderManager.EnableFadeInOut(RaidFade, Inverse: true, Color.Black, isRemain: false);
        QelNotify.TimeLineSkipEvent.SkipTimeline();
    }
}
