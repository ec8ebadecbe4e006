/*
 * Fills the market window with made-up offers. The ids of heroes and equipment come from the
 * searches with open filters, their other values from formulas over the index. The result goes
 * through the same method as a first page from the server, and ShowTab comes last because the
 * offers must be in place by then.
 */
using Qel.Helpers;
using Qel.Shared;
using Exchange = Qel.Logics.Exchange;

public partial class uMarket_Main : ISample
{
    void ISample.Fill()
    {
        var now = TimeHelper.GetUtcNow();
        // The remainders spread the values but repeat them on each run: the hero at i = 1 gets
        // evolve 5, level 14, price 171 and 9 hours left.
        List<AuctionHero> heroes =
        [
            .. Exchange.GetSearchItemListHero("", BattleType.None, 0).Take(24).Select((unit, i) => new AuctionHero
            {
                ItemId = unit,
                Evolve = (byte)(3 + i * 2 % 4),
                Level = (byte)(1 + i * 13 % 50),
                Price = 60 + i * 37 % 90 * 3,
                ExpTime = now.AddHours(2 + i * 7 % 40),
            }),
        ];
        // Of the first 60 ids only those at 0, 7, 14 and so on to 56 stay, at most nine. The i in
        // the formulas counts the kept ones, not the original places.
        List<AuctionEquip> pieces =
        [
            .. Exchange
                .GetSearchItemListEquipItem("", default, 0, 0)
                .Take(60)
                .Where(static (_, i) => i % 7 == 0)
                .Select(
                    (item, i) =>
                        new AuctionEquip
                        {
                            ItemId = item,
                            Evolve = (byte)(3 + i % 4),
                            Level = (byte)(1 + i * 11 % 50),
                            Price = 75 + i * 41 % 80 * 3,
                            ExpTime = now.AddHours(3 + i * 5 % 40),
                        }
                ),
        ];
        List<AuctionItem> things = [new() { ItemId = 3104, ItemCount = 12, Price = 96, ExpTime = now.AddHours(20) }];
        Exchange.instance.ResponseAuctionSearchListOfFirstPage(new() { Heroes = heroes, Equips = pieces, Invens = things });
        ShowTab();
    }
}
