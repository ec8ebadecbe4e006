using Host;
using Qel.Events.War;
using Qel.Logics;
using Qel.Shared;

/// <summary>Hears, from the game's start on, what the guild war has brought the player, and shows it, one reward after the other.</summary>
public sealed class WarNews : Component
{
    protected override void OnCreated() => Listen<WarRewardCame>(static news =>
    {
        if (news.reward is not { } reward) return;
        if (WarRules.PeriodOf(reward.RewardType) != PvPRewardTimeType.Daily) Open(reward);
        else GuildWar.GetGuildWarSeasonLog(() => GuildWar.GetGuildWarSeasonUserLogList(() => Open(reward)));
    });

    private static void Open(GuildRewardInfo reward) =>
        WarWindows.Open<uPVPRewardPopup>(eUIType.lobby_PVPRewardPopup, popup => Present(popup, reward));

    /// <summary>None when the player has fought it for another guild than his present one.</summary>
    private static GuildWarSeasonLog? RoundOf(GuildRewardInfo reward) =>
        GuildWar.MyGuildWarUserRecordLogs.Find(own => own.LastGameTime <= reward.RegTime) is { } own && own.GuildId == GuildWar.MyGuildId
            ? GuildWar.MyGuildSeasonHistory.Find(round => round.LastGameTime == own.LastGameTime)
            : null;

    private static void Present(uPVPRewardPopup popup, GuildRewardInfo reward)
    {
        var war = GuildWar.instance;
        switch (WarRules.PeriodOf(reward.RewardType))
        {
            case PvPRewardTimeType.Season: popup.Init_GuildWar_Season(reward.Rank, reward.Score); break;
            case PvPRewardTimeType.Weekly: popup.Init_GuildWar_Weekly(reward.Score, reward.Rank); break;
            case PvPRewardTimeType.Daily:
                popup.Init_GuildWar_Daily(reward.ValueT, reward.Score, reward.ValueU, war.MyGuildRank);
                popup.ShowRound(RoundOf(reward));
                break;
        }
        popup.SetCallbackAfterClose(war.IsRemainNextGuildWarReward() ? war.RequestNextGuildWarReward : null);
    }
}
