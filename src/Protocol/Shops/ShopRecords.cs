using Halvex;

namespace Qel.Shared;

/// <summary>What one player has bought of one contents shop product.</summary>
[Record] public partial class ShopProductStat : Cell
{
    public partial sbyte ShopType { get; set; } // a ShopType
    public partial sbyte ShopNum { get; set; } // the set of goods
    public partial int ShopId { get; set; }
    public partial int ItemId { get; set; }
    public partial sbyte BuyCycle { get; set; } // a BuyCycle; the counts start again with it
    public partial DateTime LastBuyDate { get; set; }
    public partial int BuyCount { get; set; }
    public partial int MaxBuyCount { get; set; } // within one cycle
}

/// <summary>What a purchase gave and cost.</summary>
[Record] public partial class ShopProductRewards : Cell
{
    public partial int ProductId { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial int Price { get; set; }
    public partial int OriginalPrice { get; set; } // before any discount
    public partial int Medium { get; set; } // a PaymentMedium
    public partial bool SoldOut { get; set; }
}

/// <summary>How often a player has drawn one summon.</summary>
[Record] public partial class Treasure : Cell
{
    public partial int Id { get; set; } // a summon row
    public partial int Count { get; set; }
    public partial int FreeCount { get; set; }
    public partial DateTime LastFreeTime { get; set; }
}
