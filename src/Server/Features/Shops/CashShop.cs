using System.Text.Json;

namespace Server.Features;

/// <summary>Sells for gems, and for the receipts of the local kit, which takes no money. The goods come by mail.</summary>
internal sealed class CashShop : Feature
{
    private sealed record Receipt(string? orderId, string? productId);

    private const int MostOrderLetters = 64;

    protected override void Open()
    {
        On<CashShopStatListReq>((player, _) => new CashShopStatListResp { StatList = Offers.CatchUp(player) });
        On<CashShopPurchaseListReq>((player, _) => new CashShopPurchaseListResp { RecordList = player.Own<Purchases>().Orders });
        On<CashShopResourcePurchaseReq, CashShopResourcePurchaseResp>(BuyForGems);
        On<CashShopCheckReq>(Check);
        On<DeliveryReq>(Deliver);
    }

    private void BuyForGems(Player player, CashShopResourcePurchaseReq request)
    {
        var product = CashShopTable.table_.FindData(request.CashShopIndex);
        Require(product is { eWealthType: WealthType.RedDia or WealthType.BlueDia } or { eWealthType: WealthType.Free, ePackageItemType: not PackageItemType.Pass },
            ResultCode.CashShopProductIdNotFound);
        RequireOffered(player, product);
        if (product.eWealthType != WealthType.Free) player.Pay(CostumeRules.CurrencyOf(product), (int)product.BuyValue, Reason.CashShop);
        Sell(player, product);
        SendGoods(player, product);
    }

    private CashShopCheckResp Check(Player player, CashShopCheckReq request)
    {
        var product = CashShopTable.table_.FindData(request.ProductIndex);
        Require(product is { eWealthType: WealthType.Cash } && product.ProductID == request.ProductId, ResultCode.CashShopProductIdNotFound);
        RequireOffered(player, product);
        var purchases = player.Own<Purchases>();
        if (!purchases.Allowed.Contains(product.Index)) purchases.Allowed.Add(product.Index);
        return new() { Stat = purchases.Of(product) };
    }

    /// <summary>One order at a time. One that has arrived before is only confirmed, so that the kit can close it.</summary>
    private DeliveryResp Deliver(Player player, DeliveryReq request)
    {
        var receipt = Read(request.StampToken);
        Require(receipt is { orderId.Length: > 0 and <= MostOrderLetters, productId: not null }, ResultCode.InvalidParameter);
        var purchases = player.Own<Purchases>();
        var answer = new DeliveryResp { OrderId = receipt.orderId, ProductId = receipt.productId };
        if (purchases.Orders.Exists(order => order.OrderId == receipt.orderId)) return answer;

        var rows = CashShopTable.table_.Values.Where(row => row.eWealthType == WealthType.Cash && row.ProductID == receipt.productId).ToList();
        var product = rows.Find(row => purchases.Allowed.Contains(row.Index)) ?? rows.FirstOrDefault();
        Require(product is not null, ResultCode.CashShopProductIdNotFound);
        // What was allowed and then paid arrives, even if its offer has ended since.
        if (!purchases.Allowed.Remove(product.Index)) RequireOffered(player, product);
        purchases.Orders.Add(new() { OrderId = receipt.orderId, ProductId = product.ProductID, RewardId = product.Index, RewardedTime = Now });
        Sell(player, product);
        if (product.ePackageItemType != PackageItemType.After_7Days) SendGoods(player, product);
        else answer.Rewards = player.Grant(ShopRules.GoodsOf(product).Select(static goods => new Prize(goods.Item, goods.Count)), Reason.CashShop);
        return answer;
    }

    private static Receipt? Read(string token)
    {
        try { return JsonSerializer.Deserialize<Receipt[]>(token)?.FirstOrDefault(); }
        catch (JsonException) { return null; }
    }

    private void RequireOffered(Player player, CashShopTable product)
    {
        var stats = Offers.CatchUp(player);
        var stat = player.Own<Purchases>().Of(product);
        bool isCostume = product.eCashShopType is CashShopType.Costume or CashShopType.CostumePackage;
        Require(ShopRules.IsOnSale(product, Now, undated: isCostume), ResultCode.CashShopStartEndRange);
        Require(ShopRules.OfferHours(product) == 0 || stat?.IsInCycle(Now) == true, ResultCode.CashShopStartEndRange);
        Require(new CashShopProduct(product, stat).CanBuy(Now), ResultCode.CashShopPurchaseLimit);
        Require(!isCostume || !stats.Exists(other => CashShopTable.GetData(other.ShopProductId) is { eCashShopType: CashShopType.Costume or CashShopType.CostumePackage } row
                && CostumeRules.ShareCostume(row, product))
            && CostumeRules.GetIncludedSkins(product).TrueForAll(costume => player.Count(costume) == 0), ResultCode.CashShopPurchaseLimit);
        Require(product.eBuyCondition switch
        {
            BuyCondition.PurchaseCheck => stats.Exists(other => other.ShopProductId == product.ConditionValue && other.BuyCount > 0),
            BuyCondition.DungeonClear => player.HasCleared(product.ConditionValue),
            _ => true,
        }, ResultCode.IllegalCondition);
    }

    private void Sell(Player player, CashShopTable product)
    {
        var purchases = player.Own<Purchases>();
        var stat = purchases.Of(product);
        if (stat is null || !stat.IsInCycle(Now) && ShopRules.OfferHours(product) == 0)
            stat = purchases.Begin(product, Now, ShopRules.CycleEnd(product.eBuyRestrictType, Now));
        (stat.BuyCount, stat.BuyTime, stat.RewardCount, stat.Unrewarded) = (stat.BuyCount + 1, Now, 0, Packages.StepsToClaim(product));
        if (new CashShopProduct(product).IsEventPopup) stat.LastRewardedTime = Now;
        Packages.SendDue(player, product, stat);
    }

    private static void SendGoods(Player player, CashShopTable product)
    {
        foreach (var (item, count) in ShopRules.GoodsOf(product)) player.SendMail(product.eMailType, new Prize(item, count));
    }
}

[Saved("purchases")]
internal sealed class Purchases
{
    /// <summary>One for each product that was bought or offered.</summary>
    public List<CashShopProductStat> Stats { get; set; } = [];

    public List<CashShopRecord> Orders { get; set; } = [];

    /// <summary>Products that have passed the check before a payment and aren't delivered yet.</summary>
    public List<int> Allowed { get; set; } = [];

    public CashShopProductStat? Of(CashShopTable product) => Stats.Find(stat => stat.ShopProductId == product.Index);

    /// <summary>A new cycle, in which nothing is bought yet.</summary>
    public CashShopProductStat Begin(CashShopTable product, DateTime start, DateTime end)
    {
        Stats.RemoveAll(stat => stat.ShopProductId == product.Index);
        Stats.Add(new() { ShopProductId = product.Index, BuyCycleStartTime = start, BuyCycleEndTime = end });
        return Stats[^1];
    }
}
