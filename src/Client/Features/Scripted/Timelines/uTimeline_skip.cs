using Host;
using Qel.Shared;
using Rendering;
using static Kit;

/// <summary>A click on a cut-scene or a film offers for a moment to skip it.</summary>
public abstract class SkipOffer : UIBase
{
    private const float OfferTime = 5;

    [Ui] protected SceneObject background_;

    private float offeredFor;

    [Ui] private SceneObject objButtonSkip;

    protected virtual bool IsSkippable => true;

    public void OnBGClick()
    {
        if (objButtonSkip.ActiveSelf || !IsSkippable) return;
        offeredFor = OfferTime;
        objButtonSkip.SetActive(true);
    }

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

    /// <param name="picture">What lies between the ground and the button.</param>
    private protected Box Offer(Color ground, Box? picture = null) =>
        Place(
            Cover(OnBGClick).Tint(ground).As(out background_).Inside(),
            picture,
            Button(OnClick).As(out objButtonSkip).At(Alignment.UpperRight, -24, -20, 140, 50)
        );
}

[Template("uis/kor/common/timeline_skip"), Window(eUIType.Timeline_Skip)]
public partial class uTimeline_skip : SkipOffer, ILook
{
    private const float RaidFade = 0.8f;

    public uTimeline_skip() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Offer(Color.Clear);

    protected override void Skip()
    {
        var kind = Qel.Logics.Dungeon.instance.BattleDungeonType;
        if (kind is DungeonType.Raid or DungeonType.Intro)
            RenderManager.EnableFadeInOut(RaidFade, Inverse: true, Color.Black, isRemain: false);
        QelNotify.TimeLineSkipEvent.SkipTimeline();
    }
}
