/*
 * Gives the time left until ranks are confirmed, negative once that has passed, and a rank's first
 * weekly reward, or zeros without a prize row.
 */
using Qel.Shared;

namespace Qel.Logics;

public partial class OccupyPvP
{
    public TimeSpan GetRemainRankConfirmTime() => SeasonRankConfirm - Now;

    public static void GetRewardInfo(int rank, out int rewardIndex, out int rewardCount) =>
        (rewardIndex, rewardCount) = DuelRules.PrizeOf(rank) is { } row ? (row.WeeklyReward1, row.WeeklyRewardNum1) : (0, 0);
}
