using Qel.Helpers;
using Qel.Shared;
using Exchange = Qel.Logics.Exchange;

public partial class uMarket_Main : ISample
{
    void ISample.Fill()
    {
        List<AuctionHero> heroes = [.. Exchange.GetSearchItemListHero("", BattleType.None, 0).Select(static unit =>
            new AuctionHero { ItemId = unit, Evolve = 3, Level = 1, Price = unit, ExpTime = TimeHelper.GetUtcNow().AddHours(5.5) })];
        Exchange.instance.ResponseAuctionSearchListOfFirstPage(new() { Heroes = heroes });
        ShowTab();
    }
}
