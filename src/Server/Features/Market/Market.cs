namespace Server.Features;

/// <summary>One market for all players, in emeralds.</summary>
internal sealed partial class Market : Feature
{
    private const int RememberedPrices = 20, RememberedTrades = 100;
    private const byte Collected = 1;

    private IEnumerable<Listing> OnSale => Store.All<Listing>().Where(listing => listing.Expires > Now);

    protected override void Open()
    {
        On<AuctionSearchListReq>(Search);
        On<AuctionGetRegistCountReq>((_, request) => new AuctionGetRegistCountResp
        {
            SelectedList = [.. Matching(request.SearchType, request.SearchIdList ?? []).CountBy(static listing => listing.ItemId)
                .Select(static count => new AuctionItem { ItemId = count.Key, ItemCount = count.Value })],
        });
        On<AuctionAvgPriceReq>((_, request) => Figures(request.SearchType, request.ItemId));
        On<AuctionRegistItemReq>(Register);
        On<AuctionCancelRegistReq>(Cancel);
        On<AuctionPurchaseItemReq>(Purchase);
        On<AuctionMyListReq>(OwnSales);
        On<AuctionSellBuyLogReq>((player, _) => new AuctionSellBuyLogResp { SellHistories = player.Own<TradeLog>().Sold, BuyHistories = player.Own<TradeLog>().Bought });
        On<AuctionWithdrawReq>(Withdraw);
        Every(SampleRound, LetSamplesBuy);
    }

    public static bool HasProceeds(Player player) => Uncollected(player).Count > 0;
    public static bool HasExpired(Player player) => ListingsOf(player).Exists(listing => listing.Expires <= player.Realm.Now);

    private IEnumerable<Listing> Matching(byte kind, List<int> items)
    {
        Restock();
        return OnSale.Where(listing => (kind == AuctionSearchType.SearchAll || listing.Kind == kind) && (items.Count == 0 || items.Contains(listing.ItemId)));
    }

    /// <summary>Newest first. A request with neither page nor things goes on behind the last listing that was shown.</summary>
    private AuctionSearchListResp Search(Player player, AuctionSearchListReq request)
    {
        var search = player.Own<MarketSearch>();
        if (NamesPage(request) || request.SearchItems is { Count: > 0 }) (search.Items, search.LastShown) = (request.SearchItems ?? [], long.MaxValue);
        var page = Matching(request.SearchType, search.Items).Where(listing => listing.RegNum < search.LastShown)
            .OrderByDescending(static listing => listing.RegNum).Take(AuctionSearchType.DataPerPage).ToList();
        if (page.Count > 0) search.LastShown = page[^1].RegNum;
        var (heroes, pieces, stacks) = ByKind(page);
        return new() { Heroes = heroes, Equips = pieces, Invens = stacks };
    }

    private static bool NamesPage(AuctionSearchListReq request) => request.GetFingerprint()[request.GetTypeTag().Offset + 1];

    private AuctionMyListResp OwnSales(Player player, AuctionMyListReq request)
    {
        var (heroes, pieces, stacks) = ByKind(ListingsOf(player));
        return new() { Heroes = heroes, Equips = pieces, Invens = stacks, SellHistories = Uncollected(player) };
    }

    private AuctionRegistItemResp Register(Player player, AuctionRegistItemReq request)
    {
        Require(ListingsOf(player).Count + Uncollected(player).Count < MarketRules.MostSales, ResultCode.AuctionRegistCountOver);
        var listing = Listing.TakeFrom(player, request);
        int average = Figures(listing.Kind, listing.ItemId).AvgPrice;
        Require(listing.Price >= MarketRules.Lowest(average, listing.Count) && listing.Price <= MarketRules.Highest(average, listing.Count), ResultCode.AuctionPriceOver);
        PutUp(listing);
        return new() { SearchType = listing.Kind, Serial = listing.Serial, ItemId = listing.ItemId, ItemCount = listing.Count, RegNum = listing.RegNum };
    }

    private void PutUp(Listing listing)
    {
        (listing.RegNum, listing.Created, listing.Expires) = (Realm.NextId("listing", 1), Now, Now + MarketRules.Duration);
        Store.Put(listing.RegNum, listing);
    }

    private AuctionCancelRegistResp Cancel(Player player, AuctionCancelRegistReq request)
    {
        var listing = Store.Find<Listing>(request.AuctionSerial);
        Require(listing is not null && listing.Seller == player.Id, ResultCode.NotFoundAuction);
        var (fee, before) = (listing.Expires > Now ? MarketRules.CancelFee : 0, listing.Serial);
        if (fee > 0) player.Pay(ItemCode.GreenDia, fee, Reason.AuctionRestored);
        listing.HandTo(player, Reason.AuctionRestored);
        return new() { CancelFee = fee, SerialOld = before, SerialNew = listing.Serial };
    }

    private AuctionPurchaseItemResp Purchase(Player player, AuctionPurchaseItemReq request)
    {
        var listing = Store.Find<Listing>(request.AuctionSerial);
        Require(listing is not null && listing.Expires > Now && listing.Seller != player.Id, ResultCode.NotFoundAuction);
        player.Pay(ItemCode.GreenDia, listing.Price, Reason.AuctionPurchased);
        listing.HandTo(player, Reason.AuctionPurchased);
        NoteTrade(listing, player);
        var (heroes, pieces, stacks) = ByKind([listing]);
        return new() { SearchType = listing.Kind, Hero = heroes.FirstOrDefault(), Equip = pieces.FirstOrDefault(), Inven = stacks.FirstOrDefault() };
    }

    private void NoteTrade(Listing listing, Player buyer)
    {
        var seller = Players[listing.Seller];
        if (!seller.IsSample) Note(seller.Own<TradeLog>().Sold, 0);
        if (!buyer.IsSample) Note(buyer.Own<TradeLog>().Bought, Collected);
        var prices = PricesOf(listing.Kind, listing.ItemId);
        prices.Add(Math.Max(1, listing.Price / listing.Count));
        if (prices.Count > RememberedPrices) prices.RemoveAt(0);
        seller.Report(new Traded(listing, buyer));

        void Note(List<AuctionHistory> log, byte collected)
        {
            if (log.Count >= RememberedTrades && log.FindIndex(static line => line.WithDraw == Collected) is >= 0 and var oldest) log.RemoveAt(oldest);
            log.Add(new()
            {
                UserId = seller.Id, SearchType = listing.Kind, RegNum = listing.RegNum, Serial = listing.Serial, ItemId = listing.ItemId, ItemCount = listing.Count,
                Evolve = listing.Evolve, Level = 1, Price = listing.Price, BuyTime = Now, BuyUserId = buyer.Id, BuyUserName = buyer.Profile.Nickname, WithDraw = collected,
            });
        }
    }

    private static AuctionWithdrawResp Withdraw(Player player, AuctionWithdrawReq request)
    {
        Require(request.Withraws is { Count: > 0 });
        int sum = request.Withraws.Sum(wanted =>
        {
            var sale = Uncollected(player).Find(line => line.RegNum == wanted.RegNum) ?? throw Refuse(ResultCode.NotFoundAuction);
            sale.WithDraw = Collected;
            return sale.Price;
        });
        int gain = MarketRules.Proceeds(sum);
        Require(gain <= player.RoomFor(ItemCode.GreenDia), ResultCode.MaxOver);
        if (gain > 0) player.Grant(ItemCode.GreenDia, gain, Reason.AuctionPurchased);
        return new() { WithrawResults = [], GainGreenDia = gain, FeeGreenDia = sum - gain };
    }

    /// <summary>By past trades; without any, by the thing's row.</summary>
    private AuctionAvgPriceResp Figures(byte kind, int itemId)
    {
        var prices = PricesOf(kind, itemId) is { Count: > 0 } past ? past : [UsualPrice(kind, itemId)];
        return new() { SearchType = kind, ItemId = itemId, AvgPrice = (int)Math.Round(prices.Average()), HighPrice = prices.Max(), LowPrice = prices.Min() };
    }

    private static int UsualPrice(byte kind, int itemId) =>
        (int)Math.Max(MarketRules.LowestPrice, kind == AuctionSearchType.SearchHero ? UnitTable.GetData(itemId).MarketPrice : ItemTable.GetData(itemId).MarketPrice);

    private List<int> PricesOf(byte kind, int itemId) => Store.Get<PriceLog>((long)kind << 32 | (uint)itemId).Prices;
    private static List<Listing> ListingsOf(Player player) => player.Realm.Store.All<Listing>().FindAll(listing => listing.Seller == player.Id);
    private static List<AuctionHistory> Uncollected(Player player) => player.Own<TradeLog>().Sold.FindAll(static line => line.WithDraw != Collected);

    private static (List<AuctionHero>, List<AuctionEquip>, List<AuctionItem>) ByKind(List<Listing> listings)
    {
        var records = listings.ConvertAll(static listing => listing.ToRecord());
        return ([.. records.OfType<AuctionHero>()], [.. records.OfType<AuctionEquip>()], records.FindAll(static record => record is not (AuctionHero or AuctionEquip)));
    }
}
