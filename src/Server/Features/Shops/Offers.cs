namespace Server.Features;

/// <summary>Products that are for sale only for a while: to newcomers and those who return, after a victory, or once they have popped up.</summary>
internal sealed class Offers : Feature
{
    private const int OfferDays = 1991, LongAbsenceDays = 14;

    protected override void Open()
    {
        When<LoggedIn>(static (player, _) => WelcomeBack(player));
        When<GameWon>(static (player, won) => AfterVictory(player, won.Stage.Index));
        On<CashShopEventPopupReq, CashShopEventPopupResp>(CountPopup);
    }

    /// <summary>The player's records, with what has come due since he last asked.</summary>
    public static List<CashShopProductStat> CatchUp(Player player)
    {
        var purchases = player.Own<Purchases>();
        foreach (var product in CashShopTable.table_.Values)
        {
            if (purchases.Of(product) is { } stat) Packages.SendDue(player, product, stat);
            else if (product.eBuyCondition == BuyCondition.NewAccount) purchases.Begin(product, player.Realm.Now, ShopRules.Never);
        }
        return purchases.Stats;
    }

    /// <summary>Whoever was away for long finds an offer, and again after the next time.</summary>
    private static void WelcomeBack(Player player)
    {
        var (left, now) = (player.Profile.LastLogoutTime, player.Realm.Now);
        if (left <= DateTime.UnixEpoch || now < left.AddDays(LongAbsenceDays)) return;
        foreach (var product in CashShopTable.table_.Values.Where(static row => row.eBuyCondition == BuyCondition.ReturnAccount))
            player.Own<Purchases>().Begin(product, now, ShopRules.Never);
    }

    /// <summary>Each of these offers is made once.</summary>
    public static void AfterVictory(Player player, int stage)
    {
        var purchases = player.Own<Purchases>();
        var now = player.Realm.Now;
        foreach (var product in CashShopTable.table_.Values)
        {
            if (ShopRules.OfferHours(product) is > 0 and var hours && purchases.Of(product) is null && ShopRules.IsOnSale(product, now)
                && (product.eBuyCondition != BuyCondition.DungeonClear || product.ConditionValue == stage)) purchases.Begin(product, now, now.AddHours(hours));
        }
    }

    private void CountPopup(Player player, CashShopEventPopupReq request)
    {
        var product = CashShopTable.table_.Values.FirstOrDefault(row => row.ProductID == request.ProductId && new CashShopProduct(row).IsEventPopup);
        Require(product is not null, ResultCode.CashShopProductIdNotFound);
        var purchases = player.Own<Purchases>();
        var stat = purchases.Of(product) is { } running && running.IsInCycle(Now) ? running : purchases.Begin(product, Now, Now.AddDays(Global.Int(OfferDays)));
        if (stat.EventPopupCount < short.MaxValue) stat.EventPopupCount++;
    }
}
