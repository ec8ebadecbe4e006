/*
 * Follows heroes through the auction: offered, sold, paid out, refused or expired. Offer adds a
 * new hero for Me and builds the request that puts him up for sale, and the RegNum in the answer
 * identifies the sale in every later step. A sale pays its seller only when he collects it, so
 * buying and collecting are separate requests.
 */
namespace Server.Tests.Features;

public class MarketTests : ServerWorld
{
    private const int Knight = 105, UsualPrice = 160;

    /// <summary>
    /// Each call adds another hero, so calling it again offers a different one. Sealed is the
    /// default because an unsealed hero is not accepted.
    /// </summary>
    private AuctionRegistItemReq Offer(int price, bool seal = true) => new()
    {
        SearchType = AuctionSearchType.SearchHero, ItemId = Knight, Price = price, Serial = Me.AddHero(UnitTable.GetData(Knight), 4, seal).HeroId,
    };

    [Fact]
    public void A_sale_moves_the_hero_and_pays_its_seller_once()
    {
        var buyer = LogIn("buyer");
        (buyer.User.GreenDia, Me.User.GreenDia) = (500, 500);
        long number = Ask<AuctionRegistItemResp>(Offer(200)).RegNum;
        AuctionPurchaseItemReq Buy() => new() { SearchType = AuctionSearchType.SearchHero, AuctionSerial = number };
        // Names the same sale the given number of times in one request, to try to be paid twice.
        AuctionWithdrawReq Collect(int times) => new() { Withraws = [.. Enumerable.Range(0, times).Select(_ => new AuctionWithdraw { RegNum = number })] };
        // The seller may not buy his own hero, and another player may not cancel the sale.
        Refused(Buy());
        Refused(new AuctionCancelRegistReq { AuctionSerial = number }, by: buyer);
        Restart();
        // The restart replaces the players in memory, so the buyer logs in again before his
        // diamonds and heroes are read.
        buyer = LogIn("buyer");

        var bought = Ask<AuctionPurchaseItemResp>(Buy(), by: buyer).Hero!;
        Assert.True(buyer.Hero(bought.HeroId) is { Unit: Knight, Evolve: 4, Seal: true });
        Assert.Equal(ResultCode.NotFoundAuction, Refused(Buy(), by: buyer));
        // Refused as a whole: the single collection after it still succeeds.
        Refused(Collect(2));
        Ask<AuctionWithdrawResp>(Collect(1));
        Refused(Collect(1));
        // The buyer pays the full price, 500 - 200 = 300, while the seller gains 190 and ends at
        // 690.
        Assert.Equal((300, 690), (buyer.User.GreenDia, Me.User.GreenDia));
        Assert.Equal(200, Ask<AuctionAvgPriceResp>(new AuctionAvgPriceReq { SearchType = AuctionSearchType.SearchHero, ItemId = Knight }).AvgPrice);
    }

    /// <summary>
    /// The first price is one above three times the usual, 481; the second is far below it and
    /// yields the same code. The third row has a fair price but an unsealed hero.
    /// </summary>
    [Theory]
    [InlineData(UsualPrice * 3 + 1, true, ResultCode.AuctionPriceOver)]
    [InlineData(40, true, ResultCode.AuctionPriceOver)]
    [InlineData(UsualPrice, false, ResultCode.AuctionRegistHero)]
    public void A_refused_offer_leaves_the_hero_with_his_owner(int price, bool seal, int code)
    {
        var offer = Offer(price, seal);
        Assert.Equal(code, Refused(offer));
        Assert.NotNull(Me.Hero(offer.Serial));
    }

    [Fact]
    public void What_has_expired_is_no_longer_found_and_comes_back_for_nothing()
    {
        long number = Ask<AuctionRegistItemResp>(Offer(UsualPrice)).RegNum;
        Assert.Single(Ask<AuctionSearchListResp>(new AuctionSearchListReq { PageNum = 0, SearchItems = [] }).Heroes!);
        // Leaving PageNum unset is not the same as asking for page 0: the offer exists, yet no
        // heroes are listed.
        Assert.Empty(Ask<AuctionSearchListResp>(new AuctionSearchListReq { SearchItems = [] }).Heroes!);

        Pass(TimeSpan.FromHours(25));
        Assert.Empty(Ask<AuctionSearchListResp>(new AuctionSearchListReq { PageNum = 0, SearchItems = [] }).Heroes!);
        // Taking back an expired offer costs nothing. The hero returns under the serial in
        // SerialNew, so he is looked up by that one, and he is still sealed.
        var back = Ask<AuctionCancelRegistResp>(new AuctionCancelRegistReq { AuctionSerial = number });
        Assert.Equal((0, true), (back.CancelFee, Me.Hero(back.SerialNew)!.Seal));
    }
}
