/*
 * Keeps the list of unclaimed war rewards and claims them one at a time. An answer with the list
 * refills it and, if asked to, claims its head; a granted claim hands out the goods, takes its
 * entries off the list and passes the reward on as an event.
 */
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

// Rewards wait until the player opens the war's screen. There each has a popup, and closing it claims the next.
public partial class GuildWar
{
    private List<GuildRewardInfo> listRewardInfo_ = [];

    public bool IsRemainNextGuildWarReward() => listRewardInfo_.Count > 0;

    /// <param name="isGetRequest">Whether the rewards are claimed as well.</param>
    public void RequestGuildWarRewardInfo(bool isGetRequest, Action<bool>? callback)
    {
        // Without a war nothing is asked, which counts as success and leaves the list as it was.
        if (warState_ == GuildWarStatusType.None) callback?.Invoke(true);
        else if (!IsLinked) callback?.Invoke(false);
        else Start(task => ProtocolLobby.RequestGuildWarRewardInfo(task, isGetRequest, callback));
    }

    public void ResponseGuildWarRewardInfo(GuildWarRewardInfoResp resp, bool isGetRequest)
    {
        // A refused claim keeps the old list, while a plain query replaces it whatever the result.
        if (!resp.Result && isGetRequest) return;
        listRewardInfo_ = [.. (resp.RewardInfoList ?? []).OrderByDescending(static reward => reward.RewardType)];
        Notification.BroadNotificationUpdate(eNotificationType.GuildWar_ExistReward);
        if (isGetRequest) RequestNextGuildWarReward();
    }

    public void RequestNextGuildWarReward()
    {
        if (listRewardInfo_ is [var next, ..]) RequestGuildWarReward(next.RewardType, next.RewardId, null);
    }

    public void RequestGuildWarReward(short rewardType, long rewardId, Action<bool>? callback) =>
        Start(task => ProtocolLobby.RequestGuildWarReward(task, rewardType, rewardId, callback));

    public void ResponseGuildWarReward(GuildWarRewardResp resp, short rewardType)
    {
        if (!resp.Result) return;
        ItemHelper.ProcessRewards(resp.Rewards, true);
        // Looked up before the removal, which would leave nothing to tell. All entries of this
        // type go, and go before the event, so a claim made in answer to it takes another type.
        var reward = listRewardInfo_.Find(waiting => waiting.RewardType == rewardType);
        listRewardInfo_.RemoveAll(waiting => waiting.RewardType == rewardType);
        Notification.BroadNotificationUpdate(eNotificationType.GuildWar_ExistReward);
        if (reward is not null) Events.War.WarRewardCame.Tell(reward);
    }
}
