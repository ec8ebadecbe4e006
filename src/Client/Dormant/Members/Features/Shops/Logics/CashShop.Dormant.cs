/*
 * Requests an event popup only for an entry that can be bought; otherwise nothing starts and the
 * callback isn't run.
 */
namespace Qel.Logics;

public partial class CashShop
{
    public void RequestCashShopEventPopup(int cashShopIndex, Action<bool>? callback)
    {
        if (IsPossibleBuy(cashShopIndex)) ClientCoroutine.Start(ProtocolLobby.CashShopEventPopupReq, cashShopIndex, callback);
    }
}
