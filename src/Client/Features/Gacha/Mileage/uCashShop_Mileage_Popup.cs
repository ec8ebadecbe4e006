/*
 * Shows the whole mileage ladder as a row of step slots over one bar, with the next unclaimed
 * reward in detail below. Init reads steps, mileage and claimed count from MileageLadder and
 * redraws everything; it runs when the window opens and on RefreshRewardMileage. OnClaim goes
 * through MileageLadder.OnReward, whose callback sends that same notice after a claim, so the
 * window moves on to the next step without further code here.
 */
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The whole ladder of the mileage along one bar, and the next reward in detail.</summary>
[Template("uis/kor/lobby/cashshop_mileage_popup"), Window(eUIType.lobby_Mileage_Popup)]
public class uCashShop_Mileage_Popup : UIBase, ILook
{
    private const int FirstStepText = 9999511, NamedSteps = 3, StepText = 9999518, RewardTitle = 1300052;
    private const float PrizeWidth = 500, PrizeHeight = 236, CardSize = 64;

    [Ui] private QelText step_, mileage_, rewardTitle_, rewardName_, rewardDetailDesc_;
    [Ui] private Transform iconTrans_, rewardParents_;
    [Ui] private Showcase stage_;
    [Ui] private Image prize_, hall_;
    [Ui] private UIProgressbar progressBar_;
    [Ui] private SceneObject claim_;

    private readonly List<uCashShop_Mileage_Popup_RewardSlot> rewardSlotList_ = [];
    private uItemCard? itemSlot_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(Texts.Mileage), OnClose,
        Row(Heading(out step_), Space(), Picture("star"), Heading(out mileage_)),
        Panel(Row().Flush().Height(uCashShop_Mileage_Popup_RewardSlot.Height).As(out rewardParents_), Gauge(out progressBar_)).Flush(),
        Row(
                Showcase
                    .Build(out stage_, out prize_, out hall_)
                    .Width(PrizeWidth)
                    .Height(PrizeHeight)
                    .OnClick(OnTooltip)
                    .Over(Card(out iconTrans_, CardSize), Alignment.UpperLeft, inset: 8),
                Column(
                        Label(out rewardTitle_).Tint(Theme.Muted).Center(),
                        Title(out rewardName_).Sized(36f).Center(),
                        Space(),
                        Paragraph(out rewardDetailDesc_).Sized(Letters.Large).Center(),
                        Space(),
                        Row(Button(OnClaim, Texts.Claim).Main().Height(68).Grow().As(out claim_))
                    )
                    .Tight()
                    .On("inset")
                    .Pad(24, 18)
                    .Grow()
            )
            .Loose(),
        Label("hint").Center());

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Listening begins with each showing and ends in OnHideUI, so a hidden window doesn't
        // redraw and handlers don't pile up.
        Listen<RefreshRewardMileage>(_ => Init());
        Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
    /// <summary>
    /// MileageLadder.OnReward checks again whether the step is reached, and shows the reward's
    /// tooltip if it isn't.
    /// </summary>
    public void OnClaim() => MileageLadder.OnReward(MileageLadder.Claimed);
    public void OnTooltip() => ItemHelper.OnItemTooltip(MileageLadder.Rewards[MileageLadder.Claimed].ItemTable!.Index, false);

    /// <summary>The marks stand in the middle of their places: the first is half a place from the bar's start.</summary>
    /// <param name="way">From the mark before to the next one.</param>
    private static float ShareOf(int next, float way) =>
        (next == 0 ? way / 2 : Math.Min(next - 0.5f + way, MileageLadder.Steps.Count)) / MileageLadder.Steps.Count;

    private void Init()
    {
        var (steps, mileage, claimed) = (MileageLadder.Steps, MileageLadder.Mileage, MileageLadder.Claimed);
        // Runs before anything else uses rewardSlotList_, because the slot at the claimed index is
        // needed below. Later calls fill the same slots anew.
        for (int i = 0; i < MileageLadder.Rewards.Count; i++) rewardSlotList_.Pooled(i, rewardParents_).Init(i);
        // Counts the passed steps, which gives the index of the one being climbed as long as Steps
        // ascends. A mileage exactly on a step still belongs to that step with a way of 1, which
        // is the same point on the bar as a way of 0 to the next. Beyond the last step the index
        // stays on the last.
        int under = Math.Min(steps.Count(need => mileage > need), steps.Count - 1);
        // With 10 steps, half way to the step at index 3 gives (3 - 0.5 + 0.5) / 10 = 0.3, and
        // reaching the last gives 9.5 / 10 = 0.95. More mileage than that fills the remaining half
        // place, and ShareOf stops it at 1. The cast to float keeps the division from dropping the
        // fraction.
        progressBar_.Value = ShareOf(
            under,
            (mileage - MileageLadder.StartOf(under)) / (float)MileageLadder.GetNeedMileageToNextStep(under)
        );
        mileage_.text = Utill.GetNumericString(mileage);

        var next = MileageLadder.Rewards[claimed];
        rewardSlotList_[claimed].ShowLarge(next.ItemTable!.Index, next.Count, prize_);
        // Created once and then only refilled, since Init runs again after each claim.
        if (itemSlot_ == null) itemSlot_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
        itemSlot_!.ShowThing(next.ItemTable, next.Count, seal: true);
        itemSlot_!.onClick_ = OnTooltip;
        Looks.ShowPlace(hall_, "hall_tales", Looks.Undimmed, PictureKinds.BlurredLandmark);
        stage_.Show(Staging.Top, Showcase.Royal, [next.ItemTable.Index]);
        claim_.SetActive(MileageLadder.IsReached(claimed));
        // The first three steps have texts of their own, so claimed 2 takes 9999513. From claimed
        // 3 on, one shared text gets the number put in, starting with 4.
        step_.text =
            claimed < NamedSteps ? (FirstStepText + claimed).zorSystemString() : string.Format(StepText.zorSystemString(), claimed + 1);
        rewardTitle_.text = string.Format(RewardTitle.zorSystemString(), claimed + 1);
        rewardName_.SetLevelString(next.ItemTable.ItemName);
        rewardDetailDesc_.SetLevelString(next.ItemTable.ItemDesc);
    }
}

[Template("uis/kor/lobby/cashshop_mileage_popup_rewardslot")]
public class uCashShop_Mileage_Popup_RewardSlot : QelUIScenelet, ILook
{
    public const float Height = 132;

    [Ui] private uGachaShopMileageStep reward_;
    [Ui] private QelText needCount_;
    [Ui] private Image notch_;
    [Ui] private SceneObject complete_, rewardable_, ready_, last_;

    Box ILook.Look() => Column(
        Row(
                Widget(out reward_)
                    .WithDot(out rewardable_)
                    .Over(ShopLooks.Stamp("check").As(out complete_))
                    .Over(Picture("crown", 30).As(out last_).Hidden(), Alignment.UpperLeft, inset: -9)
            )
            .Center(),
        Layers(Row(new Box("ready").On("ready").Width(54).Height(26)).Center().As(out ready_), Value(out needCount_).Center()).Height(26),
        Row(new Box("notch").Width(4).Height(12).As(out notch_)).Center()).Tight().Center().Width(90);

    /// <summary>
    /// Reached and claimed are separate: with 2 claimed and the steps up to index 4 reached, 0 and
    /// 1 get the stamp, and 2, 3 and 4 show as ready.
    /// </summary>
    public void Init(int index)
    {
        bool reached = MileageLadder.IsReached(index);
        reward_.Init(index);
        // The total mileage at which the step is reached, not the distance from the step before.
        needCount_.text = Utill.GetNumericString(MileageLadder.Steps[index]);
        notch_.Color = reached ? Theme.Gold : Theme.Muted;
        bool isClaimed = index < MileageLadder.Claimed, isReady = reached && !isClaimed;
        needCount_.Color = isReady ? Theme.Brown : isClaimed ? Theme.Muted : Theme.Cream;
        ready_.SetActive(isReady);
        complete_.SetActive(isClaimed);
        last_.SetActive(index == MileageLadder.Steps.Count - 1);
        // Steps are claimed in order, so of several ready ones only the next carries the dot.
        rewardable_.SetActive(reached && index == MileageLadder.Claimed);
    }
}
