/*
 * Sends the auction requests: searching, average prices, registering, cancelling, buying and
 * withdrawing. Exchange holds the auction state and takes the answers, often with the item that
 * was asked about, so the methods here mainly build requests and choose the handler. Cancelling
 * several sales runs its own loop under a UI block and hands over the successes together. Refused
 * registrations and cancels have steps of their own, which bring Exchange and the player's list up
 * to date again.
 */
using System.Collections;
using Halvex;
using Qel.Flags.Logic;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using QelNotify;

public static partial class ProtocolLobby
{
    /// <summary>
    /// Result codes of a refused registration that OnRegistRefused writes to the log.
    /// </summary>
    private const int CountExceeded = -1, PriceExceeded = -2;

    public static IEnumerator RequestAuctionSearchListOfFirstPage(Coroutine task, Action? callback) =>
        Ask<AuctionSearchListResp>(task, new AuctionSearchListReq { SearchType = SearchedType, PageNum = 0, SearchItems = [] },
            Exchange.instance.ResponseAuctionSearchListOfFirstPage, after: callback);

    public static IEnumerator RequestAuctionSearchList(Coroutine task, int page, bool isSearch, List<int> searchList) =>
        Ask<AuctionSearchListResp>(task, new AuctionSearchListReq { SearchType = SearchedType, SearchItems = searchList },
            answer => Exchange.instance.ResponseAuctionSearchList(answer, page, isSearch));

    /// <summary>
    /// Both outcomes go to the same Exchange method along with callback, so it has to tell them
    /// apart itself.
    /// </summary>
    public static IEnumerator RequestAuctionGetRegistCount(
        Coroutine task,
        eExchangeType searchType,
        List<int> searchList,
        Action<bool>? callback
    ) =>
        Ask<AuctionGetRegistCountResp>(
            task,
            new AuctionGetRegistCountReq { SearchType = (byte)searchType, SearchIdList = searchList },
            answer => Exchange.instance.ResponseAuctionGetRegistCount(answer, callback),
            answer => Exchange.instance.ResponseAuctionGetRegistCount(answer, callback)
        );

    public static IEnumerator RequestAuctionAvgPrice(Coroutine task, ExchangeItem item, bool isPurchaseMode) =>
        Ask<AuctionAvgPriceResp>(task, new AuctionAvgPriceReq { SearchType = (byte)item.type, ItemId = item.itemId },
            answer => Exchange.instance.ResponseAuctionAvgPrice(answer, item, isPurchaseMode));

    public static IEnumerator RequestAuctionRegistItem(Coroutine task, ExchangeItem item, int count, int price)
    {
        var request = new AuctionRegistItemReq { SearchType = (byte)item.type, ItemId = item.itemId, Price = price };
        switch (item.type)
        {
            // Heroes and gear are single pieces and go by their serial, without a count. Generic
            // items go by item id and count, with serial 0. For other types no request is sent.
            case eExchangeType.Hero or eExchangeType.EquipItem: request.Serial = item.data; break;
            case eExchangeType.GenericItem: (request.Serial, request.ItemCount) = (0, count); break;
            default: return Nothing();
        }
        return Ask<AuctionRegistItemResp>(task, request, answer => Exchange.instance.ResponseAuctionRegistItem(answer, item, price),
            answer => OnRegistRefused(answer, item));
    }

    public static IEnumerator RequestAuctionCancelRegist(Coroutine task, ExchangeItem item) =>
        Ask<AuctionCancelRegistResp>(
            task,
            CancelOf(item),
            answer => Exchange.instance.ResponseAuctionCancelRegist(item, answer.SerialNew, answer.CancelFee),
            OnCancelRefused
        );

    /// <summary>Cancels one sale after the other; what has worked is applied together.</summary>
    public static IEnumerator RequestAuctionCancelRegist(Coroutine task, List<ExchangeItem> list)
    {
        // From here on the loop is left only by break or by its end, so that UIBlocking.Off is
        // reached.
        UIBlocking.On(true);
        var cancelled = new List<ExchangeCancelItem>();
        int fee = 0;
        Response? refusal = null;
        // Walks a copy, so list may change while the loop waits for answers.
        foreach (var item in list.ToArray())
        {
            yield return Send<AuctionCancelRegistResp>(task, CancelOf(item), Block.None);
            // No usable answer ends the loop, but what was cancelled before it is still applied
            // below.
            if (Receive<AuctionCancelRegistResp>(task, Block.None) is not { } answer) break;
            if (!answer.Result)
            {
                // Only the first refusal opens the popup; later ones are passed over and the loop
                // goes on.
                if (refusal is null) OnCancelRefused(refusal = answer);
                continue;
            }
            var one = new ExchangeCancelItem();
            one.SetCancelItem(item, answer.SerialOld, answer.SerialNew);
            cancelled.Add(one);
            fee += answer.CancelFee;
        }
        UIBlocking.Off();
        // Applied in one go: of three sales with the second refused and fees of 10 and 20,
        // Exchange gets two items and a fee of 30.
        if (cancelled.Count > 0) Exchange.instance.ResponseAuctionCancelRegist(cancelled, fee);
    }

    /// <summary>
    /// On a refusal Exchange is told the type and number from the request, because the answer isn't
    /// used.
    /// </summary>
    public static IEnumerator RequestAuctionPurchaseItem(Coroutine task, ExchangeItem item) =>
        Ask<AuctionPurchaseItemResp>(task, new AuctionPurchaseItemReq { SearchType = (byte)item.type, AuctionSerial = item.regNum },
            Exchange.instance.ResponseAuctionPurchaseItem, _ => Exchange.instance.ResponseAuctionPurchaseFailItem(item.type, item.regNum));

    public static IEnumerator RequestAuctionMyList(Coroutine task, Action? callback) =>
        Ask<AuctionMyListResp>(task, new AuctionMyListReq(), answer =>
        {
            // The list is marked as received after a refusal as well, not only when it has
            // arrived. Without a callback the request runs quietly.
            ReceiveLogicData.SetReceived(eDataType.AuctionMyList);
            Exchange.instance.ResponseAuctionMyList(answer);
        }, static _ => ReceiveLogicData.SetReceived(eDataType.AuctionMyList), callback, quietly: callback is null);

    public static IEnumerator RequestAuctionSellBuyLog(Coroutine task, Action? callback) =>
        Ask<AuctionSellBuyLogResp>(task, new AuctionSellBuyLogReq(), Exchange.instance.ResponseAuctionSellBuyLog, after: callback);

    /// <summary>Fetches what the finished sales have brought.</summary>
    public static IEnumerator RequestAuctionWithDraw(Coroutine task, List<AuctionWithdraw> list) =>
        Ask<AuctionWithdrawResp>(task, new AuctionWithdrawReq { Withraws = list },
            answer => Exchange.instance.ResponseAuctionWithDraw(answer, list));

    /// <summary>
    /// Read while the request is being built, so a later change of the search type doesn't alter a
    /// request under way.
    /// </summary>
    private static byte SearchedType => (byte)Exchange.instance.currentSearchType_;

    private static AuctionCancelRegistReq CancelOf(ExchangeItem item) =>
        new() { SearchType = (byte)item.type, AuctionSerial = item.regNum };

    private static void OnRegistRefused(AuctionRegistItemResp answer, ExchangeItem item)
    {
        if (answer.ResultCode is PriceExceeded or CountExceeded)
        {
            string what = answer.ResultCode == PriceExceeded ? "price" : "count";
            QelDebug.LogError($"Regist auction item's {what} is exceeded (ItemType: {item.type}, ItemId: {item.data})");
        }
        // Runs for each refusal, whatever its code, and gives Exchange both the old and the new
        // serial.
        Exchange.instance.ResponseAuctionRegistFailed(item, item.data, answer.NewSerial);
        if (answer.ResultCode != ResultCode.AuctionPriceOver) return;
        // After a price refusal the average price is fetched again. The item is looked up under
        // its new serial, which Exchange was told just above; a NewSerial of 0 means that item
        // itself is still the right one.
        Exchange.instance.RequestAuctionAvgPrice(
            answer.NewSerial == 0 ? item : Exchange.instance.GetRegistItem(item.type, answer.NewSerial),
            false
        );
    }

    /// <summary>
    /// The player's list is fetched again only when the popup reports back, and the sale window is
    /// refreshed only after that request calls back.
    /// </summary>
    private static void OnCancelRefused(Response answer)
    {
        uPopupCommon.OpenUI(PopupType.Default, RefusalTexts.Of(answer),
            static _ => Exchange.RequestAuctionMyList(static () => Exchange_RefreshSaleUI.TempInstance.BroadCast()));
    }
}
