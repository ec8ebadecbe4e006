/*
 * Lists the steps of the mileage ladder in a scroll, beside a host figure, and lets the player
 * claim from the list. The window gives the scroll a fill function once, at creation, and the
 * number of rewards at each showing; the scroll then calls Init of a slot with the index to show.
 * A claim ends in RefreshRewardMileage, which refreshes the list. Slots are filled again for other
 * indexes, so Init has to set every part that differs between steps.
 */
using System.Collections;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The steps of the mileage, each with what it brings and how much it needs.</summary>
[Template("uis/kor/lobby/summons_mileage_popup"), Window(eUIType.lobby_Summons_Reward_Popup)]
public class uSummons_Mileage_Popup : UIBase, ILook
{
    private const float HostWidth = 280;

    [Ui] private InfiniteScroll<uSummons_Mileage_RewardListSlot> rewardList_;

    [Ui] private FestivalHost host_;

    Box ILook.Look() => Popup(PopupSize.Full, Title("uGachaShop.OnDetailRewardPopup"), OnClose,
        Row(Widget(out host_).Width(HostWidth), ListOf(out rewardList_).WithoutTray()).Pad(8, 6).BeforePlace(EventScenes.Summoner.Place));

    /// <summary>
    /// The scroll learns here how to fill a slot, before OnShowUI gives it a size.
    /// </summary>
    public override IEnumerator OnCreateUI(object? param) => rewardList_.SetupAsync(static (index, slot) => slot.Init(index));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<RefreshRewardMileage>(_ => rewardList_.Refresh());
        host_.Show(EventScenes.Summoner with { Pose = "hosting", Carries = "tickets" });
        // Set at each showing, so the list follows the current number of rewards.
        rewardList_.SetScrollSize(MileageLadder.Rewards.Count, false);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}

[Template("uis/kor/lobby/summons_mileage_rewardlistslot")]
public class uSummons_Mileage_RewardListSlot : QelUIScenelet, ILook, IFillsLines
{
    [Ui] private QelText step_, mileage_, reached_, rewardName_;
    [Ui] private uGachaShopMileagePrize reward_;
    [Ui] private SceneObject claimed_, best_, ready_, ground_, way_;
    [Ui] private UIProgressbar progress_;

    /// <summary>
    /// The index from the last Init; the tap handler needs it because a slot isn't tied to one
    /// step.
    /// </summary>
    private int number_;

    private const int NotYetText = 1667;

    /// <summary>Free room around a step.</summary>
    private const float Aside = 8, Above = 5;

    Box ILook.Look() => Column(Step().Grow()).Pad(Aside, Above).Width(150).Height(246);

    private Box Step() =>
        Plate(
                Row(Label(out rewardName_).Sized(14f).Center().Grow()).Pad(6, 0).Height(40),
                Layers(
                        Place(ShopLooks.Rays(190, 0.9f)).As(out best_),
                        Row(
                            Widget(out reward_)
                                .Over(ShopLooks.Stamp("check").As(out claimed_))
                                .Over(
                                    Row(Value(out step_).Tint(Theme.Brown)).On("ready").Center().Size(32),
                                    Alignment.UpperLeft,
                                    inset: -12
                                )
                        )
                        .Center()
                    )
                    .Grow(),
                Layers(
                        Column(Row(Picture("star", 22), Value(out mileage_)).Tight().Center().Height(24), Gauge(out progress_).Height(20))
                            .Tight()
                            .As(out way_),
                        Column(
                                Heading(Texts.Claim).Tint(Theme.Brown).Center(),
                                Row(Picture("star", 16), Label(out reached_).Sized(Letters.Small).Tint(Theme.Brown)).Tight().Center()
                            )
                            .Flush()
                            .Aligned(Alignment.MiddleCenter)
                            .On("ready")
                            .As(out ready_)
                            .Hidden()
                    )
                    .Height(48)
            )
            .Pad(10, 12)
            .As(out ground_)
            .OnClick(OnReward);

    /// <summary>
    /// Answers a tap on the slot's ground. With 2 claimed and 4 reached, a tap on index 4 says that
    /// its turn hasn't come, index 2 is claimed, and index 1 or an unreached step shows its
    /// tooltip. The reward's own card calls MileageLadder.OnReward directly and so doesn't give the
    /// note.
    /// </summary>
    public void OnReward()
    {
        if (number_ > MileageLadder.Claimed && MileageLadder.IsReached(number_)) Dialog.Note(NotYetText);
        else MileageLadder.OnReward(number_);
    }

    public void Init(int index)
    {
        number_ = index;
        step_.text = $"{index + 1}";
        int need = MileageLadder.GetNeedMileageToNextStep(index);
        // Only mileage inside this step counts. For a step from 250 to 500, a mileage of 300 gives
        // 50 of 250, one of 200 gives 0, and one of 600 gives the full 250.
        int collected = Math.Clamp(MileageLadder.Mileage - MileageLadder.StartOf(index), 0, need);
        progress_.Value = collected / (float)need;
        rewardName_.SetLevelString(MileageLadder.Rewards[index].ItemTable!.ItemName);
        reward_.Init(index);
        best_.SetActive(index == MileageLadder.Rewards.Count - 1);
        bool isClaimed = index < MileageLadder.Claimed;
        claimed_.SetActive(isClaimed);
        string whole = Utill.GetNumericString(need);
        reached_.text = whole;
        // A claimed step tells only its size, for its progress is done.
        mileage_.text = isClaimed ? whole : $"{Utill.GetNumericString(collected)} / {whole}";
        // Several steps can be ready at once, even those that must wait for an earlier claim.
        bool isReady = !isClaimed && MileageLadder.IsReached(index);
        ready_.SetActive(isReady);
        // Only what is still ahead has a way to go.
        way_.SetActive(!isReady);
        // mileage_ and the bar share way_, which stays on for a claimed step to show the number,
        // so the bar has to be hidden by itself.
        progress_.SceneObject.SetActive(!isClaimed);
        Looks.Panel(ground_, isReady ? "casket-due" : "casket");
        (rewardName_.Color, mileage_.Color) = isClaimed ? (Parchment.Faded, Theme.Muted) : (Parchment.Ink, Theme.Cream);
    }
}
