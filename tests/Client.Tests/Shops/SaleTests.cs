/*
 * Checks the sums of a sale and that a piece of equipment keeps its values through the market's
 * form of it.
 */
using Client.Tests.Net;
using Qel.Objects;
using Piece = Qel.Objects.EquipItem;

namespace Client.Tests.Shops;

public class SaleTests : RequestWorld
{
    [Fact]
    public void The_total_follows_the_amount()
    {
        Set((1739, 9999), (1741, 99));
        // The price of one is 45, not the average of 40. The count is held between 1 and the 12
        // owned, so 50 gives 12 and 540, and 0 gives 1 and 45.
        var one = new SaleTerms(ExchangeItem.Of(new Qel.Shared.Item { Id = 1, Count = 12 }), Average: 40, Count: 1, Total: 45);
        Assert.Equal([(3, 135), (12, 540), (1, 45)], new[] { 3, 50, 0 }.Select(count => (one.WithCount(count).Count, one.WithCount(count).Total)));
    }

    [Fact]
    public void A_piece_comes_back_from_the_market_as_it_went()
    {
        var back = ExchangeItem.Of(new Piece { Level = 4, Evolve = 2, Transcend = 7, RandomStatus1 = 1, RandomStatus5 = 5 }).ToEquipItem(9);
        // Transcend comes back as WValue, and the argument becomes the serial.
        Assert.Equal((9L, 4, 2, 7, 1, 5), (back.Serial, back.Level, back.Evolve, back.WValue, back.RandomStatus1, back.RandomStatus5));
    }
}
