/*
 * Starts the requests for listing, cancelling, buying and withdrawing, and applies the answers to
 * what the client holds. The Request methods change no list; goods, lists and currency move only
 * in the Response methods. These use Give and TakeAway for the player's goods and Delete for the
 * entries, tell the player the result, and broadcast so that listeners can refresh. Each kind of
 * goods is handled by its type, and an entry is found by type and registration number together.
 */
using Qel.Events.Trade;
using Qel.Objects;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <remarks>The requests by which things and emeralds change hands.</remarks>
public partial class Exchange
{
    private const int CancelledTitle = 1185;
    private const int ListedText = 4431, GoneText = 4448, ProceedsText = 4635, ReturnedText = 4636, BoughtText = 4637;

    public static void RequestAuctionRegistItem(ExchangeItem item, int count, int price) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionRegistItem, item, count, price);
    public static void RequestAuctionCancelRegist(ExchangeItem item) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionCancelRegist, item);
    public static void RequestAuctionCancelRegist(List<ExchangeItem> list) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionCancelRegist, list);
    public static void RequestAuctionPurchaseItem(ExchangeItem item) =>
        ClientCoroutine.Start(ProtocolLobby.RequestAuctionPurchaseItem, item);

    /// <summary>
    /// An empty list starts no request.
    /// </summary>
    public static void RequestAuctionWithDraw(List<AuctionWithdraw> list)
    {
        if (list.Count > 0) ClientCoroutine.Start(ProtocolLobby.RequestAuctionWithDraw, list);
    }

    public void ResponseAuctionRegistItem(AuctionRegistItemResp resp, ExchangeItem item, int price)
    {
        // The entry takes over the number, count and price of the listing first, so that the sale
        // list and TakeAway work with what the server confirmed. Its data then serves as the
        // serial to remove.
        item.SetRegistItem(resp.RegNum, resp.ItemCount, price);
        saleList_.Add(item);
        TakeAway(item, item.data);
        Dialog.Note(ListedText);
        MarketSaleRegistered.TempInstance.BroadCast();
        SalesChanged();
    }

    /// <summary>A server may have given the refused thing a new serial.</summary>
    public void ResponseAuctionRegistFailed(ExchangeItem item, long serialOld, long serialNew)
    {
        // Unless both serials are known, nothing is swapped. Otherwise the goods leave under the
        // old serial and come back under the new one, as goods the player already had.
        if (serialOld == 0 || serialNew == 0) return;
        TakeAway(item, serialOld);
        Give(item, serialNew, isNew: false);
        // Listeners that hold the old serial need both to switch over, so the shared instance is
        // filled before it is broadcast.
        var changed = Exchange_ItemSerialChanged.TempInstance;
        (changed.itemType, changed.serialOld, changed.serialNew) = (item.type, serialOld, serialNew);
        changed.BroadCast();
    }

    /// <summary>
    /// A single return goes the same way as a list of one, but passes 0 for the text where the list
    /// passes ReturnedText.
    /// </summary>
    public void ResponseAuctionCancelRegist(ExchangeItem item, long serialNew, int cost) =>
        TakeBack([(item, serialNew)], cost, 0);

    /// <summary>
    /// Records without an entry are dropped before the projection, which is why the entry can be
    /// taken as present there.
    /// </summary>
    public void ResponseAuctionCancelRegist(List<ExchangeCancelItem> cancelList, int cost) =>
        TakeBack(
            [.. cancelList.Where(static one => one.exchangeItem is not null).Select(static one => (one.exchangeItem!, one.serialNew))],
            cost,
            ReturnedText
        );

    public void ResponseAuctionPurchaseItem(AuctionPurchaseItemResp resp)
    {
        // SearchType tells which field carries the purchase; whatever is neither hero nor
        // equipment is read from Inven.
        var record = resp.SearchType switch
        {
            AuctionSearchType.SearchHero => resp.Hero,
            AuctionSearchType.SearchEquip => resp.Equip,
            _ => resp.Inven,
        };
        List<TradedThing> lines = [];
        // Without a record nothing is given, paid or deleted, yet the purchase is still ended and
        // told, with an empty list of goods.
        if (record is not null && ExchangeItem.Of(record) is var bought)
        {
            lines.Add(Give(bought, bought.data, isNew: true));
            // The price is booked as a negative change, so goods for 96 change the balance by -96.
            User.instance.ChangeResource(MarketResourceType, -bought.Price, true);
            Delete(PurchaseList, bought.type, bought.regNum);
        }
        EndPurchase();
        TradeDone.Tell(Texts.Rewards, BoughtText, lines);
    }

    /// <summary>
    /// The entry leaves the list at once, but the refresh waits until the dialog calls EndPurchase.
    /// </summary>
    public void ResponseAuctionPurchaseFailItem(eExchangeType type, long regNum)
    {
        Delete(PurchaseList, type, regNum);
        Dialog.Tell(GoneText, EndPurchase, title: "");
    }

    public void ResponseAuctionWithDraw(AuctionWithdrawResp resp, List<AuctionWithdraw> list)
    {
        User.instance.ChangeResource(MarketResourceType, resp.GainGreenDia, true);
        TradeDone.Tell(
            Texts.Sold,
            ProceedsText,
            [new(eExchangeType.GenericItem, ItemHelper.GetResourceIndex(MarketResourceType), resp.GainGreenDia)]
        );
        // A withdrawn sale stands in both lists: as an entry in saleList_ and as a raw record in
        // saleReceivePossibleList_. Left in the second, it would still count as money to be
        // collected.
        foreach (var sale in list)
        {
            Delete(saleList_, (eExchangeType)sale.SearchType, sale.RegNum);
            saleReceivePossibleList_.RemoveAll(line => line.RegNum == sale.RegNum && line.SearchType == sale.SearchType);
        }
        SalesChanged();
    }

    private void TakeBack(List<(ExchangeItem Entry, long Serial)> returned, int cost, int text)
    {
        // ConvertAll runs at once, so the goods are back with the player and the lines are ready
        // before the entries are deleted.
        var lines = returned.ConvertAll(static one => Give(one.Entry, one.Serial, isNew: false));
        foreach (var (entry, _) in returned) Delete(saleList_, entry.type, entry.regNum);
        // A cost of 0 or less leaves the currency alone.
        if (cost > 0) User.instance.ChangeResource(MarketResourceType, -cost, true);
        TradeDone.Tell(CancelledTitle, text, lines);
        SalesChanged();
    }

    /// <summary>
    /// Hands the goods to the player and returns the line for the dialog. Generic items are stacked
    /// by item id and ignore the serial; equipment and heroes are added under it. Only a new hero
    /// passes useAutoLockOption as true.
    /// </summary>
    private static TradedThing Give(ExchangeItem entry, long serial, bool isNew)
    {
        entry.RegTime = Helpers.TimeHelper.GetUtcNow();
        if (entry.type == eExchangeType.GenericItem)
            Item.instance.AddItem(entry.itemId, entry.count, true, true);
        else if (entry.type == eExchangeType.EquipItem)
            Item.instance.AddEquipItem(entry, serial);
        else if (UnitTable.table_.FindData(entry.itemId) is { } unit)
            Hero.instance.AddHero(serial, unit, entry.evolve, true, useAutoLockOption: isNew);
        else
            QelDebug.LogError($"Cannot find UnitTable (Index: {entry.itemId})");
        // Twelve of item 3104 give a line with 3104 and 12, while a hero's line carries his
        // serial. A hero whose unit isn't in the table is logged and still gets a line.
        return new(entry.type, entry.type == eExchangeType.GenericItem ? entry.itemId : serial, entry.count);
    }

    /// <summary>
    /// The counterpart of Give: generic items go by item id and count, equipment and heroes by
    /// serial.
    /// </summary>
    private static void TakeAway(ExchangeItem entry, long serial)
    {
        if (entry.type == eExchangeType.GenericItem) Item.instance.RemoveItem(entry.itemId, entry.count);
        else if (entry.type == eExchangeType.EquipItem) Item.instance.RemoveEquipItem(serial);
        else Hero.instance.DeleteHero(serial);
    }

    /// <summary>
    /// The type is compared as well, so that an entry of another kind with the same number stays.
    /// </summary>
    private static void Delete(List<ExchangeItem> list, eExchangeType type, long regNum) =>
        list.RemoveAll(entry => entry.type == type && entry.regNum == regNum);

    private static void EndPurchase() => Exchange_RefreshByPurchase.TempInstance.BroadCast();

    /// <summary>
    /// Call this after the lists have been changed, since listeners may read them during the
    /// broadcast. The two notifications are updated along with the sale windows.
    /// </summary>
    private static void SalesChanged()
    {
        Exchange_RefreshSaleUI.TempInstance.BroadCast();
        Notification.BroadNotificationUpdate(eNotificationType.Exchange_SellComplete);
        Notification.BroadNotificationUpdate(eNotificationType.Exchange_SellTimeOver);
    }
}
