/*
 * Fills the window with a hero at 700, average 640.
 */
using Qel.Shared;
using ExchangeItem = Qel.Objects.ExchangeItem;

public partial class uMarket_Purchase : ISample
{
    void ISample.Fill() => Init(ExchangeItem.Of(new AuctionHero { ItemId = 107, Evolve = 5, Level = 1, Price = 700 }), 640, 800, 600);
}
