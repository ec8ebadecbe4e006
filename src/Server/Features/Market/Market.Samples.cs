namespace Server.Features;

/// <remarks>The sample players keep the market alive. They ask more than they pay, so that nobody gets rich by passing things between them.</remarks>
internal sealed partial class Market
{
    private const int StockOfEachKind = 15, LargestLot = 5, LeastPieceTier = 3;
    private const double FairShare = 1.1, DearestShare = 1.6;

    private static readonly TimeSpan SampleRound = TimeSpan.FromMinutes(1), SampleDelay = TimeSpan.FromMinutes(5);

    private void Restock()
    {
        var samples = Players.Samples.ToList();
        if (samples.Count == 0) return;
        var stock = Store.All<Listing>().FindAll(listing => Players[listing.Seller].IsSample);
        foreach (var stale in stock.Where(listing => listing.Expires <= Now)) Store.Remove<Listing>(stale.RegNum);
        foreach (byte kind in (byte[])[AuctionSearchType.SearchHero, AuctionSearchType.SearchEquip, AuctionSearchType.SearchInven])
        {
            int missing = StockOfEachKind - stock.Count(listing => listing.Kind == kind && listing.Expires > Now);
            if (missing <= 0 || Goods(kind) is not { Count: > 0 } goods) continue;
            for (int i = 0; i < missing; i++) PutUp(Made(kind, goods[i % goods.Count], Chance.Pick(samples)));
        }
    }

    private List<int> Goods(byte kind) => Chance.Shuffled(kind == AuctionSearchType.SearchHero
        ? UnitTable.table_.Values.Where(static unit => unit is { eType: UnitType.Hero, Seal: true }).Select(static unit => unit.Index)
        : ItemTable.table_.Values.Where(item => item is { MarketPrice: > 0, BundleType: > 0 } && (kind == AuctionSearchType.SearchEquip
            ? ItemRules.IsSlot(item.eSubType) && ItemRules.EquipRowOf(item)?.ItemTier >= LeastPieceTier
            : item is { eItemType: ItemType.Consume, Seal: true })).Select(static item => item.Index));

    private Listing Made(byte kind, int itemId, Player seller)
    {
        var listing = new Listing { Seller = seller.Id, Kind = kind, ItemId = itemId };
        if (kind == AuctionSearchType.SearchHero) (listing.Serial, listing.Evolve) = (seller.NextSerial(), HeroRules.StartingEvolve(UnitTable.GetData(itemId)));
        else if (kind == AuctionSearchType.SearchInven) listing.Count = Chance.Between(1, LargestLot);
        else
        {
            long serial = seller.Grant([new Prize(itemId, Seal: true)], Reason.AuctionRegistered).EquipItems![0].Serial;
            listing = Listing.TakeFrom(seller, new() { SearchType = kind, ItemId = itemId, Serial = serial });
        }
        listing.Price = (int)Math.Ceiling(UsualPrice(kind, itemId) * listing.Count * double.Lerp(FairShare, DearestShare, Chance.Fraction()));
        return listing;
    }

    private void LetSamplesBuy()
    {
        var fair = OnSale.Where(listing => Now - listing.Created >= SampleDelay && !Players[listing.Seller].IsSample
            && listing.Price <= UsualPrice(listing.Kind, listing.ItemId) * listing.Count * FairShare).ToList();
        if (fair.Count == 0 || Players.Samples.ToList() is not { Count: > 0 } samples) return;
        foreach (var listing in fair)
        {
            Store.Remove<Listing>(listing.RegNum);
            NoteTrade(listing, Chance.Pick(samples));
        }
    }
}
