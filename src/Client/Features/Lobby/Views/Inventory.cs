using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Inventory : PendingView
{
    public Inventory(ViewSystem viewSystem) : base(viewSystem, eMainViewType.InventoryView)
    {
        renderType = ZoneType.Lobby;
    }
}
