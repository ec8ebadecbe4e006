namespace Qel.Shared;

/// <summary>Whether one step of a package may be collected.</summary>
public interface ICashShopRewardCondition
{
    bool IsReward(CashShopProduct product, DateTime time, int rewardCount);
}

public class CashShopRewardTrueCondition : ICashShopRewardCondition
{
    public bool IsReward(CashShopProduct product, DateTime time, int rewardCount) => true;
}

/// <summary>For passes: the step is still on the list.</summary>
public class PssPackageRewardCondition : ICashShopRewardCondition
{
    public bool IsReward(CashShopProduct product, DateTime time, int rewardCount) =>
        GetPattern(product.Stat?.Unrewarded ?? "", rewardCount.ToString(System.Globalization.CultureInfo.InvariantCulture)) != "";

    /// <summary>What has to be cut out of the list to take the entry off; empty when it isn't there.</summary>
    public static string GetPattern(string unrewarded, string id)
    {
        string[] entries = unrewarded.Split(',');
        int at = Array.IndexOf(entries, id);
        return at < 0 ? "" : at < entries.Length - 1 ? id + "," : at > 0 ? "," + id : id;
    }
}
