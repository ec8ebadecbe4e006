namespace Qel.Shared;

public static class CashShopProductStatExtensions
{
    public static bool IsInCycle(this CashShopProductStat stat, DateTime time) => stat.BuyCycleStartTime <= time && time < stat.BuyCycleEndTime;

    /// <summary>The products of a region.</summary>
    public static List<CashShopProduct> GetCashShopProduct(this IEnumerable<CashShopProductStat> stats, IEnumerable<CashShopTable> cashShopTables,
        IEnumerable<PackageTable> packageTables, int region, DateTime time)
    {
        var statOf = new Dictionary<int, CashShopProductStat>();
        foreach (var stat in stats) statOf.TryAdd(stat.ShopProductId, stat);
        var packages = packageTables.ToLookup(static row => row.PackageGroup);
        return [.. cashShopTables.Where(row => row.Region[region] && IsValid(row)).Select(row => new CashShopProduct(row, statOf.GetValueOrDefault(row.Index))
        {
            // One reward, and one for each step that the player collects.
            MaxRewardCount = 1 + (HasPackages(row) ? packages[row.PackageCode].Count(static step => step.ePackageRewardType == PackageRewardType.Button) : 0),
        })];
    }

    /// <summary>The row names a product of the store, if it has to, and what it consists of.</summary>
    public static bool IsValid(CashShopTable? row) => row is not null
        && (IsResourceWealth(row) || !string.IsNullOrWhiteSpace(row.ProductID) && row.ProductID is not ("-1" or "0"))
        && (HasPackages(row) ? row.PackageCode : row.GoodsID01) > 0;

    /// <summary>Paid within the game, and not in the store.</summary>
    public static bool IsResourceWealth(CashShopTable row) => row.eWealthType > WealthType.Cash;

    private static bool HasPackages(CashShopTable row) => row.eCashShopType is CashShopType.DefaultGoods or CashShopType.Package or CashShopType.CostumePackage;
}
