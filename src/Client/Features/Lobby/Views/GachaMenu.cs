using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class GachaMenu : PendingView
{
    public GachaMenu(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GachaMenuView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
