using Host;
using Qel.Flags.Logic;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the market")]
public class Exchange : BaseLogic<Exchange>
{
    public bool isSetUpMyList_;
    public List<AuctionHistory> saleReceivePossibleList_ = [];
    public eExchangeType currentSearchType_;

    [Pending("the market")]
    public static void RequestAuctionMyList()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.AuctionMyList);
    }

    [Pending("the market")]
    public static void RequestAuctionMyList(Action? callback)
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.AuctionMyList);
        callback?.Invoke();
    }

    [Pending("the market")]
    public List<Objects.ExchangeItem> GetSaleList()
    {
        Pending.Note();
        return [];
    }

    [Pending("the market")]
    public Objects.ExchangeItem? GetRegistItem(eExchangeType type, long id)
    {
        Pending.Note();
        return null;
    }

    [Pending("the market")]
    public void RequestAuctionAvgPrice(Objects.ExchangeItem? item, bool isPurchaseMode) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionAvgPrice(AuctionAvgPriceResp resp, Objects.ExchangeItem item, bool isPurchaseMode) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionCancelRegist(Objects.ExchangeItem item, long serialOld, long serialNew, int cost) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionCancelRegist(List<Objects.ExchangeCancelItem> cancelList, int cost) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionGetRegistCount(AuctionGetRegistCountResp resp, Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the market")]
    public void ResponseAuctionMyList(AuctionMyListResp resp) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionPurchaseFailItem(eExchangeType type, long regNum) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionPurchaseItem(AuctionPurchaseItemResp resp) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionRegistFailed(Objects.ExchangeItem item, long serialOld, long serialNew) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionRegistItem(AuctionRegistItemResp resp, Objects.ExchangeItem item, int price) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionSearchList(AuctionSearchListResp resp, int page, bool isSearch) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionSearchListOfFirstPage(AuctionSearchListResp resp) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionSellBuyLog(AuctionSellBuyLogResp resp) => Pending.Note();

    [Pending("the market")]
    public void ResponseAuctionWithDraw(AuctionWithdrawResp resp, List<AuctionWithdraw> list) => Pending.Note();
}
