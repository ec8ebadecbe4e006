/*
 * Runs the coroutines of Billing inside the whole game, with a server whose deliveries the field
 * `delivers` turns on and off. The constructor waits for the login and then replaces the cash shop
 * table with five rows that differ in their sales period. Each test plays Billing's coroutines one
 * at a time through Run and reads the results from callbacks, product lists and shown messages.
 */
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Account;

/// <summary>What is paid arrives, now or later.</summary>
public class PurchaseTests : GameWorld
{
    private bool delivers = true;

    public PurchaseTests()
    {
        // Only deliveries are answered here; other requests get the usual reply. A granted
        // delivery repeats the order id found in the request's own token. A refused one says
        // NotReady, which leaves the order paid but not delivered.
        Servers.Answer = request => request is not DeliveryReq wish ? Net.TestServers.Usual(request)
            : delivers ? new DeliveryResp { Result = true, OrderId = OrderOf(wish.StampToken), ProductId = "gem" }
            : new DeliveryResp { ResultCode = ResultCode.NotReady };
        PlayUntil(static () => AuthNetwork.Authenticated);
        CashShopTable.table_.UnLoad();
        // Rows 1 and 2 sell the same product and only row 1 is listed. Row 3 has not begun, row 4
        // is over, and a beginning of "-1" keeps row 5 out of both lists.
        Sell(1, "gem", from: "2020-01-01 00:00:00");
        Sell(2, "gem", from: "2020-01-01 00:00:00");
        Sell(3, "late gem", from: "2090-01-01 00:00:00");
        Sell(4, "old gem", from: "2020-01-01 00:00:00", until: "2021-01-01 00:00:00");
        Sell(5, "never", from: "-1");
    }

    private static Billing Shop => Billing.instance;

    /// <summary>
    /// The proof is a JSON array whose first element carries the order id. An empty array or a
    /// missing id makes the test fail with an exception.
    /// </summary>
    private static string OrderOf(string proof) => System.Text.Json.JsonDocument.Parse(proof).RootElement[0].GetProperty("orderId").GetString()!;

    private static void Sell(int index, string product, string from, string until = "-1") => CashShopTable.table_.AddData(index, new CashShopTable
    {
        Index = index, ProductID = product, WealthType = (short)WealthType.Cash, LiveCheck = 1, BuyValue = 1200, SalesBeginDay = from, SalesEndDay = until,
    });

    private static void Run(System.Collections.IEnumerator task)
    {
        // The world plays on until the coroutine has ended, so its callback has been called by the
        // time Run returns.
        var running = Qel.CoroutineSystem.Play(QelLogic.instance!, task);
        PlayUntil(() => !running.isPlaying);
    }

    private int Deliveries => Servers.Asked.OfType<DeliveryReq>().Count();

    [Fact]
    public void The_list_holds_what_is_for_sale_once_a_day()
    {
        Run(Shop.CoProductList());
        Assert.Equal([1], Shop.products.Select(static p => p.cashShopTable.Index));
        Assert.Equal(["gem", "old gem"], Shop.includeExpiredProducts.Select(static p => p.productId));
        Assert.Equal(("KRW", 1200f), (Shop.products[0].priceCurrencyCode, Shop.products[0].realprice));
        Assert.Null(Shop.GetBillingProduct("never"));
        // The list has already been loaded, so a new row stays unseen until ResetProductIds lets
        // the next call load it again. Then "gem" and "new gem" make two.
        Sell(6, "new gem", from: "2020-01-01 00:00:00");
        Run(Shop.CoProductList());
        Assert.Single(Shop.products);
        Shop.ResetProductIds();
        Run(Shop.CoProductList());
        Assert.Equal(2, Shop.products.Count);
    }

    [Fact]
    public void What_was_paid_and_not_delivered_comes_with_the_next_restore()
    {
        Run(Shop.CoProductList());
        delivers = false;
        bool? paid = null, restored = null;
        Run(Shop.CoProductBuy(1, result => paid = result));
        Assert.Equal((false, Texts.PurchaseFailed.zorSystemString()), (paid, ShownMessages.Last));
        delivers = true;
        // The first restore sends the second delivery request and reports true. The next finds
        // nothing left, reports false and sends none, so the count stays at 2.
        Run(Shop.CoProductRestore(false, any => restored = any));
        Assert.True(restored);
        Run(Shop.CoProductRestore(false, any => restored = any));
        Assert.False(restored);
        Assert.Equal(2, Deliveries);
        // A different last message is put in place, so that the check below can't be met by the
        // text of the earlier failure.
        ShownMessages.Add("");
        Run(Shop.CoProductBuy(99, result => paid = result));
        Assert.Equal((false, Texts.PurchaseFailed.zorSystemString()), (paid, ShownMessages.Last));
    }
}
