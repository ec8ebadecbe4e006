using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class PVP : PendingView
{
    public PVP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.PVPView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
