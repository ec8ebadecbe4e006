using Halvex;

namespace Qel.Shared;

/// <summary>What one player has bought and collected of one cash shop product.</summary>
[Record] public partial class CashShopProductStat : Cell
{
    public partial int ShopProductId { get; set; } // a cash shop row
    public partial int BuyCount { get; set; }
    public partial DateTime BuyCycleStartTime { get; set; }
    public partial DateTime BuyCycleEndTime { get; set; } // in the year 9999 for a cycle without end
    public partial short EventPopupCount { get; set; }
    public partial DateTime LastRewardedTime { get; set; }
    public partial int RewardCount { get; set; }
    public partial string Unrewarded { get; set; } // steps not collected yet, as numbers between commas
    public partial DateTime BuyTime { get; set; } // the last purchase
}

/// <summary>One purchase in the store.</summary>
[Record] public partial class CashShopRecord : Cell
{
    public partial string OrderId { get; set; }
    public partial string ProductId { get; set; }
    public partial int RewardId { get; set; }
    public partial DateTime RewardedTime { get; set; }
    public partial DateTime WithdrawalTime { get; set; }
}
