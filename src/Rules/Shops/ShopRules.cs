using System.Globalization;

namespace Qel.Shared;

/// <summary>When goods are on sale, what they cost and bring, and when their counts start again.</summary>
public static class ShopRules
{
    public const string NoDate = "-1";
    private const string NoProduct = "-1";
    private const int ShopReset = 2125, MostAtOnceKey = 3099;

    /// <summary>The end of a cycle that has none.</summary>
    public static readonly DateTime Never = new(9999, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>How many goods without a limit can be bought at once.</summary>
    public static int MostAtOnce => Global.Int(MostAtOnceKey);

    /// <param name="undated">Whether a sale without a first day is open, as for costumes and tabs. Else it never begins.</param>
    public static bool IsOnSale(CashShopTable row, DateTime now, int moreDays = 0, bool undated = false) =>
        row.eLiveCheck > LiveCheck.Close || HasBegun(row, now, undated) && !HasEnded(row, now, moreDays);

    public static bool HasBegun(CashShopTable row, DateTime now, bool undated = false) =>
        row.eLiveCheck != LiveCheck.Close && (Day(row.SalesBeginDay) is { } first ? first <= now : undated);

    public static bool HasEnded(CashShopTable row, DateTime now, int moreDays = 0) => Day(row.SalesEndDay)?.AddDays(moreDays) < now;

    /// <summary>What a product of the store is at present; nothing for goods that it doesn't have.</summary>
    public static CashShopTable? InStore(string productId, DateTime now) => productId == NoProduct
        ? null
        : CashShopTable.table_.Values.FirstOrDefault(row => row.ProductID == productId && IsOnSale(row, now));

    /// <summary>The row of a shop that holds now. A row under test hides those after it.</summary>
    public static ShopManageTable? Current(IEnumerable<ShopManageTable> rows, DateTime now) =>
        rows.FirstOrDefault(row => row.eLiveCheck == LiveCheck.Test || row.eLiveCheck == LiveCheck.Live && Holds(row, now)) is { } found && Holds(found, now)
            ? found : null;

    public static bool IsEventShop(ShopType type) => type is ShopType.EventShop_1 or ShopType.EventShop_2 or ShopType.EventShop_3 or ShopType.EventShop_4;

    /// <summary>Shops whose goods another screen offers.</summary>
    public static bool IsUnlisted(ShopType type) =>
        type is ShopType.RouletteEvent or ShopType.CostumeShop or ShopType.DrawingBoardEvent or ShopType.Returning_Gift;

    /// <summary>How long an after-hours offer runs; 0 for other products.</summary>
    public static int OfferHours(CashShopTable row) => row.ePackageItemType switch
    {
        PackageItemType.After_1Hours => 1,
        PackageItemType.After_2Hours => 2,
        PackageItemType.After_3Hours => 3,
        PackageItemType.After_4Hours => 4,
        PackageItemType.After_8Hours => 8,
        _ => 0,
    };

    /// <summary>When the count of a purchase made at that time is forgotten.</summary>
    public static DateTime CycleEnd(BuyRestrictType limit, DateTime bought)
    {
        var day = bought.GetLastDailyResetTime(Global.Int(ShopReset));
        return limit switch
        {
            BuyRestrictType.Daily => day.AddDays(1),
            BuyRestrictType.Weekly => day.AddDays(7 - ((int)day.DayOfWeek + 6) % 7),
            BuyRestrictType.Monthly => day.AddDays(1 - day.Day).AddMonths(1),
            BuyRestrictType.Period_28 => day.AddDays(28),
            BuyRestrictType.Period_14 => day.AddDays(14),
            BuyRestrictType.Period_7 or BuyRestrictType.DayAfeter_7 => day.AddDays(7),
            BuyRestrictType.Period_3 => day.AddDays(3),
            BuyRestrictType.After_7Days => bought.AddDays(7),
            _ => Never,
        };
    }

    public static DateTime CycleEnd(BuyCycle cycle, DateTime bought) => CycleEnd(cycle switch
    {
        BuyCycle.Daily => BuyRestrictType.Daily,
        BuyCycle.Weekly => BuyRestrictType.Weekly,
        BuyCycle.Monthly => BuyRestrictType.Monthly,
        _ => BuyRestrictType.Account,
    }, bought);

    public static ShopProductStat NewCount(ContentsShopTable goods) => new()
    {
        ShopType = (sbyte)goods.ShopType, ShopNum = goods.ShopNum, ShopId = goods.Index, ItemId = goods.ItemIndex, BuyCycle = (sbyte)goods.BuyCycle,
        MaxBuyCount = goods.BuyNum,
    };

    public static List<PackageTable> StepsOf(CashShopTable product) =>
        product.PackageCode > 0 ? [.. PackageTable.table_.Values.Where(row => row.Index > 0 && row.PackageGroup == product.PackageCode)] : [];

    public static IEnumerable<(int Item, int Count)> GoodsOf(PackageTable step) => step.RewardID.Zip(step.RewardItemNum).Where(IsSomething);

    /// <summary>What comes at once with a purchase.</summary>
    public static IEnumerable<(int Item, int Count)> GoodsOf(CashShopTable product) =>
        StepsOf(product).Where(static step => step.ePackageType == PackageType.None).SelectMany(GoodsOf)
            .Concat(new[] { (product.GoodsID01, product.GoodsIDNum01), (product.BonusGoodsID01, product.BonusGoodsIDNum01) }.Where(IsSomething));

    /// <summary>Whether its purchase puts something into the mailbox at once.</summary>
    public static bool SendsMail(CashShopTable product) => GoodsOf(product).Any()
        || StepsOf(product).Exists(static step => step is { ePackageType: PackageType.Login_Day, ePackageRewardType: PackageRewardType.Mail });

    private static bool IsSomething((int Item, int Count) goods) => goods is { Item: > 0, Count: > 0 };

    private static bool Holds(ShopManageTable row, DateTime now) => !(Day(row.ShopScheduleBegin) > now) && !(Day(row.ShopScheduleEnd) <= now);

    internal static DateTime? Day(string text) => text is "" or NoDate ? null
        : DateTime.SpecifyKind(DateTime.Parse(text, CultureInfo.InvariantCulture), DateTimeKind.Utc);
}
