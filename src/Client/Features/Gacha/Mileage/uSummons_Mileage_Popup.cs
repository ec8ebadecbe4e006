using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The steps of the mileage as a list.</summary>
[Template("uis/kor/lobby/summons_mileage_popup")]
public class uSummons_Mileage_Popup : UIBase, ILook
{
    [Ui] private InfiniteScroll<uSummons_Mileage_RewardListSlot> rewardList_;

    Box ILook.Look() => Popup(PopupSize.Medium, Title(Texts.Mileage), OnClose, ListOf(out rewardList_));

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
public class uSummons_Mileage_RewardListSlot : QelUIScenelet, ILook
{
    [Ui] private QelText step_, mileage_, rewardName_;
    [Ui] private uGachaShopMileageReward reward_;
    [Ui] private SceneObject claimed_;

    Box ILook.Look() =>
        Strip(
                Heading(out step_).Center().Width(50),
                Widget(out reward_).Over(ShopLooks.Stamp("check").As(out claimed_)),
                Label(out rewardName_).Grow(),
                Picture("star", 30),
                Value(out mileage_)
            )
            .Height(84);

    public void Init(int index)
    {
        (step_.text, mileage_.text) = ($"{index + 1}", Utill.GetNumericString(MileageLadder.GetNeedMileageToNextStep(index)));
        rewardName_.SetLevelString(MileageLadder.Rewards[index].ItemTable!.ItemName);
        reward_.Init(index);
        bool isClaimed = index < MileageLadder.Claimed;
        claimed_.SetActive(isClaimed);
        step_.Color = rewardName_.Color = mileage_.Color = isClaimed ? Theme.Muted : Theme.Cream;
    }
}
