/*
 * Keeps war rewards for a player until he claims them, in the Rewards list of his GuildWarPlayer.
 * Promise adds a reward and gives it the id by which Claim later finds it. Both look up the prize
 * through PrizeOf, so the list holds only type, rank and score, not the items.
 */
using Qel.Shared;

namespace Server.Features;

/// <summary>Rewards of the war wait until their player claims them, also after he has changed his guild.</summary>
internal sealed class WarRewards : Feature
{
    protected override void Open()
    {
        On<GuildWarRewardInfoReq>(static (player, _) => new GuildWarRewardInfoResp { RewardInfoList = player.Own<GuildWarPlayer>().Rewards });
        On<GuildWarRewardReq>(Claim);
    }

    /// <summary>The client claims one of each type, so an older one that still waits comes by mail.</summary>
    public static void Promise(Player player, GuildRewardInfo reward)
    {
        // Sample players never claim, and a reward without a prize row would have nothing to give,
        // so neither gets into the list.
        if (player.IsSample || PrizeOf(reward) is null) return;
        var waiting = player.Own<GuildWarPlayer>().Rewards;
        // The older reward is paid by mail before the next step removes it; the other way round
        // its prize would be lost.
        if (waiting.Find(older => older.RewardType == reward.RewardType) is { } unclaimed && PrizeOf(unclaimed) is { } row)
            foreach (var (item, count) in PrizeRules.RewardsOf(row)) player.SendMail(MailType.GuildWarReward, new Prize(item, count));
        waiting.RemoveAll(older => older.RewardType == reward.RewardType);
        (reward.RewardId, reward.RegTime) = (player.Realm.NextId("war reward"), player.Realm.Now);
        waiting.Add(reward);
    }

    /// <summary>
    /// The daily prize depends on ValueT, the weekly one on the rank alone, and every other type on
    /// score and rank together.
    /// </summary>
    private static PvPPrizeTable? PrizeOf(GuildRewardInfo reward) => reward.RewardType switch
    {
        GuildRewardType.GuildWarDaily => WarRules.RoundPrize(reward.ValueT),
        GuildRewardType.GuildWarWeekly => PrizeRules.ByRank(PvPContentsType.GuildWar, reward.Rank, PvPRewardTimeType.Weekly),
        _ => PrizeRules.ByScore(PvPContentsType.GuildWar, reward.Score, reward.Rank, PvPRewardTimeType.Season),
    };

    private static GuildWarRewardResp Claim(Player player, GuildWarRewardReq request)
    {
        var waiting = player.Own<GuildWarPlayer>().Rewards;
        // An id that isn't waiting is refused, so a second claim of the same reward finds nothing.
        var reward = waiting.Find(one => one.RewardId == request.RewardId) ?? throw Refuse(ResultCode.NotFoundKey);
        waiting.RemoveAll(one => one.RewardId == request.RewardId);
        int reason = reward.RewardType switch
        {
            GuildRewardType.GuildWarDaily => Reason.GuildWarDailyReward,
            GuildRewardType.GuildWarWeekly => Reason.GuildWarWeeklyReward,
            _ => Reason.GuildWarSeasonReward,
        };
        return new() { Rewards = player.GrantSeasonPrize(PrizeOf(reward) ?? throw Refuse(ResultCode.NotFoundKey), reason) };
    }
}
