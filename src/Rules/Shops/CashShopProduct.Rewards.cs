/*
 * Decides from a product's statistic and type whether a step may be collected, and reads the
 * uncollected steps from comma-separated text. Nothing here changes the statistic.
 */
namespace Qel.Shared;

/// <summary>What a bought package pays out.</summary>
public partial class CashShopProduct
{
    public int GetRewardCount(DateTime time) => Stat is not null && Stat.IsInCycle(time) ? Stat.RewardCount : 0;

    /// <summary>The steps that haven't been collected.</summary>
    public IEnumerable<int> GetUnrewared()
    {
        int number = 0;
        // The added comma closes the last entry: "3,12" gives 3, then 12. Empty and zero entries
        // are dropped.
        foreach (char c in (Stat?.Unrewarded ?? "") + ',')
        {
            if (char.IsAsciiDigit(c)) number = number * 10 + (c - '0');
            else if (c == ',')
            {
                if (number > 0) yield return number;
                number = 0;
            }
        }
    }

    public bool CanReward(DateTime time, int step, ICashShopRewardCondition? condition) => CanReward(time, step, false, condition);

    /// <summary>A free package pays out without having been bought.</summary>
    public bool CanReward(DateTime time, int step, bool free, ICashShopRewardCondition? condition)
    {
        // The cap on rewards holds for free packages too.
        if (!free && BuyCount <= 0 || RewardCount >= MaxRewardCount) return false;
        // For Flat_14Day, a difference of 2 allows a third reward but not a fourth. A step or pass
        // without a condition is refused.
        return PackageItemType switch
        {
            PackageItemType.Flat_14Day => RewardCount < time.GetShopResetCompare(CycleStartTime) + 1,
            PackageItemType.StageStep or PackageItemType.Pass => condition?.IsReward(this, time, step) == true,
            _ => true,
        };
    }
}
