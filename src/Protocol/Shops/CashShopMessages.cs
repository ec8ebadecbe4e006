using Halvex;

namespace Qel.Shared;

/// <summary>Pushes the statistics of one contents shop product.</summary>
[Message(1104)] public partial class UserServerProductStatUpdate : PlayerNotification
{
    public partial ShopProductStat? ProductStat { get; set; }
}

[Message(3206)] public partial class CashShopStatListReq : Request;

[Message(3207)] public partial class CashShopStatListResp : Response
{
    public partial List<CashShopProductStat>? StatList { get; set; }
    [Initial(true)] public partial bool DiaShopOpened { get; set; } // a flag left out means open
    [Initial(true)] public partial bool AdvWingShopOpened { get; set; }
    [Initial(true)] public partial bool GoldShopOpened { get; set; }
    [Initial(true)] public partial bool PackageShopOpened { get; set; }
}

/// <summary>Asks before the store opens whether the product may still be bought.</summary>
[Message(3208)] public partial class CashShopCheckReq : Request
{
    public partial string ProductId { get; set; }
    public partial int ProductIndex { get; set; }
}

[Message(3209)] public partial class CashShopCheckResp : Response
{
    public partial CashShopProductStat? Stat { get; set; }
}

[Message(3210)] public partial class CashShopPurchaseListReq : Request
{
    public partial string OrderId { get; set; }
}

[Message(3211)] public partial class CashShopPurchaseListResp : Response
{
    public partial List<CashShopRecord>? RecordList { get; set; }
}

/// <summary>Collects one step of a package.</summary>
[Message(3212)] public partial class CashShopPackageRewardReq : Request
{
    public partial int RewardId { get; set; } // the package's cash shop row
    public partial int RewardPackageId { get; set; } // the package row of the step
}

[Message(3213)] public partial class CashShopPackageRewardResp : Response
{
    public partial Rewards? Rewards { get; set; }
}

/// <summary>Counts an offer that is about to pop up.</summary>
[Message(3214)] public partial class CashShopEventPopupReq : Request
{
    public partial string ProductId { get; set; }
}

[Message(3215)] public partial class CashShopEventPopupResp : Response;

/// <summary>Buys a product that is priced in diamonds.</summary>
[Message(3216)] public partial class CashShopResourcePurchaseReq : Request
{
    public partial int CashShopIndex { get; set; }
}

[Message(3217)] public partial class CashShopResourcePurchaseResp : Response
{
    public partial Rewards? Rewards { get; set; }
}
