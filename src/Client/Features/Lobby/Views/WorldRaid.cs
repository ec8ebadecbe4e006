using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class WorldRaid : PendingView
{
    public WorldRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.WorldRaidView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
