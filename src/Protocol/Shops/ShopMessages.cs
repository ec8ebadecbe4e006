using Halvex;

namespace Qel.Shared;

/// <summary>Trades a select ticket for one of its choices.</summary>
[Message(276)] public partial class SelectTicketReq : Request
{
    public partial int ItemId { get; set; } // the ticket
    public partial int GroupIndex { get; set; }
    public partial int TargetIndex { get; set; } // the unit or item chosen
}

[Message(277)] public partial class SelectTicketResp : Response
{
    public partial Rewards? Rewards { get; set; }
}

[Message(1100)] public partial class ShopProductListReq : Request;

[Message(1101)] public partial class ShopProductListResp : Response
{
    public partial List<ShopProductStat>? ShopStats { get; set; }
    [Initial(true)] public partial bool PvPShopOpened { get; set; } // a flag left out means open
    [Initial(true)] public partial bool HeroShopOpened { get; set; }
    [Initial(true)] public partial bool GuildShopOpened { get; set; }
    [Initial(true)] public partial bool FriendShopOpened { get; set; }
    public partial DateTime HeroShopExpiredTime { get; set; }
    public partial bool HeroCoinResetNoti { get; set; } // the hero coins were reset: tell the player
    public partial int HeroCoin { get; set; }
    public partial bool EventShopOpened { get; set; }
}

[Message(1102)] public partial class ShopProductBuyReq : Request
{
    public partial sbyte ShopType { get; set; } // a ShopType
    public partial int ShopId { get; set; } // the row of the goods
    public partial int ProductId { get; set; } // their item code
    public partial int BuyCount { get; set; }
}

[Message(1103)] public partial class ShopProductBuyResp : Response
{
    public partial int ShopId { get; set; }
    public partial ShopProductRewards? ProductRewards { get; set; }
    public partial int BuyCount { get; set; }
}

[Message(1903)] public partial class ShopResetEvent : ServiceNotification
{
    public partial int Number { get; set; }
}

[Message(1904)] public partial class ShopDiscountEvent : ServiceNotification
{
    public partial int ShopId { get; set; }
    public partial float Discount { get; set; }
}
