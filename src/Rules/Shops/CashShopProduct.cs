namespace Qel.Shared;

/// <summary>A product of the cash shop with what the player has bought and collected of it. Times are the server's.</summary>
public partial class CashShopProduct(CashShopTable cashShopTable, CashShopProductStat? stat = null)
{
    private static readonly DateTime maxDateTime = new(9999, 12, 31, 23, 59, 59);

    public CashShopTable CashShopTable { get; } = cashShopTable ?? throw new ArgumentNullException(nameof(cashShopTable));
    public CashShopProductStat? Stat { get; set; } = stat;
    public int MaxRewardCount { get; set; }

    public int CashShopIndex => CashShopTable.Index;
    public string ProductId => CashShopTable.ProductID;
    public CashShopType CashShopType => CashShopTable.eCashShopType;
    public PackageItemType PackageItemType => CashShopTable.ePackageItemType;

    public bool IsFlat_28Day => PackageItemType == PackageItemType.Flat_28Day;
    public bool IsFlat_14Day => PackageItemType == PackageItemType.Flat_14Day;
    public bool IsFlat_7Days => PackageItemType == PackageItemType.Flat_7Days;
    public bool IsFlat_4Days => PackageItemType == PackageItemType.Flat_4Days;
    public bool IsFlat_3Days => PackageItemType == PackageItemType.Flat_3Days;
    public bool IsStageStep => PackageItemType == PackageItemType.StageStep;
    public bool IsComboPackage => PackageItemType == PackageItemType.ComboPackage;
    public bool IsBoxPackage => PackageItemType == PackageItemType.BoxPackage;
    public bool IsPassPackage => PackageItemType == PackageItemType.Pass;
    public bool IsEnergyPackage => PackageItemType == PackageItemType.EnergyPackage;
    public bool IsDevelopPackage => PackageItemType == PackageItemType.DevelopPackage;
    public bool IsAddRewardPackage => PackageItemType == PackageItemType.After_7Days;

    /// <summary>The server decides when it is offered.</summary>
    public bool IsEventPopup => IsEnergyPackage || IsDevelopPackage;

    /// <summary>Only for players who are new or have come back.</summary>
    public bool IsAccountCondition => CashShopTable is { eBuyCondition: BuyCondition.NewAccount or BuyCondition.ReturnAccount, ConditionValue: > 0 };

    /// <summary>When an offer to new or returning players ends; nothing if there is no such offer.</summary>
    public DateTime? AccountOfferEnd => IsAccountCondition && Stat is not null ? Stat.BuyCycleStartTime.AddDays(CashShopTable.ConditionValue) : null;

    /// <summary>Pays out on each of so many days.</summary>
    public bool IsLoginReward => LoginRewardProductDays > 0;

    public int LoginRewardProductDays => PackageItemType switch
    {
        PackageItemType.Flat_28Day => 28,
        PackageItemType.Flat_14Day => 14,
        PackageItemType.Flat_7Days => 7,
        PackageItemType.Flat_4Days => 4,
        PackageItemType.Flat_3Days => 3,
        _ => 0,
    };

    private bool IsRestricted => CashShopTable.eBuyRestrictType != BuyRestrictType.None;

    public int MaxBuyCount => IsEventPopup ? 1 : IsRestricted ? CashShopTable.LimitValue : int.MaxValue;
    public int BuyCount => Stat?.BuyCount ?? 0;
    public int RewardCount => Stat?.RewardCount ?? 0;
    public DateTime LastRewardedTime => Stat?.LastRewardedTime ?? DateTime.UnixEpoch;
    public DateTime BuyTime => Stat?.BuyTime ?? DateTime.UnixEpoch;
    public DateTime CycleStartTime => IsRestricted && Stat is not null ? Stat.BuyCycleStartTime : DateTime.UnixEpoch;
    public DateTime CycleEndTime => IsRestricted && Stat is not null ? Stat.BuyCycleEndTime : DateTime.UnixEpoch;

    /// <summary>A cycle begins with a purchase, by a clock that may be ahead of the caller's; so only its end counts.</summary>
    public int GetBuyCount(DateTime time) => Stat is not null && time < Stat.BuyCycleEndTime ? Stat.BuyCount
        : ShopRules.OfferHours(CashShopTable) > 0 ? 1 : 0;

    public bool CanBuy(DateTime time)
    {
        if (IsEventPopup) return ShopRules.InStore(ProductId, time) is not null
            && Stat is { EventPopupCount: >= 1 } offer && offer.IsInCycle(time) && !offer.IsInCycle(offer.LastRewardedTime);
        bool isCycleOver = time < maxDateTime && Stat is not null && time >= Stat.BuyCycleEndTime;
        if (!isCycleOver && BuyCount >= MaxBuyCount) return false;
        // Without a statistic the server hasn't offered it.
        if (IsAccountCondition && (Stat is null || time < Stat.BuyCycleStartTime || time >= AccountOfferEnd)) return false;
        return !IsLoginReward || CanBuyLoginRewardProduct(Stat, LoginRewardProductDays, time);
    }

    /// <summary>Again only when all its days are over.</summary>
    public static bool CanBuyLoginRewardProduct(CashShopProductStat? stat, int days, DateTime time) =>
        stat is not { BuyCount: >= 1 } || time.GetShopResetCompare(stat.BuyCycleStartTime > stat.BuyTime ? stat.BuyCycleStartTime : stat.BuyTime) >= days;

    public override string ToString() =>
        $"ProductId: {ProductId} CashShopIndex: {CashShopIndex} CashShopType: {CashShopType} PackageItemType: {PackageItemType} BuyCount: {BuyCount}/{MaxBuyCount} "
        + $"CycleStartTime: {CycleStartTime} CycleEndTime: {CycleEndTime} RewardCount: {RewardCount}/{MaxRewardCount} LastRewardedTime:{LastRewardedTime}";
}
