/*
 * Shows the player's progress towards the next unclaimed mileage reward, with a button to the full
 * ladder, and provides the reward icon that the other mileage views reuse in larger sizes. Init
 * and the RefreshRewardMileage notice both lead to SetMileage, which takes its numbers from
 * MileageLadder, fills the bar and the reward, and sets the glints. Enabling only starts
 * listening, so Init has to be called to fill the view at first.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static GlintManager;
using static Kit;

/// <summary>The next step of the mileage, beside the offers.</summary>
public class uGachaShopMileage : Component, ILook
{
    private const int StepText = 1300458;

    [Ui] private UIProgressbar progressbar_;
    [Ui] private uGachaShopMileageReward reward_;
    [Ui] private Transform barEffectTrans_;
    [Ui] private QelText mileageValue_, mileageStep_;
    [Ui] private SceneObject rewardable_;

    private ZORGlint? barEffect_, defaultBarEffect_;

    public static bool IsEnableReward => MileageLadder.IsReached(MileageLadder.Claimed);

    Box ILook.Look() => Row(
        IconButton("list", OnMileageInfo),
        Column(
                Label(out mileageValue_),
                Gauge(out progressbar_).As(out barEffectTrans_),
                Note(out mileageStep_)
            )
            .Tight(),
        Widget(out reward_).WithDot(out rewardable_)).On("inset").Pad(8, 8);

    protected override void OnEnabled() => Listen<RefreshRewardMileage>(_ => SetMileage());

    protected override void OnDisabled()
    {
        ListenNoMore();
        // The glints return with the next SetMileage, not with enabling alone.
        ClearGlint(ref barEffect_);
        ClearGlint(ref defaultBarEffect_);
    }

    /// <summary>All kinds share one ladder.</summary>
    public void Init() => SetMileage();

    public void OnMileageInfo() => UIManager.OpenUI(eUIType.lobby_Mileage_Popup);

    private void SetMileage()
    {
        int step = MileageLadder.Claimed,
            need = MileageLadder.GetNeedMileageToNextStep(step);
        // Counted from the step before and held within this step. With steps at 100 and 250 and
        // one claimed, a mileage of 180 shows 80 / 150; a mileage of 400 shows 150 / 150, and the
        // surplus appears only after the claim.
        int collected = Math.Clamp(MileageLadder.Mileage - MileageLadder.StartOf(step), 0, need);
        progressbar_.Value = collected / (float)need;
        reward_.Init(step);
        string have = Utill.GetNumericString(collected), most = Utill.GetNumericString(need);
        mileageValue_.text = $"{Texts.Mileage.zorSystemString()}\n( <color=#FDC32A>{have}</color> / {most} )";
        mileageStep_.text = string.Format(StepText.zorSystemString(), step + 1);
        rewardable_.SetActive(IsEnableReward);
        SetMileageEvent();
    }

    /// <summary>
    /// The two glints are independent and may shine together: one for a reward that waits, one for
    /// a running mileage event. The event's time is checked only when SetMileage runs.
    /// </summary>
    private void SetMileageEvent()
    {
        bool isEvent = Qel.Logics.Event.IsValidEventTime(
            Qel.Logics.Event.instance.GetEventInfo(EventData.MileageEvent, true),
            TimeHelper.GetUtcNow()
        );
        barEffectTrans_.Shine(ref defaultBarEffect_, eEffectTag.GachaDefaultBar, IsEnableReward);
        barEffectTrans_.Shine(ref barEffect_, eEffectTag.GachaMileageBar, isEvent);
    }
}

/// <summary>The reward of a step, which sparkles while it waits to be claimed.</summary>
public class uGachaShopMileageReward : QelUIScenelet, ILook
{
    [Ui] private Transform iconTransform_;

    private uItemCard? itemCard_;
    private ZORGlint? effect_;

    /// <summary>
    /// Read while Look builds the layout, so an override must not depend on anything set later,
    /// such as in Init.
    /// </summary>
    protected virtual float Size => 64;

    Box ILook.Look() => Layers(Card(out iconTransform_, Size)).Size(Size);

    public void Init(int step)
    {
        var reward = MileageLadder.Rewards[step];
        if (itemCard_ == null) itemCard_ = uItemCard.CreateUI(iconTransform_, uItemCard.Size.Small);
        itemCard_!.ShowThing(reward.ItemTable!, reward.Count);
        // Assigned, not added: when a list gives this widget another step, the new handler
        // replaces the one that holds the old step.
        itemCard_!.onClick_ = () => MileageLadder.OnReward(step);
        // A reached step whose turn hasn't come doesn't sparkle, because tapping it wouldn't claim
        // it.
        iconTransform_.Shine(ref effect_, eEffectTag.GachaMileageBarStar, step == MileageLadder.Claimed && MileageLadder.IsReached(step));
    }

    protected override void OnDisabled() => ClearGlint(ref effect_);
}

/// <summary>A step's reward above the bar with all steps.</summary>
public class uGachaShopMileageStep : uGachaShopMileageReward
{
    protected override float Size => 84;
}

/// <summary>A step's reward in the list of all steps, where players look for it.</summary>
public class uGachaShopMileagePrize : uGachaShopMileageReward
{
    protected override float Size => 104;
}
