using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class GuildRaid : PendingView
{
    public GuildRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildRaidView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
