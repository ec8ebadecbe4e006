using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The steps of the mileage, each with what it brings and how much it needs.</summary>
[Template("uis/kor/lobby/summons_mileage_popup")]
public class uSummons_Mileage_Popup : UIBase, ILook
{
    [Ui] private InfiniteScroll<uSummons_Mileage_RewardListSlot> rewardList_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(Texts.Mileage), OnClose, ListOf(out rewardList_));

    public override IEnumerator OnCreateUI(object? param) => rewardList_.SetupAsync(static (index, slot) => slot.Init(index));

    public override void OnShowUI()
    {
        base.OnShowUI();
        rewardList_.SetScrollSize(MileageLadder.Rewards.Count, false);
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);
}

[Template("uis/kor/lobby/summons_mileage_rewardlistslot")]
public class uSummons_Mileage_RewardListSlot : QelUIScenelet, ILook, IFillsLines
{
    [Ui] private QelText step_, mileage_, rewardName_;
    [Ui] private uGachaShopMileagePrize reward_;
    [Ui] private SceneObject claimed_, best_, ready_;
    [Ui] private UIProgressbar progress_;

    Box ILook.Look() =>
        Plate(
                Label(out rewardName_).Center().Height(26),
                Layers(
                        Place(ShopLooks.Rays(210, 0.75f)).As(out RectMask _).As(out best_),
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
                Row(Picture("star", 22), Value(out mileage_)).Tight().Center().Height(24),
                Gauge(out progress_).Height(20)
            )
            .Pad(10, 10)
            .Width(172)
            .Height(226)
            .Over(new Box("ready") { FillsWidth = true, FillsHeight = true }.On("selected").As(out ready_).Hidden(), inset: -3);

    public void Init(int index)
    {
        step_.text = $"{index + 1}";
        int need = MileageLadder.GetNeedMileageToNextStep(index);
        int collected = Math.Clamp(MileageLadder.Mileage - MileageLadder.StartOf(index), 0, need);
        (mileage_.text, progress_.Value) = ($"{collected} / {need}", collected / (float)need);
        rewardName_.SetLevelString(MileageLadder.Rewards[index].ItemTable!.ItemName);
        reward_.Init(index);
        best_.SetActive(index == MileageLadder.Rewards.Count - 1);
        bool isClaimed = index < MileageLadder.Claimed;
        claimed_.SetActive(isClaimed);
        ready_.SetActive(!isClaimed && MileageLadder.IsReached(index));
        rewardName_.Color = mileage_.Color = isClaimed ? Theme.Muted : Theme.Cream;
    }
}
