using Host;
using Qel.Events.Trade;
using QelNotify;

/// <summary>Hears, from the game's start on, how the player's trades go, and opens and closes their windows.</summary>
public sealed class MarketNews : Component
{
    protected override void OnCreated()
    {
        Listen<TradeDone>(static trade => uMarket_Popup.Open(trade.title, trade.text, trade.lines));
        Listen<MarketSaleRegistered>(static _ => UIManager.CloseUI(eUIType.lobby_Market_Sale_Regist));
        Listen<Exchange_RefreshByPurchase>(static _ => UIManager.CloseUI(eUIType.lobby_Market_Purchase));
        Listen<MarketPricesReceived>(static prices =>
        {
            var (item, average, highest, lowest) = (prices.item!, prices.average, prices.highest, prices.lowest);
            UIManager.OpenUI<uMarket_Purchase>(eUIType.lobby_Market_Purchase, window =>
            {
                if (window != null) window.Init(item, average, highest, lowest);
            });
        });
    }
}
