using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class CashShop : PendingView
{
    public CashShop(ViewSystem viewSystem) : base(viewSystem, eMainViewType.CashShopView)
    {
        renderType = ZoneType.Lobby;
    }
}
