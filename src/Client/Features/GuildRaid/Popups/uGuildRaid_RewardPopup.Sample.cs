/*
 * Shows the reward popup as after a won raid. Run comes first, because MaxHP is read from the raid
 * it sets up.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uGuildRaid_RewardPopup : ISample
{
    object ISample.Parameter()
    {
        SampleGuildRaid.Run();
        GuildRaid.instance.SetCurrentDamageStack(GuildRaid.instance.MaxHP);
        return new Param
        {
            isSuccess = true,
            rewardResp = new()
            {
                ContribRewardId = ItemCode.GuildCoin,
                ContribRewardCount = 150,
                WinLoseRewardId = ItemCode.Dia,
                WinLoseRewardCount = 60,
            },
        };
    }
}
