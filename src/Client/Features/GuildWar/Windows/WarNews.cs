using Host;
using Qel.Events.War;
using Qel.Logics;
using Qel.Shared;

/// <summary>Hears, from the game's start on, what the guild war has brought the player, and shows it, one reward after the other.</summary>
public sealed class WarNews : Component
{
    protected override void OnCreated() => Listen<WarRewardCame>(static news =>
    {
        if (news.reward is { } reward) WarWindows.Open<uPVPRewardPopup>(eUIType.lobby_PVPRewardPopup, popup => Present(popup, reward));
    });

    private static void Present(uPVPRewardPopup popup, GuildRewardInfo reward)
    {
        var war = GuildWar.instance;
        switch (WarRules.PeriodOf(reward.RewardType))
        {
            case PvPRewardTimeType.Season: popup.Init_GuildWar_Season(reward.Rank, reward.Score); break;
            case PvPRewardTimeType.Weekly: popup.Init_GuildWar_Weekly(reward.Score, reward.Rank); break;
            case PvPRewardTimeType.Daily: popup.Init_GuildWar_Daily(reward.ValueT, reward.Score, reward.ValueU, war.MyGuildRank); break;
        }
        popup.SetCallbackAfterClose(war.IsRemainNextGuildWarReward() ? war.RequestNextGuildWarReward : null);
    }
}
