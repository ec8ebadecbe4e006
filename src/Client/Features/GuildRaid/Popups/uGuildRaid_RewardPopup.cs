using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What the player has got for his part in the raid, and for its outcome.</summary>
[Template("uis/kor/lobby/guild_raid_reward_popup")]
public partial class uGuildRaid_RewardPopup : GuildPopup, ILook
{
    public class Param
    {
        public bool isSuccess;
        public GuildRaidRewardResp? rewardResp;
    }

    [Ui] private SceneObject successObj_, contributionObj_, outcomeObj_;
    [Ui] private QelText successTitle_, contributionItemName_, successItemName_;
    [Ui] private ItemRow contributionItemSlot_, successItemSlot_;
    private Param result = new();

    Box ILook.Look() => ResultSheet(Title(out successTitle_), OnClose, Row(
        Panel(Note("contribution"), Rewards(out contributionItemSlot_, 96), Label(out contributionItemName_))
            .Center()
            .Width(260)
            .As(out contributionObj_),
        Panel(Note("outcome"), Rewards(out successItemSlot_, 96), Label(out successItemName_))
            .Center()
            .Width(260)
            .As(out outcomeObj_)).Center().As(out successObj_));

    public override IEnumerator OnOpenUI(object? param)
    {
        result = param as Param ?? new();
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        SetRewardInfo();
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Reward, false);
    }

    public void SetRewardInfo()
    {
        successObj_.SetActive(result.rewardResp is not null);
        successTitle_.SetSystemString(result.isSuccess ? uGuildRaid_Contribution_Slot.WonText : uGuildRaid_Contribution_Slot.LostText);
        if (result.rewardResp is not { } paid)
        {
            QelDebug.Log("<color=yellow>GuildRaid - Win</color> reward resp is null!");
            return;
        }
        SetReward(contributionObj_, contributionItemSlot_, contributionItemName_, paid.ContribRewardId, paid.ContribRewardCount);
        SetReward(outcomeObj_, successItemSlot_, successItemName_, paid.WinLoseRewardId, paid.WinLoseRewardCount);
    }

    private static void SetReward(SceneObject place, ItemRow card, QelText itemName, int itemIndex, int count)
    {
        place.SetActive(itemIndex > 0);
        if (itemIndex < 1) return;
        card.ShowRewards((itemIndex, count));
        itemName.SetLevelString(ItemTable.GetData(itemIndex).ItemName);
    }
}
