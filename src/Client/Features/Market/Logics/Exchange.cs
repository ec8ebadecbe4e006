/*
 * Keeps the market's lists and turns the server's records into ExchangeItem entries. A Request
 * method starts a coroutine of ProtocolLobby; the Response method of the same name takes the
 * answer, replaces or extends a list and, where windows listen, broadcasts. PurchaseList holds the
 * offers found, saleList_ the player's own offers and finished sales, allStatementList_ the log of
 * both sides. Sorting and most answers put a new list in the place of the old one, so a list
 * fetched earlier can be out of date.
 */
using Qel.Objects;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>What the client knows of the market: what can be bought, what the player sells, and what he has traded.</summary>
public partial class Exchange : BaseLogic<Exchange>
{
    public const int pageListMaxCount_ = 20;

    public enum HistoryType { None, Purchase, Sale }

    /// <summary>
    /// True once the player's own list has been answered; OnInit and OnCleanUp set it back.
    /// </summary>
    public bool isSetUpMyList_;
    /// <summary>
    /// Sales whose proceeds can be collected, as raw records. ResponseAuctionMyList fills it, and
    /// ResponseAuctionWithDraw takes out what has been paid.
    /// </summary>
    public List<AuctionHistory> saleReceivePossibleList_ = [];
    /// <summary>
    /// The kind of goods in the latest search. The search coroutines don't get it as an argument,
    /// so it is set before they start.
    /// </summary>
    public eExchangeType currentSearchType_;

    /// <summary>
    /// Item id to number of deals, replaced as a whole by each answer that brings counts.
    /// </summary>
    private Dictionary<int, int> dealsCount_ = [];
    private List<ExchangeItem> saleList_ = [], allStatementList_ = [];

    /// <summary>
    /// Prices, proceeds and the cost of cancelling are all booked in this currency: BlueDia where
    /// the resources are localized for twn or jpn, GreenDia elsewhere.
    /// </summary>
    public static eResrouceType MarketResourceType =>
        DesignConfig.GlobalDataConfig.Config.resourceLocalizeType_ is eResourceLocalizeType.twn or eResourceLocalizeType.jpn
            ? eResrouceType.BlueDia
            : eResrouceType.GreenDia;

    public List<ExchangeItem> PurchaseList { get; private set; } = [];

    public override void OnInit() => isSetUpMyList_ = false;
    /// <summary>
    /// Assigns new lists instead of clearing the old ones, so a caller that still holds one doesn't
    /// see it emptied.
    /// </summary>
    public override void OnCleanUp() =>
        (isSetUpMyList_, PurchaseList, saleList_, saleReceivePossibleList_, allStatementList_) = (false, [], [], [], []);

    /// <summary>
    /// Hands out the list itself, not a copy: changes made by a caller reach the market, and Delete
    /// changes what the caller holds.
    /// </summary>
    public List<ExchangeItem> GetSaleList() => saleList_;
    public List<ExchangeItem> GetExpires() => saleList_.FindAll(static entry => entry.IsExpired);
    /// <summary>
    /// An id that the latest answer didn't contain gives 0.
    /// </summary>
    public int GetAuctionGetRegistCount(int itemId) => dealsCount_.GetValueOrDefault(itemId);

    /// <summary>Newest first; of both sides for <see cref="HistoryType.None"/>.</summary>
    public List<ExchangeItem> GetStatements(HistoryType side) =>
        allStatementList_.FindAll(line => side == HistoryType.None || line.HistoryType == side);

    public void SortPurchaseList(bool isDescend) => PurchaseList = ByPrice(PurchaseList, isDescend);
    public void SortSaleList(bool isDescend) => saleList_ = ByPrice(saleList_, isDescend);

    /// <summary>
    /// Makes an entry from goods the player holds, or null if the id isn't found or the type is
    /// none of the three. For heroes and equipment the id is looked up as it is; for generic items
    /// it is narrowed to an int.
    /// </summary>
    public ExchangeItem? GetRegistItem(eExchangeType type, long id) => type switch
    {
        eExchangeType.Hero when Hero.instance.GetHero(id) is { } hero => ExchangeItem.Of(hero),
        eExchangeType.EquipItem when Item.instance.GetEquipItem(id) is { } piece => ExchangeItem.Of(piece),
        eExchangeType.GenericItem when Item.instance.GetItem((int)id) is { } stack => ExchangeItem.Of(stack),
        _ => null,
    };

    /// <summary>All of a kind that the player has, but for the hero who is his face.</summary>
    public static List<ExchangeItem> GetRegistItemList(eExchangeType type) => type switch
    {
        eExchangeType.Hero =>
        [
            .. Hero.instance.SortedHeroes.Where(static hero => hero.HeroId != User.instance.LeaderHeroId).Select(ExchangeItem.Of),
        ],
        eExchangeType.EquipItem => [.. (Item.instance.GetEquipItemsAll() ?? []).Select(ExchangeItem.Of)],
        _ =>
        [
            .. Item
                .instance.GetItemListByItemType(Shared.ItemType.Consume, true)
                .Select(static held => ExchangeItem.Of(Item.instance.GetItem(held.ItemTable!.Index)!)),
        ],
    };

    public void RequestAuctionSearchListOfFirstPage(eExchangeType type, Action? callback)
    {
        currentSearchType_ = type;
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionSearchListOfFirstPage, callback);
    }

    public void RequestAuctionSearchList(eExchangeType type, int page, bool isSearch, List<int> searchList)
    {
        currentSearchType_ = type;
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionSearchList, page, isSearch, searchList);
    }

    public static void RequestAuctionGetRegistCount(eExchangeType type, List<int> searchList, Action<bool>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionGetRegistCount, type, searchList, callback);

    /// <summary>
    /// Without an item the call is only logged and no request starts.
    /// </summary>
    public void RequestAuctionAvgPrice(ExchangeItem? item, bool isPurchaseMode)
    {
        if (item is null) QelDebug.LogError("RequestAuctionAvgPrice ExchangeItem is null!");
        else ClientCoroutine.Start(ProtocolLobby.RequestAuctionAvgPrice, item, isPurchaseMode);
    }

    public static void RequestAuctionMyList() => RequestAuctionMyList(null);
    public static void RequestAuctionMyList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestAuctionMyList, callback);
    public static void RequestAuctionSellBuyLog(Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionSellBuyLog, callback);

    /// <summary>
    /// Replaces the list without a broadcast, unlike the search by page below.
    /// </summary>
    public void ResponseAuctionSearchListOfFirstPage(AuctionSearchListResp resp) =>
        PurchaseList = Entries(resp.Heroes, resp.Equips, resp.Invens);

    public void ResponseAuctionSearchList(AuctionSearchListResp resp, int page, bool isSearch)
    {
        var found = Entries(resp.Heroes, resp.Equips, resp.Invens);
        // A search shows its result even when it is empty. While paging, an empty page ends here,
        // so neither the list nor the page number that listeners know moves on.
        if (!isSearch && found.Count == 0) return;
        // Paging appends: 20 entries and a page of 5 give 25. A search starts the list anew.
        PurchaseList = isSearch ? found : [.. PurchaseList, .. found];
        Exchange_RefreshBySearch.TempInstance.page = page;
        Exchange_RefreshBySearch.TempInstance.BroadCast();
    }

    public void ResponseAuctionGetRegistCount(AuctionGetRegistCountResp resp, Action<bool>? callback)
    {
        // Adds up the counts per item, so records of 3 and 4 for the same id give 7. A missing
        // list leaves no counts.
        dealsCount_ = (resp.SelectedList ?? [])
            .AggregateBy(static record => record.ItemId, 0, static (sum, record) => sum + record.ItemCount)
            .ToDictionary();
        // Comes after the counts are in place, so that the callback can read them through
        // GetAuctionGetRegistCount.
        callback?.Invoke(resp.Result);
    }

    public void ResponseAuctionAvgPrice(AuctionAvgPriceResp resp, ExchangeItem item, bool isPurchaseMode)
    {
        // One answer serves two sides: buying is told the average, highest and lowest price,
        // selling only the average, together with the chosen item.
        if (isPurchaseMode)
        {
            Events.Trade.MarketPricesReceived.Tell(item, resp.AvgPrice, resp.HighPrice, resp.LowPrice);
            return;
        }
        (Exchange_SelectRegistItem.TempInstance.item, Exchange_SelectRegistItem.TempInstance.avgPrice) = (item, resp.AvgPrice);
        Exchange_SelectRegistItem.TempInstance.BroadCast();
    }

    public void ResponseAuctionMyList(AuctionMyListResp resp)
    {
        (saleReceivePossibleList_, isSetUpMyList_) = ([.. resp.SellHistories ?? []], true);
        // Open offers and finished sales share one list, cheapest first.
        saleList_ = ByPrice(
            [.. Entries(resp.Heroes, resp.Equips, resp.Invens), .. Lines(resp.SellHistories, HistoryType.Sale)],
            isDescend: false
        );
        // Both selling notices are lowered before the windows are told, as the player's list is
        // now up to date.
        Notification.instance.SetFlag(eNotificationType.Exchange_SellComplete, false);
        Notification.instance.SetFlag(eNotificationType.Exchange_SellTimeOver, false);
        Exchange_RefreshSaleList.TempInstance.BroadCast();
    }

    /// <summary>
    /// Both logs are joined before they are sorted by BuyTime, so that sales and purchases mix by
    /// time instead of standing in two blocks.
    /// </summary>
    public void ResponseAuctionSellBuyLog(AuctionSellBuyLogResp resp)
    {
        allStatementList_ =
        [
            .. Lines(resp.SellHistories, HistoryType.Sale)
                .Concat(Lines(resp.BuyHistories, HistoryType.Purchase))
                .OrderByDescending(static line => line.BuyTime),
        ];
        Exchange_RefreshHistoryList.TempInstance.BroadCast();
    }

    /// <summary>
    /// Keeps the order of the arguments, here heroes, equipment, then other items; a null list
    /// counts as empty.
    /// </summary>
    private static List<ExchangeItem> Entries(params IEnumerable<AuctionItem>?[] lists) =>
        [.. lists.SelectMany(static list => list ?? []).Select(ExchangeItem.Of)];
    private static IEnumerable<ExchangeItem> Lines(List<AuctionHistory>? log, HistoryType side) =>
        (log ?? []).Select(line => ExchangeItem.Of(line, side));
    /// <summary>
    /// OrderBy is stable, so entries of equal price keep their order. Negating the price keeps that
    /// true when descending, where reversing the list would turn them round.
    /// </summary>
    private static List<ExchangeItem> ByPrice(List<ExchangeItem> list, bool isDescend) =>
        [.. list.OrderBy(entry => isDescend ? -entry.Price : entry.Price)];
}
