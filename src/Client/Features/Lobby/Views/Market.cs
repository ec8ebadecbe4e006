using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Market : PendingView
{
    public Market(ViewSystem viewSystem) : base(viewSystem, eMainViewType.MarketView)
    {
        renderType = ZoneType.Lobby;
    }
}
