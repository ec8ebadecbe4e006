using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class ContentsShop : PendingView
{
    public ContentsShop(ViewSystem viewSystem) : base(viewSystem, eMainViewType.ContentsShopView)
    {
        renderType = ZoneType.Lobby;
    }
}
