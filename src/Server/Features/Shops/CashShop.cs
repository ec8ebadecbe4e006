namespace Server.Features;

/// <summary>Sells costumes for gems, each once. The goods come by mail.</summary>
internal sealed class CashShop : Feature
{
    private static readonly DateTime never = new(9999, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    protected override void Open()
    {
        On<CashShopStatListReq>((player, _) => new CashShopStatListResp { StatList = player.Own<Purchases>().Stats });
        On<CashShopResourcePurchaseReq, CashShopResourcePurchaseResp>(BuyCostume);
    }

    private void BuyCostume(Player player, CashShopResourcePurchaseReq request)
    {
        var product = CashShopTable.table_.FindData(request.CashShopIndex);
        var bought = player.Own<Purchases>().Stats;
        Require(product is { eCashShopType: CashShopType.Costume or CashShopType.CostumePackage, eWealthType: WealthType.RedDia or WealthType.BlueDia },
            ResultCode.CashShopProductIdNotFound);
        Require(CostumeRules.IsOnSale(product, Now), ResultCode.CashShopStartEndRange);
        Require(!bought.Exists(stat => CashShopTable.GetData(stat.ShopProductId).ConditionValue == product.ConditionValue)
            && CostumeRules.GetIncludedSkins(product).TrueForAll(costume => player.Count(costume) == 0), ResultCode.CashShopPurchaseLimit);
        player.Pay(CostumeRules.CurrencyOf(product), (int)product.BuyValue, Reason.None);
        bought.Add(new() { ShopProductId = product.Index, BuyCount = 1, BuyTime = Now, BuyCycleStartTime = DateTime.UnixEpoch, BuyCycleEndTime = never });
        foreach (var (code, count) in CostumeRules.GoodsOf(product)) player.SendMail((MailType)product.MailType, new Prize(code, (int)count));
    }
}

[Saved("purchases")]
internal sealed class Purchases
{
    public List<CashShopProductStat> Stats { get; set; } = [];
}
