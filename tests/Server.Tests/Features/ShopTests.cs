/*
 * Buys from the cash shop and the content shop, delivers paid orders, claims package steps and
 * uses coupons, all by requests. Ask needs a request to succeed, while Refused returns the code of
 * one that must fail. Cash shop goods and coupon gifts are looked for in the mailbox through
 * Mailed, and claimed steps in the balance. Pass moves the clock over limits and offer hours, and
 * Restart comes between two requests where a count or an order has to outlast the running server.
 */
using Server.Features;

namespace Server.Tests.Features;

public class ShopTests : ServerWorld
{
    private const int Sapphires = 2, Tea = 14, Starter = 19, Monthly = 20, Diary = 21, FreePass = 45, Pedlar = 47, Boost = 51, Stairs = 53;

    /// <summary>
    /// Lists (item, count) in the order of the mailbox. A mail without an attachment would throw
    /// here, so these tests work only while each mail carries one.
    /// </summary>
    private List<(int, int)> Mailed => Me.Own<Mailbox>().Mails.ConvertAll(static mail => (mail.Attachment!.Id, mail.Attachment.Count));

    private static CashShopResourcePurchaseReq ForGems(int product) => new() { CashShopIndex = product };
    private static CashShopCheckReq Check(int product) => new() { ProductIndex = product, ProductId = CashShopTable.GetData(product).ProductID };
    private static CashShopPackageRewardReq Claim(int product, int step) => new() { RewardId = product, RewardPackageId = step };

    /// <summary>
    /// The token is a JSON array with one order. With two dollar signs a single brace is plain text
    /// and a double one inserts a value. The order id tells orders apart, so a second purchase in
    /// the same test needs another id than a1.
    /// </summary>
    private static DeliveryReq Paid(int product, string order = "a1") =>
        new() { StampToken = $$"""[{"orderId":"{{order}}","productId":"{{CashShopTable.GetData(product).ProductID}}"}]""" };

    /// <summary>
    /// Shop type and product come from the same table row, so a refusal can't stem from a mismatch
    /// between them and the row.
    /// </summary>
    private static ShopProductBuyReq Goods(int row, int count) =>
        new() { ShopId = row, ShopType = (sbyte)ContentsShopTable.GetData(row).ShopType, ProductId = ContentsShopTable.GetData(row).ItemIndex, BuyCount = count };

    private void Give(int code, int count) => Realm.Change(() => Me.Grant(code, count, Reason.None));
    /// <summary>
    /// Single throws when the product has no entry, so reading a stat also proves that the list
    /// shows the product.
    /// </summary>
    private CashShopProductStat Stat(int product) => Ask<CashShopStatListResp>(new CashShopStatListReq()).StatList!.Single(stat => stat.ShopProductId == product);

    [Fact]
    public void What_a_bought_set_holds_is_not_sold_again_while_its_mail_waits()
    {
        const int Set = 43, One = 28, Another = 29, OfOther = 31;
        Give(ItemCode.BlueDia, 9000);
        Ask<CashShopResourcePurchaseResp>(ForGems(Set));
        // The set was paid for but its mail is unclaimed. Products 28 and 29 already count as
        // bought, while 31 can still be had.
        Assert.Equal([ResultCode.CashShopPurchaseLimit, ResultCode.CashShopPurchaseLimit], ((int[])[One, Another]).Select(product => Refused(ForGems(product))));
        Ask<CashShopResourcePurchaseResp>(ForGems(OfOther));
    }

    [Theory]
    [InlineData(13, false)]
    [InlineData(15, true)]
    public void Who_was_away_for_two_weeks_finds_an_offer(int days, bool offered)
    {
        const int Missed = 27;
        // The logout time has to be moved back before the login that follows. The limit lies
        // between the two cases: 13 days bring no offer, 15 do.
        Realm.Change(() => Me.Profile.LastLogoutTime = Realm.Now.AddDays(-days));
        LogIn("me");
        Assert.Equal(offered, Ask<CashShopStatListResp>(new CashShopStatListReq()).StatList!.Exists(static stat => stat.ShopProductId == Missed));
    }

    [Fact]
    public void Goods_for_gems_come_by_mail_up_to_the_limit_of_the_day()
    {
        Give(ItemCode.Dia, 1000);
        long before = Me.Count(ItemCode.Dia);
        for (int i = 0; i < 3; i++) Ask<CashShopResourcePurchaseResp>(ForGems(Tea));
        // The three purchases must be remembered over the restart, or the fourth would go through.
        Restart();
        Assert.Equal(ResultCode.CashShopPurchaseLimit, Refused(ForGems(Tea)));
        // The refused purchase costs nothing: 3 * 140 = 420 gems are gone, not 560.
        Assert.Equal(before - 3 * 140, Me.Count(ItemCode.Dia));
        Assert.Equal([(9997, 180), (9997, 180), (9997, 180)], Mailed);
        // These twelve hours lead over the daily reset, so the next purchase is counted as 1 and
        // not as 4.
        Pass(TimeSpan.FromHours(12));
        Ask<CashShopResourcePurchaseResp>(ForGems(Tea));
        Assert.Equal(1, Stat(Tea).BuyCount);
    }

    [Theory]
    [InlineData(Sapphires, ResultCode.CashShopProductIdNotFound)] // costs money
    [InlineData(FreePass, ResultCode.CashShopProductIdNotFound)]
    [InlineData(Stairs + 1, ResultCode.IllegalCondition)] // before its first step
    public void What_is_not_offered_is_not_sold(int product, int code)
    {
        Give(ItemCode.BlueDia, 1000);
        Assert.Equal(code, Refused(ForGems(product)));
    }

    [Fact]
    public void An_order_is_delivered_once_by_its_receipt_alone()
    {
        // A token that is no valid JSON is answered with a refusal code.
        Assert.Equal(ResultCode.InvalidParameter, Refused(new DeliveryReq { StampToken = "{" }));
        Ask<DeliveryResp>(Paid(Starter));
        Restart();
        // The same order id is answered again with its order and product, even after a restart,
        // but the mailbox still holds the four items of one delivery.
        var again = Ask<DeliveryResp>(Paid(Starter));
        Assert.Equal(("a1", "honeywick.019"), (again.OrderId, again.ProductId));
        Assert.Equal([(9975, 300), (9968, 5), (9999, 100000), (1002, 30)], Mailed);
        Assert.Equal(ResultCode.CashShopPurchaseLimit, Refused(Check(Starter)));
        // A new order id doesn't get round the purchase limit: the product is refused at the check
        // and at the delivery alike.
        Assert.Equal(ResultCode.CashShopPurchaseLimit, Refused(Paid(Starter, "a2")));
    }

    [Fact]
    public void An_offer_runs_for_its_hours_and_what_was_paid_in_them_still_arrives()
    {
        Assert.Equal(ResultCode.CashShopStartEndRange, Refused(Check(Pedlar)));
        // The win has to be recorded and then passed to Offers, which opens the offer that was
        // refused just before.
        Realm.Change(() =>
        {
            Me.RecordWin(DungeonTable.GetData(10210), 3);
            Offers.AfterVictory(Me, 10210);
        });
        Ask<CashShopCheckResp>(Check(Pedlar));
        Pass(TimeSpan.FromHours(2));
        Assert.Equal(ResultCode.CashShopStartEndRange, Refused(Check(Pedlar)));
        // The offer is over, but the order that follows the check made in time is still delivered.
        // It uses up that allowance, so order a2 is refused.
        Ask<DeliveryResp>(Paid(Pedlar));
        Assert.Equal(ResultCode.CashShopStartEndRange, Refused(Paid(Pedlar, "a2")));
    }

    [Fact]
    public void Daily_packages_pay_for_every_day_also_for_those_without_a_visit()
    {
        Ask<DeliveryResp>(Paid(Monthly));
        Ask<DeliveryResp>(Paid(Boost, "a2"));
        Ask<CashShopPackageRewardResp>(Claim(Boost, 1801));
        // The day of the purchase counts as the first, so three days later the fourth step is due.
        Pass(TimeSpan.FromDays(3));
        Assert.Equal(ResultCode.ProcessedAlready, Refused(Claim(Boost, 1802)));
        long rubies = Me.Count(ItemCode.Dia);
        // Claiming the fourth step also pays the second and third, which is why the balance grows
        // by three amounts, 390 together. Step 1802 can't be claimed by itself any more.
        Ask<CashShopPackageRewardResp>(Claim(Boost, 1804));
        Assert.Equal(ResultCode.ProcessedAlready, Refused(Claim(Boost, 1804)));
        Assert.Equal(rubies + 120 + 130 + 140, Me.Count(ItemCode.Dia));
        Assert.Equal((4, ""), (Stat(Monthly).RewardCount, Stat(Monthly).Unrewarded));
        // The monthly product mails its first item on delivery and then 40 for each of the four
        // days, with no claim needed.
        Assert.Equal([(9975, 300), .. Enumerable.Repeat((9965, 40), 4)], Mailed);
        Pass(TimeSpan.FromDays(11));
        Assert.Equal(14, Stat(Boost).RewardCount);
        // Of the 14 steps four were claimed by hand; the other ten came by mail.
        Assert.Equal(10, Mailed.Count(static mail => mail.Item1 == ItemCode.Dia));
    }

    [Fact]
    public void Steps_are_claimed_once_when_reached_and_only_a_free_track_without_a_purchase()
    {
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(FreePass, 1201)));
        Realm.Change(() => Me.RecordWin(DungeonTable.GetData(10110), 3));
        // The win reaches the first step, but the neighbouring track has not been bought. Step
        // 1301 under the free product fails differently, because it isn't one of that product's
        // steps.
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(FreePass + 1, 1301)));
        Assert.Equal(ResultCode.InvalidParameter, Refused(Claim(FreePass, 1301)));
        long gold = Me.Count(ItemCode.Gold);
        Ask<CashShopPackageRewardResp>(Claim(FreePass, 1201));
        Assert.Equal(ResultCode.ProcessedAlready, Refused(Claim(FreePass, 1201)));
        Assert.Equal((gold + 20000, "1202,1203,1204,1205,1206,1207,1208,1209"), (Me.Count(ItemCode.Gold), Stat(FreePass).Unrewarded));
        Ask<DeliveryResp>(Paid(Diary));
        // The purchase alone is not enough: a step that has not been reached stays closed.
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(Diary, 302)));
    }

    [Fact]
    public void A_content_shop_charges_by_the_piece_and_counts_by_the_week()
    {
        Give(9991, 2000);
        Ask<ShopProductBuyResp>(Goods(104, 4));
        // The limit counts pieces over several purchases: four were fine, but two more would make
        // six.
        Assert.Equal(ResultCode.ReachedLimit, Refused(Goods(104, 2)));
        // A negative count must not pass, since price times count would turn into a gain.
        Assert.Equal(ResultCode.InvalidParameter, Refused(Goods(104, -1)));
        Assert.Equal(ResultCode.ShopClosed, Refused(Goods(10001, 1)));
        Assert.Equal(ResultCode.InsufficientKnightMedal, Refused(Goods(108, 1)));
        Assert.Equal(2000 - 4 * 150, Me.Count(9991));
        // Four days later it is still the same week and the count stands. Twelve more hours cross
        // the weekly reset and the entry is gone.
        Pass(TimeSpan.FromDays(4));
        Assert.Equal(4, Assert.Single(Ask<ShopProductListResp>(new ShopProductListReq()).ShopStats!).BuyCount);
        Pass(TimeSpan.FromHours(12));
        Assert.Empty(Ask<ShopProductListResp>(new ShopProductListReq()).ShopStats!);
    }

    [Fact]
    public void A_coupon_works_once_for_each_player()
    {
        // Spaces around the code and its case don't matter, so this uses up TEATIME as well.
        Ask<CouponUseResp>(new CouponUseReq { CouponNum = " teatime" });
        Assert.Equal(Coupons.Used, Refused(new CouponUseReq { CouponNum = "TEATIME" }));
        Assert.Equal(Coupons.Unknown, Refused(new CouponUseReq { CouponNum = "COFFEE" }));
        // Another player may use the same code. Mailed reads only the box of Me, so one gift is
        // expected there.
        Ask<CouponUseResp>(new CouponUseReq { CouponNum = "TEATIME" }, by: LogIn("other"));
        Assert.Equal([(9997, 120)], Mailed);
    }
}
