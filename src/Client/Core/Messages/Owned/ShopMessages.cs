using Qel.Shared;
using QelMessenger;
using CashShop = Qel.Logics.CashShop;

namespace Qel.Events.Shop;

/// <summary>Something was bought with what the player earns in the game.</summary>
public class GoodsBought : Messenger<GoodsBought>
{
    public Rewards? rewards;
    public Action? closed;

    public static void Tell(Rewards? rewards, Action? closed)
    {
        (TempInstance.rewards, TempInstance.closed) = (rewards, closed);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (rewards, closed) = (null, null);
}

/// <summary>A product of the cash shop was bought; its goods come by mail.</summary>
public class ProductBought : Messenger<ProductBought>
{
    public CashShopTable? product;

    public static void Tell(CashShopTable product)
    {
        TempInstance.product = product;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => product = null;
}

/// <summary>Offers that follow a victory are waiting.</summary>
public class VictoryOffersReady : Messenger<VictoryOffersReady>
{
    public CashShop.CashShopMenuInfo? menu;

    public static void Tell(CashShop.CashShopMenuInfo menu)
    {
        TempInstance.menu = menu;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => menu = null;
}
