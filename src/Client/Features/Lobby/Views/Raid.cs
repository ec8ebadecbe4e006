using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Raid : PendingView
{
    public Raid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.RaidView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
