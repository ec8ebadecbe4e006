namespace Server.Features;

/// <summary>What packages pay out after their purchase: day by day, or step by step as the player gets on.</summary>
internal sealed class Packages : Feature
{
    protected override void Open() => On<CashShopPackageRewardReq>(Claim);

    public static string StepsToClaim(CashShopTable product) => string.Join(',', ShopRules.StepsOf(product)
        .Where(static step => step.ePackageType is PackageType.CheckDungeon or PackageType.CheckUserLevel).Select(static step => step.Index));

    /// <summary>For the packages whose daily shares come by mail: today's, and those of days on which the player stayed away. What he has
    /// to collect himself comes too, once the last day is over.</summary>
    public static void SendDue(Player player, CashShopTable product, CashShopProductStat stat)
    {
        if (stat.BuyCount == 0) return;
        var now = player.Realm.Now;
        int today = DayOf(stat, now);
        var days = DaysOf(product);
        foreach (var step in days)
        {
            if (step.ePackageRewardType != PackageRewardType.Mail && today <= days.Count
                || step.DetailCondition <= stat.RewardCount || step.DetailCondition > today) continue;
            (stat.RewardCount, stat.LastRewardedTime) = (step.DetailCondition, now);
            foreach (var prize in PrizesOf(step)) player.SendMail(step.eMailType, prize);
        }
    }

    private CashShopPackageRewardResp Claim(Player player, CashShopPackageRewardReq request)
    {
        var product = CashShopTable.table_.FindData(request.RewardId);
        var step = PackageTable.table_.FindData(request.RewardPackageId);
        Require(product is not null && step is { ePackageRewardType: PackageRewardType.Button } && step.PackageGroup == product.PackageCode, ResultCode.InvalidParameter);
        var purchases = player.Own<Purchases>();
        var stat = purchases.Of(product);
        bool isFree = product is { eWealthType: WealthType.Free, ePackageItemType: PackageItemType.Pass };
        if (stat is null && isFree && ShopRules.IsOnSale(product, Now)) (stat = purchases.Begin(product, Now, ShopRules.Never)).Unrewarded = StepsToClaim(product);
        Require(stat is not null && (isFree || stat.BuyCount > 0), ResultCode.IllegalCondition);

        if (step.ePackageType == PackageType.Login_Day)
        {
            int day = DayOf(stat, Now), collected = stat.RewardCount;
            Require(stat.BuyCount > 0 && step.DetailCondition == day && collected < day, ResultCode.ProcessedAlready);
            (stat.RewardCount, stat.LastRewardedTime) = (day, Now);
            // What he has missed is still there.
            var due = DaysOf(product).Where(share => share.DetailCondition > collected && share.DetailCondition <= day);
            return new() { Rewards = player.Grant(due.SelectMany(PrizesOf), Reason.CashShopPackageReward) };
        }
        var open = new CashShopProduct(product, stat).GetUnrewared().ToList();
        Require(open.Remove(step.Index), ResultCode.ProcessedAlready);
        Require(step.ePackageType == PackageType.CheckDungeon ? player.HasCleared(step.DetailCondition) : player.Profile.Level >= step.DetailCondition,
            ResultCode.IllegalCondition);
        (stat.Unrewarded, stat.RewardCount, stat.LastRewardedTime) = (string.Join(',', open), stat.RewardCount + 1, Now);
        return new() { Rewards = player.Grant(PrizesOf(step), Reason.CashShopPackageReward) };
    }

    private static List<PackageTable> DaysOf(CashShopTable product) =>
        ShopRules.StepsOf(product).FindAll(static step => step.ePackageType == PackageType.Login_Day);

    /// <summary>Counted from 1, the day of the purchase.</summary>
    private static int DayOf(CashShopProductStat stat, DateTime now) => now.GetDailyResetCompare(stat.BuyTime, -1) + 1;

    private static IEnumerable<Prize> PrizesOf(PackageTable step) => ShopRules.GoodsOf(step).Select(static goods => new Prize(goods.Item, goods.Count));
}
