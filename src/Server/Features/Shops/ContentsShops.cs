namespace Server.Features;

/// <summary>Goods for what is earned in the game.</summary>
internal sealed class ContentsShops : Feature
{
    protected override void Open()
    {
        On<ShopProductListReq>((player, _) => new ShopProductListResp
        {
            ShopStats = Counts(player), HeroCoin = (int)player.Count(ItemCode.HeroCoin), HeroShopExpiredTime = ShopRules.CycleEnd(BuyCycle.Daily, Now),
            EventShopOpened = true, GuildShopOpened = player.Guild is not null,
        });
        On<ShopProductBuyReq>(Buy);
    }

    private ShopProductBuyResp Buy(Player player, ShopProductBuyReq request)
    {
        var goods = ContentsShopTable.table_.FindData(request.ShopId);
        int count = request.BuyCount;
        Require(goods is { Index: > 0 } && goods.ShopType == request.ShopType && goods.ItemIndex == request.ProductId && count >= 1 && count <= ShopRules.MostAtOnce,
            ResultCode.InvalidParameter);
        Require(IsOpen(goods) && (goods.eShopType != ShopType.GuildShop || player.Guild is not null), ResultCode.ShopClosed);

        bool soldOut = goods.eBuyCycle != BuyCycle.None && Count(player, goods, count) == goods.BuyNum;
        int price = goods.BuyCost > 0 ? goods.BuyValue * count : 0;
        if (price > 0) player.Pay(goods.BuyCost, price, Reason.ShopPurchase);
        var rewards = player.Grant(goods.ItemIndex, goods.ItemQuantity * count, Reason.ShopPurchase);
        return new()
        {
            ShopId = goods.Index, BuyCount = count,
            ProductRewards = new() { ProductId = goods.ItemIndex, Rewards = rewards, Price = price, OriginalPrice = price, SoldOut = soldOut },
        };
    }

    /// <summary>The games of events sell from several sets at once; their rows without a price are prizes, not goods.</summary>
    private bool IsOpen(ContentsShopTable goods) => EventGame.SellingIn(goods.eShopType) is not null
        ? goods is { BuyCost: > 0, BuyValue: > 0 }
        : ShopRules.Current(ShopManageTable.table_.Values.Where(row => row.ShopType == goods.ShopType), Now)?.ShopNum == goods.ShopNum;

    /// <summary>Gives how many are bought in this cycle now.</summary>
    private int Count(Player player, ContentsShopTable goods, int more)
    {
        var counts = Counts(player);
        var stat = counts.Find(stat => stat.ShopId == goods.Index);
        if (stat is null) counts.Add(stat = ShopRules.NewCount(goods));
        (stat.BuyCount, stat.LastBuyDate) = (stat.BuyCount + more, Now);
        Require(stat.BuyCount <= goods.BuyNum, ResultCode.ReachedLimit);
        return stat.BuyCount;
    }

    private List<ShopProductStat> Counts(Player player)
    {
        var counts = player.Own<ShopCounts>().Stats;
        counts.RemoveAll(stat => ShopRules.CycleEnd((BuyCycle)stat.BuyCycle, stat.LastBuyDate) <= Now);
        return counts;
    }
}

[Saved("shop-counts")]
internal sealed class ShopCounts
{
    public List<ShopProductStat> Stats { get; set; } = [];
}
